using Brimvale.Engine.Interface;

namespace Brimvale.Common.Utilities;

public static class BoxTweens
{
    /// <summary>Moves the left margin of a stretched box, in whole pixels when snapping.</summary>
    public static Tween DOLeft(this Box box, float left, float duration, bool snapping = false) => box.World.Tweens
        .To(() => box.Margin.Left, value => box.Margin = box.Margin with { Left = snapping ? MathF.Round(value) : value }, left, duration)
        .InRealTime()
        .BoundTo(box);
}
