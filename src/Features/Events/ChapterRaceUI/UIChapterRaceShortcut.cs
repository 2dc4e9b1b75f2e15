/*
 * Keeps the race's button at home up to date while it is enabled. OnEnabled subscribes to the
 * change of the server's date and to the trigger, refreshes the race and may start the shaking
 * loop; OnDisabled undoes all of it. Shaking starts nowhere else, while OnAvailableChanged and
 * Open can only stop it.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.Events.ChapterRace;

/// <summary>The race's button at home. It moves the rivals when it shows, shakes once the player has a star, and greets new ones.</summary>
public sealed class UIChapterRaceShortcut : UILiveEventShortcut
{
    const float PauseSeconds = 1, SwollenScale = 1.1f, ShakeDegrees = 15;
    const int Vibrations = 7;

    Transform _icon;
    float _shakeScalingDuration = 0.15f, _shakeRotationDuration = 0.7f;
    string _newChapterCompletedVfx = "lava-progress", _progressSound = "lava-progress";

    IChapterRaceService _race;
    IDateTimeService _clock;
    IAudioService _audio;
    ChapterRaceNewChapterCompletedSequenceTrigger _trigger;
    Tween? _shakeLoopSequence;

    /// <summary>
    /// The pattern is also false when the race has no local player, so no separate null check is
    /// needed.
    /// </summary>
    public bool ShouldShake => _race is { EventState: LiveEventState.ActiveJoined, MyPlayer.NewProgression: >= 1 };

    void Construct(IChapterRaceService race, IDateTimeService clock, IAudioService audio,
        ChapterRaceNewChapterCompletedSequenceTrigger trigger) => (_race, _clock, _audio, _trigger) = (race, clock, audio, trigger);

    public override void OnAvailableChanged()
    {
        base.OnAvailableChanged();
        if (!ShouldShake) StopShaking();
    }

    protected override void OnEnabled()
    {
        _clock.OnServerDateChanged += _race.ForceUpdateEvent;
        _trigger.OnSequenceTriggered += OnSequenceTriggered;
        // Comes before ShouldShake, which would otherwise judge by the old state.
        _race.ForceUpdateEvent();
        if (ShouldShake) Shake();
    }

    protected override void OnDisabled()
    {
        // Each handler added in OnEnabled is removed here, or it would run twice after the button
        // is enabled again.
        _clock.OnServerDateChanged -= _race.ForceUpdateEvent;
        _trigger.OnSequenceTriggered -= OnSequenceTriggered;
        StopShaking();
    }

    protected override void Open(IPanelService panels)
    {
        base.Open(panels);
        StopShaking();
    }

    /// <summary>
    /// One round lasts 1 + 0.15 + 0.7 + 0.15 = 2 seconds, half of it at rest.
    /// </summary>
    void Shake() => _shakeLoopSequence = World.Tweens.Sequence()
        .Pause(PauseSeconds)
        .Then(_icon.ScaleTo(SwollenScale, _shakeScalingDuration))
        .Then(_icon.PunchRotation(ShakeDegrees, _shakeRotationDuration, Vibrations))
        .Then(_icon.ScaleTo(1, _shakeScalingDuration))
        .Looping().InRealTime().BoundTo(this);

    void StopShaking()
    {
        // Kill may catch the icon swollen or tilted, so its scale and rotation are put back by
        // hand.
        _shakeLoopSequence?.Kill();
        (_icon.LocalScale, _icon.LocalRotation) = (Vector2.One, 0);
    }

    void OnSequenceTriggered()
    {
        World.Effects.Play(_newChapterCompletedVfx, _icon);
        _audio.PlaySfx(_progressSound);
        // Saved once the greeting has started, so progress that wasn't greeted isn't recorded as
        // seen here.
        _race.SaveLastSeenTotalNewChapters();
    }
}
