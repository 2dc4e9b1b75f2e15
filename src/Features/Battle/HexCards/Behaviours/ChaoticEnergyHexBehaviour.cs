/*
 * Rolls once at the start of each wave and changes the lane's energy by a fixed amount if the roll
 * succeeds.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave there is a chance of energy.</summary>
public sealed class ChaoticEnergyHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.ChaoticEnergyChanceToGainEnergy;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    protected override void OnWaveStarted()
    {
        var chance = Read(ActivationAttribute);
        // The roll comes last, so no random number is drawn without a chance or with full energy.
        if (chance <= 0 || Energy >= Config.EnergyCap || !World.Random.RollPercent(chance)) return;

        var amount = (int)Read(SA.PantheonStats.ChaoticEnergyEnergyAmount);
        if (amount == 0) return;

        // The amount may be negative: at -2 the counter plays a hit and the energy goes down by
        // two.
        Animations.PlayEnergyCounterVisuals(Lane.LaneId, amount, EffectName,
            amount < 0 ? EnergyCounterAnimationType.Hit : EnergyCounterAnimationType.Gain);
        Energy += amount;
    }
}
