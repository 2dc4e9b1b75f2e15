/*
 * Keeps one charge, which a kill grants and which an attack, the end of the turn or death takes
 * away. IsCharged is the rule and _ghostFire its picture; ShowCharge brings the second in line
 * with the first and has to follow a change of the flag. PerformAttack spends the charge at once,
 * but leaves the fire burning until the stun lands.
 */
using System.Collections;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Felorc;

/// <summary>A kill charges Felorc with ghost fire; he spends it on stunning the nearest enemy, or loses it when his turn ends.</summary>
public sealed class FelorcSoulBash : CastSkillAction
{
    const float RecoverSeconds = 0.3f;

    int _sortOrder;
    UnitClip _attackAnimation;

    /// <summary>Shown for as long as he is charged.</summary>
    string _chargeEffect;

    string _hitEffect;
    string? _chargeSound;
    string? _hitSound;
    Template _stunEffectPrefab;

    Effect? _ghostFire;

    public bool IsCharged { get; private set; }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Owner.OnTargetKilled += OnTargetKilled;
        Owner.OnDeath += _ => Discharge();
        unit.OnTurnEnded += Discharge;
    }

    public override int GetSortOrder() => _sortOrder;

    public override bool CanUse() => base.CanUse() && IsCharged;

    protected override IEnumerator PerformAttack()
    {
        IsCharged = false;
        Unit.FlashCards(SA.FelorcSoulBash);
        yield return Wait.Seconds(PauseBeforeCast);

        // With no target left the charge is still spent, and OnAttackCleanup puts the fire out.
        if (GetTarget() is { } target) yield return ShootTarget(target);
        yield return base.PerformAttack();
    }

    protected override void OnAttackCleanup() => ShowCharge();

    IEnumerator ShootTarget(AttackableBehaviour target)
    {
        _audioService.PlaySfx(_chargeSound);
        yield return Unit.Animation.PlayUntilAction(_attackAnimation);

        target.Afflict(_stunEffectPrefab, Owner, turns: 1);
        ShowCharge();
        target.PlayEffect(_hitEffect);
        _audioService.PlaySfx(_hitSound);
        yield return Wait.Seconds(RecoverSeconds);
    }

    void OnTargetKilled(AttackableBehaviour target)
    {
        // A kill grants nothing without the talent, without another target to spend it on, or to a
        // dead hero.
        if (Unit.GetStat(SA.FelorcSoulBash) <= 0 || GetTarget() == null || Owner.isDead) return;
        IsCharged = true;
        ShowCharge();
    }

    void Discharge()
    {
        IsCharged = false;
        ShowCharge();
    }

    void ShowCharge()
    {
        // The pattern binds tighter than ==, so this compares "is charged" with "fire is burning".
        // Charged with no fire is true against false and goes on to light one; a second kill finds
        // both true and changes nothing.
        if (IsCharged == _ghostFire is { IsStopped: false }) return;
        _ghostFire?.Stop();
        _ghostFire = IsCharged ? Owner.PlayEffect(_chargeEffect) : null;
    }
}
