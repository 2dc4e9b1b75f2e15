namespace Brimvale.Synthesiser;

/// <summary>Samples for the left and the right ear. A sound from the middle may use one list for both.</summary>
public sealed class Sound(float[] left, float[] right)
{
    public const int Rate = 48000;

    public Sound(int length) : this(new float[length], new float[length]) { }

    public float[] Left => left;
    public float[] Right => right;
    public int Length => left.Length;
    public double Seconds => (double)Length / Rate;

    /// <summary>Mixes another sound in. In a loop, what rings past the end goes on at the beginning.</summary>
    public void Add(Sound other, double seconds, double level, double pan = 0, bool loop = false)
    {
        var at = (int)(seconds * Rate);
        var toLeft = (float)(level * Math.Min(1, 1 - pan));
        var toRight = (float)(level * Math.Min(1, 1 + pan));
        for (var i = 0; i < other.Length; i++, at++)
        {
            if (at >= Length && !loop) break;
            if (at >= Length) at -= Length;
            left[at] += other.Left[i] * toLeft;
            right[at] += other.Right[i] * toRight;
        }
    }

    public void Scale(double factor)
    {
        for (var i = 0; i < Length; i++)
        {
            left[i] *= (float)factor;
            right[i] *= (float)factor;
        }
    }

    public void Clear()
    {
        Array.Clear(left);
        Array.Clear(right);
    }

    /// <summary>Without the silence at the end.</summary>
    public Sound Trimmed()
    {
        var end = Length;
        while (end > 1 && Math.Abs(left[end - 1]) + Math.Abs(right[end - 1]) < .0001) end--;
        return new Sound(left[..end], right[..end]);
    }

    public void Save(string path)
    {
        using var file = new BufferedStream(File.Create(path), 1 << 16);
        new FlacWriter(file).Write(this);
    }
}
