using System.Collections;
using Brimvale.Common.Audio;

namespace Brimvale.Features.Battle.Units;

public enum FXTarget { Self, Enemy, Hero }

/// <summary>Something seen or heard while a pet's effect acts. What starts on the pet and has a goal flies to the nearest enemy.</summary>
public sealed class PetSkillFXData
{
    /// <summary>Seconds after the timeline's start.</summary>
    public float Delay;

    public FXTarget Target;

    /// <summary>The name of an effect's recipe.</summary>
    public string? VfxPrefab;

    public string? Sfx;
}

/// <summary>One thing that a pet's skill does. Its numbers are the pet's stats, as per cents of the hero's attack or health.</summary>
public abstract class BasePetSkillEffect : Component
{
    List<PetSkillFXData> _vfxTimeline = [];

    /// <summary>Seconds from the activation to the timeline.</summary>
    float _delayVFX;

    /// <summary>Seconds from the timeline to <see cref="ApplyEffect"/>.</summary>
    float _delayApply;

    AttackablesContainer _attackables;
    IAudioService _audio;
    PetBehaviour _pet;

    public float TotalEffectDuration => _delayVFX + _delayApply;

    protected UnitBehaviour Owner { get; private set; }

    protected AttackableBehaviour Hero => Owner.GetAttackable();

    /// <summary>The one nearest to the hero.</summary>
    protected AttackableBehaviour? Enemy => _attackables.GetClosestOpposingAttackable(Owner.UnitType, Owner.Transform);

    void Construct(AttackablesContainer attackables, IAudioService audio) => (_attackables, _audio) = (attackables, audio);

    public virtual void Initialize(UnitBehaviour unitOwnerBehaviour, PetBehaviour petBehaviour) =>
        (Owner, _pet) = (unitOwnerBehaviour, petBehaviour);

    /// <summary>What helps the hero acts here, before any delay, so that it still counts for this turn's blow.</summary>
    public virtual void ActivationStarted()
    {
    }

    public virtual IEnumerator ActivateEffect()
    {
        if (_delayVFX > 0) yield return Wait.Seconds(_delayVFX);
        foreach (var entry in _vfxTimeline) StartRoutine(Play(entry));
        if (_delayApply > 0) yield return Wait.Seconds(_delayApply);
        ApplyEffect();
    }

    /// <summary>What hurts an enemy acts here, when it is seen to arrive.</summary>
    protected virtual void ApplyEffect()
    {
    }

    protected BigFloat Stat(StatAttribute attribute) => _pet.GetStat(attribute);

    protected BigFloat ShareOfAttack(StatAttribute percent) => Owner.GetStat(SA.Attack) * Stat(percent) / 100;

    protected BigFloat ShareOfHealth(StatAttribute percent) => Owner.GetStat(SA.Health) * Stat(percent) / 100;

    protected static UnitAnimationBehaviour? AnimationOf(AttackableBehaviour? attackable) =>
        attackable != null && attackable.TryGetUnitBehaviour(out var unit) ? unit.Animation : null;

    IEnumerator Play(PetSkillFXData entry)
    {
        // The one that it was meant for, who may have fallen to this very effect by the time that it is seen to hit.
        var enemy = AnimationOf(Enemy)?.Character;
        if (entry.Delay > 0) yield return Wait.Seconds(entry.Delay);

        var place = entry.Target switch
        {
            FXTarget.Self => _pet.Animation.Character,
            FXTarget.Hero => Owner.Animation.Character,
            _ => enemy,
        };
        if (place is not { Object.IsDestroyed: false }) yield break;

        _audio.PlaySfx(entry.Sfx);
        if (entry.VfxPrefab == null) yield break;

        var effect = World.Effects.Play(entry.VfxPrefab, place);
        if (entry.Target == FXTarget.Self && enemy != null) effect.FlyTo(enemy.BodyPoint);
    }
}
