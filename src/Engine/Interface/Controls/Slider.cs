using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>A value between two ends, set by pressing or dragging along the box.</summary>
[Element]
public class Slider : Control, IDragListener
{
    float _value;

    /// <summary>Raised by the pointer and by <see cref="Value"/>, not by <see cref="SetQuietly"/>.</summary>
    public event Action<float>? Changed;

    /// <summary>Raised when the player lets go.</summary>
    public event Action? Released;

    public float Min { get; set => Change(ref field, value); }
    public float Max { get; set => Change(ref field, value); } = 1;

    /// <summary>The value moves in whole steps of this size; 0 for none.</summary>
    public float Step { get; set; }

    /// <summary>How far from each end of the box the knob's way ends.</summary>
    public float Inset { get; set => Change(ref field, value); }

    /// <summary>Filled as far as the value.</summary>
    public Image? Fill { get; set; }

    /// <summary>A child that is moved along the box.</summary>
    public Box? Knob { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetQuietly(value);
            if (_value != before) Changed?.Invoke(_value);
        }
    }

    /// <summary>The value as a part of the way, 0 to 1.</summary>
    public float Fraction => Max > Min ? Math.Clamp((_value - Min) / (Max - Min), 0, 1) : 0;

    /// <summary>Shows a value without telling the listeners.</summary>
    public void SetQuietly(float value)
    {
        if (Step > 0) value = Min + MathF.Round((value - Min) / Step) * Step;
        Change(ref _value, Math.Clamp(value, Min, Math.Max(Min, Max)));
    }

    public override void OnPressed(PointerState pointer)
    {
        base.OnPressed(pointer);
        Follow(pointer);
    }

    public override void OnPressEnded(PointerState pointer)
    {
        if (IsPressed) Released?.Invoke();
        base.OnPressEnded(pointer);
    }

    void IDragListener.OnDragStarted(PointerState pointer) { }
    void IDragListener.OnDragged(PointerState pointer) => Follow(pointer);
    void IDragListener.OnDragEnded(PointerState pointer) { }

    protected override void OnArranged()
    {
        var way = (Bounds.Width - 2 * Inset) * Fraction;
        if (Fill != null && Bounds.Width > 0) Fill.Amount = (Inset + way) / Bounds.Width;
        Knob?.At = new Vector2(Inset + way - Bounds.Width / 2, 0);
    }

    void Follow(PointerState pointer)
    {
        if (!IsPressed) return;
        var fraction = (FromScreen(pointer.Position).X - Bounds.X - Inset) / Math.Max(1, Bounds.Width - 2 * Inset);
        Value = float.Lerp(Min, Max, fraction);
    }
}
