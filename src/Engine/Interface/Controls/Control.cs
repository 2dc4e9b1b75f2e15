namespace Brimvale.Engine.Interface;

/// <summary>A box that the player operates.</summary>
public abstract class Control : Box, IPressListener, IHoverListener
{
    /// <summary>Raised when <see cref="Interactable"/>, <see cref="IsPressed"/> or <see cref="IsHovered"/> has changed.</summary>
    public event Action? StateChanged;

    /// <summary>When off, the control still stops the pointer but doesn't answer it.</summary>
    public bool Interactable { get; set => ChangeState(ref field, value); } = true;

    public bool IsPressed { get; private set => ChangeState(ref field, value); }
    public bool IsHovered { get; private set => ChangeState(ref field, value); }

    /// <summary>Whether the control would answer now: it is interactable, active, and no group above it forbids input.</summary>
    public bool AcceptsInput => Interactable && IsActiveAndEnabled && CanvasGroup.AllowsInput(Object);

    public virtual void OnPressed(PointerState pointer) => IsPressed = AcceptsInput;

    public virtual void OnPressEnded(PointerState pointer) => IsPressed = false;

    void IHoverListener.OnHoverChanged(bool isOver) => IsHovered = isOver;

    protected virtual void OnStateChanged() { }

    protected override void OnDisabled()
    {
        IsPressed = false;
        IsHovered = false;
    }

    void ChangeState(ref bool field, bool value)
    {
        if (field == value) return;
        field = value;
        OnStateChanged();
        StateChanged?.Invoke();
    }
}
