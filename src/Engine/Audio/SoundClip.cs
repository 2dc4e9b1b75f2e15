using System.Buffers.Binary;

namespace Brimvale.Engine.Audio;

/// <summary>A sound as the synthesiser wrote it: a FLAC file, which is only read when somebody listens.</summary>
public sealed class SoundClip
{
    public const int Rate = 48000;
    internal const int HeaderBytes = 42;
    const float LongestHeldInMemory = 5;

    byte[]? _file;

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

    /// <exception cref="IOException">The file is missing or of another format.</exception>
    public static SoundClip Open(string path)
    {
        using var file = File.OpenHandle(path);
        Span<byte> header = stackalloc byte[HeaderBytes];
        var isFlac = RandomAccess.Read(file, header, 0) == HeaderBytes && header.StartsWith("fLaC"u8);
        var format = BinaryPrimitives.ReadUInt64BigEndian(header[18..]);
        var rate = (int)(format >> 44);
        var channels = (int)(format >> 41 & 7) + 1;
        var bits = (int)(format >> 36 & 31) + 1;
        var frames = (int)format;
        if (!isFlac || channels > 2 || rate != Rate || bits != 16 || frames <= 0)
            throw new IOException($"{path} is not a FLAC file of {Rate} samples of 16 bits a second");
        return new SoundClip(path, channels, frames);
    }

    internal byte[] ReadFile() => _file ??= File.ReadAllBytes(Path);
}
