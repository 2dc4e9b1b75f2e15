namespace BackendHttp;

/// <summary>The server's half of a row in the game's table of guild quests. The numbers are those of a guild of one.</summary>
public sealed class GuildQuestRules
{
    public long Target { get; set; }

    /// <summary>Experience of the guild, for each member who claims.</summary>
    public long XpReward { get; set; }

    /// <summary>Guild tokens, for each member.</summary>
    public long CoinReward { get; set; }

    /// <summary>Only members from this level to <see cref="ToLevel"/> count for the quest.</summary>
    public int FromLevel { get; set; }

    public int ToLevel { get; set; } = int.MaxValue;
}

/// <summary>The server's half of a row in the game's table of guild achievements. The lists have one number for each tier.</summary>
public sealed class GuildAchievementRules
{
    /// <summary>What one member can add in a day.</summary>
    public long MostADay { get; set; }

    public List<long> Thresholds { get; set; } = [];

    /// <summary>Experience of the guild, once.</summary>
    public List<long> XpRewards { get; set; } = [];

    /// <summary>Guild tokens, for each member.</summary>
    public List<long> CoinRewards { get; set; } = [];
}
