using System.Collections;
using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.Units;

/// <summary>
/// Animates a unit and tells the rules how long its clips take. It keeps that time by itself, from the clips' data,
/// so that a hit-stop or anything else that happens to the picture never changes a fight.
/// </summary>
public sealed class UnitAnimationBehaviour : Component, IUnitAnimationBehaviour
{
    /// <summary>Where a bonus action starts within a clip.</summary>
    const string BonusActionEvent = "Bonus Action";

    /// <summary>A boss takes its time to fall, so that it vanishes with the last burst of its effect.</summary>
    const float BossDeathSpeed = 0.68f;

    AttackableBehaviour? _attackable;
    UnitClip _clip;
    float _time;
    float _actionTime;

    // Of a clip that plays once: its length and what follows it.
    float? _length;
    string? _next;

    /// <summary>Where an arrow lies ready on the weapon, for units that have one.</summary>
    public Transform? ArrowAnchor;

    /// <summary>What it leaves out is the clip of the usual name.</summary>
    public UnitAnimationsPack DefaultAnimationsPack { get; set; } = new();

    /// <summary>Its clips come before the default ones; a unit that stands or runs changes over at once.</summary>
    public UnitAnimationsPack? OverrideAnimationsPack
    {
        get;
        set
        {
            var (idle, run) = (IdleAnimation, RunAnimation);
            field = value;
            if (_next == idle || _next == run) _next = _next == idle ? IdleAnimation : RunAnimation;
            if (IsPlaying(idle)) Idle();
            else if (IsPlaying(run)) Run();
        }
    }

    public string IdleAnimation => OverrideAnimationsPack?.IdleAnimation ?? DefaultAnimationsPack.IdleAnimation ?? ClipNames.Idle;
    public string RunAnimation => OverrideAnimationsPack?.RunAnimation ?? DefaultAnimationsPack.RunAnimation ?? ClipNames.Run;
    public string HitAnimation => OverrideAnimationsPack?.HitAnimation ?? DefaultAnimationsPack.HitAnimation ?? ClipNames.Hit;
    public string DieAnimation => OverrideAnimationsPack?.DieAnimation ?? DefaultAnimationsPack.DieAnimation ?? ClipNames.Death;

    public UnitClip AttackAnimationTransition
    {
        get => OverrideAnimationsPack?.AttackAnimation ?? DefaultAnimationsPack.AttackAnimation ?? ClipNames.Attack;
        set => DefaultAnimationsPack.AttackAnimation = value;
    }

    public UnitClip SpecialAttackAnimation
    {
        get => OverrideAnimationsPack?.SpecialAttackAnimation ?? DefaultAnimationsPack.SpecialAttackAnimation ?? ClipNames.Skill;
        set => DefaultAnimationsPack.SpecialAttackAnimation = value;
    }

    public string AttackAnimation => AttackAnimationTransition.Name;

    public Character Character => field ??= GetComponentInChildren<Character>(includeInactive: true)
        ?? throw new InvalidOperationException($"{this} has no character to animate.");

    public bool isRunning { get; private set; }

    /// <summary>Multiplies the speed of every clip.</summary>
    public float AnimationSpeed
    {
        get;
        set
        {
            field = value;
            if (_clip.Name != null) Character.Speed = _clip.Speed * value;
        }
    } = 1;

    /// <summary>A loop shown in place of the idle one, such as the stun; only for the eye.</summary>
    public string? RestingPose
    {
        get;
        set
        {
            field = value;
            if (IsPlaying(IdleAnimation) && !IsDead) Show(IdleAnimation);
        }
    }

    /// <summary>A skill's loop in place of the idle one, unless there is a <see cref="RestingPose"/>; only for the eye.</summary>
    public string? Stance
    {
        get;
        set
        {
            field = value;
            if (IsPlaying(IdleAnimation) && !IsDead) Show(IdleAnimation);
        }
    }

    /// <summary>A clip is on its way to its blow.</summary>
    public bool IsWindingUp => _length != null && _time < _actionTime;

    bool IsDead => _attackable is { isDead: true };

    protected override void OnCreated()
    {
        _attackable = GetComponent<AttackableBehaviour>();
        _clip = IdleAnimation;
        Character.ClipFinished += OnPictureFinished;
    }

    protected override void OnUpdate()
    {
        if (_length is not { } length) return;

        _time += Clock.DeltaTime * _clip.Speed * AnimationSpeed;
        if (_time < length) return;

        // The picture follows when it gets there, which is a little later after a hit-stop.
        _length = null;
        _clip = _next ?? "";
    }

    public void Idle() => Loop(IdleAnimation);

    public void Run() => Loop(RunAnimation);

    /// <summary>Flinches, unless frozen or a blow of the unit's own is on its way: that must be seen to land.</summary>
    public void Hit()
    {
        if (!Character.IsFrozen && (_length == null || _time >= _actionTime)) PlayOnce(HitAnimation, IdleAnimation);
    }

    /// <summary>Plays the death clip and stays in its last pose.</summary>
    public void Die()
    {
        var speed = _attackable is { StatsContainer: not null, IsBoss: true } ? BossDeathSpeed : 1;
        Character.IsFrozen = false;
        if (Character.HasClip(DieAnimation)) Begin(new UnitClip(DieAnimation, speed), next: null, start: 0);
    }

    /// <summary>Plays a clip and returns to idle; gives the seconds until its blow lands and until it ends.</summary>
    public void PlayToIdleAnimation(UnitClip clip, bool isBonusAction, out float callbackTime, out float animationTime)
    {
        var start = isBonusAction ? GetAnimationEventTime(clip.Name, BonusActionEvent) : 0;
        var speed = clip.Speed * AnimationSpeed;
        callbackTime = (GetAnimationEventTime(clip.Name, ClipEvents.Action) - start) / speed;
        animationTime = (GetLength(clip.Name) - start) / speed;
        // What is left of an earlier hit-stop would make the picture late for this blow.
        if (!IsDead) Character.EndHitStop();
        PlayOnce(clip, IdleAnimation, start);
    }

    /// <summary>Plays a clip and gives the wait until its blow lands; the rest of it plays on.</summary>
    public Wait PlayUntilAction(UnitClip clip, bool isBonusAction = false)
    {
        PlayToIdleAnimation(clip, isBonusAction, out var callbackTime, out _);
        return Wait.Seconds(callbackTime);
    }

    /// <summary>Plays a clip and waits until it is over or another has taken its place.</summary>
    public IEnumerator PlayToIdle(UnitClip clip) => PlayAndWait(clip, IdleAnimation);

    /// <summary>The same from so many seconds into the clip.</summary>
    public IEnumerator PlayToIdleWithStartTime(UnitClip clip, float animationStartTime) =>
        PlayAndWait(clip, IdleAnimation, animationStartTime);

    public IEnumerator PlayToRun(UnitClip clip) => PlayAndWait(clip, RunAnimation);

    /// <summary>Plays a clip, then switches the unit's object off.</summary>
    public IEnumerator PlayAndStopAtEnd(UnitClip clip)
    {
        yield return PlayAndWait(clip, next: null);
        Object.SetActive(false);
    }

    /// <summary>The clip's seconds at normal speed; zero when the character has no such clip.</summary>
    public float GetLength(string clip) => Character.HasClip(clip) ? Character.LengthOf(clip) : 0;

    /// <summary>When the clip reaches the event, at normal speed; zero when it never does.</summary>
    public float GetAnimationEventTime(string clip, string eventName) => Character.HasClip(clip) ? Character.TimeOf(clip, eventName) : 0;

    public bool IsPlaying(string clip) => _clip.Name == clip;

    public bool IsHitAnimationPlaying() => IsPlaying(HitAnimation);

    public bool IsDeathAnimationPlaying() => IsPlaying(DieAnimation);

    IEnumerator PlayAndWait(UnitClip clip, string? next, float start = 0)
    {
        PlayOnce(clip, next, start);
        while (_length != null && IsPlaying(clip.Name) && IsActiveAndEnabled) yield return null;
    }

    void Loop(string clip)
    {
        if (IsDead) return;

        isRunning = clip == RunAnimation;
        _clip = clip;
        _length = null;
        _next = null;
        Show(clip);
    }

    void PlayOnce(UnitClip clip, string? next, float start = 0)
    {
        if (!IsDead && Character.HasClip(clip.Name)) Begin(clip, next, start);
    }

    void Begin(UnitClip clip, string? next, float start)
    {
        isRunning = next == RunAnimation;
        _clip = clip;
        _next = next;
        _time = start;
        _length = GetLength(clip.Name);
        _actionTime = GetAnimationEventTime(clip.Name, ClipEvents.Action);
        Character.Play(clip.Name, fade: start > 0 ? 0 : null, from: start);
        Character.Speed = clip.Speed * AnimationSpeed;
    }

    void OnPictureFinished(string clip)
    {
        if (_next != null) Show(_next);
    }

    void Show(string loop)
    {
        var clip = loop == IdleAnimation ? RestingPose ?? Stance ?? loop : loop;
        if (!Character.IsPlaying(clip)) Character.Play(clip);
        Character.Speed = AnimationSpeed;
    }
}
