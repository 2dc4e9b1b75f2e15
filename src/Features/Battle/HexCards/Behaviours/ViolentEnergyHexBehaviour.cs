using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave the hero loses health for the energy that he holds.</summary>
public sealed class ViolentEnergyHexBehaviour : HexBehaviour
{
    /// <summary>Takes a share of the health that is left, not of the full health.</summary>
    bool _applyOnReminingHp;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.ViolentEnergyLoseHpPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Negative;

    protected override void OnWaveStarted()
    {
        var percentage = Read(ActivationAttribute) * Energy;
        if (percentage <= 0) return;

        LoseHealth((_applyOnReminingHp ? HeroBody.GetHealth() : HeroBody.GetMaxHealth()) * percentage / 100);
        Animations.PlayTrailFromEnergyToWorld(HexAnimationTrailVisual.Negative, Lane.LaneId, Lane.LaneId, Hero.Transform);
        ShowName(Hero, HexWorldPopUpTextColorType.Negative);
    }
}
