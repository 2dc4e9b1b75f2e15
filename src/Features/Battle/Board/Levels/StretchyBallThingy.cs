/*
 * Hangs a band of eight short obstacles between two pins, counts the balls lying in it and breaks
 * once enough are there. Advance does the work in each step: it counts, eases the sag towards its
 * target, moves the obstacles and then tests for the break. Joint gives the curve for physics,
 * drawing and effects alike, so the picture matches what balls hit. Once broken, the band is gone
 * for good and just the pins are drawn.
 */
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Physics;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Board;

/// <summary>A rubber band that sags under the balls it holds and snaps when they are enough.</summary>
[Element("StretchyBar")]
public sealed class StretchyBallThingy : BoardPiece
{
    const int Links = 8;
    const float Radius = 0.08f;
    const float RestingDroop = 0.15f;

    public int BallsToBreak = 10;
    public float MaxDroop = 0.5f;
    public float LerpSpeed = 5;

    Color _slackColor = Color.FromRgb(0x62CB3C);
    Color _tautColor = Color.FromRgb(0xFF5468);
    string _pinDrawing = "board-peg";
    string _breakSound = "board-door";
    string _breakEffect = "ball-bounce";

    readonly Obstacle[] _links = new Obstacle[Links];
    string[] _labels;
    float _droop = RestingDroop;
    int _held;

    public bool IsBroken { get; private set; }

    float Load => Maths.Clamp01((float)_held / BallsToBreak);

    protected override void OnLaidOut()
    {
        for (var i = 0; i < Links; i++) _links[i] = Level.AddObstacle(Radius, 0.1f);
        // Indexed by balls held, the text is the number still needed: with 10 to break, index 3
        // reads "7".
        _labels = [.. Enumerable.Range(0, BallsToBreak + 1).Select(held => $"{BallsToBreak - held}")];
    }

    protected override void Advance(float seconds)
    {
        if (IsBroken) return;
        _held = CountBalls();
        // With 5 of 10 balls the target is halfway from 0.15 to 0.5, so 0.325. The clamp keeps a
        // long step from overshooting it.
        _droop = float.Lerp(_droop, float.Lerp(RestingDroop, MaxDroop, Load), Maths.Clamp01(seconds * LerpSpeed));
        for (var i = 0; i < Links; i++) _links[i].MoveTo(Center + Joint(i), Center + Joint(i + 1));
        if (_held >= BallsToBreak) Break();
    }

    protected override void DrawPiece(Painter painter)
    {
        if (!IsBroken)
        {
            var thickness = 2 * Radius * Camera.PixelsPerUnit;
            // The wider ink band goes first, so the narrower coloured one leaves an outline on
            // both sides.
            DrawBand(painter, thickness + BoardPaint.Outline, Palette.Ink);
            DrawBand(painter, thickness - BoardPaint.Outline, Color.Lerp(_slackColor, _tautColor, Load));
            BoardPaint.Label(painter, World.Fonts.Display, _labels[Math.Min(_held, BallsToBreak)], 44, BoardPaint.Pixels(Joint(Links / 2)));
        }
        BoardPaint.Centered(painter, World.Art.Get(_pinDrawing), BoardPaint.Pixels(Joint(0)), 1.2f);
        BoardPaint.Centered(painter, World.Art.Get(_pinDrawing), BoardPaint.Pixels(Joint(Links)), 1.2f);
    }

    void DrawBand(Painter painter, float width, Color color)
    {
        Span<LinePoint> points = stackalloc LinePoint[Links + 1];
        for (var i = 0; i <= Links; i++) points[i] = new LinePoint(BoardPaint.Pixels(Joint(i)), width, color);
        painter.Line(points);
    }

    Vector2 Joint(int index)
    {
        // Runs from -1 at the left pin to 1 at the right. The parabola is 0 at both pins and
        // deepest at joint 4, where across is 0.
        var across = 2f * index / Links - 1;
        return new Vector2(across * Width / 2, -_droop * (1 - across * across));
    }

    int CountBalls()
    {
        // Reaches from the lowest point of the band to one ball's diameter above the pins.
        var (count, hollow) = (0, new Rect(Center.X - Width / 2, Center.Y - _droop, Width, _droop + 2 * BoardField.BallRadius));
        foreach (var ball in Level.Balls)
        {
            if (hollow.Contains(ball.Position)) count++;
        }
        return count;
    }

    void Break()
    {
        // Stops Advance from moving the obstacles removed below.
        IsBroken = true;
        foreach (var link in _links) Level.RemoveObstacle(link);
        for (var i = 1; i < Links; i++) PlayEffect(_breakEffect, Center + Joint(i));
        Audio.PlaySfx(_breakSound);
    }
}
