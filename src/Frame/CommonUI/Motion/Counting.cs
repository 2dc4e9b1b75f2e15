namespace Brimvale.UI.Widgets;

public static class Counting
{
    /// <summary>Takes a second of real time, and tells of each whole number on the way at most once.</summary>
    public static Tween CountUp(this Component owner, int from, int to, Action<int> show)
    {
        var shown = from;
        return owner.World.Tweens.Over(1, share =>
        {
            var value = from + (int)Math.Ceiling((double)(to - from) * share);
            if (value != shown) show(shown = value);
        }).InRealTime().BoundTo(owner);
    }
}
