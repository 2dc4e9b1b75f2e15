namespace Brimvale.Engine.Drawing;

/// <summary>The borders of a drawing that keep their size when it is stretched.</summary>
public readonly record struct Slices(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => this == default;
}
