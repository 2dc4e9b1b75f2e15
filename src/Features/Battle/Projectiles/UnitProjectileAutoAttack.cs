using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>The ranged auto attack. The unit's stats say how often it shoots; it ends when its last projectile is gone.</summary>
public partial class UnitProjectileAutoAttack : UnitAttackAction
{
    public int SortOrder;

    /// <summary>Seconds between two shots of one attack.</summary>
    public float BetweenProjectilesBonusDelay;

    /// <summary>Shoots as often as the unit's ProjectileCount, and rolls its AdditionalProjectileChance.</summary>
    public bool CanMultipleAttack = true;

    /// <summary>Shown when the attack has no shot to fire.</summary>
    StringWithTranslation _missfireText = "battle.misfire";

    // One entry a shot: the source of the modifier that granted it.
    readonly List<string> _projectileSources = [];
    int _currentProjectilesCount;

    /// <summary>The shots fired so far at this target; a double shot with its extra targets is one.</summary>
    protected int ProjectileFiredCount { get; private set; }

    /// <summary>The source of the modifier that granted the shot which is being fired.</summary>
    protected string CurrentSource =>
        _projectileSources.Count == 0 ? "" : _projectileSources[Math.Clamp(ProjectileFiredCount - 1, 0, _projectileSources.Count - 1)];

    public override int GetSortOrder() => SortOrder;

    public override AttackableBehaviour? GetTarget() =>
        (Unit.GetStat(SA.ArchersFirst) > 0 ? _attackablesContainer.GetClosestOpposingRangedAttackble(Unit.UnitType, Unit.Transform) : null)
        ?? base.GetTarget();

    public void RegisterProjectile(AutoAttackProjectileBehaviour projectile) => _currentProjectilesCount++;

    public void UnRegisterProjectile(AutoAttackProjectileBehaviour projectile) => _currentProjectilesCount--;

    /// <summary>All shots of one attack, at the given target or else at the current one.</summary>
    public IEnumerator ShootTarget(AttackableBehaviour? target)
    {
        Target = target ?? Target;
        if (RollShots() == 0)
        {
            PlayAnimationNoFire();
            yield break;
        }

        yield return PlayAnimationAndFireProjectileOnCallback(isBonusAction: false);
        for (var shot = 1; shot < _projectileSources.Count && AttackableBehaviour.IsAlive(Target); shot++)
        {
            yield return Wait.Seconds(BetweenProjectilesBonusDelay);
            yield return PlayAnimationAndFireProjectileOnCallback(isBonusAction: true);
        }
    }

    protected override IEnumerator PerformAttack()
    {
        yield return base.PerformAttack();
        ProjectileFiredCount = 0;
        yield return Shoot();
        while (_currentProjectilesCount > 0) yield return null;
    }

    protected virtual IEnumerator Shoot()
    {
        Target = GetTarget();
        if (Target != null) yield return ShootTarget(null);
    }

    protected virtual UnitClip GetAttackAnimation() => Unit.Animation.AttackAnimationTransition;

    protected virtual IEnumerator PlayAnimationAndFireProjectileOnCallback(bool isBonusAction)
    {
        yield return Unit.Animation.PlayUntilAction(GetAttackAnimation(), isBonusAction);
        ProjectileFiredCount++;
        PerformAttackInstance();
    }

    protected virtual void PlayAnimationNoFire()
    {
        Unit.Animation.PlayToIdleAnimation(GetAttackAnimation(), isBonusAction: true, out _, out _);
        Unit.ShowUnitEventText(_missfireText);
    }

    /// <summary>One shot, with its double, its extra targets and its diagonal pair.</summary>
    protected virtual void PerformAttackInstance()
    {
        if (!AttackableBehaviour.IsAlive(Target)) return;

        // Read afterwards, because a listener may turn the shot to another target.
        Unit.OnPerformAttackStart(this);
        var target = Target;
        if (CurrentSource is not ("" or UnitBehaviour.BaseValueSource)) Unit.BattleDeckVFXService.Trigger(CurrentSource);
        AttackThisTurn = true;
        ShootProjectile(target);
        ProcessExtraTarget(target);
        ProcessDiagonalShot(target);
        Unit.OnPerformedAttackEnd(target);
    }

    BigFloat RollShots()
    {
        _projectileSources.Clear();
        ProjectileFiredCount = 0;
        var count = CanMultipleAttack ? Unit.GetStat(SA.ProjectileCount) : 1;
        if (CanMultipleAttack) RegisterSources(SA.ProjectileCount, includeBaseValue: true);

        if (Unit.GetRoundedStat(SA.RandomProjectileCount) is var most and > 0)
        {
            var rolled = World.Random.Range(1, most + 1);
            var source = Unit.GetStatModifiers(SA.RandomProjectileCount).FirstOrDefault()?.SourceID ?? "";
            _projectileSources.Clear();
            _projectileSources.AddRange(Enumerable.Repeat(source, rolled));
            count = rolled;
        }
        return count + GetAdditionalProjectileCount();
    }

    int GetAdditionalProjectileCount()
    {
        var count = 0;
        foreach (var chance in Unit.GetStatModifiers(SA.AdditionalProjectileChance))
        {
            if (!CanMultipleAttack || !World.Random.RollPercent(chance.Value)) continue;

            _projectileSources.Add(chance.SourceID ?? "");
            count += Unit.GetRoundedStat(SA.AdditionalProjectileCount);
        }

        count += (int)Unit.GetStat(SA.ExtraProjectilesConsumable);
        RegisterSources(SA.ExtraProjectilesConsumable, includeBaseValue: false);
        Unit.Stats.GetStat(SA.ExtraProjectilesConsumable).RemoveAllModifiers();
        return count;
    }

    void RegisterSources(StatAttribute stat, bool includeBaseValue)
    {
        foreach (var modifier in Unit.GetStatModifiers(stat, includeBaseValue))
        {
            for (var i = 0; i < modifier.Value; i++) _projectileSources.Add(modifier.SourceID ?? "");
        }
    }
}
