/*
 * Flies the shot of an auto attack, rolls on arrival whether the target deflects it, and turns its
 * first hit into chain and split copies. InitializeProjectile or CopyFrom has to supply the data
 * before the shot is registered or fired at a unit. A copy flies in its own routine with its own
 * data, and registers with the same firing attack, which is told when the projectile is destroyed.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>The shot of an auto attack: it can be deflected, bounces on and splits, and its attack waits for it and its copies.</summary>
public class AutoAttackProjectileBehaviour : ProjectileBehaviour
{
    const float DeflectTextHeight = 1.3f;
    const int SplitTargets = 2;

    StringWithTranslation _deflectText = "battle.deflect";

    IWorldTextPopupsService _texts;
    ILocalizationService _localization;
    ProjectilesContainer _projectiles;
    UnitProjectileAutoAttack? _registeredWith;

    /// <summary>Not raised for copies.</summary>
    public event Action OnProjectileInitialized = delegate { };

    /// <summary>Carries the position of the hit.</summary>
    public event Action<Vector2> OnProjectileHit = delegate { };

    public UnitProjectileAutoAttack? FiringAttack => Shot.FiringAttack;
    public int TargetsHitCount => Shot.TargetsHitCount;

    AutoAttackProjectileData Shot => (AutoAttackProjectileData)Data;

    void Construct(IWorldTextPopupsService texts, ILocalizationService localization, ProjectilesContainer projectiles)
    {
        _texts = texts;
        _localization = localization;
        _projectiles = projectiles;
    }

    public override void InitializeProjectile(ProjectileData projectileData)
    {
        // Plain data is wrapped around the same hit; it has no FiringAttack, so the unit's
        // callbacks are skipped.
        base.InitializeProjectile(projectileData as AutoAttackProjectileData
            ?? new AutoAttackProjectileData(projectileData.DamageInstance, projectileData.TargetType, projectileData.StatusEffects));
        OnProjectileInitialized();
        // Absorbers may call Redirect in here. SetTarget has to come earlier, because the
        // container holds back a shot whose target is an enemy but offers one without a target.
        _projectiles.InvokeProjectileAdded(this);
    }

    /// <summary>Makes the firing attack wait until this projectile is gone.</summary>
    public void RegisterProjectile()
    {
        _registeredWith = FiringAttack;
        _registeredWith?.RegisterProjectile(this);
    }

    /// <summary>
    /// On the fired projectile this counts only before the first hit, when the chain copy takes the
    /// amount along.
    /// </summary>
    public void IncrementChainTargetsAmount(int amount) => Shot.ChainTargetsAmount += amount;

    public void SetTarget(AttackableBehaviour? target) => Target = target;

    protected override void OnDestroyed() => _registeredWith?.UnRegisterProjectile(this);

    protected override Vector2 GetExtraTargetOffset() => Data == null ? Vector2.Zero : Shot.OffsetFromUnit;

    protected override IEnumerator FlyProjectileTowardsTargetAndApplyDamage(AttackableBehaviour? target)
    {
        // Taken before the flight, as the target may move or die while the shot is in the air.
        var aim = GetTargetPosition();
        yield return FlyProjectileToPosition();

        if (CanDeflectProjectile(target)) yield return DeflectProjectile(aim);
        else Arrive(aim);
    }

    protected override void HitTarget(Vector2 hitPosition)
    {
        FiringAttack?.Unit.OnBeforeProjectileHit(this);
        // Copied after OnBeforeProjectileHit, so bounces keep what that changed on the hit, except
        // the damage, which comes from OriginalDamage.
        Shot.PreResolutionDamageInstance ??= DamageInstance.CreateCopy();
        base.HitTarget(hitPosition);

        // Copies are made after this count, so their own hits make no further ones.
        if (++Shot.TargetsHitCount == 1)
        {
            CreateProjectileAndFireChainShot();
            ProcessSplitShot(hitPosition);
        }
        OnProjectileHit(hitPosition);
        FiringAttack?.Unit.OnProjectileHit(this);
    }

    bool CanDeflectProjectile(AttackableBehaviour? target) =>
        !IsRedirected && AttackableBehaviour.IsAlive(target) && World.Random.RollPercent(target.GetStat(SA.ChanceToDeflectAutoAttack));

    IEnumerator DeflectProjectile(Vector2 position)
    {
        _texts.ShowText(_localization.GetTranslation(_deflectText), position + new Vector2(0, DeflectTextHeight), BattleColors.Notice,
            "default");
        // DealDamage writes Target into the hit, so the source suffers its own shot; TargetType
        // stays as it was.
        Target = DamageInstance.Source;
        SpawnMuzzleParticles();
        yield return FlyProjectileTowardsTargetAndApplyDamage(Target);
    }

    void CreateProjectileAndFireChainShot()
    {
        if (Shot.ChainTargetsAmount < 1) return;

        var copy = CreateProjectileCopy();
        copy.StartRoutine(copy.FireChainProjectile(Target));
    }

    IEnumerator FireChainProjectile(AttackableBehaviour? originalTarget)
    {
        // The first victim is an entry too: an amount of 2 lets the loop run at counts 1 and 2 and
        // ends it at 3.
        List<AttackableBehaviour?> chained = [originalTarget];
        while (chained.Count <= Shot.ChainTargetsAmount)
        {
            var candidates = _attackablesContainer.GetAttackablesByType(TargetType).Where(unit => !chained.Contains(unit));
            if (AttackablesContainer.Closest(candidates, Transform.Position) is not { } next) break;

            chained.Add(next);
            FiringAttack?.Unit.FlashCards(SA.ChainCount);
            Shot.DamageInstance = Shot.PreResolutionDamageInstance!.CreateCopy();
            // The factor already applies to the first bounce: 100 at 1.2 gives 120, then 144.
            DamageInstance.Damage = Shot.OriginalDamage *= Shot.ChainDamageIncrease;
            DamageInstance.Target = Target = next;
            yield return FlyProjectileTowardsTargetAndApplyDamage(next);
        }
        SelfDestroy();
    }

    void ProcessSplitShot(Vector2 hitPosition)
    {
        if (Shot.SplitShotDamage <= 0) return;

        foreach (var unit in _attackablesContainer.GetClosestAttackables(TargetType, Target, hitPosition, SplitTargets))
        {
            var copy = CreateProjectileCopy();
            copy.DamageInstance.Target = unit;
            // The copy is made after the first hit resolved, so this is a share of the resolved
            // damage: 80 at 0.5 gives 40.
            copy.DamageInstance.Damage *= Shot.SplitShotDamage;
            copy.Shot.SplitShotDamage = 0;
            copy.StartRoutine(copy.FireAtTarget(unit));
        }
    }

    AutoAttackProjectileBehaviour CreateProjectileCopy()
    {
        var copy = _projectiles.Create(Template.As<AutoAttackProjectileBehaviour>(), Transform.Position);
        copy.CopyFrom(this);
        var twins = copy.GetComponentsInChildren<ProjectileComponent>();
        // Pairs by position, which relies on both having the same add-ons in the same order; Zip
        // drops a surplus.
        foreach (var (twin, original) in twins.Zip(GetComponentsInChildren<ProjectileComponent>()))
        {
            twin.InitializeProjectileComponentCopy(original);
        }
        // Needs the copied data to find the attack.
        copy.RegisterProjectile();
        return copy;
    }
}
