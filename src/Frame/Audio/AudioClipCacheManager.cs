using Brimvale.Engine.Audio;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Audio;

/// <summary>Hands out the clips of effects.</summary>
public interface IAudioClipCache
{
    /// <summary>The clip of this name, or null when it can't be loaded.</summary>
    SoundClip? GetClip(string name);
}

/// <summary>Keeps the clips in use and lets go of old ones; a voice that still plays one keeps it alive.</summary>
public sealed class AudioClipCacheManager(SoundCatalog catalog, AudioClipCacheConfig config, GameClock clock, ILog log)
    : IAudioClipCache, ITickable
{
    readonly record struct CachedAudioClip(SoundClip? Clip, double LastUsedTime);

    readonly Dictionary<string, CachedAudioClip> _cache = [];
    double _lastCleanupTime;

    public SoundClip? GetClip(string name)
    {
        // A failure is kept like a clip, so that it is reported once and not with every play.
        var clip = _cache.TryGetValue(name, out var cached) ? cached.Clip : Load(name);
        _cache[name] = new CachedAudioClip(clip, clock.Time);
        if (_cache.Count > config.MaxClipsInCache) _cache.Remove(_cache.MinBy(entry => entry.Value.LastUsedTime).Key);
        return clip;
    }

    public void Tick()
    {
        if (clock.Time - _lastCleanupTime <= config.CleanupInterval) return;
        _lastCleanupTime = clock.Time;
        foreach (var (name, cached) in _cache)
        {
            if (clock.Time - cached.LastUsedTime > config.AutoReleaseDelay) _cache.Remove(name);
        }
    }

    SoundClip? Load(string name)
    {
        var clip = catalog.TryOpen(name);
        if (clip == null) log.Error($"[AudioCache] Clip failed to load: {name}");
        return clip;
    }
}
