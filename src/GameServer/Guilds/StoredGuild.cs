namespace Brimvale.GameServer;

/// <summary>A guild, as the store keeps it. Its members are the players who name it.</summary>
sealed class StoredGuild
{
    public required string Id { get; init; }
    public long Founded { get; init; }

    /// <summary>The request's own, for a founder who never got the answer.</summary>
    public string? ClaimKey { get; set; }

    public string Name { get; set; } = "";
    public string Motto { get; set; } = "";
    public string Logo { get; set; } = "";
    public string Country { get; set; } = "";
    public GuildJoiningPolicy Policy { get; set; }
    public int MinLevel { get; set; }
    public long Experience { get; set; }

    /// <summary>Who stood next in rank when the leader last looked. The game names them to a leader who wants to leave.</summary>
    public string Heir { get; set; } = "";

    /// <summary>Of the last seven days, oldest first.</summary>
    public List<GuildGain> Gains { get; set; } = [];

    public GuildJar Jar { get; set; } = new();

    /// <summary>The quests of the weeks that have not ended, by instance id.</summary>
    public Dictionary<string, List<GuildQuest>> Weeks { get; set; } = [];

    /// <summary>By achievement id.</summary>
    public Dictionary<string, GuildAward> Awards { get; set; } = [];

    public int LastMessage { get; set; }
    public int LastEvent { get; set; }

    /// <summary>What anybody may read of it.</summary>
    public GuildInfo Info(int capacity) => new()
    {
        Name = Name,
        Description = Motto,
        Logo = Logo,
        Capacity = capacity,
        CountryCode = Country,
        NameOverride = new NameOverride { Values = [] },
        FrameOverride = new FrameOverride { Values = [] },
    };
}

/// <param name="UserId">Whose quest it was; empty for what the guild earned together.</param>
sealed record GuildGain(long Time, string UserId, long Amount);

/// <summary>It opens after a number of turns, which may take it several days.</summary>
sealed class GuildJar
{
    public int Id { get; set; }
    public int Target { get; set; }

    /// <summary>The day, counted from 1970, for which it was last looked after.</summary>
    public long Day { get; set; }

    public List<GuildJarTurn> Turns { get; set; } = [];

    public bool IsFull() => Turns.Count >= Target;
}

sealed record GuildJarTurn(string UserId, long Time);

sealed class GuildQuest
{
    public required string Id { get; init; }

    /// <summary>As they were when the week began.</summary>
    public required GuildQuestRules Rules { get; init; }

    public long Target { get; set; }
    public long Progress { get; set; }
    public bool IsReached { get; set; }
}

sealed class GuildAward
{
    public long Progress { get; set; }

    /// <summary>When each tier was reached, lowest first.</summary>
    public List<long> Reached { get; set; } = [];
}
