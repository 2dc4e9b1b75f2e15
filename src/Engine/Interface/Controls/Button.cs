namespace Brimvale.Engine.Interface;

/// <summary>A touch area without a look of its own: its children are what the player sees.</summary>
[Element]
public class Button : Control, ITapListener
{
    public event Action? Click;

    /// <summary>Does what a tap does, for keys that stand for the button.</summary>
    public void Press()
    {
        if (AcceptsInput) OnClick();
    }

    void ITapListener.OnTapped(PointerState pointer) => Press();

    protected virtual void OnClick() => Click?.Invoke();
}
