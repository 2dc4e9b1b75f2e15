/*
 * Owns the hero's wisps and fires them in order as the hero's attack. Initialize builds them from
 * the two amount stats, and a later change of either replaces the whole set. OnAttackCoroutine
 * chooses for each wisp whether it heals, attacks or idles, starts its shot without waiting for
 * the end and moves on after a short gap; a separate routine lights the wisps again later. They
 * share one copy of the hero's stats, which is renewed when _areStatsStale is set.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>Eiva's attack: one after another, each of her wisps shoots at the nearest enemy or mends her.</summary>
public sealed class EivaWispsAction : UnitActionBehaviour
{
    const float BetweenWisps = 0.067f;
    const float PauseAfter = 0.66f;
    const float RestSeconds = 1.5f;
    const float VanishSeconds = 0.15f;

    /// <summary>An old wisp stays, unseen, until its last shot has landed.</summary>
    const float LingerSeconds = 1.5f;

    const float TrailSeconds = 0.4f;

    Template<UnitBehaviour> _healingWispPrefab;
    Template<UnitBehaviour> _attackingWispPrefab;
    EivaPathBuilder _eivaPathBuilderLeft;
    EivaPathBuilder _eivaPathBuilderRight;
    UnitClip _eivaWispAttackAnimationClip;

    /// <summary>Holds both paths. It is mirrored on the enemy's side, and lags behind her while she runs.</summary>
    Transform _wispContainer;

    float _runLag = 0.3f;

    /// <summary>From so many wisps on they are shown at <see cref="_crowdScale"/>, so that she can still be seen.</summary>
    int _crowdCount = 9;

    float _crowdScale = 0.8f;

    readonly List<EivaWispUnitProjectileAutoAttack> _wisps = [];
    IInstantiator _instantiator;
    bool _areStatsStale;
    bool _isAddingWisps;

    public enum ActionWisp { Heal, Attack, Idle }

    public IReadOnlyList<EivaWispUnitProjectileAutoAttack> Wisps => _wisps;

    bool IsHurt => Unit.GetCurrentHealth() < Unit.GetMaxHealth();

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _wispContainer.LocalScale = new Vector2(unit.Forward(), 1);
        SpawnAllWisps();
        unit.WatchStat(SA.WispHealAmount, OnWispAmountStatValueChanged);
        unit.WatchStat(SA.WispDamageAmount, OnWispAmountStatValueChanged);
        unit.Stats.OnStatsChanged += OnHeroStatsChanged;
        unit.OnPlayRunAnimation += OnUnitPlayRunAnimation;
    }

    public override IEnumerator OnAttackCoroutine()
    {
        Unit.Animation.PlayUntilAction(_eivaWispAttackAnimationClip);
        AttackableBehaviour? lastTarget = null;
        // Set by hand, so that the first wisp to act gets a fresh copy even if no change was
        // reported.
        _areStatsStale = true;
        // A copy, because the set can be replaced during the waits. The index counts the healing
        // and idle wisps too.
        foreach (var (index, wisp) in _wisps.ToArray().Index())
        {
            var action = HealOrAttack(wisp);
            // An idle wisp costs no time, as the gap below is skipped as well.
            if (action == ActionWisp.Idle) continue;

            if (_areStatsStale) ResetWispsStats();
            if (action == ActionWisp.Heal) Heal(wisp);
            else lastTarget = Attack(wisp, index) ?? lastTarget;
            yield return Wait.Seconds(BetweenWisps);
        }

        // Not waited for, so the turn can end while the wisps are still dark.
        StartRoutine(ActivateAllWispReadyToShootParticles());
        yield return null;

        if (lastTarget is { IsDestroyed: false }) Unit.OnPerformedAttackEnd(lastTarget);
        // When she is unhurt and has no attacking wisps, there is nothing to watch and the pause
        // is left out.
        if (IsHurt || _wisps.Exists(wisp => wisp.AttackingWisp)) yield return Wait.Seconds(PauseAfter);
    }

    /// <summary>
    /// Unit is still null if this is destroyed before Initialize has run.
    /// </summary>
    protected override void OnDestroyed() => Unit?.Stats.OnStatsChanged -= OnHeroStatsChanged;

    ActionWisp HealOrAttack(EivaWispUnitProjectileAutoAttack wisp) =>
        wisp.AttackingWisp ? ActionWisp.Attack : IsHurt ? ActionWisp.Heal : ActionWisp.Idle;

    AttackableBehaviour? Attack(EivaWispUnitProjectileAutoAttack wisp, int wispsBefore)
    {
        // Later wisps hit harder: with a bonus of 5, the third has two before it and strikes at
        // 1.1 times the multiplier.
        var bonus = Unit.GetStat(SA.EivaDamageBonusPerWisp) * wispsBefore;
        wisp.StartRoutine(wisp.AttackAction(Unit, (float)(Unit.GetStat(SA.WispDamageMultiplier) * (1 + bonus / 100))));
        Unit.FlashCards(SA.WispDamageMultiplier);
        Unit.FlashCards(SA.EivaDamageBonusPerWisp);
        // Null when no target was found; the caller then keeps the one before.
        return wisp.Target;
    }

    void Heal(EivaWispUnitProjectileAutoAttack wisp)
    {
        wisp.StartRoutine(wisp.HealAction(Unit, (float)Unit.GetStat(SA.WispHealMultiplier)));
        Unit.FlashCards(SA.WispHealAmount);
        Unit.FlashCards(SA.WispHealMultiplier);
    }

    IEnumerator ActivateAllWispReadyToShootParticles()
    {
        yield return Wait.Seconds(RestSeconds);
        // An index and a live count, since the list may be rebuilt during a wait, and a foreach
        // would then throw.
        for (var i = 0; i < _wisps.Count; i++)
        {
            _wisps[i].LightUpWisp();
            yield return Wait.Seconds(BetweenWisps);
        }
    }

    void OnWispAmountStatValueChanged(BigFloat value)
    {
        // The method writes a stat that it watches itself; without this guard it would call itself
        // again.
        if (_isAddingWisps) return;

        _isAddingWisps = true;
        // If the stat stands at 2 and the additional amount is 1, it ends at 3 before the wisps
        // are rebuilt.
        Unit.SetStat(SA.WispDamageAmount, Unit.GetStat(SA.WispDamageAmount) + Unit.GetStat(SA.EivaAdditionalWispAmount));
        _isAddingWisps = false;
        DestroyWisps();
        SpawnAllWisps();
    }

    void SpawnAllWisps()
    {
        // Casting drops fractions. Healing wisps come first in the list, and so also act first.
        var healing = (int)Unit.GetStat(SA.WispHealAmount);
        var total = healing + (int)Unit.GetStat(SA.WispDamageAmount);
        var stats = CreateAndFulfillStats();
        for (var i = 0; i < total; i++)
        {
            var wisp = SpawnWisp(i < healing ? _healingWispPrefab : _attackingWispPrefab, stats);
            wisp.Transform.LocalScale = Vector2.Zero;
            wisp.Transform.ScaleTo(total < _crowdCount ? 1 : _crowdScale, 2 * VanishSeconds).Eased(Ease.EaseOutBack);
            // Wisps take the two paths by turns, spread by their place in the whole set: three of
            // them start at 1/4 left, 2/4 right and 3/4 left.
            wisp.GetComponent<WispMovementBehaviour>()?
                .Initialize(i % 2 == 0 ? _eivaPathBuilderLeft : _eivaPathBuilderRight, (i + 1f) / (total + 1), Unit.UnitType);
        }
    }

    // A wisp is in no container and never initialised as a unit: nothing can hit it, and it has no turn.
    UnitBehaviour SpawnWisp(Template<UnitBehaviour> template, UnitWithStats stats)
    {
        var wisp = _instantiator.Instantiate(template, Object);
        wisp.SetUnitWIthStats(stats);
        wisp.UnitType = Unit.UnitType;
        wisp.InitializeUnitActions();
        // The template's projectile attack must be of this type, or the cast throws.
        _wisps.Add((EivaWispUnitProjectileAutoAttack)wisp.GetProjectileAttack()!);
        return wisp;
    }

    void DestroyWisps()
    {
        foreach (var wisp in _wisps)
        {
            // Ends the growing that may still run, which would work against the shrinking.
            wisp.Transform.KillTweens();
            wisp.Transform.ScaleTo(0, VanishSeconds);
            World.Tweens.Call(LingerSeconds, wisp.Object.Destroy).BoundTo(wisp);
        }

        // They leave the list at once though their objects linger, so new stats and relighting no
        // longer reach them.
        _wisps.Clear();
    }

    // Her stats change at every blow, so they are copied only when a wisp is about to use them.
    void OnHeroStatsChanged() => _areStatsStale = true;

    void ResetWispsStats()
    {
        var stats = CreateAndFulfillStats();
        foreach (var wisp in _wisps) wisp.Unit.SetUnitWIthStats(stats);
        _areStatsStale = false;
    }

    UnitWithStats CreateAndFulfillStats()
    {
        // New Stat objects holding the present values, so that later changes to hers don't show in
        // the copy.
        var copy = new RuntimeStatsContainer(Unit.Stats.Stats.Select(stat => new Stat(stat.Id, stat.Value)));
        copy.GetStat(SA.ProjectileAttack.GetDefinitionId(), 1);
        return new UnitWithStats(Unit.UnitCardWithStats.UnitDefinitionId, copy);
    }

    void OnUnitPlayRunAnimation(float duration, bool isMoving)
    {
        if (!isMoving) return;
        // With her facing right, forward being 1, the paths trail at -0.3; once the run's duration
        // has passed they swing back to zero.
        _wispContainer.MoveLocalTo(new Vector2(-Unit.Forward() * _runLag, 0), TrailSeconds).Eased(Ease.EaseOutQuad);
        World.Tweens.Call(duration, () => _wispContainer.MoveLocalTo(Vector2.Zero, TrailSeconds).Eased(Ease.EaseOutBack)).BoundTo(this);
    }
}
