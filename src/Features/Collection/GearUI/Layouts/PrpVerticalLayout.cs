using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>A stack from the top down, as wide as its parent and as high as its items.</summary>
[Element]
public sealed class PrpVerticalLayout : Column
{
    public PrpVerticalLayout() => (Align, Stretch) = (Anchor.Top, Axes.X);
}
