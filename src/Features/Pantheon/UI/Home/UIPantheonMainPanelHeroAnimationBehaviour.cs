using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Pantheon;

/// <summary>
/// The life of the hero on the league's stage: he comes in from the armoury, celebrates a win, wanders about, strikes when clicked,
/// and runs off to the armoury.
/// </summary>
public sealed class UIPantheonMainPanelHeroAnimationBehaviour : Component
{
    /// <summary>Before he arrives he slows down into his idle clip.</summary>
    const float IdleBeforeArrival = 0.1f;

    /// <summary>Until the cover of the change of scenes has lifted, and his joy can be seen.</summary>
    const float CoverSeconds = 0.5f;

    UIUnitDisplay _heroDisplay;

    /// <summary>Beside the stage, towards the armoury.</summary>
    Box _heroRunStartPoint;

    Box _heroRunEndPoint;
    List<Box> _waypoints = [];

    /// <summary>Pixels a second.</summary>
    float _heroMovementSpeed = 800;

    Ease _heroRunEase = Ease.EaseOutCubic;
    float _evolveToIdleDelay = 1.5f;
    float _wanderingIntervalMin = 8, _wanderingIntervalMax = 15;
    float _wanderingMovementSpeed = 400;
    float _attackInterruptWanderingDuration = 2;

    IAudioService _audio;
    bool _isReturningFromArmory, _isReturningFromVictory;
    Routine? _doing;
    Tween? _movementTween;

    Transform Hero => _heroDisplay.Transform;

    void Construct(IAudioService audio) => _audio = audio;

    public void NotifyReturningFromArmory() => _isReturningFromArmory = true;

    public void NotifyReturningFromVictory() => _isReturningFromVictory = true;

    public void PlayWalkOutToArmory() => Do(WalkOut());

    protected override void OnEnabled() => Do(ComeIn());

    protected override void OnDisabled()
    {
        Do(null);
        _movementTween?.Kill();
        _isReturningFromArmory = _isReturningFromVictory = false;
    }

    void BUTTON_OnHeroTap() => Do(StrikeAndWander());

    /// <summary>One thing at a time; a move that has begun goes on.</summary>
    void Do(IEnumerator? routine)
    {
        _doing?.Stop();
        _doing = routine == null ? null : StartRoutine(routine);
    }

    // The panel tells where the player comes from in the frame in which this starts.
    IEnumerator ComeIn()
    {
        yield return null;
        (var fromArmory, var fromVictory, _isReturningFromArmory, _isReturningFromVictory) =
            (_isReturningFromArmory, _isReturningFromVictory, false, false);
        if (fromArmory) yield return WalkInFromRight();
        else if (fromVictory) yield return Celebrate();
        yield return WanderingLoop();
    }

    IEnumerator WalkInFromRight()
    {
        Hero.Position = _heroRunStartPoint.Transform.Position;
        Run(_heroRunEndPoint.Transform.Position, _heroMovementSpeed, _heroRunEase);
        yield return Wait.RealSeconds(Math.Max(0, _movementTween!.Duration - IdleBeforeArrival));
    }

    IEnumerator Celebrate()
    {
        yield return Wait.RealSeconds(CoverSeconds);
        _heroDisplay.PlayEvolveAnimation();
        _audio.PlaySfx("lava-cheer");
        yield return Wait.RealSeconds(_evolveToIdleDelay);
    }

    IEnumerator StrikeAndWander()
    {
        _heroDisplay.PlayAttackAnimation();
        _audio.PlaySfx("hit-light");
        yield return Wait.RealSeconds(_attackInterruptWanderingDuration);
        yield return WanderingLoop();
    }

    IEnumerator WanderingLoop()
    {
        _heroDisplay.PlayLoopedAnimationClip(ClipNames.Idle);
        while (_waypoints.Count > 1)
        {
            yield return Wait.RealSeconds(World.Random.Range(_wanderingIntervalMin, _wanderingIntervalMax));
            Run(World.Random.Pick(_waypoints).Transform.Position, _wanderingMovementSpeed, Ease.Linear);
            yield return Wait.While(() => _movementTween is { IsActive: true });
            _heroDisplay.PlayLoopedAnimationClip(ClipNames.Idle);
        }
    }

    IEnumerator WalkOut()
    {
        Run(_heroRunStartPoint.Transform.Position, _heroMovementSpeed, _heroRunEase);
        yield break;
    }

    void Run(Vector2 goal, float speed, Ease ease)
    {
        _movementTween?.Kill();
        var way = goal - Hero.Position;
        SetFacingDirection(way.X >= 0);
        _heroDisplay.PlayLoopedAnimationClip(ClipNames.Run);
        _movementTween = Hero.MoveTo(goal, way.Length() / speed).Eased(ease).InRealTime();
    }

    void SetFacingDirection(bool facingRight)
    {
        var size = Math.Abs(Hero.LocalScale.X);
        Hero.LocalScale = Hero.LocalScale with { X = facingRight ? size : -size };
    }
}
