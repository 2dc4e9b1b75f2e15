using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Brimvale.Engine.Audio;

/// <summary>A sound as the synthesiser wrote it: a plain 16-bit WAV file, whose samples are only read when somebody listens.</summary>
public sealed class SoundClip
{
    public const int Rate = 48000;
    internal const int HeaderBytes = 44;
    const float LongestHeldInMemory = 5;

    short[]? _samples;

    SoundClip(string path, int channels, int frames)
    {
        Name = System.IO.Path.GetFileNameWithoutExtension(path);
        Path = path;
        Channels = channels;
        Frames = frames;
    }

    public string Name { get; }
    public float Seconds => (float)Frames / Rate;

    internal string Path { get; }
    internal int Channels { get; }
    internal int Frames { get; }

    /// <summary>Long clips are read from their file piece by piece while they play.</summary>
    internal bool IsStreamed => Seconds > LongestHeldInMemory;

    /// <exception cref="IOException">The file is missing, cut short or of another format.</exception>
    public static SoundClip Open(string path)
    {
        using var file = File.OpenHandle(path);
        Span<byte> header = stackalloc byte[HeaderBytes];
        var isWave = RandomAccess.Read(file, header, 0) == HeaderBytes && header.StartsWith("RIFF"u8) && header[36..].StartsWith("data"u8);
        int channels = BinaryPrimitives.ReadInt16LittleEndian(header[22..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(header[24..]);
        var bits = BinaryPrimitives.ReadInt16LittleEndian(header[34..]);
        var bytes = BinaryPrimitives.ReadInt32LittleEndian(header[40..]);
        if (!isWave || channels is not (1 or 2) || rate != Rate || bits != 16)
            throw new IOException($"{path} is not a 16-bit WAV file of {Rate} samples a second");
        if (bytes < channels * sizeof(short) || RandomAccess.GetLength(file) < HeaderBytes + (long)bytes)
            throw new IOException($"{path} is cut short");
        return new SoundClip(path, channels, bytes / channels / sizeof(short));
    }

    internal short[] ReadAll()
    {
        if (_samples != null) return _samples;
        var samples = new short[Frames * Channels];
        using var file = File.OpenHandle(Path);
        RandomAccess.Read(file, MemoryMarshal.AsBytes(samples.AsSpan()), HeaderBytes);
        return _samples = samples;
    }
}
