using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave, soldiers get a chance to attack again for the energy that their owner holds.</summary>
public sealed class EnergyFlowHexBehaviour : TroopHexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EnergyFlowMultiAttackChancePerEnergy;

    protected override void OnWaveStarted()
    {
        var chance = Read(ActivationAttribute) * Lane.OpponentLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls;
        if (Read(ActivationAttribute) <= 0) return;

        foreach (var unit in Soldiers)
        {
            Strengthen(unit, SA.MultiAttackChance, chance, StatModType.Flat, ActivationAttribute);
            ShowName(unit, HexWorldPopUpTextColorType.Neutral);
        }
    }
}
