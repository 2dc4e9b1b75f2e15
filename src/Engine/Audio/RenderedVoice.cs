namespace Brimvale.Engine.Audio;

/// <summary>One clip on its way to the loudspeaker.</summary>
sealed class RenderedVoice
{
    readonly FlacReader _reader = new();
    SoundClip _clip;
    double _position;
    float _pitch;
    bool _loop;
    float _lastGain;

    public int Number { get; private set; }
    public float Gain { get; set; }
    public bool IsPaused { get; set; }
    public bool IsStopping { get; set; }

    /// <summary>False when the clip's file has gone since it was opened, which only costs this sound.</summary>
    public bool TryBegin(int number, SoundClip clip, float gain, float pitch, bool loop)
    {
        Number = number;
        IsPaused = IsStopping = false;
        (_clip, _lastGain, _pitch, _loop) = (clip, gain, pitch, loop);
        _position = 0;
        try
        {
            _reader.Open(clip);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    /// <summary>Adds its next samples to a block; false when it has ended.</summary>
    public bool AddTo(Span<float> samples, bool muted)
    {
        if (IsPaused && _lastGain == 0) return !IsStopping;
        try
        {
            return Add(samples, muted) && !IsStopping;
        }
        catch (IOException)
        {
            // An exception on the device's thread would end the program; a disk that fails only ends the sound.
            return false;
        }
    }

    public void End() => _reader.Close();

    bool Add(Span<float> samples, bool muted)
    {
        // The gain glides over the block, also when it stops or pauses: a jump would click.
        var gain = _lastGain / short.MaxValue;
        _lastGain = muted || IsPaused || IsStopping ? 0 : Gain;
        var glide = (_lastGain / short.MaxValue - gain) / (samples.Length / 2);
        for (var i = 0; i < samples.Length; i += 2)
        {
            if (_position >= _clip.Frames && !_loop) return false;
            if (_position >= _clip.Frames) _position %= _clip.Frames;
            var frame = (int)_position;
            var between = (float)(_position - frame);
            var (left, right) = _reader.Read(frame);
            if (between > 0)
            {
                var next = _reader.Read(Math.Min(frame + 1, _clip.Frames - 1));
                left += (next.Left - left) * between;
                right += (next.Right - right) * between;
            }
            gain += glide;
            samples[i] += left * gain;
            samples[i + 1] += right * gain;
            _position += _pitch;
        }
        return true;
    }
}
