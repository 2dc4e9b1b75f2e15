namespace Zarnok.Analytics;

/// <summary>A game that begins. Whatever a host doesn't have, it leaves as it is.</summary>
public sealed class GameStartedParameters
{
    public string? level;
    public int ordinal;
    public int loop;
    public string? levelDefinitionID;
    public Enum? progression;
    public int levelMoves;
    public int additionalMovesGranted;
    public float? numberOfObjectives;
    public Enum? gameMode;
    public string? seed;
    public Dictionary<string, object>? eventProperties;
    public Dictionary<string, object>? eventContextProperties;
}

/// <summary>A game that ends.</summary>
public sealed class GameFinishedParameters
{
    /// <summary>In milliseconds, without the pauses; the hub fills it.</summary>
    public int gameDuration;

    public string? level;

    /// <summary>Whether the level was completed.</summary>
    public bool status;

    public float score;
    public string? levelDefinitionID;
    public Enum? gameEndReason;
    public int? nbStars, movesUsed, movesLeft, objectivesLeft;
    public float softCurrencyUsed, hardCurrencyUsed;
    public int egpsUsed, egpsRvUsed;
    public int? levelMoves, additionalMovesGranted, egpMoves, nbInGameBoostersUsed;
    public Dictionary<string, object>? eventProperties;
    public Dictionary<string, object>? eventContextProperties;
}

/// <summary>The duration is in milliseconds; start, end and the loading's id are milliseconds since 1970.</summary>
public readonly record struct LoadingTimeAnalyticsInfo(long duration, long start, long end, long sessionId);

/// <summary>How many frames since the start took so long that a player notices.</summary>
public readonly record struct PerformanceMetricsAnalyticsInfo(int AverageFrameRate, int BadFrames, int TerribleFrames);
