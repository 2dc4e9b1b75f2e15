using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>A pet's skill: every so many turns of its hero it runs up if it has to, attacks, and lets its effects act one by one.</summary>
public sealed class PetSkillBehaviour : Component
{
    List<BasePetSkillEffect> _effects = [];

    AttackablesContainer _attackables;
    UnitBehaviour _owner;
    PetBehaviour _pet;
    PetMeleeMovement? _melee;

    public bool IsInitialized => _pet != null;

    /// <summary>Kept in the pet's stats, so that it is saved with them.</summary>
    public int CurrentCooldown
    {
        get => (int)_pet.Stats.GetStat(CooldownStatId).Value;
        set
        {
            if (Math.Max(value, 0) != CurrentCooldown) _pet.Stats.SetAttribute(CooldownStatId, Math.Max(value, 0));
        }
    }

    static StatAttribute CooldownAttribute => SA.PetSkillsStats.CommonStats.Cooldown;

    string CooldownStatId => field ??= Object.Name + "_cooldownStat";

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    public void Initialize(UnitBehaviour unitOwnerBehaviour, PetBehaviour petBehaviour)
    {
        (_owner, _pet, _melee) = (unitOwnerBehaviour, petBehaviour, GetComponent<PetMeleeMovement>());
        _melee?.SetPet(petBehaviour);
        foreach (var effect in _effects) effect.Initialize(unitOwnerBehaviour, petBehaviour);
    }

    public bool IsOnCooldown() => CurrentCooldown > 0;

    public int GetInitialCooldown() => (int)MathF.Round((float)_pet.GetStat(CooldownAttribute));

    public void InitializeCooldown() => CurrentCooldown = GetInitialCooldown() - 1;

    public void ResetCooldown() => CurrentCooldown = GetInitialCooldown();

    public IEnumerator StartActionCoroutine(Action onComplete)
    {
        ResetCooldown();
        if (_melee != null)
        {
            _melee.CalculateReturnPosition();
            yield return _melee.MoveToTarget(_attackables.GetClosestOpposingAttackable(_owner.UnitType, _owner.Transform));
        }

        PlaySkillAnimation(out var secondsLeft);
        foreach (var effect in _effects)
        {
            // A hero may fall to his own blow's thorns; nothing heals or shields him then.
            if (!AttackableBehaviour.IsAlive(_owner.GetAttackable())) break;

            secondsLeft -= effect.TotalEffectDuration;
            effect.ActivationStarted();
            yield return effect.ActivateEffect();
        }

        if (secondsLeft > 0) yield return Wait.Seconds(secondsLeft);
        if (_melee != null) yield return _melee.MoveToReturnPosition();
        onComplete();
    }

    void PlaySkillAnimation(out float animationDuration) =>
        _pet.Animation.PlayToIdleAnimation(_pet.Animation.AttackAnimationTransition, isBonusAction: false, out _, out animationDuration);
}
