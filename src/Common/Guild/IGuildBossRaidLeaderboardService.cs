namespace Brimvale.Common.Guild;

/// <summary>The places of the raid that is on or, before it, of the last one.</summary>
public interface IGuildBossRaidLeaderboardService
{
    /// <summary>The best guilds, in order.</summary>
    List<IGuildBossRaidLeaderboardItemData> GlobalLeaderboardItems { get; }

    /// <summary>The members of the player's guild who have fought, the best first.</summary>
    List<IGuildMemberWithBossScore> LocalLeaderboardItems { get; }

    IGuildBossRaidLeaderboardItemData? PlayerGuildLeaderboardItem { get; }

    /// <summary>Known from the raid itself, also while the guild's members are not.</summary>
    bool HasLocalPlayerParticipated();
}

public interface IGuildMemberWithBossScore
{
    /// <summary>The damage in points of health.</summary>
    BigFloat Score { get; }

    /// <summary>From 1.</summary>
    int Rank { get; }

    IGuildMember GuildMember { get; }
    void SetRank(int rank);
}
