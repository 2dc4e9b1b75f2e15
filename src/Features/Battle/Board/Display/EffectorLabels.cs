using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>Writes the numbers of a level's gates in front of the balls, so that they can be read in any crowd.</summary>
public sealed class EffectorLabels : Drawable
{
    protected override void Draw(Painter painter)
    {
        var outer = painter.Matrix;
        foreach (var effector in GetComponent<BallsLevel>()!.Effectors)
        {
            effector.DrawLabel(painter);
            painter.Matrix = outer;
        }
    }
}
