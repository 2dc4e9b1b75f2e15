namespace Brimvale.Common.Audio;

/// <summary>Plays one piece of music at a time, across scenes, and cross-fades to the next.</summary>
public interface IMusicService
{
    /// <summary>Changes to the piece of this name ("menu"); nothing happens when it is already the current one.</summary>
    Task PlayMusicAsync(string? id);

    Task PlayMusicAsync(MusicContainer? music);

    /// <summary>Fades the music out and holds it, or lets it go on.</summary>
    void PauseMusic(bool pause);

    /// <summary>The player's saved music volume, from 0 to 1.</summary>
    float GetMusicGlobalVolume();

    void SetMusicGlobalVolume(float value);

    /// <summary>Scales the music until the returned handle is removed.</summary>
    MusicVolumeMultiplier AddMusicVolumeMultiplier(float volumeMultiplier, bool setVolumeImmediately = false);

    void RemoveMusicVolumeMultiplier(MusicVolumeMultiplier? multiplier);
}

/// <summary>A factor on the music's volume that its owner may change or remove.</summary>
public sealed class MusicVolumeMultiplier(float multiplier)
{
    public float Multiplier { get; set; } = multiplier;
}
