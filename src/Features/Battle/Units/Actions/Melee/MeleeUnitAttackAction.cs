/*
 * Runs one melee attack as nested coroutines: PerformAttack picks a target, has the movement
 * component fix the way back, approaches and strikes, hops on to further targets and walks home.
 * Each strike plays a clip that calls HitTarget when the blow lands, and DealDamage then resolves
 * the hit with its status effects and splash. Target is the state these steps share: the strike
 * loop and HitTarget read it, while a ricochet or a deflected blow changes it.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;

namespace Brimvale.Features.Battle.Units;

/// <summary>Close combat: walks up to the nearest opponent, strikes, goes on to further ones if it can ricochet, and walks back.</summary>
public class MeleeUnitAttackAction : UnitAttackAction
{
    const float LungeGap = 0.65f;
    const float LungeDuration = 0.3f;
    const float DeflectTextHeight = 1.3f;

    public int SortOrder;

    /// <summary>Goes on to as many further targets as the unit's ChainCount.</summary>
    public bool CanRicochet = true;

    /// <summary>Strikes as often as the unit's ProjectileCount.</summary>
    public bool CanMultipleAttack = true;

    /// <summary>Hurts those around the target by the unit's SplashDamage.</summary>
    public bool CanSplash = true;

    /// <summary>The effect where a strike lands, in place of the usual one.</summary>
    public string? AttackEffect;

    protected DamageInstance.Factory _damageInstanceFactory;

    readonly List<AttackableBehaviour> _chainTargets = [];
    IWorldTextPopupsService _texts;
    ILocalizationService _localization;
    BattleTranslationsContainer _translations;
    MeleeAttackMovement _movement;

    void Construct(DamageInstance.Factory damage, IWorldTextPopupsService texts, ILocalizationService localization,
        BattleTranslationsContainer translations)
    {
        _damageInstanceFactory = damage;
        _texts = texts;
        _localization = localization;
        _translations = translations;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _movement = GetComponent<MeleeAttackMovement>()
            ?? throw new InvalidOperationException($"{Object.Name} has a melee attack but no melee movement beside it");
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _movement.Initialize(unit);
    }

    public MeleeAttackMovement GetMeleeAttackMovement() => _movement;

    public override int GetSortOrder() => SortOrder;

    public override bool ReachedTarget() => _movement.IsMovementReachedTarget();

    protected override IEnumerator PerformAttack()
    {
        yield return base.PerformAttack();
        Target = GetTarget();
        if (Target == null) yield break;

        // Must come before the approach, because the way back is worked out from where the unit
        // stands now. Hops don't recompute it, so the unit returns to the place set for its first
        // target.
        _movement.CalculateReturnPosition(Target);
        yield return ApproachAndStrike(Target);
        if (CanRicochet) yield return Ricochet();
        // A unit whose last approach fell short stays where it stopped, so a long walk can go on
        // from there in its next attack.
        if (!Unit.GetAttackable().isDead && ReachedTarget()) yield return _movement.MoveToReturnPosition();
    }

    IEnumerator ApproachAndStrike(AttackableBehaviour target)
    {
        yield return _movement.MoveToTarget(target);
        if (!ReachedTarget()) yield break;

        var strikes = CanMultipleAttack ? (int)Unit.GetStat(SA.ProjectileCount) : 1;
        for (var i = 0; i < strikes && AttackableBehaviour.IsAlive(Target); i++)
        {
            var body = Unit.Body;
            // Only the body of a flying unit lunges, so its place is kept to bring it back after
            // each strike.
            var perch = body.LocalPosition;
            if (Unit.IsAir) yield return body.MoveTo(GetLungePoint(Target), LungeDuration);

            if (i > 0) Unit.FlashCards(SA.ProjectileCount);
            Unit.OnPerformAttackStart(this);
            yield return PerformMeleeAttack();
            if (Unit.IsAir) yield return body.MoveLocalTo(perch, LungeDuration);
        }
    }

    /// <summary>
    /// Stops short of the target's body on the line between the two. With a BodyRadius of 0.35 the
    /// gap is 0.65 + 0.35 = 1, so a body coming from x = 2 towards x = 5 halts at x = 4.
    /// </summary>
    Vector2 GetLungePoint(AttackableBehaviour target) =>
        MeleeGeometry.PointBefore(target.GetUnitBodyPosition(), Unit.Body.Position, LungeGap + Unit.GetAttackable().BodyRadius);

    IEnumerator Ricochet()
    {
        var hops = (int)Unit.GetStat(SA.ChainCount);
        // The list is reused between attacks; left full, it would bar targets struck in earlier
        // ones.
        _chainTargets.Clear();

        // A unit that fell short of one target does not try for the next.
        for (var hop = 0; hop < hops && ReachedTarget() && Target is { } last; hop++)
        {
            _chainTargets.Add(last);
            var candidates = _attackablesContainer.GetAttackablesByType(last.UnitType).Except(_chainTargets);
            if (AttackablesContainer.Closest(candidates, Unit.Transform.Position) is not { } next) yield break;

            // Set before the approach, because the strikes aim at Target and not at the argument.
            Target = next;
            Unit.FlashCards(SA.ChainCount);
            yield return ApproachAndStrike(next);
        }
    }

    /// <summary>One strike: the clip, with the hit at its action moment.</summary>
    protected virtual IEnumerator PerformMeleeAttack()
    {
        AttackThisTurn = true;
        yield return PlayAttackAction(Unit.Animation, Unit.Animation.AttackAnimationTransition, isBonus: false, HitTarget);
        Unit.OnPerformedAttackEnd(Target);
    }

    protected virtual void HitTarget()
    {
        // The target can die between the start of the clip and this moment.
        if (!AttackableBehaviour.IsAlive(Target)) return;

        // Built before the roll, so a deflected blow keeps the damage of this unit's attack while
        // source and target swap.
        var hit = CreateDamageInstance(Target);
        if (World.Random.RollPercent(Target.GetStat(SA.ChanceToDeflectAutoAttack)))
        {
            var text = _localization.GetTranslation(_translations.DeflectTemplate);
            _texts.ShowText(text, Target.Above(DeflectTextHeight), BattleColors.Notice, "default");
            hit.Source = Target;
            hit.Target = Unit.GetAttackable();
            Target = hit.Target;
        }

        DealDamage(hit);
    }

    /// <summary>
    /// A deflected hit names the attacker as its target, so status effects go to it and splash
    /// centres on it. A miss holds back only the status effects.
    /// </summary>
    protected virtual void DealDamage(DamageInstance damageInstance)
    {
        var target = damageInstance.Target;
        damageInstance.ResolveDamage();
        if (!damageInstance.IsMissed) ApplyStatusEffects(target);
        if (CanSplash) Splash(target);
    }

    protected virtual DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var hit = _damageInstanceFactory.Create(Unit.GetAttackable(), target, Unit.GetAttack(), DamageTags.NormalDamageTag);
        hit.ImpactEffect = AttackEffect;
        return hit;
    }

    /// <summary>The status effects that a strike which landed puts on its target.</summary>
    protected virtual List<StatusEffectPrefabWithParameters>? GetStatusEffects() => null;

    void ApplyStatusEffects(AttackableBehaviour target)
    {
        foreach (var effect in GetStatusEffects() ?? []) target.StatusEffects.AddStatusEffect(effect, Unit.GetAttackable());
    }

    /// <summary>
    /// SplashDamage is a percentage: 40 gives a share of 0.4, so a hit of 50 becomes 20. These hits
    /// are resolved directly and not through DealDamage, so they bring no status effects or further
    /// splash.
    /// </summary>
    void Splash(AttackableBehaviour center)
    {
        var share = Unit.GetStat(SA.SplashDamage) / 100;
        if (share <= 0) return;

        foreach (var victim in _attackablesContainer.GetUnitsAround(center, (float)Unit.GetStat(SA.SplashRadius)))
        {
            var hit = CreateDamageInstance(victim);
            hit.Damage *= share;
            Unit.FlashCards(SA.SplashDamage);
            hit.ResolveDamage();
        }
    }
}
