using System.Runtime.InteropServices;
using System.Text;

namespace Brimvale.Synthesiser;

/// <summary>Packs a sound as a 16-bit FLAC file (RFC 9639), which any player opens: two fifths of a WAV file, and no sample lost.</summary>
/// <remarks>
/// Of the format's many ways it takes one. Samples are foretold by going on in the curve of the last three, and only by how much that
/// misses is written, in a code with short words for small numbers. The game's FlacReader knows this way only.
/// </remarks>
public sealed class FlacWriter(Stream file)
{
    const int BlockFrames = 2048;
    const int MostLowBits = 14;

    readonly List<byte> _bytes = [];
    ulong _bits;
    int _held;

    public void Write(Sound sound)
    {
        // One channel will do where both are the same.
        float[][] channels = sound.Left.AsSpan().SequenceEqual(sound.Right) ? [sound.Left] : [sound.Left, sound.Right];
        foreach (var letter in "fLaC"u8) Put(letter, 8);
        Put(0x80, 8);   // only one piece of data about the file, of 34 bytes
        Put(34, 24);
        Put(BlockFrames, 16);
        Put(BlockFrames, 16);
        Put(0, 48);     // the size of blocks in bytes is left open
        Put(Sound.Rate, 20);
        Put(channels.Length - 1, 3);
        Put(16 - 1, 5);
        Put(sound.Length, 36);
        for (var i = 0; i < 4; i++) Put(0, 32);   // and so is the checksum of all samples
        Flush();
        for (var start = 0; start < sound.Length; start += BlockFrames)
        {
            var length = Math.Min(BlockFrames, sound.Length - start);
            WriteBlock(start / BlockFrames, [.. channels.Select(channel => Array.ConvertAll(channel[start..(start + length)], ToWhole))]);
        }
    }

    static int ToWhole(float sample) => (int)Math.Round(Math.Clamp(sample, -1, 1) * 32767);

    void WriteBlock(int number, int[][] channels)
    {
        Put(0xFFF87A, 24);   // a block that tells its length, at 48,000 samples a second
        Put(channels.Length - 1, 4);
        Put(0b1000, 4);      // 16 bits
        Span<byte> letter = stackalloc byte[4];
        foreach (var part in letter[..new Rune(number).EncodeToUtf8(letter)]) Put(part, 8);
        Put(channels[0].Length - 1, 16);
        Put(Checksum(8, 0x07), 8);
        foreach (var samples in channels) WriteChannel(samples);
        if (_held > 0) Put(0, 8 - _held);
        Put(Checksum(16, 0x8005), 16);
        Flush();
    }

    void WriteChannel(int[] samples)
    {
        var plain = Math.Min(3, samples.Length);
        Put((8 + plain) << 1, 8);
        foreach (var sample in samples[..plain]) Put(sample, 16);

        // Positive and negative numbers in turn: 0, -1, 1, -2, 2...
        var misses = new uint[samples.Length - plain];
        long sum = 0;
        for (var i = 0; i < misses.Length; i++)
        {
            var miss = samples[i + 3] - 3 * (samples[i + 2] - samples[i + 1]) - samples[i];
            sum += misses[i] = (uint)(miss << 1 ^ miss >> 31);
        }

        // A word is the number's low bits after a 1, and before it a 0 for each unit of the rest.
        var lowBits = 0;
        while (lowBits < MostLowBits && (long)misses.Length << (lowBits + 1) < sum) lowBits++;
        Put(0, 6);
        Put(lowBits, 4);
        foreach (var miss in misses)
        {
            for (var zeros = (int)(miss >> lowBits); zeros > 0; zeros -= 32) Put(0, Math.Min(zeros, 32));
            Put(1L << lowBits | miss & (1L << lowBits) - 1, lowBits + 1);
        }
    }

    void Put(long value, int bits)
    {
        _bits = _bits << bits | (ulong)value & (1UL << bits) - 1;
        _held += bits;
        while (_held >= 8) _bytes.Add((byte)(_bits >> (_held -= 8)));
    }

    int Checksum(int width, int polynomial)
    {
        var sum = 0;
        foreach (var part in _bytes)
        {
            sum ^= part << (width - 8);
            for (var i = 0; i < 8; i++) sum = sum << 1 ^ (sum >> (width - 1) & 1) * polynomial;
        }
        return sum;
    }

    void Flush()
    {
        file.Write(CollectionsMarshal.AsSpan(_bytes));
        _bytes.Clear();
    }
}
