/*
 * Adds an attack modifier to the hero at the start of every wave while the stat is positive, and
 * takes none away here.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave the hero gets attack, on top of what he got before.</summary>
public sealed class GymTrainingHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.GymTrainingAtkEachWave;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    protected override void OnWaveStarted()
    {
        var attack = Read(ActivationAttribute);
        if (attack <= 0) return;

        ShowName(Hero, HexWorldPopUpTextColorType.Neutral);
        // The text shows the gain of this wave, not the sum of all waves.
        ShowText(Translate("hex.attack.up", attack), Hero, HexWorldPopUpTextColorType.Neutral);
        Hero.Stats.AddModifier(SA.Attack, attack, StatModType.PercentMult, ActivationAttribute.GetDefinitionId());
    }
}
