/*
 * Supplies the shared blizzard with the boss's projectile, aim and damage stat, and decides when
 * it may fall. Two events of the boss drive it: a performed attack marks the turn, and the turn's
 * end adds a marked turn to the count. CanUse opens at the delay from his stats, and performing
 * the attack starts the count anew.
 */
using System.Collections;
using Brimvale.Features.Battle.HeroKits;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>Every few turns in which the boss strikes, a storm comes down on the heroes.</summary>
public sealed class BossRaidZoneAttack : BlizzardAction
{
    string? _icon;
    Template _projectilePrefab;
    string? _projectileTrail;
    Transform _blizzardTargetCenter;
    Transform _blizzardSpawnPointOffset;    // the point from which they fly to the centre
    Transform? _muzzleEffectSpawnPoint;
    string? _muzzleEffect;
    int _turnCount;
    bool _attackedThisTurn;

    public override string? PassiveSpawnIcon => _icon;

    protected override StatAttribute DamagePercent => SA.BossStats.SpellDamage;
    protected override Template Projectile => _projectilePrefab;
    protected override Vector2 Center => _blizzardTargetCenter.Position;
    /// <summary>
    /// The way from spawn point to centre: with the centre at (2, 0) and the spawn point at (-1, 6)
    /// it is (3, -6), to the right and down.
    /// </summary>
    protected override Vector2 Fall => _blizzardTargetCenter.Position - _blizzardSpawnPointOffset.Position;

    public override void Initialize(UnitBehaviour boss)
    {
        base.Initialize(boss);
        boss.OnTurnEnded += OnTurnEnded;
        boss.OnUnitAttackActionPerformed += OnAttackPerformed;
    }

    /// <summary>
    /// A delay of 0 or less turns the storm off, whatever the count.
    /// </summary>
    public override bool CanUse() =>
        Unit.GetStat(SA.BossStats.SpecialProjectileAttackDelay) is var delay && delay > 0 && base.CanUse() && _turnCount >= delay;

    protected override void OnDestroyed()
    {
        if (Unit == null) return;
        Unit.OnTurnEnded -= OnTurnEnded;
        Unit.OnUnitAttackActionPerformed -= OnAttackPerformed;
    }

    protected override IEnumerator PerformAttack()
    {
        // If the boss has already struck in this turn, its end brings the count to 1 at once.
        _turnCount = 0;
        yield return CastSkill();
        yield return base.PerformAttack();
    }

    protected override void ShowCall()
    {
        if (_muzzleEffect != null && _muzzleEffectSpawnPoint != null) World.Effects.Play(_muzzleEffect, _muzzleEffectSpawnPoint);
    }

    protected override void ShowTrail(Transform projectile)
    {
        if (_projectileTrail != null) World.Effects.Play(_projectileTrail, projectile);
    }

    void OnAttackPerformed() => _attackedThisTurn = true;

    void OnTurnEnded()
    {
        // Turns are counted and not attacks: three strikes in one turn add 1, and a turn without
        // any adds nothing. The mark is cleared either way.
        if (_attackedThisTurn) _turnCount++;
        _attackedThisTurn = false;
    }
}
