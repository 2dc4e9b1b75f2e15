/*
 * Moves one jug between two forms: parts of the hero's drawing while worn, and an object of its
 * own while thrown. Initialize must come first, since it creates that object and subscribes to the
 * wave events. A wave start then runs the throw routine and a wave end the pick-up routine;
 * StopMoves ends whatever is running before either begins. Both routines flip _isJugEquipped at
 * their start, which decides what the next event may do. Skills read the placing flag and the
 * spawn position from here.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>Sets Rickie's jug down for each group of enemies and picks it up afterwards. Worn, it is a part of his drawing.</summary>
public sealed class RickieSandJugController : Component
{
    const float WindUpSeconds = 0.2f;
    const float ThrowSeconds = 0.44f;
    const float ThrowHeight = 0.5f;
    const float PickUpDelay = 0.075f;
    const float PickUpSeconds = 0.25f;

    /// <summary>After so long he takes the jug although he has not moved.</summary>
    const float LongestWait = 0.4f;

    static readonly Vector2 Mouth = new(0, 1);

    Template<RickieSandJugBehaviour> _sandJugPrefab;
    RickieSandStacksUI _sandStacksUI;
    RickieSandStacksBehaviour _sandStacksBehaviour;

    /// <summary>The parts of his drawing that show the jug.</summary>
    List<string> _wornParts = [];

    // Both forward and up from his feet.
    Vector2 _sandJugPositionOnBack;
    Vector2 _sandJugPositionOnField;

    UnitClip _dropJugAnimation;
    UnitClip _pickUpJugAnimation;
    string _landEffect;
    string? _throwJugSfx;
    string? _landJugSfx;
    string? _pickUpJugSfx;

    IInstantiator _instantiator;
    AttackablesContainer _attackablesContainer;
    InGameEventsContainer _events;
    IAudioService _audio;
    UnitBehaviour _unit;
    bool _isJugEquipped;

    public RickieSandJugBehaviour CurrentSandJugBehaviour { get; private set; }

    /// <summary>From the start of a throw until the jug has landed; his skills wait for that.</summary>
    public bool IsRickiePlacingJugRightNow { get; private set; }

    public RickieSandJugAnimationBehaviour JugAnimation => CurrentSandJugBehaviour.SandJugAnimationBehaviour;

    Transform Jug => CurrentSandJugBehaviour.Transform;
    /// <summary>
    /// Worked out anew at each use, so it follows him while he moves.
    /// </summary>
    Vector2 Back => _unit.GetPointOnBody(_sandJugPositionOnBack);

    void Construct(IInstantiator instantiator, AttackablesContainer attackables, InGameEventsContainer events, IAudioService audio)
    {
        (_instantiator, _attackablesContainer) = (instantiator, attackables);
        (_events, _audio) = (events, audio);
    }

    public void Initialize(UnitBehaviour unit)
    {
        _unit = unit;
        _events.OnWaveOrSubWaveStart += OnWaveOrSubWaveStart;
        _events.OnWaveOrSubWaveEnd += OnWaveOrSubWaveEnd;
        CurrentSandJugBehaviour = _instantiator.Instantiate(_sandJugPrefab, _attackablesContainer.Object);
        _isJugEquipped = true;
        ShowWorn(true);
    }

    /// <summary>Where sand leaves and enters the jug.</summary>
    public Vector2 GetProjectileSpawnPosition() => Jug.Object.ActiveInHierarchy ? Jug.ToWorld(Mouth) : Back + Mouth;

    // In a crowd it shrinks with him.
    protected override void OnLateUpdate()
    {
        if (_unit != null) Jug.LocalScale = new Vector2(_unit.Animation.Character.EffectScale);
    }

    // A movie may take him off the stage at any moment.
    protected override void OnDisabled()
    {
        // Before Initialize there is nothing to put back, and in a teardown the jug may be gone
        // already. Otherwise a throw or pick-up cut short here would leave the jug in mid-air, so
        // it jumps straight to the worn state, from which the next wave start can throw it again.
        if (_unit == null || CurrentSandJugBehaviour.IsDestroyed) return;
        StopMoves();
        _isJugEquipped = true;
        ShowWorn(true);
        _sandStacksUI.EnableOnHeroSandStacksUI(_sandStacksBehaviour.GetStacks());
    }

    protected override void OnDestroyed()
    {
        _events.OnWaveOrSubWaveStart -= OnWaveOrSubWaveStart;
        _events.OnWaveOrSubWaveEnd -= OnWaveOrSubWaveEnd;
        // The jug is still null if this is destroyed before Initialize ran.
        CurrentSandJugBehaviour?.Object.Destroy();
    }

    void OnWaveOrSubWaveStart()
    {
        if (!_isJugEquipped || !IsActiveAndEnabled || _unit.GetAttackable().isDead) return;
        StopMoves();
        StartRoutine(UnequipJugAndPlaceOnField());
    }

    void OnWaveOrSubWaveEnd()
    {
        if (_isJugEquipped || !IsActiveAndEnabled || _unit.GetAttackable().isDead) return;
        StopMoves();
        StartRoutine(EquipJug());
    }

    /// <summary>
    /// The flag must fall here too: the routine that would lower it has just been stopped, and a
    /// skill waiting for it would wait on.
    /// </summary>
    void StopMoves()
    {
        StopAllRoutines();
        World.Tweens.Kill(this);
        IsRickiePlacingJugRightNow = false;
    }

    IEnumerator UnequipJugAndPlaceOnField()
    {
        (IsRickiePlacingJugRightNow, _isJugEquipped) = (true, false);
        // Taken before the wind-up, so the landing point stays fixed even if he moves meanwhile.
        var place = _unit.PointAhead(_sandJugPositionOnField);
        // A pick-up that this throw interrupted has left the jug's object showing; the wind-up
        // needs it on his back again.
        ShowWorn(true);
        _unit.Animation.PlayUntilAction(_dropJugAnimation);
        yield return Wait.Seconds(WindUpSeconds);

        // Moved before it is shown, or it would appear for a moment where it last stood.
        Jug.Position = Back;
        ShowWorn(false);
        JugAnimation.PlayJugThrowAnimation(_unit.Forward());
        CurrentSandJugBehaviour.EnableShadow();
        _sandStacksUI.EnableOnJugSandStacksUI();
        _audio.PlaySfx(_throwJugSfx);
        var path = FlightPath.Arc(Back, place, ThrowHeight);
        // Linear easing makes the share follow the time: after 0.22 of the 0.44 seconds the jug is
        // at half of its arc.
        yield return World.Tweens.Over(ThrowSeconds, share => Jug.Position = path.At(share)).Eased(Ease.Linear).BoundTo(this);

        // The squash resets the jug first, which ends the trail and the tumble. The tumble is set
        // to last 0.5 seconds and the flight only 0.44, so its tail is cut off at the landing.
        JugAnimation.PlayCollectSandStackAnimation();
        World.Effects.Play(_landEffect, place);
        _audio.PlaySfx(_landJugSfx);
        IsRickiePlacingJugRightNow = false;
    }

    IEnumerator EquipJug()
    {
        // Set before the waiting, so that a wave starting during the pick-up may throw the jug
        // again.
        _isJugEquipped = true;
        var deadline = Clock.Time + LongestWait;
        // Waits while he comes nearer. With distances 3, 2.5 and 2.6 in successive frames, the
        // third exceeds the closest and ends the wait. Standing still gives equal distances, which
        // pass the test, so then only the deadline ends it.
        for (var closest = float.MaxValue; DistanceToJug() <= closest && Clock.Time < deadline;)
        {
            closest = DistanceToJug();
            yield return null;
        }

        yield return Wait.Seconds(PickUpDelay);

        _audio.PlaySfx(_pickUpJugSfx);
        CurrentSandJugBehaviour.DisableShadow();
        _sandStacksUI.EnableOnHeroSandStacksUI(_sandStacksBehaviour.GetStacks());
        // Running on, or cheering, he takes it without a move of his own.
        if (_unit.Animation.IsPlaying(_unit.Animation.IdleAnimation)) _unit.Animation.PlayUntilAction(_pickUpJugAnimation);
        var from = Jug.Position;
        // The arc is rebuilt at each step from the fixed start to his present back, so the jug
        // still ends on him when he runs on.
        yield return World.Tweens.Over(PickUpSeconds, share => Jug.Position = FlightPath.Arc(from, Back, ThrowHeight).At(share))
            .BoundTo(this);
        ShowWorn(true);
    }

    float DistanceToJug() => Vector2.Distance(_unit.Transform.Position, Jug.Position);

    /// <summary>
    /// The two forms exclude each other: the object is active exactly when the worn parts are
    /// hidden.
    /// </summary>
    void ShowWorn(bool isWorn)
    {
        Jug.Object.SetActive(!isWorn);
        foreach (var part in _wornParts) _unit.Animation.Character.ShowPart(part, isWorn);
    }
}
