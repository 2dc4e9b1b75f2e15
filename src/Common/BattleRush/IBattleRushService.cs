using Brimvale.Common.Campaign;

namespace Brimvale.Common.BattleRush;

public interface IBattleRushService
{
    /// <summary>The waves, scenery and enemies of the chosen difficulty.</summary>
    IChapterDefinition? GetCurrentDifficultyChapterDefinition();
}
