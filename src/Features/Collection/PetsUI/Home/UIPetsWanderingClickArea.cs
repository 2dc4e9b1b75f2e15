using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>Tells where its box was clicked, from 0 to 1 and counted from the lower left corner. A drag is no click.</summary>
public sealed class UIPetsWanderingClickArea : Component, ITapListener
{
    const float LongestSlip = 40;

    public event Action<Vector2>? OnClick;

    void ITapListener.OnTapped(PointerState pointer)
    {
        if (Vector2.Distance(pointer.Position, pointer.PressPosition) > LongestSlip) return;
        var area = GetComponent<Box>()!.ScreenRect;
        OnClick?.Invoke(new Vector2(
            Maths.InverseLerp(area.Left, area.Right, pointer.Position.X), Maths.InverseLerp(area.Bottom, area.Top, pointer.Position.Y)));
    }
}
