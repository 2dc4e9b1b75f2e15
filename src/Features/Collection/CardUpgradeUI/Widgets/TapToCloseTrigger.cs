using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Hears clicks on its box, but not the end of a swipe.</summary>
public sealed class TapToCloseTrigger : Component, ITapListener
{
    float _moveThresholdPx = 12;

    public event Action? OnTap;

    void ITapListener.OnTapped(PointerState pointer)
    {
        if (Vector2.Distance(pointer.Position, pointer.PressPosition) <= _moveThresholdPx) OnTap?.Invoke();
    }
}
