using Microsoft.Win32.SafeHandles;

namespace Brimvale.Engine.Audio;

/// <summary>Unpacks a clip block by block while it plays. It knows as much of FLAC as the synthesiser's FlacWriter uses.</summary>
sealed class FlacReader
{
    const int BlockFrames = 2048;
    const int StreamedBytes = 16384;

    SoundClip _clip;

    // One block, and before it the last frame of the one before, at which a slow voice looks again.
    readonly int[][] _samples = [new int[1 + BlockFrames], new int[1 + BlockFrames]];
    int _start;
    int _end;

    // The whole of a short clip's file, a stretch of a long one's.
    byte[] _bytes = [];
    int _at;
    int _length;
    byte[]? _streamBuffer;
    SafeFileHandle? _file;
    long _fileAt;

    ulong _bits;
    int _held;

    /// <exception cref="IOException">The file has gone.</exception>
    public void Open(SoundClip clip)
    {
        _clip = clip;
        _bytes = clip.IsStreamed ? _streamBuffer ??= new byte[StreamedBytes] : clip.ReadFile();
        if (clip.IsStreamed) _file = File.OpenHandle(clip.Path, share: FileShare.Read | FileShare.Delete);
        Rewind();
    }

    public void Close()
    {
        _file?.Dispose();
        _file = null;
        _bytes = [];
    }

    /// <summary>Goes on from the frame read last, or back to the beginning.</summary>
    /// <exception cref="IOException">The file is damaged or can't be read.</exception>
    public (float Left, float Right) Read(int frame)
    {
        if (frame < _start - 1) Rewind();
        while (frame >= _end) ReadBlock();
        var at = 1 + frame - _start;
        return (_samples[0][at], _samples[_clip.Channels - 1][at]);
    }

    void Rewind()
    {
        _start = _end = _held = 0;
        _fileAt = SoundClip.HeaderBytes;
        (_at, _length) = _file == null ? (SoundClip.HeaderBytes, _bytes.Length) : (0, 0);
    }

    void ReadBlock()
    {
        foreach (var samples in _samples) samples[0] = samples[_end - _start];
        _start = _end;
        _end = Math.Min(_start + BlockFrames, _clip.Frames);
        if (Take(16) != 0xFFF8) throw Damage();
        Take(16);
        for (var number = Take(8); (number & 0xC0) == 0xC0; number <<= 1) Take(8);
        Take(24);
        for (var i = 0; i < _clip.Channels; i++) ReadChannel(_samples[i].AsSpan(1, _end - _start));
        _held = 0;   // a block ends with a whole byte
        Take(16);
    }

    void ReadChannel(Span<int> samples)
    {
        var plain = Math.Min(3, samples.Length);
        if (Take(8) != (8 + plain) << 1) throw Damage();
        for (var i = 0; i < plain; i++) samples[i] = (short)Take(16);
        var lowBits = Take(10);
        for (var i = plain; i < samples.Length; i++)
        {
            var high = 0;
            while (Take(1) == 0) high++;
            var miss = high << lowBits | Take(lowBits);
            samples[i] = 3 * (samples[i - 1] - samples[i - 2]) + samples[i - 3] + (miss >> 1 ^ -(miss & 1));
        }
    }

    int Take(int bits)
    {
        while (_held < bits)
        {
            if (_at >= _length) ReadOn();
            _bits = _bits << 8 | _bytes[_at++];
            _held += 8;
        }
        _held -= bits;
        return (int)(_bits >> _held) & (1 << bits) - 1;
    }

    void ReadOn()
    {
        _at = 0;
        _length = _file == null ? 0 : RandomAccess.Read(_file, _bytes, _fileAt);
        _fileAt += _length;
        if (_length == 0) throw Damage();
    }

    IOException Damage() => new($"{_clip.Path} is damaged");
}
