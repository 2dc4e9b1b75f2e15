using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Brimvale.Engine.Audio;

/// <summary>One clip on its way to the loudspeaker.</summary>
sealed class RenderedVoice
{
    const int StreamedFrames = 8192;

    SoundClip _clip;
    double _position;
    float _pitch;
    bool _loop;
    float _lastGain;

    // The frames at hand: the whole of a short clip, a stretch of a long one.
    short[] _window = [];
    int _windowStart;
    int _windowEnd;
    short[]? _streamBuffer;
    SafeFileHandle? _file;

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
        _position = _windowStart = 0;
        _windowEnd = clip.IsStreamed ? 0 : clip.Frames;
        try
        {
            _window = clip.IsStreamed ? _streamBuffer ??= new short[StreamedFrames * 2] : clip.ReadAll();
            if (clip.IsStreamed) _file = File.OpenHandle(clip.Path, share: FileShare.Read | FileShare.Delete);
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
            var (left, right) = Read(frame);
            if (between > 0)
            {
                var next = Read(Math.Min(frame + 1, _clip.Frames - 1));
                left += (next.Left - left) * between;
                right += (next.Right - right) * between;
            }
            gain += glide;
            samples[i] += left * gain;
            samples[i + 1] += right * gain;
            _position += _pitch;
        }
        return !IsStopping;
    }

    public void End()
    {
        _file?.Dispose();
        _file = null;
        _window = [];
    }

    (float Left, float Right) Read(int frame)
    {
        if (frame < _windowStart || frame >= _windowEnd) Stream(frame);
        var at = (frame - _windowStart) * _clip.Channels;
        return (_window[at], _window[at + _clip.Channels - 1]);
    }

    void Stream(int frame)
    {
        _windowStart = frame;
        _windowEnd = frame + StreamedFrames;
        Array.Clear(_window);
        var bytes = MemoryMarshal.AsBytes(_window.AsSpan(0, StreamedFrames * _clip.Channels));
        try
        {
            RandomAccess.Read(_file!, bytes, SoundClip.HeaderBytes + (long)frame * _clip.Channels * sizeof(short));
        }
        catch (IOException)
        {
            // An exception on the device's thread would end the program; a disk that fails only ends the music.
            IsStopping = true;
        }
    }
}
