namespace Brimvale.GameServer;

/// <summary>The roles, as they travel.</summary>
static class GuildRole
{
    public const string Leader = "LEADER";
    public const string CoLeader = "CO-LEADER";
    public const string Member = "MEMBER";

    static readonly string[] InOrder = [Leader, CoLeader, Member];

    /// <summary>0 is the highest; below 0 is no role.</summary>
    public static int RankOf(string? role) => Array.IndexOf(InOrder, role);
}
