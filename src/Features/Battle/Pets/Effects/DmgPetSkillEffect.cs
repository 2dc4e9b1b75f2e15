using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>One hit on the nearest enemy, which counts as the hero's.</summary>
public sealed class DmgPetSkillEffect : BasePetSkillEffect
{
    /// <summary>The seconds before each further flinch of the target; only for the eye.</summary>
    List<float> _additionalHitAnimTimings = [];

    DamageInstance.Factory _damage;
    DamageTagsDefinitionsProvider _tags;

    void Construct(DamageInstance.Factory damage, DamageTagsDefinitionsProvider tags) => (_damage, _tags) = (damage, tags);

    public override IEnumerator ActivateEffect()
    {
        if (Enemy is { } target) StartRoutine(PlayAdditionalHits(target));
        return base.ActivateEffect();
    }

    protected override void ApplyEffect()
    {
        if (Enemy is not { } target) return;
        _damage.Create(Hero, target, ShareOfAttack(SA.PetSkillsStats.CommonStats.Damage), _tags.PetDamageTag).ResolveDamage();
    }

    IEnumerator PlayAdditionalHits(AttackableBehaviour target)
    {
        foreach (var seconds in _additionalHitAnimTimings)
        {
            yield return Wait.Seconds(seconds);
            if (!AttackableBehaviour.IsAlive(target)) yield break;
            AnimationOf(target)?.Hit();
        }
    }
}
