/*
 * Keeps the two volumes within 0 and 1 both when written and when read, for loaded data reaches
 * the fields without passing through Set. A changed volume is saved at once.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Audio;

/// <summary>The saved volumes, from 0 to 1.</summary>
public interface IAudioRepository : IDataRepository
{
    float GetMusicVolume();
    float GetSFXVolume();
    void SetMusicVolume(float value);
    void SetSFXVolume(float value);
}

public sealed class AudioRepository(IDataHandler dataHandler, AudioData data)
    : DataRepository<AudioData>(dataHandler, data), IAudioRepository
{
    public float GetMusicVolume() => InRange(_data.MusicVolume);

    public float GetSFXVolume() => InRange(_data.SFXVolume);

    public void SetMusicVolume(float value) => Set(ref _data.MusicVolume, value);

    public void SetSFXVolume(float value) => Set(ref _data.SFXVolume, value);

    /// <summary>
    /// Without a save both volumes would stay at 0, so a new player starts at full volume.
    /// </summary>
    protected override void OnDataNotFound() => _data.MusicVolume = _data.SFXVolume = 1;

    void Set(ref float volume, float value)
    {
        // Setting the value already held writes no save.
        if (volume == value) return;
        volume = InRange(value);
        Save();
    }

    // A damaged save must not blast anybody's ears.
    static float InRange(float volume) => volume > 0 ? Math.Min(volume, 1) : 0;
}
