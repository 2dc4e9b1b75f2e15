using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Opens the address of a tapped link of the text on its object.</summary>
public sealed class HyperLinkOpener : Component, ITapListener
{
    void ITapListener.OnTapped(PointerState pointer)
    {
        if (GetComponent<Text>()?.LinkAt(pointer.Position) is { } address) World.Device.OpenAddress(address);
    }
}
