using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A ribbon along the way that another piece of the interface has come.</summary>
[Element]
public sealed class UITrail : Box
{
    readonly List<Vector2> _points = [];

    public Transform? Target { get; set; }
    public int MaxPoints { get; set; } = 20;

    /// <summary>The target must move this far before another point is kept.</summary>
    public float MinDistance { get; set; } = 10;

    /// <summary>At the target.</summary>
    public float HeadWidth { get; set; } = 60;

    public float TailWidth { get; set; } = 2;
    public Color HeadColor { get; set; } = Color.White;
    public Color TailColor { get; set; } = Color.White.WithAlpha(0);

    /// <summary>The width eases from head to tail instead of falling evenly.</summary>
    public bool UseCurve { get; set; } = true;

    public void Clear() => _points.Clear();

    protected override void OnEnabled() => Clear();

    protected override void OnLateUpdate()
    {
        if (Target is not { Object.IsDestroyed: false }) return;
        RootCanvas?.UpdateLayout();
        var position = Target.Position;
        if (_points.Count > 0 && Vector2.Distance(_points[^1], position) < MinDistance) return;
        _points.Add(position);
        if (_points.Count > MaxPoints) _points.RemoveAt(0);
    }

    protected override void Draw(Painter painter)
    {
        if (_points.Count < 2) return;
        Span<LinePoint> line = stackalloc LinePoint[_points.Count];
        for (var i = 0; i < line.Length; i++)
        {
            var share = i / (line.Length - 1f);
            var width = float.Lerp(TailWidth, HeadWidth, UseCurve ? share * share * (3 - 2 * share) : share);
            line[i] = new LinePoint(Transform.ToLocal(_points[i]), width, Color.Lerp(TailColor, HeadColor, share));
        }

        painter.Line(line);
    }
}
