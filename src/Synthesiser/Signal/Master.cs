namespace Brimvale.Synthesiser;

/// <summary>Brings a finished sound to its loudness, so that recipes never need to be balanced by hand.</summary>
public static class Master
{
    const double Ceiling = .89;   // 1 dB below the loudest a file can hold

    /// <summary>Effects are judged by their loudest fifth of a second, which the ear adds up; music by its whole length.</summary>
    public static void Finish(Sound sound, double loudness, bool music)
    {
        var now = music ? Integrated(sound) : Loudest(sound);
        sound.Scale(Math.Pow(10, (loudness - now) / 20));
        Limit(sound);
    }

    public static double Loudest(Sound sound, double window = .2) => Decibels(Windows(sound, window).Max());

    /// <summary>Loudness of music as broadcasters measure it (ITU-R BS.1770): pauses don't count.</summary>
    public static double Integrated(Sound sound)
    {
        var loud = Windows(sound, .4).Where(p => Decibels(p) > -70).DefaultIfEmpty(1e-9).ToArray();
        var gate = loud.Average() / 10;
        return Decibels(loud.Where(p => p > gate).Average());
    }

    static double Decibels(double power) => -.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>Power in windows that overlap by three quarters, weighted as the ear does.</summary>
    public static double[] Windows(Sound sound, double seconds)
    {
        var hop = (int)(seconds * Sound.Rate / 4);
        var hops = new double[sound.Length / hop + 4];
        foreach (var channel in new[] { sound.Left, sound.Right })
        {
            double a1 = 0, a2 = 0, b1 = 0, b2 = 0;
            for (var i = 0; i < channel.Length; i++)
            {
                // Two filters from the standard, for 48,000 samples a second: the head lifts highs, the ear drops lows.
                var a = channel[i] + 1.69065929318241 * a1 - .73248077421585 * a2;
                var head = 1.53512485958697 * a - 2.69169618940638 * a1 + 1.19839281085285 * a2;
                (a2, a1) = (a1, a);
                var b = head + 1.99004745483398 * b1 - .99007225036621 * b2;
                var ear = b - 2 * b1 + b2;
                (b2, b1) = (b1, b);
                hops[i / hop] += ear * ear;
            }
        }
        return [.. Enumerable.Range(0, hops.Length - 3).Select(i => (hops[i] + hops[i + 1] + hops[i + 2] + hops[i + 3]) / (4 * hop))];
    }

    /// <summary>Turns peaks down smoothly, and begins 5 ms before they come. Cutting them off would crackle.</summary>
    static void Limit(Sound sound)
    {
        const int Ahead = 240;
        var gains = new float[sound.Length + Ahead];
        Array.Fill(gains, 1);
        for (var i = 0; i < sound.Length; i++)
        {
            var peak = Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i]));
            if (peak <= Ceiling) continue;
            for (var j = i; j < i + Ahead; j++) gains[j] = Math.Min(gains[j], (float)(Ceiling / peak));
        }

        // Each sample takes the average of the gains that follow: smooth, and at a peak all of them are low enough.
        var sum = gains.Take(Ahead).Sum(g => (double)g);
        for (var i = 0; i < sound.Length; i++)
        {
            sound.Left[i] *= (float)(sum / Ahead);
            sound.Right[i] *= (float)(sum / Ahead);
            sum += gains[i + Ahead] - gains[i];
        }
    }
}
