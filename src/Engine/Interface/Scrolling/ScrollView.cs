using System.Numerics;

namespace Brimvale.Engine.Interface;

public enum ScrollDirection { Vertical, Horizontal }

/// <summary>A window onto its child, moved by dragging and by the wheel. It glides on, springs back at the ends and can snap.</summary>
[Element]
public class ScrollView : Box, IDragListener, IWheelListener, IPressListener
{
    const float Friction = 3.2f;
    const float SpringRate = 14;
    const float WheelStep = 180;
    const float RestingSpeed = 12;

    float _offset;
    float _speed;
    float _pulled;
    float _offsetBefore;
    float? _goal;
    Vector2 _contentPlace;
    Box? _content;

    public ScrollView() => Clips = true;

    public event Action? Scrolled;

    /// <summary>Raised when another snap point has become the nearest.</summary>
    public event Action<int>? SnapChanged;

    public ScrollDirection Direction { get; set => Change(ref field, value); }

    /// <summary>The view comes to rest only at multiples of this distance; 0 for anywhere.</summary>
    public float Snap { get; set; }

    /// <summary>Where content that is smaller than the view stands.</summary>
    public Anchor Align { get; set => Change(ref field, value); } = Anchor.Top;

    /// <summary>When off, only code moves the view.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Has the first of every pull towards the end, and what a pull back has left once the view is at its start.</summary>
    public IFoldingHeader? Header { get; set; }

    public bool IsDragging { get; private set; }
    public bool IsMoving => IsDragging || _goal != null || _speed != 0;

    /// <summary>Pixels a second while it is dragged or glides on, positive towards the end.</summary>
    public float Speed => _speed;

    public int SnapIndex { get; private set; }

    /// <summary>How far the view is from the start of its content. Setting it stops any movement.</summary>
    public float Offset
    {
        get => _offset;
        set => ScrollTo(value, glide: false);
    }

    public float MaxOffset
    {
        get
        {
            RootCanvas?.UpdateLayout();
            return Reach;
        }
    }

    /// <summary>The offset from 0 at the start to 1 at the end.</summary>
    public float Fraction
    {
        get => Maths.InverseLerp(0, MaxOffset, _offset);
        set => Offset = value * MaxOffset;
    }

    /// <summary>The part of the content that is in view, up to 1.</summary>
    public float VisibleShare => Bounds.Size[Axis] / Math.Max(1, Bounds.Size[Axis] + Reach);

    protected int Axis => Direction == ScrollDirection.Horizontal ? 0 : 1;

    /// <summary>The largest offset, as of the last layout.</summary>
    protected float Reach { get; private set; }

    /// <summary>A view that moves fast is stopped by a press, which then reaches nothing inside it.</summary>
    internal bool IsRushing => Math.Abs(_speed) > 400;

    bool AcceptsInput => Interactable && CanvasGroup.AllowsInput(Object);

    public void ScrollTo(float offset, bool glide = true)
    {
        // A view that is switched off has no layout to clamp against; its next layout does that.
        offset = Math.Clamp(offset, 0, Object.ActiveInHierarchy ? MaxOffset : float.MaxValue);
        _speed = 0;
        _goal = glide ? offset : null;
        if (!glide) Move(offset);
    }

    /// <summary>Brings a box of the content to the middle of the view, as far as the ends allow.</summary>
    public void ScrollTo(Box target, bool glide = true) =>
        ScrollTo(_offset + FromScreen(target.ScreenRect.Center)[Axis] - Bounds.Center[Axis], glide);

    public void SnapTo(int index, bool glide = true) => ScrollTo(index * Snap, glide);

    public virtual bool WantsDrag(Vector2 direction) => AcceptsInput && Math.Abs(direction[Axis]) >= Math.Abs(direction[1 - Axis]);

    public virtual void OnDragStarted(PointerState pointer)
    {
        IsDragging = true;
        _goal = null;
        _speed = 0;
        _pulled = _offsetBefore = _offset;
        Header?.OnPullStarted();
    }

    public virtual void OnDragged(PointerState pointer)
    {
        var pull = (FromScreen(pointer.Position - pointer.Delta) - FromScreen(pointer.Position))[Axis];
        if (Header != null)
        {
            var own = Math.Clamp(pull, -Math.Max(0, _pulled), 0);
            pull = own + Header.OnPulled(pull - own);
        }

        _pulled += pull;
        var inside = Math.Clamp(_pulled, 0, Reach);
        var beyond = _pulled - inside;
        var give = Math.Max(1, Bounds.Size[Axis] * 0.3f);
        Move(inside + beyond * give / (2 * give + Math.Abs(beyond)));
    }

    public virtual void OnDragEnded(PointerState pointer)
    {
        IsDragging = false;
        Header?.OnPullEnded();
        if (Snap > 0) ScrollTo(Snapped(_offset + _speed / Friction * 0.5f));
    }

    void IWheelListener.OnWheel(float notches)
    {
        // The wheel turns the page, never a strip on it.
        if (Direction == ScrollDirection.Horizontal && PageAround(Object.Parent) is IWheelListener page)
        {
            page.OnWheel(notches);
            return;
        }

        if (!AcceptsInput || IsDragging) return;
        var from = _goal ?? _offset;
        if (Header != null && (notches > 0 || from <= 1) && Header.OnWheel(notches)) return;
        ScrollTo(Snap > 0 ? Snapped(from) + Math.Sign(notches) * Snap : from + notches * WheelStep);
    }

    void IPressListener.OnPressed(PointerState pointer) => _speed = 0;

    void IPressListener.OnPressEnded(PointerState pointer) { }

    protected override void OnUpdate()
    {
        var seconds = Clock.RealDeltaTime;
        if (seconds <= 0) return;
        if (IsDragging)
        {
            _speed = float.Lerp(_speed, (_offset - _offsetBefore) / seconds, Math.Min(1, seconds * 20));
            _offsetBefore = _offset;
        }
        else if (_goal is { } goal) Approach(Math.Clamp(goal, 0, Reach), seconds);
        else Glide(seconds);
    }

    protected override void OnDisabled()
    {
        IsDragging = false;
        _speed = 0;
    }

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room) =>
        base.MeasureContent(known, Hug == Axes.None ? room : Unbounded(room));

    protected override void ArrangeFlow()
    {
        var flow = Flow;
        _content = flow.MoveNext() ? flow.Current : null;
        if (_content is null)
        {
            SetContentLength(0);
            return;
        }

        var inner = Inner;
        var size = _content.Measure(Unbounded(inner.Size));
        Put(_content, new Rect(inner.Min + Vector2.Max(Vector2.Zero, inner.Size - size) * Align.Fraction(), size));
        _contentPlace = _content.Transform.LayoutOffset;
        SetContentLength(size[Axis]);
    }

    protected void SetContentLength(float length)
    {
        var before = Reach;
        Reach = Math.Max(0, length - Inner.Size[Axis]);
        if (Reach != before && _offset > Reach && !IsDragging) _offset = Reach;
        ShowOffset();
    }

    /// <summary>Moves the content to <see cref="Offset"/> without laying anything out.</summary>
    protected virtual void ShowOffset() => _content?.Transform.LayoutOffset = _contentPlace - Vector2.Zero.WithElement(Axis, _offset);

    static ScrollView? PageAround(SceneObject? place)
    {
        var view = place?.GetComponentInParent<ScrollView>();
        return view is { Direction: ScrollDirection.Horizontal } ? PageAround(view.Object.Parent) : view;
    }

    Vector2 Unbounded(Vector2 room) => room.WithElement(Axis, 0);

    float Snapped(float offset) => MathF.Round(offset / Snap) * Snap;

    void Glide(float seconds)
    {
        var inside = Math.Clamp(_offset, 0, Reach);
        if (_speed == 0)
        {
            if (inside != _offset) _goal = inside;
            return;
        }

        _speed *= MathF.Exp(-(inside == _offset ? Friction : 40) * seconds);
        if (Math.Abs(_speed) < (inside == _offset ? RestingSpeed : 200)) _speed = 0;
        Move(_offset + _speed * seconds);
    }

    void Approach(float goal, float seconds)
    {
        var next = float.Lerp(goal, _offset, MathF.Exp(-SpringRate * seconds));
        if (Math.Abs(next - goal) < 0.5f) (next, _goal) = (goal, null);
        Move(next);
    }

    void Move(float offset)
    {
        if (offset == _offset) return;
        _offset = offset;
        ShowOffset();
        Scrolled?.Invoke();
        var index = Snap > 0 ? (int)MathF.Round(Math.Clamp(offset, 0, Reach) / Snap) : 0;
        if (index == SnapIndex) return;
        SnapIndex = index;
        SnapChanged?.Invoke(index);
    }
}
