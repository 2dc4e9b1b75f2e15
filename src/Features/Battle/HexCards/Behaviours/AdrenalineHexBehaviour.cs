/*
 * Fills the lane's energy as soon as the stat turns positive, but leaves the loss of health and
 * its visuals to a callback registered on the hero.
 */
using Brimvale.Common.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Fills the energy at once, for a share of the hero's health.</summary>
public sealed class AdrenalineHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.AdrenalineLoseHpPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Negative;

    protected override void HandleActivationStatChange(BigFloat value)
    {
        if (value <= 0) return;

        Energy = Config.EnergyCap;
        // The loss is fixed from the health at activation, not at the callback: 200 health and a
        // value of 30 give 60.
        var loss = HeroBody.GetHealth() * value / 100;
        Registry.RegisterWorldTransform(null, Lane.LaneId, Hero.Transform, HexAnimationTrailRole.EndPoint, null, owner =>
        {
            Animations.PlayEnergyCounterVisuals(Lane.LaneId, 0, null, EnergyCounterAnimationType.Gain);
            WorldEffects.ShowOn(Hero, WorldEffect, owner);
            LoseHealth(loss);
        });
    }
}
