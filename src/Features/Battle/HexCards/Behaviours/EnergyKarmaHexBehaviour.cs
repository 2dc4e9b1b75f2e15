using Brimvale.Common.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave, a lane that is richer than the other one loses energy, unless it is full.</summary>
public sealed class EnergyKarmaHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EnergyKarmaEnergyGainAmount;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Negative;

    protected override void OnWaveStarted()
    {
        var amount = (int)Read(ActivationAttribute);
        if (amount == 0 || Energy < 1 || Energy >= Config.EnergyCap) return;
        if (Energy <= Lane.OpponentLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls) return;

        Energy += amount;
        Animations.PlayEnergyCounterVisuals(Lane.LaneId, amount, EffectName, EnergyCounterAnimationType.Hit);
    }
}
