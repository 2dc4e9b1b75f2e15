using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave, soldiers that have defence get more of it for every elite beside them.</summary>
public sealed class ArmoredLeadHexBehaviour : TroopHexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.ArmoredLeadArmorPercentage;

    protected override void OnWaveStarted()
    {
        var soldiers = Soldiers;
        var percentage = Read(ActivationAttribute) * soldiers.Count(unit => IsOfGrade(unit, UnitGradeType.Elite));
        if (percentage <= 0) return;

        foreach (var unit in soldiers.FindAll(unit => unit.GetStat(SA.Defense) > 0))
        {
            ShowName(unit, HexWorldPopUpTextColorType.Neutral);
            Strengthen(unit, SA.Defense, percentage, StatModType.PercentAdd, ActivationAttribute);
        }
    }
}
