using Brimvale.Common.InfiniteWaves;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Past the wave of the promotion nothing is killed at a stroke, or no wall would ever hold.</summary>
public sealed class InfiniteWavesDamageInstanceStrategy(IInfiniteWavesBattleService waves) : MainDamageInstanceStrategy
{
    protected override bool AllowsInstaKill => waves.GetWaveIndex() <= waves.DesiredFinalChapter;
}
