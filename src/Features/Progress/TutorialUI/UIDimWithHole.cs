using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Tutorial;

/// <summary>Dims the window but for a round hole with a soft edge. It stops the pointer in the hole too.</summary>
[Element("DimWithHole")]
public sealed class UIDimWithHole : Graphic, ITapListener
{
    const int Corners = 40;

    static readonly int[] Triangles = [.. Enumerable.Range(0, 2 * Corners).SelectMany(QuadOutsideOf)];

    float _radius = 190;
    float _softEdge = 60;
    float _strength = 0.72f;

    public event Action? Click;

    /// <summary>In the window.</summary>
    public Vector2 HoleCenter { get; set; }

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
        var centre = Transform.ToLocal(HoleCenter);
        ReadOnlySpan<float> radii = [_radius - _softEdge / 2, _radius + _softEdge / 2, 2 * Bounds.Size.Length()];
        Span<MeshPoint> points = stackalloc MeshPoint[3 * Corners];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i % Corners) / Corners);
            points[i] = new MeshPoint(centre + new Vector2(cos, sin) * radii[i / Corners], i < Corners ? Color.WithAlpha(0) : Color);
        }
        painter.Mesh(points, Triangles);
    }

    static int[] QuadOutsideOf(int point)
    {
        var next = point / Corners * Corners + (point + 1) % Corners;
        return [point, next, next + Corners, point, next + Corners, point + Corners];
    }
}
