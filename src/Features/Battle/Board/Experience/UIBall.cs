/*
 * Shows a drawing at a screen point, then goes wherever the caller moves it.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Board;

/// <summary>A dropped ball on its way through the interface.</summary>
public sealed class UIBall : Component
{
    Image _ballImage;
    UITrail _trail;

    public void Show(string drawing, Vector2 screenPoint)
    {
        _ballImage.Sprite = drawing;
        MoveTo(screenPoint);
        // Comes after the move, so that no streak is left from the previous place.
        _trail.Clear();
    }

    public void MoveTo(Vector2 screenPoint) => _ballImage.Transform.Position = screenPoint;
}
