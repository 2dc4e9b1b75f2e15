using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>A band that the object leaves behind it. Unless told otherwise it narrows and fades towards its old end.</summary>
[Element]
public sealed class TrailRenderer : BandRenderer
{
    readonly List<(Vector2 Position, double Time)> _marks = [];

    public TrailRenderer() => EndWidth = 0;

    /// <summary>How long a point of the trail lasts.</summary>
    public float Seconds { get; set; } = 0.25f;

    /// <summary>How many units the object moves before the trail gains a point.</summary>
    public float Spacing { get; set; } = 0.05f;

    public bool Emitting { get; set; } = true;

    /// <summary>Forgets the trail; call it after moving the object by a jump.</summary>
    public void Clear() => _marks.Clear();

    protected override void OnStarted() => EndColor ??= Color.WithAlpha(0);

    protected override void OnDisabled() => Clear();

    protected override void OnLateUpdate()
    {
        while (_marks.Count > 0 && Clock.Time - _marks[0].Time > Seconds)
            _marks.RemoveAt(0);

        var position = Transform.Position;
        var hasMoved = _marks.Count == 0 || Vector2.Distance(position, _marks[^1].Position) >= Spacing;
        if (Emitting && hasMoved) _marks.Add((position, Clock.Time));
    }

    protected override void Trace(Painter painter)
    {
        if (_marks.Count == 0) return;
        painter.PlaceAt(Vector2.Zero);
        if (Emitting && Transform.Position != _marks[^1].Position) AddToBand(Transform.Position, 0);
        for (var i = _marks.Count - 1; i >= 0; i--)
            AddToBand(_marks[i].Position, Math.Min(1, (float)(Clock.Time - _marks[i].Time) / Seconds));
    }
}
