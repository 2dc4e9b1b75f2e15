using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Platform;

namespace Brimvale.UI.Settings;

/// <summary>The rows for music, sounds and vibration, which the menu's settings and the battle's share.</summary>
public sealed class UISoundSettings : Component
{
    Slider _musicSlider;
    Slider _soundsSlider;
    SceneObject _vibrationRow;
    Toggle _vibrationToggle;

    IAudioService _audio;
    IMusicService _music;
    IHapticService _haptics;
    Device _device;

    void Construct(IAudioService audio, IMusicService music, IHapticService haptics, Device device)
    {
        _audio = audio;
        _music = music;
        _haptics = haptics;
        _device = device;
    }

    /// <summary>Shows what is saved, without changing it.</summary>
    public void Refresh()
    {
        _musicSlider.SetQuietly(_music.GetMusicGlobalVolume());
        _soundsSlider.SetQuietly(_audio.GetSFXGlobalVolume());
        _vibrationRow.SetActive(_device.CanVibrate);
        _vibrationToggle.SetQuietly(!_haptics.IsMuted());
    }

    void SLIDER_Music(float value) => _music.SetMusicGlobalVolume(value);

    void SLIDER_Sounds(float value) => _audio.SetSFXGlobalVolume(value);

    // A sample of how loud the game will be.
    void SLIDER_SoundsReleased() => _audio.PlaySfx("coin");

    void TOGGLE_Vibration(bool value)
    {
        if (value) _haptics.UnMute();
        else _haptics.Mute();
    }
}
