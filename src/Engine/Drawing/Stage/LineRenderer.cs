using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>A line through points.</summary>
[Element]
public sealed class LineRenderer : BandRenderer
{
    /// <summary>In units, from the object or in the world.</summary>
    public List<Vector2> Points { get; set; } = [];

    public bool InWorldSpace { get; set; }

    protected override void Trace(Painter painter)
    {
        if (InWorldSpace) painter.PlaceAt(Vector2.Zero);
        for (var i = 0; i < Points.Count; i++)
            AddToBand(Points[i], i / (Points.Count - 1f));
    }
}
