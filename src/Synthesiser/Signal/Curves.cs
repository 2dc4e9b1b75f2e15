namespace Brimvale.Synthesiser;

public static class Curves
{
    /// <summary>Where a curve stands when a part (0 to 1) of the sound is over. Hertz move in steps that are even to the ear.</summary>
    public static double At(this double[] points, double part, bool hertz = false)
    {
        if (points.Length == 1) return points[0];
        var at = part * (points.Length - 1);
        var i = Math.Min((int)at, points.Length - 2);
        var (from, to) = (points[i], points[i + 1]);
        return hertz ? from * Math.Pow(to / from, at - i) : from + (to - from) * (at - i);
    }
}
