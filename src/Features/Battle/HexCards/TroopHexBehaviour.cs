using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>A card that helps the soldiers of a lane against its hero.</summary>
public abstract class TroopHexBehaviour : HexBehaviour
{
    IPantheonService _league;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Negative;

    void Construct(IPantheonService league) => _league = league;

    protected override void HandleActivationStatChange(BigFloat value)
    {
        if (value <= 0) return;

        foreach (var target in GetUnitTargetsForTrailsOnActivation()) RegisterTrailEnd(target, HexAnimationTrailRole.EndPoint);
    }

    protected override IEnumerable<UnitBehaviour> GetUnitTargetsForTrailsOnActivation() => Soldiers;

    /// <summary>False for a unit that the league doesn't know, such as one that was summoned.</summary>
    protected bool IsOfGrade(UnitBehaviour unit, params ReadOnlySpan<UnitGradeType> grades) =>
        DefinitionOf(unit) is { } definition && grades.Contains(definition.UnitGradeType);

    protected bool Attacks(UnitBehaviour unit, UnitAttackType attackType) => DefinitionOf(unit)?.UnitAttackType == attackType;

    /// <summary>Adds to a soldier's stat; the card never takes it back.</summary>
    protected static void Strengthen(UnitBehaviour unit, StatAttribute stat, BigFloat value, StatModType type, StatAttribute source) =>
        unit.Stats.AddModifier(stat, value, type, source.GetDefinitionId());

    /// <summary>Changes a stat for as long as the template's effect lasts.</summary>
    protected void AddStatusEffect(UnitBehaviour unit, Template template, StatAttribute stat, BigFloat value, StatModType type) =>
        unit.GetAttackable().StatusEffects.AddStatusEffect(template,
            new StatChangeEffectParameters(1, new StatModifier(value, type), stat), HeroBody);

    protected static void HealFully(UnitBehaviour unit, bool showText) =>
        unit.GetAttackable().AddHealth(unit.GetMaxHealth() - unit.GetCurrentHealth(), showText, applyHealthEfficiency: true);

    IPantheonUnitDefinition? DefinitionOf(UnitBehaviour unit) => _league.TryGetUnitDefinition(unit.GetAttackable().GetUnitId());
}
