using Brimvale.Common.Campaign;
using Brimvale.Common.Units;

namespace Brimvale.Common.InfiniteWaves;

public interface IInfiniteWavesBattleService
{
    /// <summary>The chapter whose scenery and enemies the run has reached.</summary>
    IChapterDefinition? GetCurrentChapterDefinition();

    /// <summary>None while no run is saved.</summary>
    UnitWithStats? GetPlayerUnitWithStats();

    int GetWaveIndex();
}
