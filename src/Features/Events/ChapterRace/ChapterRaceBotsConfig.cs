using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Events.ChapterRace;

public sealed class ChapterRaceBotsConfig : Definition
{
    List<ChapterProgression> _playerSegments = [];
    List<BotConfig> _botConfigs = [];
    float _numObjectiveDifferenceForChasing, _probabilityToChase;
    BotConfig _chaserConfig = new();

    /// <summary>The lead in stars from which a rival may give chase.</summary>
    public float NumObjectiveDifferenceForChasing => _numObjectiveDifferenceForChasing;

    /// <summary>What a draw must reach: the higher, the rarer the chase.</summary>
    public float ProbabilityToChase => _probabilityToChase;
    public BotConfig ChaserConfig => _chaserConfig;

    public ChapterProgression GetPlayerSegment(int numChaptersCompletedBeforeEvent) =>
        _playerSegments.Find(segment => segment.Holds(numChaptersCompletedBeforeEvent)) ?? _playerSegments[0];

    public BotConfig GetBotConfig(BotType botType) => _botConfigs.First(bot => bot.BotType == botType);
}

/// <summary>The rivals' pace for players who have come so far.</summary>
public sealed class ChapterProgression
{
    /// <summary>A maximum of 0 takes everybody.</summary>
    public int MinChaptersCompleted, MaxChaptersCompleted;
    public float NumObjectiveExceptedPerDay;
    public int MaxObjectiveCompletedByBots;

    public bool Holds(int chapters) => MaxChaptersCompleted == 0 || (MinChaptersCompleted <= chapters && chapters <= MaxChaptersCompleted);
}

public sealed class BotConfig
{
    public BotType BotType;

    /// <summary>Shares of the stars that are expected of a day.</summary>
    public float MinCompletion, MaxCompletion;
}
