using Brimvale.Engine.Drawing;
using Brimvale.Engine.Effects;

namespace Brimvale.Engine.Animation;

/// <summary>
/// A drawing whose parts move to the clips of its family, standing with its feet on its object. Frames only advance its clock and
/// raise its events; poses are worked out when it is drawn, so a battle runs the same, and far faster, without a window.
/// </summary>
[Element]
public sealed partial class Character : Drawable
{
    const float DefaultFade = 0.07f;
    const float FadeIntoIdle = 0.15f;

    readonly ClipPlayback _playback = new();
    CharacterLooks? _looks;
    bool _isLoaded;
    string _clipName = "";
    string? _nextClip;
    float _pace = 1;
    float _stopLeft;
    float _age;

    public Character() => Layer = SortingLayer.Units;

    /// <summary>A clip has passed one of its events (<see cref="ClipEvents"/>): once each, in order, however long the frame.</summary>
    public event Action<string>? ClipEventReached;

    /// <summary>A clip that doesn't loop has played to its end; names it as it was asked for.</summary>
    public event Action<string>? ClipFinished;

    /// <summary>The name of a character in families.json; empty shows nothing. A change starts <see cref="FirstClip"/>.</summary>
    public string Drawing
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (_isLoaded) Load();
        }
    } = "";

    /// <summary>The clip that it begins with.</summary>
    public string FirstClip { get; set; } = ClipNames.Idle;

    public CharacterLooks? Looks => Loaded()._looks;

    /// <summary>The clip that plays, which may be a variant of the one asked for.</summary>
    public CharacterClip? Clip => Loaded()._playback.Clip;

    /// <summary>The name under which the playing clip was asked for.</summary>
    public string ClipName => Loaded()._clipName;

    /// <summary>Seconds into the clip at speed 1. Setting it skips the events in between.</summary>
    public float Time
    {
        get => Loaded()._playback.Time;
        set => Loaded()._playback.Seek(value);
    }

    /// <summary>The clip is over and holds its last pose.</summary>
    public bool IsFinished => _playback.IsFinished;

    /// <summary>Multiplies the pace of all clips and their events.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Holds the pose, with loose parts, hovering and blinking.</summary>
    public bool IsFrozen { get; set; }

    /// <summary>Goes on whatever the game's time scale.</summary>
    public bool UsesRealTime { get; set; }

    public bool IsHitStopped => _stopLeft > 0;

    /// <summary>Starts a clip, also when it is the one that plays.</summary>
    /// <param name="clip">Its name in the family; one that the family lacks is logged and changes nothing.</param>
    /// <param name="fade">Seconds of blending from the pose before; by default 0.07, 0.15 into "idle" and none into "hit".</param>
    /// <param name="from">Seconds into the clip. By default 0; anywhere in a first "idle", so units breathe out of step.</param>
    /// <param name="then">The clip that follows when this one is over; without one the last pose stays.</param>
    public void Play(string clip, float? fade = null, float? from = null, string? then = null)
    {
        if (Looks == null) return;
        if (Looks.FindClip(clip) is not { } found)
        {
            Log.Error($"[{this}] The family '{Looks.Family}' of '{Drawing}' has no clip '{clip}'.");
            return;
        }

        var isFirstIdle = _playback.Clip == null && clip == ClipNames.Idle;
        _playback.Start(found, fade ?? clip switch { ClipNames.Idle => FadeIntoIdle, ClipNames.Hit => 0, _ => DefaultFade });
        _playback.Seek(from ?? (isFirstIdle ? new Dice((uint)Object.Id).Between(0, found.Length) : 0));
        (_clipName, _nextClip, _pace) = (clip, then, 1);
    }

    public bool IsPlaying(string clip) => ClipName == clip && !IsFinished;

    public bool HasClip(string clip) => GetClip(clip) != null;

    public CharacterClip? GetClip(string clip) => Looks?.FindClip(clip);

    /// <summary>Seconds that a clip takes at speed 1; 0 if there is none.</summary>
    public float LengthOf(string clip) => GetClip(clip)?.Length ?? 0;

    /// <summary>Seconds from the start of a clip to an event, at speed 1; 0 if there is none.</summary>
    public float TimeOf(string clip, string clipEvent) => GetClip(clip)?.TimeOf(clipEvent) ?? 0;

    /// <summary>Paces the playing run so that the feet don't slide at this ground speed. The next clip has its own pace again.</summary>
    public void MatchRunSpeed(float unitsPerSecond)
    {
        if (Clip is not { Stride: > 0 } run) return;
        var stride = run.Stride * Looks!.Size * Math.Abs(PixelSize.X * Transform.Scale.X);
        if (stride > 0) _pace = Math.Abs(unitsPerSecond) * run.Length / stride;
    }

    /// <summary>Lets the clip, and so its events, stand still for a moment. Of several stops the longest counts.</summary>
    public void HitStop(float seconds) => _stopLeft = Math.Max(_stopLeft, seconds);

    public void EndHitStop() => _stopLeft = 0;

    protected override void OnCreated() => Loaded();

    protected override void OnDisabled() => (_stopLeft, _flashLeft, _lastDrawn) = (0, 0, null);

    protected override void OnUpdate() => Advance(UsesRealTime ? Clock.RealDeltaTime : Clock.DeltaTime);

    void Advance(float seconds)
    {
        _flashLeft -= seconds;
        var stopped = Math.Min(seconds, _stopLeft);
        _stopLeft -= stopped;
        if (IsFrozen || IsHitStopped) return;

        _age += seconds - stopped;
        var left = (seconds - stopped) * Math.Max(0, Speed * _pace);
        while (!IsFinished && _playback.Clip != null)
        {
            var serial = _playback.Serial;
            if (_playback.AdvanceToEvent(ref left) is { } clipEvent) ClipEventReached?.Invoke(clipEvent);
            else if (IsFinished) Finish();
            else return;

            // A listener has stopped the clip on this very pose, or started another, which begins with the next frame.
            if (IsHitStopped || IsFrozen || !IsActiveAndEnabled || serial != _playback.Serial) return;
        }
    }

    void Finish()
    {
        var finished = _clipName;
        if (_nextClip != null) Play(_nextClip);
        ClipFinished?.Invoke(finished);
    }

    Character Loaded()
    {
        if (!_isLoaded && Object != null) Load();
        return this;
    }

    void Load()
    {
        (_isLoaded, _looks, _picture, _clipName) = (true, null, null, "");
        _playback.Start(null, 0);
        if (Drawing.Length == 0) return;
        _looks = World.Characters.Get(Drawing);
        Play(FirstClip, then: ClipNames.Idle);
    }
}
