/*
 * Rolls once at the start of each wave and, on success, moves energy from the other lane to this
 * one, then plays both counters and a trail between them.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave there is a chance that energy comes over from the other lane.</summary>
public sealed class EnergyStealHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EnergyStealChance;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    protected override void OnWaveStarted()
    {
        // A full lane leaves before the roll, so it takes nothing from the other.
        if (Energy >= Config.EnergyCap || !World.Random.RollPercent(Read(ActivationAttribute))) return;

        var victim = Lane.OpponentLaneLevelBehaviour;
        // No more is taken than the victim has: with 2 held and 3 to steal, 2 move, and with none
        // held nothing is played.
        var amount = Math.Min(victim.PantheonPlayerSkills.ExperienceBalls, (int)Read(SA.PantheonStats.EnergyStealAmount));
        if (amount < 1) return;

        victim.PantheonPlayerSkills.ExperienceBalls -= amount;
        Energy += amount;
        Animations.PlayEnergyCounterVisuals(victim.LaneId, -amount, EffectName, EnergyCounterAnimationType.Hit);
        Animations.PlayEnergyCounterVisuals(Lane.LaneId, amount, EffectName, EnergyCounterAnimationType.Gain);
        Animations.PlayTrailBetweenEnergy(HexAnimationTrailVisual.Energy, Lane.LaneId, victim.LaneId, Lane.LaneId);
    }
}
