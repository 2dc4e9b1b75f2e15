using Brimvale.Common.Campaign;

namespace Brimvale.Common.InfiniteWaves;

public interface IInfiniteWavesBattleService
{
    /// <summary>The chapter whose scenery and enemies the run has reached.</summary>
    IChapterDefinition? GetCurrentChapterDefinition();
}
