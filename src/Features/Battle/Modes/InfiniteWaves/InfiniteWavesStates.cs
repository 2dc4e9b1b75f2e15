/*
 * Replaces the few steps in which infinite waves differ from the common battle: the panel opened
 * at the start, the strength of the enemies and the speed-up mode.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

// Where a run differs from a chapter, on its way.

public sealed class InfiniteWavesStartState(IPanelService panels, ContentCatalog content) : BattleStartState
{
    /// <summary>
    /// The base method isn't called, so this panel takes the place of the usual one.
    /// </summary>
    protected override void OpenBattlePanel() => panels.Open(content.Template("infinite-waves-hud"));
}

public sealed class InfiniteWavesRunningState(IInfiniteWavesBattleService waves, IBattleCheatsService? cheats = null) : RunningState
{
    protected override void ScaleEnemies(List<UnitBehaviour> enemies)
    {
        var power = waves.GetWavePower(waves.GetWaveIndex());
        // The power was worked out for this very wave, so no blending by wave index is asked for.
        Scaler.ScaleUnitsWithPower(enemies, power, lerpedWithWaveIndex: false);
        cheats?.CurrentChapterPower = (BigInteger)power;
    }
}

public sealed class InfiniteWavesFightState : FightState
{
    protected override string SpeedUpMode => "InfiniteWave";
}
