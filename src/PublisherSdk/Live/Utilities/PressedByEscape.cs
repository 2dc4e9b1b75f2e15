using Brimvale.Engine.Interface;

namespace Zarnok.Live.Utils;

/// <summary>Lets Escape stand for the button on its object, unless something covers that. For screens that are no panels.</summary>
public sealed class PressedByEscape : Component
{
    bool _isDue;

    Button Button => GetComponent<Button>()!;

    protected override void OnUpdate() =>
        _isDue = World.Input.WasBackPressed && World.Interface.Raycast(Button.ScreenRect.Center)?.Object.IsWithin(Object) == true;

    // Only when all have looked, or the screen that this one uncovers would close too.
    protected override void OnLateUpdate()
    {
        if (_isDue) Button.Press();
        _isDue = false;
    }
}
