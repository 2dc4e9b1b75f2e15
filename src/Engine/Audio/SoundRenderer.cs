namespace Brimvale.Engine.Audio;

/// <summary>Adds all voices up to stereo samples, on the thread of the sound device, so that a slow frame never tears the music.</summary>
public sealed class SoundRenderer : ISoundOutput, IDisposable
{
    readonly Lock _lock = new();
    readonly List<RenderedVoice> _voices = [];
    readonly Stack<RenderedVoice> _idle = [];

    /// <summary>While set, everything goes on unheard.</summary>
    public bool IsMuted { get; set; }

    public void Start(int voice, SoundClip clip, float gain, float pitch, bool loop)
    {
        RenderedVoice? rendered;
        lock (_lock) _idle.TryPop(out rendered);
        rendered ??= new RenderedVoice();
        // Outside the lock: the first play of a clip reads its file.
        if (!rendered.TryBegin(voice, clip, IsMuted ? 0 : gain, pitch, loop)) return;
        rendered.Gain = gain;
        lock (_lock) _voices.Add(rendered);
    }

    public void Adjust(int voice, float gain, bool paused)
    {
        lock (_lock)
        {
            if (Find(voice) is not { } rendered) return;
            rendered.Gain = gain;
            rendered.IsPaused = paused;
        }
    }

    public void Stop(int voice)
    {
        lock (_lock) Find(voice)?.IsStopping = true;
    }

    /// <summary>Fills a block with the next samples, left and right in turn.</summary>
    public void Render(Span<float> samples)
    {
        samples.Clear();
        lock (_lock)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                if (_voices[i].AddTo(samples, IsMuted)) continue;
                _voices[i].End();
                _idle.Push(_voices[i]);
                _voices.RemoveAt(i);
            }
        }
        foreach (ref var sample in samples) sample = Math.Clamp(sample, -1, 1);
    }

    public void Dispose()
    {
        lock (_lock)
        {
            foreach (var voice in _voices) voice.End();
            _voices.Clear();
        }
    }

    RenderedVoice? Find(int number)
    {
        foreach (var voice in _voices)
        {
            if (voice.Number == number) return voice;
        }
        return null;
    }
}
