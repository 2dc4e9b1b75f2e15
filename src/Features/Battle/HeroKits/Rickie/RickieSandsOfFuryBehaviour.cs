/*
 * Turns the present sand into an attack modifier kept under one source name. Each call first
 * removes the earlier modifier, so boosts replace each other instead of adding up; the last one
 * stays until the next call or until RemoveDamageModifier.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>While the combo lasts, every sand after the first raises Rickie's attack.</summary>
public sealed class RickieSandsOfFuryBehaviour : UnitPassive
{
    const string SandsOfFuryDamageModifierSource = "Rickie Sands Of Fury Attack Modifier";

    RickieSandStacksBehaviour _sandStacksBehaviour;

    public void TryToProcessSandsOfFurySkill()
    {
        RemoveDamageModifier();
        var percent = _unit.GetStat(SA.RickieSandsOfFuryDamageMultiplierPercent);
        // The first sand does not count: at 10 percent, four stacks give 30, while one stack or
        // none leaves him without a modifier.
        var sand = _sandStacksBehaviour.GetStacks() - 1;
        if (percent <= 0 || sand <= 0) return;

        _unit.Stats.AddModifier(SA.Attack, percent * sand, StatModType.PercentMult, SandsOfFuryDamageModifierSource);
        FlashCards(SA.RickieSandsOfFuryDamageMultiplierPercent);
    }

    public void RemoveDamageModifier() => _unit.Stats.RemoveAllModifiersFromSource(SA.Attack, SandsOfFuryDamageModifierSource);
}
