/*
 * Stuns the farthest enemy and lets its body sink for as long as the stun lasts. CanUse only
 * checks that there is a target; OnAttackCoroutine picks it again, casts, and hands the stun to
 * SinkUnit, which ties the rising to the stun's removal. _wasUsed blocks a second cast until a
 * wave or subwave ends.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>Once against each group of enemies, the farthest sinks into quicksand and loses turns.</summary>
public sealed class RickieQuickSandsBehaviour : UnitActionBehaviour, ISpawnPassiveIconOnUse
{
    const int MostStunTurns = 2;
    const float SinkSeconds = 4.5f;
    const float RiseSeconds = 0.45f;

    RickieSandJugController _sandJugController;
    UnitClip _applyQuickSandsAnimation;
    Template _stunEffectPrefab;
    int _sortOrder = -100;
    string? _icon;
    string? _quickSandSfx;

    /// <summary>Shown for as long as the enemy is stuck.</summary>
    string? _pitEffect;

    /// <summary>
    /// Most of this is covered early: with EaseOutExpo over 4.5 s, about 0.13 of 0.165 is reached
    /// after the first second.
    /// </summary>
    float _sinkDepth = 0.165f;

    AttackablesContainer _attackablesContainer;
    InGameEventsContainer _events;
    IAudioService _audio;
    bool _wasUsed;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    void Construct(InGameEventsContainer events, AttackablesContainer attackables, IAudioService audio) =>
        (_events, _attackablesContainer, _audio) = (events, attackables, audio);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // Held until OnDestroyed. A second Initialize would subscribe once more, while OnDestroyed
        // removes only one subscription.
        _events.OnWaveOrSubWaveEnd += OnWaveOrSubWaveEnd;
    }

    public override int GetSortOrder() => _sortOrder;

    public override bool CanUse() => !_wasUsed && Unit.GetStat(SA.RickieQuickSandStunTurns) > 0 && GetFurthestTarget() != null;

    public override IEnumerator OnAttackCoroutine()
    {
        // Chosen before the waits and kept, even if another enemy is the farthest by the time of
        // the cast.
        var target = GetFurthestTarget();
        while (_sandJugController.IsRickiePlacingJugRightNow) yield return null;

        Unit.Animation.PlayToIdleAnimation(_applyQuickSandsAnimation, isBonusAction: false, out var untilCast, out var length);
        yield return Wait.Seconds(untilCast);
        // Leaving here does not set _wasUsed, so a cast that came to nothing can be tried again
        // against the same group.
        if (!AttackableBehaviour.IsAlive(target) || Owner.isDead) yield break;

        _wasUsed = true;
        _audio.PlaySfx(_quickSandSfx);
        _sandJugController.JugAnimation.PlayAttackAnimation();
        Unit.FlashCards(SA.RickieQuickSandStunTurns);
        var stun = target.Afflict(_stunEffectPrefab, Owner, (int)Unit.GetStat(SA.RickieQuickSandStunTurns), MostStunTurns);
        // Without a stun there is nothing to end the sinking, so the body stays up; a target that
        // is no unit is stunned but does not sink.
        if (stun != null && target.TryGetUnitBehaviour(out var victim)) SinkUnit(victim, stun);
        yield return Wait.Seconds(length - untilCast);
    }

    protected override void OnDestroyed() => _events.OnWaveOrSubWaveEnd -= OnWaveOrSubWaveEnd;

    AttackableBehaviour? GetFurthestTarget() => _attackablesContainer.GetFurthestOpposingAttackable(Unit.UnitType, Unit.Transform.Position);

    void SinkUnit(UnitBehaviour victim, StatusEffectBehaviour stun)
    {
        // Only the body moves, and its place is remembered for the rise, while the unit's own
        // Transform stays where it is.
        var standing = victim.Body.LocalPosition;

        // Quickly at first: a stun of one turn is over in a second.
        var sinking = victim.Body.MoveLocalTo(standing - new Vector2(0, _sinkDepth), SinkSeconds).Eased(Ease.EaseOutExpo);
        var pit = _pitEffect == null ? null : World.Effects.Play(_pitEffect, victim.Transform);
        // The sinking is killed first, as it may still be running and would pull against the rise.
        // The stun may also end because the victim is gone, hence the check before moving its
        // body.
        stun.OnEffectRemoved += _ =>
        {
            pit?.Stop();
            sinking.Kill();
            if (!victim.IsDestroyed) victim.Body.MoveLocalTo(standing, RiseSeconds).Eased(Ease.EaseOutSine);
        };
    }

    void OnWaveOrSubWaveEnd() => _wasUsed = false;
}
