namespace Brimvale.Features.Battle.Units;

/// <summary>Raises a stat of the hero. With a cap the stacks add up until the subwave ends; without one they count turns.</summary>
public abstract class ApplyStatusPetSkillEffect(StatAttribute statusStat, StatAttribute value, StatAttribute stackCount,
    StatAttribute maxStacks) : StatusPetSkillEffect
{
    StatModType _effectStatModType = StatModType.PercentMult;

    protected override StatAttribute Stacks => stackCount;

    public override void Initialize(UnitBehaviour unitOwnerBehaviour, PetBehaviour petBehaviour)
    {
        // A resumed battle has the stats as they were saved, but not the state that would have taken its bonus back.
        unitOwnerBehaviour.Stats.RemoveAllModifiersFromSource(statusStat, _effectPrefab.Address);
        base.Initialize(unitOwnerBehaviour, petBehaviour);
    }

    protected override StatusEffectParameters CreateParameters(int stacks)
    {
        var cap = (int)Stat(maxStacks);
        return new StatChangeEffectParameters(stacks, new StatModifier(Stat(value), _effectStatModType), statusStat)
        {
            MaxStacks = cap,
            WavePermanentEffect = cap > 0,
        };
    }
}

public sealed class IncAtkPetSkillEffect() : ApplyStatusPetSkillEffect(SA.Attack, SA.PetSkillsStats.IncDmg.AtkInc,
    SA.PetSkillsStats.IncDmg.AtkIncStackCount, SA.PetSkillsStats.IncDmg.AtkIncMaxStacks);

public sealed class IncCritPetSkillEffect() : ApplyStatusPetSkillEffect(SA.CritChance, SA.PetSkillsStats.IncCrit.CritInc,
    SA.PetSkillsStats.IncCrit.CritIncStackCount, SA.PetSkillsStats.IncCrit.CritIncMaxStacks);
