namespace Brimvale.GameServer;

/// <summary>The designers' numbers for guilds, under the names of live-guilds.json.</summary>
sealed class GuildLimits
{
    /// <summary>Also handed to the game, as they stand.</summary>
    public GuildConstants Constants { get; set; } = new();

    public int ApplicationsForAGuild { get; set; }
    public int FoundingsADay { get; set; }
    public int JoinsADay { get; set; }
    public int AwakeDays { get; set; }
    public int LeaderAbsentDays { get; set; }
    public int MessagesInABurst { get; set; }
    public int BurstSeconds { get; set; }
    public int MessagesAnHour { get; set; }
    public int KeptMessages { get; set; }
    public int KeptEvents { get; set; }
    public int LargestPage { get; set; }

    /// <summary>What the game pays for a full jar, for the letter to who has left.</summary>
    public long JarTokens { get; set; }

    public int QuestsAWeek { get; set; }
    public string BonusQuest { get; set; } = "";
    public List<List<string>> QuestWeeks { get; set; } = [];
    public List<GuildSize> Sizes { get; set; } = [];

    public GuildSize SizeFor(int heads) => Sizes.Find(size => size.Heads == Math.Clamp(heads, 1, Constants.MaxMembers))!;
}

/// <summary>What a guild with so many awake members is asked and given.</summary>
sealed class GuildSize
{
    public int Heads { get; set; }
    public decimal TargetPercent { get; set; }
    public decimal XpPercent { get; set; }
    public int JarTurns { get; set; }
}
