using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>Yasuhiro's attack: he blinks from enemy to enemy, strikes each up to five times, and blinks back.</summary>
public sealed partial class SamuraiAutoAttack : UnitAttackAction
{
    const float WindUpSeconds = 0.5f;
    const float PauseBeforeReturn = 0.3f;

    BlinkMovement _blink;

    /// <summary>The wind-up before the first blink; it should hold its pose for half a second after its Action.</summary>
    UnitClip _firstJumpAnimation;

    UnitClip _returnAnimation;

    /// <summary>Seconds before each blink but the first.</summary>
    float _delayBetweenJumps = 0.3f;

    /// <summary>Seconds after each blink but the first.</summary>
    float _delayAtJumpEnd = 0.2f;

    /// <summary>Played whenever he comes to a halt after a run.</summary>
    string? _katanaUnleashSound;

    IAudioService _audio;
    AttackableBehaviour? _previousTarget;
    Vector2? _startPosition;
    bool _landsOnTheLeft;
    bool _wasRunning;

    int HomeFacing => Unit.UnitType == UnitType.Player ? 1 : -1;

    void Construct(IAudioService audio) => _audio = audio;

    protected override void OnUpdate()
    {
        var isRunning = Unit?.Animation.isRunning == true;
        if (_wasRunning && !isRunning) _audio.PlaySfx(_katanaUnleashSound);
        _wasRunning = isRunning;
    }

    protected override IEnumerator PerformAttack()
    {
        yield return base.PerformAttack();
        // The enemies' turn ends early when his counter-attack kills the one who was waiting for it.
        var counter = Unit.UnitActions.OfType<SamuraiBlockAndCounterAttackBehaviour>().FirstOrDefault();
        while (counter is { IsHeroCounterAttacking: true }) yield return null;

        ResetCombo();

        // After an attack that was cut short he may still be on his way back.
        Unit.Transform.KillTweens(complete: true);
        _startPosition = Unit.Transform.Position;

        yield return JumpToEnemyAndDealDamage(PickTarget(exclude: null), firstJump: true);
        for (var left = (int)Unit.GetStat(SA.SamuraiBlinkAmount) - 1; left > 0; left--)
        {
            if (PickTarget(exclude: _previousTarget) is not { } next) break;

            Unit.FlashCards(SA.SamuraiBlinkAmount);
            yield return JumpToEnemyAndDealDamage(next, firstJump: false);
            yield return Pause(_delayAtJumpEnd);
        }

        yield return ReturnToStartPosition();
    }

    protected override void OnAttackCleanup()
    {
        RemoveSuccessiveAttackBuff();
        // Killed among the enemies, by thorns: he falls, and is revived, at his own place.
        if (_startPosition is { } home && IsActiveAndEnabled) StartRoutine(_blink.MoveTo(home, HomeFacing));
        _startPosition = null;
    }

    AttackableBehaviour? PickTarget(AttackableBehaviour? exclude)
    {
        var enemies = _attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType);
        return enemies.Count <= 1 ? enemies.FirstOrDefault() : World.Random.Pick(enemies.FindAll(enemy => enemy != exclude));
    }

    IEnumerator JumpToEnemyAndDealDamage(AttackableBehaviour? target, bool firstJump)
    {
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        if (firstJump)
        {
            yield return Unit.Animation.PlayUntilAction(_firstJumpAnimation);
            yield return Wait.Seconds(WindUpSeconds);
            _landsOnTheLeft = World.Random.Next(2) == 0;
        }
        else
        {
            yield return Pause(_delayBetweenJumps);
        }
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        Target = target;
        yield return _blink.MoveBeside(target, _landsOnTheLeft);
        yield return StrikeRepeatedly(target);

        _landsOnTheLeft = !_landsOnTheLeft;
        _previousTarget = target;
        yield return null;
    }

    IEnumerator ReturnToStartPosition()
    {
        if (_startPosition is { } home && home != Unit.Transform.Position)
        {
            yield return Wait.Seconds(PauseBeforeReturn);
            Unit.Animation.PlayUntilAction(_returnAnimation);
            yield return _blink.MoveTo(home, HomeFacing);
        }

        Unit.FaceUnit(isRight: HomeFacing > 0);
        _startPosition = null;
    }
}
