namespace Brimvale.Features.Audio;

/// <summary>The times that hold for all sounds, in real seconds.</summary>
public interface IAudioConfig
{
    float GetMusicCrossfadeDuration();

    /// <summary>The least time between two one-shots of the same sound; 0 switches the rule off.</summary>
    float GetOneAudioMinTimeBetweenPlayback();
}

public sealed class AudioConfig : IAudioConfig
{
    public float MusicCrossfadeDuration { get; init; } = 2;
    public float OneAudioMinTimeBetweenPlayback { get; init; }

    public float GetMusicCrossfadeDuration() => MusicCrossfadeDuration;
    public float GetOneAudioMinTimeBetweenPlayback() => OneAudioMinTimeBetweenPlayback;
}

/// <summary>How many effects stay in memory, and for how many seconds of game time.</summary>
public sealed class AudioClipCacheConfig
{
    public int MaxClipsInCache { get; init; } = 50;
    public float AutoReleaseDelay { get; init; } = 20;
    public float CleanupInterval { get; init; } = 5;
}

/// <summary>What a snapshot adds to the mixer's groups, and the seconds it takes to come and go.</summary>
public sealed class SnapshotConfig
{
    public Dictionary<string, float> Decibels { get; init; } = [];
    public float Enter { get; init; }
    public float Leave { get; init; }
}
