using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>One of the two spirits. It is no unit: nothing can hit it, and its hits are its master's.</summary>
public sealed class SamuraiSpirit : Component
{
    const float WindUpSeconds = 0.5f;
    const float PauseBeforeReturn = 0.5f;

    UnitAnimationBehaviour _animation;
    BlinkMovement _blink;
    SamuraiSpiritFadeBehaviour _fade;

    UnitClip _spiritAwakeAnimation;
    UnitClip _firstJumpAnimation;

    /// <summary>The strikes, of which it takes any.</summary>
    List<UnitClip> _attackAnimations = [];

    /// <summary>Seconds before each blink but the first.</summary>
    float _delayBetweenJumps = 0.3f;

    /// <summary>Seconds after each strike.</summary>
    float _delayAtJumpEnd = 0.2f;

    string? _strikeEffect;
    string? _strikeSound;

    IAudioService _audio;

    void Construct(IAudioService audio) => _audio = audio;

    public void Appear(int facing, float seconds)
    {
        _animation.Character.Facing = facing;
        _animation.PlayUntilAction(_spiritAwakeAnimation);
        _fade.FadeOn(seconds);
    }

    /// <summary>Stops whatever it does, fades and is gone.</summary>
    public void Vanish(float seconds)
    {
        StopAllRoutines();
        _fade.FadeOff(seconds).OnComplete(Object.Destroy);
    }

    /// <summary>Strikes the targets in turn, from the first again when they run out, and returns. The fallen use up a jump.</summary>
    public Routine Sweep(AttackableBehaviour[] targets, int jumps, bool onTheirLeft, Func<AttackableBehaviour, DamageInstance> createHit)
    {
        return StartRoutine(Run());

        IEnumerator Run()
        {
            var (home, facing) = (Transform.Position, _animation.Character.Facing);
            for (var i = 0; i < jumps && targets.Any(AttackableBehaviour.IsAlive); i++)
            {
                while (!AttackableBehaviour.IsAlive(targets[i % targets.Length])) i++;
                yield return i == 0 ? WindUp() : Wait.Seconds(_delayBetweenJumps);
                yield return Strike(targets[i % targets.Length], onTheirLeft, createHit);
                yield return Wait.Seconds(_delayAtJumpEnd);
            }
            if (Transform.Position == home) yield break;

            yield return Wait.Seconds(PauseBeforeReturn);
            _animation.PlayUntilAction(_spiritAwakeAnimation);
            yield return _blink.MoveTo(home, facing);
        }
    }

    IEnumerator WindUp()
    {
        yield return _animation.PlayUntilAction(_firstJumpAnimation);
        yield return Wait.Seconds(WindUpSeconds);
    }

    IEnumerator Strike(AttackableBehaviour target, bool onItsLeft, Func<AttackableBehaviour, DamageInstance> createHit)
    {
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        yield return _blink.MoveBeside(target, onItsLeft);
        _audio.PlaySfx(_strikeSound);
        yield return _animation.PlayUntilAction(World.Random.Pick(_attackAnimations));

        var hit = createHit(target);
        hit.ImpactEffect = _strikeEffect;
        hit.ResolveDamage();
    }
}
