/*
 * Plays the soul drain as a timed routine and turns its damage into healing. CanUse only asks
 * whether there is a target; OnAttackCoroutine looks for the closest one again and passes it to
 * PerformSoulDrain, which keeps to it through all waits. The spirit is mere show and runs beside
 * the routine, while the damage and the heal come at the end in ApplyDamageAndHeal.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>By chance Zoriv pulls the soul out of the nearest enemy, and is healed by what that hurts.</summary>
public sealed class ActiveSkillSoulDrain : UnitActionBehaviour, ISpawnPassiveIconOnUse
{
    const float FadeInSeconds = 0.25f;
    const float PullSeconds = 0.5f;
    const float FadeOutSeconds = 0.7f;
    const float DrainSeconds = 0.25f;
    const float PauseAfter = 0.65f;
    const float SpiritDistance = 0.5f;

    string? _icon;
    UnitClip _soulDrainClip;
    Template<ZorivUnitSpiritBehaviour> _spiritPrefab;
    string _soulDrainEffect = "zo-drain";
    string? _soulDrainSound;

    AttackablesContainer _attackables;
    DamageInstance.Factory _damage;
    IInstantiator _instantiator;
    IAudioService _audio;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    void Construct(AttackablesContainer attackables, DamageInstance.Factory damage, IInstantiator instantiator, IAudioService audio) =>
        (_attackables, _damage, _instantiator, _audio) = (attackables, damage, instantiator, audio);

    /// <summary>
    /// The target is checked before the roll, so no roll is made when there is nobody to drain.
    /// </summary>
    public override bool CanUse() => base.CanUse() && GetTarget() != null && World.Random.RollChance(Unit.GetStat(SA.SoulDrainChance));

    public override IEnumerator OnAttackCoroutine() => PerformSoulDrain(GetTarget());

    AttackableBehaviour? GetTarget() => _attackables.GetClosestOpposingAttackable(Unit.UnitType, Unit.Transform);

    IEnumerator PerformSoulDrain(AttackableBehaviour? target)
    {
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        _audio.PlaySfx(_soulDrainSound);
        Unit.FlashCards(SA.SoulDrainChance);
        target.PlayTakeDamageAnimation();
        Unit.Animation.PlayUntilAction(_soulDrainClip);
        SpawnTargetSpirit(target);
        yield return Wait.Seconds(PullSeconds);

        // There may be no effect to send, and then only the flight is left out. The damage falls
        // 0.5 + 0.25 = 0.75 seconds after the start either way.
        target.PlayEffect(_soulDrainEffect)?.FlyTo(Unit.Animation.Character.BodyPoint);
        yield return Wait.Seconds(DrainSeconds);

        ApplyDamageAndHeal(target);
        yield return Wait.Seconds(PauseAfter);
    }

    // The spirit sees to its own end, so nothing is left if Zoriv falls meanwhile.
    void SpawnTargetSpirit(AttackableBehaviour target)
    {
        // A target without a unit has no sprites to copy, so it is drained without a spirit.
        if (!target.TryGetUnitBehaviour(out var victim)) return;

        var spirit = _instantiator.Instantiate(_spiritPrefab, victim.Transform.Position, _attackables.Object);
        spirit.CopySpritesFromUnit(victim);
        // With Forward() at 1 the offset is (-0.5, 0.5): up, and back against the way Zoriv faces.
        spirit.Transform.MoveTo(victim.Transform.Position + new Vector2(-Unit.Forward() * SpiritDistance, SpiritDistance), PullSeconds);
        spirit.FadeIn(FadeInSeconds);
        // The fade out starts as the pull ends and takes 0.7 seconds, so the spirit is gone after
        // about 1.2.
        spirit.FadeOutAndDestroy(FadeOutSeconds, delay: PullSeconds);
    }

    void ApplyDamageAndHeal(AttackableBehaviour target)
    {
        // The target may have died during the waits, for instance from another source of damage.
        if (!AttackableBehaviour.IsAlive(target)) return;

        var hit = _damage.Create(Owner, target, Unit.AttackTimes(SA.SoulDrainDamage), DamageTags.SkillDamageTag);
        hit.ResolveDamage();
        // The damage is read after the hit is resolved, so the heal follows any change made to it
        // on the way. Zoriv's own life is checked this late too, since a dead owner must not gain
        // health.
        if (!Owner.isDead) Owner.AddHealth(hit.Damage, showText: true, applyHealthEfficiency: true);
    }
}
