using System.Numerics;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A cell whose box is not the one on its topmost object.</summary>
public interface IStepScrollItem
{
    Box GetRect();
}

/// <summary>A row of equal cells with one in the middle, at full size. A drag, or a turn of the wheel, moves it by one at most.</summary>
[Element("StepScroll")]
public sealed class StepScrollRect : Box, IDragListener, IWheelListener
{
    /// <summary>A pointer that has rested so long before it is lifted has not flicked.</summary>
    const float RestSeconds = 0.1f;

    Template _cell;
    float _cellSize = 600;
    float _spacing;

    /// <summary>Of a cell that is half the width or more from the middle.</summary>
    float _minCellScale = 0.85f;

    /// <summary>The share of a drag that moves the row beyond its ends.</summary>
    float _elasticResistance = 0.25f;

    bool _enableSnapping = true;
    float _snapDuration = 0.18f;
    float _velocityThreshold = 600;
    float _minDragToChangeIndex = 80;

    /// <summary>Otherwise only code moves it.</summary>
    bool _followsPointer = true;

    Ease _snapEase = Ease.EaseOutCubic;
    bool _snapUseUnscaledTime = true;

    readonly List<SceneObject> _items = [];
    IInstantiator _instantiator;
    IHapticService? _haptics;
    Tween? _snapTween;

    /// <summary>How far the middle is from that of the first cell.</summary>
    float _offset;

    float _offsetAtDragStart;
    float _velocity;
    double _lastDragTime;
    int _goalIndex;

    public StepScrollRect() => Clips = true;

    /// <summary>Raised after every jump and every snap, also one that ends where it began.</summary>
    public event Action<int>? OnSnappedToIndex;

    /// <summary>The cell nearest to the middle; of two, the earlier.</summary>
    public int CurrentIndex => IndexAt(_offset);

    public bool IsMoving => _snapTween is { IsActive: true };

    float Pitch => _cellSize + _spacing;

    void Initialize(IInstantiator instantiator, IHapticService? haptics = null) => (_instantiator, _haptics) = (instantiator, haptics);

    /// <summary>Makes the cells anew and shows the first.</summary>
    public void SetItemCount(int count)
    {
        _snapTween?.Kill();
        foreach (var item in _items) item.DestroyNow();
        _items.Clear();
        for (var index = 0; index < count; index++)
        {
            _items.Add(_instantiator.Instantiate(_cell, Object));
            var box = GetRectAtDataIndex(index)!;
            (box.Size, box.Stretch) = (new Vector2(_cellSize, 0), Axes.Y);
        }
        SetScrollPositionToIndexImmediate(0);
    }

    public T? GetItem<T>(int index) where T : class => _items.ElementAtOrDefault(index)?.GetComponentInChildren<T>(includeInactive: true);

    public Box? GetRectAtDataIndex(int index) => GetItem<IStepScrollItem>(index)?.GetRect() ?? GetItem<Box>(index);

    public void SetScrollPositionToIndexImmediate(int index)
    {
        if (_items.Count == 0) return;
        _snapTween?.Kill();
        _goalIndex = Clamp(index);
        MoveTo(_goalIndex * Pitch);
        OnSnappedToIndex?.Invoke(_goalIndex);
    }

    bool IDragListener.WantsDrag(Vector2 direction) =>
        _followsPointer && _items.Count > 0 && Math.Abs(direction.X) >= Math.Abs(direction.Y);

    void IDragListener.OnDragStarted(PointerState pointer)
    {
        _snapTween?.Kill();
        (_offsetAtDragStart, _velocity) = (_offset, 0);
    }

    // Dragging across the whole width moves the row by one cell.
    void IDragListener.OnDragged(PointerState pointer)
    {
        var wanted = _offsetAtDragStart + (pointer.PressPosition.X - pointer.Position.X) * Pitch / Math.Max(ScreenRect.Width, 1);
        var within = Math.Clamp(wanted, 0, Clamp(int.MaxValue) * Pitch);
        MoveTo(within + (wanted - within) * _elasticResistance);
        (_velocity, _lastDragTime) = (-pointer.Delta.X / Math.Max(Clock.RealDeltaTime, 0.001f), Clock.RealTime);
    }

    void IDragListener.OnDragEnded(PointerState pointer)
    {
        if (!_enableSnapping || _items.Count == 0) return;
        var moved = _offset - _offsetAtDragStart;
        var isFlick = Math.Abs(_velocity) > _velocityThreshold && Clock.RealTime - _lastDragTime < RestSeconds;
        var direction = isFlick ? Math.Sign(_velocity) : Math.Abs(moved) > _minDragToChangeIndex ? Math.Sign(moved) : 0;
        var start = IndexAt(_offsetAtDragStart);
        SnapToIndexTween(Math.Clamp(CurrentIndex + direction, start - 1, start + 1));
    }

    void IWheelListener.OnWheel(float notches)
    {
        if (_followsPointer && _items.Count > 0 && !IsMoving) SnapToIndexTween(CurrentIndex + Math.Sign(notches));
    }

    // The width may have changed.
    protected override void OnLateUpdate() => MoveTo(_offset);

    int Clamp(int index) => Math.Clamp(index, 0, Math.Max(_items.Count - 1, 0));

    int IndexAt(float offset) => Clamp((int)MathF.Ceiling(offset / Pitch - 0.5f));

    public void SnapToIndexTween(int index)
    {
        var before = _goalIndex;
        _goalIndex = Clamp(index);
        _snapTween = World.Tweens.Between(_offset, _goalIndex * Pitch, _snapDuration, MoveTo)
            .Eased(_snapEase).InRealTime(_snapUseUnscaledTime).BoundTo(this).OnComplete(() =>
            {
                if (_goalIndex != before) _haptics?.TriggerSelection();
                OnSnappedToIndex?.Invoke(_goalIndex);
            });
    }

    void MoveTo(float offset)
    {
        _offset = offset;
        var half = Math.Max(Rect.Width / 2, 1);
        for (var index = 0; index < _items.Count; index++)
        {
            var x = index * Pitch - offset;
            _items[index].Transform.LocalPosition = new Vector2(x, 0);
            _items[index].Transform.LocalScale = new Vector2(float.Lerp(1, _minCellScale, Maths.Clamp01(Math.Abs(x) / half)));
        }
    }
}
