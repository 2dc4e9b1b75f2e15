using Newtonsoft.Json;

namespace Brimvale.GameServer;

/// <summary>What the guilds know of an account. Nobody can be in two guilds, because it names only one.</summary>
sealed class GuildPlayer
{
    public required string UserId { get; init; }

    /// <summary>Empty without a guild.</summary>
    public string GuildId { get; set; } = "";

    public string Role { get; set; } = "";
    public long Joined { get; set; }

    /// <summary>By the last guild. Whoever has left, or found another, was not.</summary>
    public bool WasRemoved { get; set; }

    /// <summary>Full, and not yet claimed.</summary>
    public GuildJar? WaitingJar { get; set; }

    /// <summary>Jars that were filled while that one waited.</summary>
    public int MissedJars { get; set; }

    // The rest is the account's own and outlives memberships, so that no change of guild pays anything twice.
    public int Level { get; set; } = 1;
    public long LastTurn { get; set; }
    public string? LastTurnKey { get; set; }

    /// <summary>When a jar was last filled for the account, as a day counted from 1970.</summary>
    public long LastJarDay { get; set; }

    public GuildDay Today { get; set; } = new();

    /// <summary>Those of the last hour, by the real clock.</summary>
    public List<long> MessageTimes { get; set; } = [];

    /// <summary>By the week's instance id, then by quest.</summary>
    public Dictionary<string, Dictionary<string, OwedQuest>> Quests { get; set; } = [];

    /// <summary>The achievements' tiers that the account was paid, in whatever guild.</summary>
    public HashSet<string> PaidTiers { get; set; } = [];

    /// <summary>Those of the last claims that were granted.</summary>
    public List<string> ClaimKeys { get; set; } = [];

    /// <summary>Those of the last deeds that were counted.</summary>
    public List<string> DeedKeys { get; set; } = [];

    /// <summary>Kept with the account.</summary>
    [JsonIgnore] public long LastActive { get; set; }

    /// <summary>Neither joining an old guild nor founding one anew pays anything.</summary>
    /// <param name="reached">When the player's guild reached the tier.</param>
    public bool IsOwedTier(string achievementId, int tier, long reached) => !WasPaidTier(achievementId, tier) && Joined <= reached;

    public bool WasPaidTier(string achievementId, int tier) => PaidTiers.Contains(NameOf(achievementId, tier));

    public void TakeTier(string achievementId, int tier) => PaidTiers.Add(NameOf(achievementId, tier));

    static string NameOf(string achievementId, int tier) => $"{achievementId}/{tier}";
}

/// <summary>What an account has done on one day, where that is limited.</summary>
sealed class GuildDay
{
    public long Day { get; set; }
    public int Foundings { get; set; }
    public int Joinings { get; set; }

    /// <summary>By achievement.</summary>
    public Dictionary<string, long> Additions { get; set; } = [];
}

/// <summary>A reached quest's reward for one account.</summary>
/// <param name="GuildId">The guild that reached it, to which the experience goes.</param>
sealed record OwedQuest(string GuildId, long Target, long Coins, long Xp, bool IsTaken = false);
