using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Common.BattleRush;

public interface IBattleRushService : ILiveEvent
{
    /// <summary>Raised after each stage that was won.</summary>
    event Action? OnStageCompleted;

    /// <summary>The last stage has been won.</summary>
    bool IsCompleted();

    /// <summary>The waves, scenery and enemies of the chosen difficulty.</summary>
    IChapterDefinition? GetCurrentDifficultyChapterDefinition();

    /// <summary>How the last stage ended, until the rush's screen has shown it.</summary>
    PendingBattleResult GetPendingBattleResult();
}

public enum PendingBattleResult { None, Win, Lose }
