using Brimvale.Common.Audio;
using Brimvale.Engine.Audio;

namespace Brimvale.Features.Audio;

/// <summary>Chooses which variant of a sound comes next, and how long it waits.</summary>
public interface IPlaybackStrategy
{
    PlaybackResult GetNextClip();

    /// <summary>Begins the sequence of delays again.</summary>
    void Reset();
}

public readonly record struct PlaybackResult(SoundClip? Clip, float Delay);

/// <summary>What a strategy chooses from, and with.</summary>
public sealed record AudioStrategyContext(AudioContainer Container, IAudioClipCache Cache, IRandom Random)
{
    public IReadOnlyList<string> Clips => Container.Clips;
}
