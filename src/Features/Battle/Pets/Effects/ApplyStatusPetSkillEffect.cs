namespace Brimvale.Features.Battle.Units;

/// <summary>Raises a stat of the hero. With a cap the stacks add up until the subwave ends; without one they count turns.</summary>
public abstract class ApplyStatusPetSkillEffect(StatAttribute statusStat, StatAttribute value, StatAttribute stackCount,
    StatAttribute maxStacks) : BasePetSkillEffect
{
    Template _effectPrefab;
    StatModType _effectStatModType = StatModType.PercentMult;

    public override void Initialize(UnitBehaviour unitOwnerBehaviour, PetBehaviour petBehaviour)
    {
        base.Initialize(unitOwnerBehaviour, petBehaviour);

        // A resumed battle has the stats as they were saved, but not the state that would have taken its bonus back.
        Owner.Stats.RemoveAllModifiersFromSource(statusStat, _effectPrefab.Address);
    }

    public override void ActivationStarted()
    {
        var cap = (int)Stat(maxStacks);
        var modifier = new StatModifier(Stat(value), _effectStatModType);
        var parameters = new StatChangeEffectParameters((int)Stat(stackCount), modifier, statusStat)
        {
            MaxStacks = cap,
            WavePermanentEffect = cap > 0,
        };
        Hero.StatusEffects.AddStatusEffect(_effectPrefab, parameters, Hero);
    }
}

public sealed class IncAtkPetSkillEffect() : ApplyStatusPetSkillEffect(SA.Attack, SA.PetSkillsStats.IncDmg.AtkInc,
    SA.PetSkillsStats.IncDmg.AtkIncStackCount, SA.PetSkillsStats.IncDmg.AtkIncMaxStacks);

public sealed class IncCritPetSkillEffect() : ApplyStatusPetSkillEffect(SA.CritChance, SA.PetSkillsStats.IncCrit.CritInc,
    SA.PetSkillsStats.IncCrit.CritIncStackCount, SA.PetSkillsStats.IncCrit.CritIncMaxStacks);
