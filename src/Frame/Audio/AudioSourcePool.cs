/*
 * Lends out sources and takes them back, with at most 64 in use. Whoever takes one must give it
 * back through Release just once, for that lowers the count and makes it available again.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Engine.Audio;

namespace Brimvale.Features.Audio;

/// <summary>The sources that effects play on, made when first needed and used again.</summary>
public sealed class AudioSourcePool(Mixer mixer, ILog log)
{
    public const int MaxPoolSize = 64;

    readonly Stack<SoundSource> _available = [];
    int _inUse;

    public bool TryGet([NotNullWhen(true)] out SoundSource? source)
    {
        if (!_available.TryPop(out source) && _inUse >= MaxPoolSize)
        {
            log.Error($"Could not create a new pooled audio source.Available = 0 / InUse = {_inUse}");
            return false;
        }
        source ??= new SoundSource(mixer);
        _inUse++;
        return true;
    }

    public void Release(SoundSource source)
    {
        // Stopped before it goes back, so the next taker doesn't inherit a running sound.
        source.Stop();
        _inUse--;
        _available.Push(source);
    }
}
