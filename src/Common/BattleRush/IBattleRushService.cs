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
}
