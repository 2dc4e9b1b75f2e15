using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The sounds and the light vibration of a press. Every <c>&lt;Button&gt;</c> has one already.</summary>
public sealed class UIButtonSounds : Component, IPressListener
{
    /// <summary>Played when the pointer goes down, in place of the shared sound.</summary>
    public string? PressedDownSound;

    /// <summary>Played on a click, in place of the shared sound.</summary>
    public string? ReleasedSound;

    public float VolumeScale = 1;
    public bool PressedDownHaptics = true;

    IHapticService? _hapticService;
    IAudioService? _audioService;
    AudioHolder? _audioHolder;
    Control? _control;
    bool _wasPressed;

    bool IsOpen => _control is not { AcceptsInput: false };

    // The loading screen has buttons before these services exist.
    void Initialize(IHapticService? hapticService = null, IAudioService? audioService = null, AudioHolder? audioHolder = null) =>
        (_hapticService, _audioService, _audioHolder) = (hapticService, audioService, audioHolder);

    /// <summary>The sound of a press that leads nowhere.</summary>
    public void PlayRefusal() => _audioService?.PlaySfx("error");

    void IPressListener.OnPressed(PointerState pointer)
    {
        if (!IsOpen) return;
        _wasPressed = true;
        Play(PressedDownSound, _audioHolder?.ButtonClickDownContainer, _audioHolder?.ButtonClickDown);
        Vibrate();
    }

    // A button waits for its click: a press that turns into scrolling, or slides off, must not sound like one.
    void IPressListener.OnPressEnded(PointerState pointer)
    {
        if (_control is not Button && IsOpen) PlayRelease();
    }

    protected override void OnCreated()
    {
        _control = GetComponent<Control>();
        if (_control is Button button) button.Click += OnButtonClick;
    }

    void OnButtonClick()
    {
        if (!_wasPressed) Vibrate();
        _wasPressed = false;
        PlayRelease();
    }

    void PlayRelease() =>
        Play(ReleasedSound ?? (_control as UIButton)?.Sound, _audioHolder?.ButtonClickUpContainer, _audioHolder?.ButtonClickUp);

    void Play(string? own, string? sharedContainer, string? sharedClip)
    {
        if (own != null && VolumeScale != 1) _audioService?.PlayOneShotSFX(own, VolumeScale);
        else if (own != null || !string.IsNullOrEmpty(sharedContainer)) _audioService?.PlaySfx(own ?? sharedContainer);
        else if (_audioHolder != null) _audioService?.PlayOneShotSFX(sharedClip, VolumeScale * _audioHolder.ButtonClickVolumeMultiplier);
    }

    void Vibrate()
    {
        if (PressedDownHaptics) _hapticService?.TriggerLightImpact();
    }
}
