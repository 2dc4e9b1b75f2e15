using Brimvale.Common.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave the hero heals if few of his own soldiers fight in the other lane.</summary>
public sealed class BetterOffAloneHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.BetterOffAloneHealPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    protected override void OnWaveStarted()
    {
        var percentage = Read(ActivationAttribute);
        if (percentage <= 0) return;
        if (SoldiersOf(Lane.OpponentLaneLevelBehaviour).Count > Read(SA.PantheonStats.BetterOffAloneMaxAlliesToApply)) return;

        Heal(HeroBody.GetHealth() * percentage / 100);
    }
}
