using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>A dot for each subwave and a ball for the board that follows them, on a bar that fills as the hero walks.</summary>
[Element]
public sealed class SubwaveSteps : Graphic
{
    const float DotSize = 44;
    const float BallSize = 62;
    const float BarHeight = 22;
    const float BarBorder = 6;

    static readonly Color Green = Color.FromRgb(0x62CB3C);

    public int Count { get; set; } = 1;

    /// <summary>The dot on which the hero stands, or a share between two.</summary>
    public float Walked { get; set; }

    /// <summary>How much of the subwave under his feet is beaten, from 0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>Where the hero is, from the middle.</summary>
    public Vector2 WalkerOffset => PlaceOf(Walked) - Bounds.Center;

    protected override void Paint(Painter painter)
    {
        var bar = Rect.Around(Bounds.Center, new Vector2(Bounds.Width, BarHeight));
        var inside = bar.Grown(-BarBorder);
        painter.RoundedBox(bar, BarHeight / 2, Palette.Ink);
        painter.Fill(inside, Palette.Night);
        painter.Fill(inside with { Width = inside.Width * Walked / Count }, Green);

        for (var step = 0; step < Count; step++)
        {
            var dot = World.Art.Get(step < Walked ? "dot-done" : "dot-empty");
            painter.Draw(dot, Rect.Around(PlaceOf(step), new Vector2(DotSize)), Color.White);
        }

        painter.Draw(World.Art.Get("board-ball"), Rect.Around(PlaceOf(Count), new Vector2(BallSize)), Color.White);

        // The hero's head covers his dot, so its progress is a ring around it.
        if (Progress <= 0) return;

        painter.Arc(PlaceOf(Walked), radius: 34, width: 16, Palette.Ink, sweepDegrees: 360);
        painter.Arc(PlaceOf(Walked), radius: 34, width: 8, Green, sweepDegrees: 360 * Maths.Clamp01(Progress));
    }

    Vector2 PlaceOf(float step) => new(Bounds.Left + Bounds.Width * step / Count, Bounds.Center.Y);
}
