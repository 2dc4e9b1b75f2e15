namespace Brimvale.Synthesiser;

/// <summary>Width and room.</summary>
public static class Space
{
    /// <summary>Adds copies that drift a little in time, each ear its own: one player becomes a group.</summary>
    public static void Chorus(Sound sound, double amount, bool loop = false)
    {
        var left = (float[])sound.Left.Clone();
        var right = (float[])sound.Right.Clone();
        var turns = Math.Max(1, Math.Round(.7 * sound.Seconds));   // whole ones, so that a loop closes
        for (var i = 0; i < sound.Length; i++)
        {
            var swing = .003 * Math.Sin(Math.Tau * turns * i / sound.Length);
            sound.Left[i] += (float)amount * Read(left, i - (.013 + swing) * Sound.Rate, loop);
            sound.Right[i] += (float)amount * Read(right, i - (.013 - swing) * Sound.Rate, loop);
        }
    }

    static float Read(float[] samples, double at, bool loop)
    {
        if (at < 0 && !loop) return 0;
        if (at < 0) at += samples.Length;
        var whole = (int)at;
        var a = samples[whole];
        return a + (samples[(whole + 1) % samples.Length] - a) * (float)(at - whole);
    }

    // Eight walls. The lengths share no factor, or their echoes would meet and ring.
    static readonly int[] Walls = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    /// <summary>Only the echo of a room in which a sound takes this many seconds to die.</summary>
    public static Sound Reverb(Sound sound, double seconds, bool loop = false)
    {
        var echo = new Sound(sound.Length);
        var lines = Walls.Select(w => new float[w]).ToArray();
        var keeps = Walls.Select(w => (float)Math.Pow(.001, w / (seconds * Sound.Rate))).ToArray();
        var soft = new float[Walls.Length];
        var heard = new float[Walls.Length];
        var places = new int[Walls.Length];
        Filter cutLeft = new(), cutRight = new();
        cutLeft.Tune(220, .7);   // low notes in a room turn to mud
        cutRight.Tune(220, .7);

        // A loop begins in the echo of its own end.
        var start = loop ? -Math.Min(sound.Length, (int)(seconds * Sound.Rate)) : 0;
        for (var n = start; n < sound.Length; n++)
        {
            var i = n < 0 ? n + sound.Length : n;
            var left = (float)cutLeft.Next(sound.Left[i]).High;
            var right = (float)cutRight.Next(sound.Right[i]).High;

            float sum = 0;
            for (var w = 0; w < Walls.Length; w++)
            {
                // Walls swallow the highs first.
                soft[w] += .45f * (lines[w][places[w]] - soft[w]);
                heard[w] = soft[w] * keeps[w];
                sum += heard[w];
            }
            for (var w = 0; w < Walls.Length; w++)
            {
                // Each wall hears all the others; this mix neither gains nor loses.
                lines[w][places[w]] = heard[w] - sum / 4 + (w % 2 == 0 ? left : right);
                if (++places[w] == Walls[w]) places[w] = 0;
            }
            if (n < 0) continue;
            echo.Left[i] = .35f * (heard[0] - heard[2] + heard[4] - heard[6]);
            echo.Right[i] = .35f * (heard[1] - heard[3] + heard[5] - heard[7]);
        }
        return echo;
    }
}
