/*
 * Counts turns within a wave and, each time the set number is reached, slows some randomly chosen
 * melee soldiers. HandleTurnStart picks the targets and starts Shoot, which launches the bolts one
 * after another. A bolt slows its target on arrival; without a bolt template the slow comes
 * directly. Targets can vanish in the meantime, so they are checked again on the way.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Every few rounds, it shoots bolts at melee soldiers that slow them; more when the hero is low.</summary>
public sealed class BloodBallistaHexBehaviour : TurnHexToolBehaviour
{
    static readonly Vector2 ChestHeight = new(0, 0.75f);

    Template _slowEffect;

    /// <summary>Without one, its targets are slowed at once.</summary>
    Template? _bolt;

    Transform _projectileStartPoint;

    /// <summary>Units a second.</summary>
    float _projectileSpeed = 8;

    /// <summary>Seconds between two bolts.</summary>
    float _projectileLaunchDelay = 0.1f;

    IInstantiator _instantiator;
    int _turnsCounter;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.BloodBallistaTurnsToActivate;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    protected override void OnWaveStarted()
    {
        base.OnWaveStarted();
        _turnsCounter = 0;
    }

    protected override void HandleTurnStart()
    {
        var (rounds, stats) = ((int)Read(ActivationAttribute), SA.PantheonStats);
        // With 3, two calls only count and the third shoots; below 1, nothing is counted.
        if (rounds < 1 || ++_turnsCounter < rounds) return;

        // The count restarts even if no target is found below, so the next try is a full interval
        // away.
        _turnsCounter = 0;
        // 240 of 1000 health is 24 percent, which is low for a threshold of 25 but not for one of
        // 24.
        var isLow = Hero.GetCurrentHealth() / Hero.GetMaxHealth() * 100 < Read(stats.BloodBallistaLowHpPercentageAmount);
        var bolts = (int)Read(isLow ? stats.BloodBallistaEnemiesToImmobilizeWhenLowHp : stats.BloodBallistaEnemiesToImmobilize);
        var targets = Soldiers.FindAll(unit => unit.UnitAttackType == UnitAttackType.Melee);
        World.Random.Shuffle(targets);
        // Covers both no bolts and no targets, so Shoot is never given an empty list.
        if (Math.Min(bolts, targets.Count) < 1) return;

        Tool.PlayEffect();
        StartRoutine(Shoot(targets.GetRange(0, Math.Min(bolts, targets.Count))));
    }

    IEnumerator Shoot(List<UnitBehaviour> targets)
    {
        var start = _projectileStartPoint.Position;
        foreach (var target in targets)
        {
            if (target != targets[0]) yield return Wait.Seconds(_projectileLaunchDelay);
            if (_bolt == null) ImmobilizeEnemyUnit(target);
            else if (!target.IsDestroyed) ShootBolt(_bolt, start, target);
        }
    }

    void ShootBolt(Template template, Vector2 start, UnitBehaviour target)
    {
        var aim = target.GetAttackable().GetUnitBodyPosition() + ChestHeight;
        var bolt = _instantiator.Instantiate(template, Object);
        bolt.Transform.Position = start;
        bolt.Transform.Rotation = (aim - start).Degrees() - 90;
        // Four units at a speed of 8 take half a second. The aim is fixed at launch, and the slow
        // reaches the target even if it has walked on.
        bolt.Transform.MoveTo(aim, Vector2.Distance(start, aim) / _projectileSpeed).Eased(Ease.Linear).OnComplete(() =>
        {
            ImmobilizeEnemyUnit(target);
            bolt.Destroy();
        });
    }

    void ImmobilizeEnemyUnit(UnitBehaviour enemy)
    {
        if (enemy.IsDestroyed) return;

        var slow = new StatModifier(-Read(SA.PantheonStats.BloodBallistaPercentToSlowEnemyBy), StatModType.PercentMult);
        enemy.UnitEffectsBehaviour.AddStatusEffect(_slowEffect, new StatChangeEffectParameters(1, slow, SA.MovementSpeed), HeroBody);
    }
}
