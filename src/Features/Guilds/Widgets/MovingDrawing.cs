using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>A drawing whose parts move about their pivots: they swing, each in its own time, or go round.</summary>
[Element]
public sealed class MovingDrawing : Graphic
{
    Sprite? _drawing;

    public string Sprite { get; set => (field, _drawing) = (value, null); } = "";

    /// <summary>How far the parts swing to either side.</summary>
    public float SwingDegrees { get; set; }

    public float SwingSeconds { get; set; } = 1.6f;

    /// <summary>How long a part takes to go round; 0 for not at all.</summary>
    public float TurnSeconds { get; set; }

    protected override void Paint(Painter painter)
    {
        _drawing ??= World.Art.Get(Sprite);
        if (_drawing.Parts.Count == 0)
        {
            painter.Draw(_drawing, Bounds, Color);
            return;
        }

        var matrix = painter.Matrix;
        var place = Matrix3x2.CreateScale(Bounds.Size / _drawing.Size) * Matrix3x2.CreateTranslation(Bounds.Min) * matrix;
        foreach (var (index, part) in _drawing.Parts.Index())
        {
            var turn = part.Pivot == _drawing.Root ? 0 : TurnOf(index);
            painter.Matrix = Matrix3x2.CreateRotation(float.DegreesToRadians(turn), part.Pivot) * place;
            painter.Draw(part, new Rect(Vector2.Zero, _drawing.Size), Color);
        }

        painter.Matrix = matrix;
    }

    float TurnOf(int index) => TurnSeconds > 0
        ? (float)(Clock.RealTime / TurnSeconds % 1) * 360
        : SwingDegrees * MathF.Sin((float)(Clock.RealTime / SwingSeconds % 1) * MathF.Tau + index * 2.4f);
}
