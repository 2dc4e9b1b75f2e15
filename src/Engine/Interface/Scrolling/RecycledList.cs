using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>A scroll view for any number of rows that has cells only for those in view.</summary>
[Element]
public class RecycledList : ScrollView
{
    readonly List<Slot> _slots = [];
    readonly List<float> _lineStarts = [0];
    IRowSource? _source;
    Box? _sheet;
    Box? _held;
    int _count;

    /// <summary>The size of a cell; with 0 across the direction of scrolling the cells share the whole view.</summary>
    public Vector2 Cell { get; set => Change(ref field, value); } = new(0, 100);

    public Vector2 Gap { get; set => Change(ref field, value); }

    /// <summary>Cells side by side, across the direction of scrolling.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>A row that stops at the edge of the view instead of leaving it, in front of the others; -1 for none.</summary>
    public int StickyRow { get; set; } = -1;

    /// <summary>Whether a last line that isn't full stands in the middle, as a grid's can.</summary>
    public bool CentersLastRow { get; set; }

    /// <summary>The first row that is in view, and the one after the last.</summary>
    public (int First, int End) RowsInView { get; private set; }

    int LineCount => _lineStarts.Count - 1;
    float Length => Math.Max(0, _lineStarts[^1] - Gap[Axis]);

    /// <summary>Shows rows of one kind.</summary>
    public void Show<T>(int count, Func<SceneObject, T> create, Action<T, int> bind) where T : Component =>
        Show(new SimpleRows<T>(count, create, bind));

    /// <summary>Shows the rows of a source, keeping the offset and the cells made so far.</summary>
    public void Show(IRowSource source)
    {
        _source = source;
        Reload();
    }

    /// <summary>Reads count and lengths again and binds every visible cell anew.</summary>
    public void Reload()
    {
        _count = _source?.Count ?? 0;
        _lineStarts.RemoveRange(1, LineCount);
        for (var index = 0; index < _count; index += Columns)
        {
            var length = _source!.LengthOf(index);
            _lineStarts.Add(_lineStarts[^1] + (length > 0 ? length : Cell[Axis]) + Gap[Axis]);
        }

        foreach (var slot in _slots) slot.Index = -1;
        MarkDirty();
        if (IsActiveAndEnabled) FillView();
    }

    /// <summary>The cell that shows a row, if the row is in view.</summary>
    public SceneObject? CellOf(int index) => SlotOf(index)?.Box.Object;

    /// <summary>How far a row is from the start of the content: the offset that has it at the start of the view.</summary>
    public float StartOf(int index) => _lineStarts[Math.Clamp(index / Columns, 0, LineCount)];

    /// <summary>Brings a row to the middle of the view, as far as the ends allow.</summary>
    public void ScrollToRow(int index, bool glide = true)
    {
        if (_count == 0) return;
        RootCanvas?.UpdateLayout();
        ScrollTo(RectOf(Math.Clamp(index, 0, _count - 1)).Center[Axis] - Bounds.Center[Axis], glide);
        if (IsActiveAndEnabled) FillView();
    }

    protected override void OnLateUpdate() => FillView();

    protected override void OnArranged() => SetContentLength(Length);

    protected override void ArrangeFlow() { }

    protected override void ShowOffset() => _sheet?.Transform.LocalPosition = -Vector2.Zero.WithElement(Axis, Offset);

    // Cells are made and bound here, outside layout, because binding changes what is being laid out.
    void FillView()
    {
        if (_source is null) return;
        RootCanvas?.UpdateLayout();
        var from = Offset - Padding.TopLeft[Axis];
        var first = LineAt(from) * Columns;
        var end = Math.Min(_count, (LineAt(from + Bounds.Size[Axis]) + 1) * Columns);
        RowsInView = (first, end);
        foreach (var slot in _slots)
        {
            if ((slot.Index < first || slot.Index >= end) && slot.Index != StickyRow) slot.Index = -1;
        }

        for (var index = first; index < end; index++) PutRow(index);
        HoldInView(StickyRow >= 0 && StickyRow < _count ? PutRow(StickyRow) : null);
        foreach (var slot in _slots) slot.Box.Object.SetActive(slot.Index >= 0);
    }

    Box PutRow(int index)
    {
        var box = (SlotOf(index) ?? Take(index)).Box;
        var rect = RectOf(index);
        box.Size = rect.Size;

        // A view that is taller than it was drawn has more rows, and the first ones stay where they were drawn.
        box.Anchor = Axis == 0 ? Anchor.Left : Anchor.Top;
        box.At = rect.Center - box.Anchor.PointOf(Bounds);
        return box;
    }

    // Its own position comes on top of its place in the list, so that scrolling needs no layout.
    void HoldInView(Box? row)
    {
        if (row != _held) _held?.Transform.LocalPosition = Vector2.Zero;
        _held = row;
        if (row is null) return;

        var (rect, view) = (RectOf(StickyRow), Bounds);
        var (first, last) = (view.Min[Axis] + Offset, view.Max[Axis] + Offset - rect.Size[Axis]);
        var start = Math.Max(first, Math.Min(last, rect.Min[Axis]));
        row.Transform.LocalPosition = Vector2.Zero.WithElement(Axis, start - rect.Min[Axis]);
        if (row.Object.SiblingIndex < _slots.Count - 1) row.Object.SiblingIndex = int.MaxValue;
    }

    Slot Take(int index)
    {
        var kind = _source!.KindOf(index);
        var slot = FreeSlot(kind) ?? NewSlot(kind);
        slot.Index = index;
        slot.Box.Object.SetActive(true);
        _source.Bind(slot.Box.Object, index);
        return slot;
    }

    Slot NewSlot(int kind)
    {
        if (_sheet is null)
        {
            _sheet = Add<Box>("rows");
            _sheet.Loose = true;
            ShowOffset();
        }

        var cell = _source!.Create(kind, _sheet.Object);
        _slots.Add(new Slot(cell.GetOrAddComponent<Box>(), kind));
        return _slots[^1];
    }

    Slot? FreeSlot(int kind)
    {
        foreach (var slot in _slots)
        {
            if (slot.Index < 0 && slot.Kind == kind) return slot;
        }

        return null;
    }

    Slot? SlotOf(int index)
    {
        foreach (var slot in _slots)
        {
            if (slot.Index == index) return slot;
        }

        return null;
    }

    int LineAt(float distance)
    {
        var found = _lineStarts.BinarySearch(distance);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, Math.Max(0, LineCount - 1));
    }

    /// <summary>Where a row stands while the offset is 0.</summary>
    Rect RectOf(int index)
    {
        var (line, column) = Math.DivRem(index, Columns);
        var inner = Inner;
        var across = 1 - Axis;
        var step = Cell[across] > 0 ? Cell[across] + Gap[across] : (inner.Size[across] + Gap[across]) / Columns;
        var extent = Vector2.Zero.WithElement(Axis, Length).WithElement(across, step * Columns - Gap[across]);
        var start = inner.Min + Vector2.Max(Vector2.Zero, inner.Size - extent) * Align.Fraction();
        var missing = CentersLastRow && line == LineCount - 1 ? LineCount * Columns - _count : 0;
        var corner = Vector2.Zero.WithElement(Axis, _lineStarts[line]).WithElement(across, (column + missing / 2f) * step);
        var size = Vector2.Zero.WithElement(Axis, _lineStarts[line + 1] - _lineStarts[line]).WithElement(across, step);
        return new Rect(start + corner, size - Gap);
    }

    sealed record Slot(Box Box, int Kind)
    {
        public int Index { get; set; } = -1;
    }

    sealed class SimpleRows<T>(int count, Func<SceneObject, T> create, Action<T, int> bind) : IRowSource where T : Component
    {
        public int Count => count;
        public SceneObject Create(int kind, SceneObject parent) => create(parent).Object;
        public void Bind(SceneObject cell, int index) => bind(cell.GetComponentInChildren<T>(includeInactive: true)!, index);
    }
}
