using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.BubblePopups;

/// <summary>Keeps a bubble's content inside the window while its tail stays on the place that it points at.</summary>
public sealed class UIBubbleContentPositioner : Component
{
    const float EdgeDistance = 24;
    const float TailLength = 26;

    Box _content;
    Transform _tail;

    /// <summary>Whether the bubble hangs below its place; it changes sides when only the other has room.</summary>
    bool _prefersBelow;

    protected override void OnLateUpdate()
    {
        var place = Transform.Position;
        var size = _content.Rect.Size;
        var window = World.Screen.Size;
        var needed = size.Y + TailLength + EdgeDistance;
        var (fitsAbove, fitsBelow) = (place.Y >= needed, window.Y - place.Y >= needed);
        var side = (fitsAbove == fitsBelow ? _prefersBelow : fitsBelow) ? 1 : -1;

        var freePlay = Math.Max(0, (window.X - size.X) / 2 - EdgeDistance);
        var x = Math.Clamp(place.X, window.X / 2 - freePlay, window.X / 2 + freePlay);
        _content.Transform.LocalPosition = new Vector2(x - place.X, side * (size.Y / 2 + TailLength));
        _tail.LocalScale = new Vector2(1, -side);
    }
}
