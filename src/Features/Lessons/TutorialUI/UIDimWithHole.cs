using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Tutorial;

/// <summary>Dims the window but for a hole with round corners and a soft edge. It stops the pointer in the hole too.</summary>
[Element("DimWithHole")]
public sealed class UIDimWithHole : Graphic, ITapListener
{
    const int PointsOfACorner = 10, Points = 4 * PointsOfACorner;

    static readonly int[] Triangles = [.. Enumerable.Range(0, 2 * Points).SelectMany(QuadOutsideOf)];

    float _radius = 40;
    float _softEdge = 8;
    float _strength = 0.72f;

    public event Action? Click;

    /// <summary>In the window.</summary>
    public Rect Hole { get; set; }

    public void Appear(float seconds)
    {
        Object.SetActive(true);
        Alpha = 0;
        this.FadeTo(_strength, seconds);
    }

    /// <summary>Lets the pointer through at once, and fades.</summary>
    public void Leave(float seconds)
    {
        Object.GetOrAddComponent<CanvasGroup>().BlocksRaycasts = false;
        this.FadeTo(0, seconds);
    }

    void ITapListener.OnTapped(PointerState pointer) => Click?.Invoke();

    // Three rings of points: clear, dark, and dark far outside the window.
    protected override void Paint(Painter painter)
    {
        var radius = Math.Min(_radius, Math.Min(Hole.Width, Hole.Height) / 2);
        ReadOnlySpan<float> radii = [radius - _softEdge / 2, radius + _softEdge / 2, 2 * Bounds.Size.Length()];
        var (centre, reach) = (Transform.ToLocal(Hole.Center), Hole.Size / 2 - new Vector2(radius));
        Span<MeshPoint> points = stackalloc MeshPoint[3 * Points];
        for (var i = 0; i < points.Length; i++)
        {
            var (corner, step) = Math.DivRem(i % Points, PointsOfACorner);
            var (sin, cos) = MathF.SinCos(MathF.Tau / 4 * (corner + step / (PointsOfACorner - 1f)));
            var middle = centre + reach * new Vector2(corner is 0 or 3 ? 1 : -1, corner < 2 ? 1 : -1);
            points[i] = new MeshPoint(middle + new Vector2(cos, sin) * radii[i / Points], i < Points ? Color.WithAlpha(0) : Color);
        }
        painter.Mesh(points, Triangles);
    }

    static int[] QuadOutsideOf(int point)
    {
        var next = point / Points * Points + (point + 1) % Points;
        return [point, next, next + Points, point, next + Points, point + Points];
    }
}
