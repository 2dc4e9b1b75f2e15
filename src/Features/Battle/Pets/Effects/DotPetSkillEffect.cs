/*
 * Rolls the chance when the skill activates, and puts the status on the enemy only after the base
 * class has played its delays and visuals. A flag set by the hero's kills and cleared at the start
 * of his turn can stop it at either point.
 */
using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>By chance, damage over time on the nearest enemy. Never in a turn in which the hero has killed.</summary>
public sealed class DotPetSkillEffect : BasePetSkillEffect
{
    Template _dotEffectPrefab;

    DamageTagsDefinitionsProvider _tags;
    bool _hasHeroKilled;

    static DotPetSkillsStats Dot => SA.PetSkillsStats.Dot;

    void Construct(DamageTagsDefinitionsProvider tags) => _tags = tags;

    public override void Initialize(UnitBehaviour unitOwnerBehaviour, PetBehaviour petBehaviour)
    {
        base.Initialize(unitOwnerBehaviour, petBehaviour);
        Owner.OnTurnStarted += OnOwnerTurnStarted;
        Hero.OnTargetKilled += OnTargetKilled;
    }

    protected override void OnDestroyed()
    {
        // No owner means that Initialize never ran, so nothing was subscribed.
        if (Owner == null) return;
        Owner.OnTurnStarted -= OnOwnerTurnStarted;
        Hero.OnTargetKilled -= OnTargetKilled;
    }

    public override IEnumerator ActivateEffect()
    {
        // A failed roll skips the visuals and both delays as well.
        if (World.Random.RollPercent(Stat(Dot.ChanceToApply)) && !_hasHeroKilled) yield return base.ActivateEffect();
    }

    protected override void ApplyEffect()
    {
        // Checked again because the hero may have killed during the delays.
        if (_hasHeroKilled) return;

        var parameters = new DamageStatusEffectParameters((int)Stat(Dot.DotStackCount), ShareOfAttack(Dot.Damage), _tags.PetDamageTag)
        {
            DamagesMultipliedPerStack = false,
        };
        Enemy?.StatusEffects.AddStatusEffect(_dotEffectPrefab, parameters, Hero);
    }

    void OnOwnerTurnStarted() => _hasHeroKilled = false;

    void OnTargetKilled(AttackableBehaviour target) => _hasHeroKilled = true;
}
