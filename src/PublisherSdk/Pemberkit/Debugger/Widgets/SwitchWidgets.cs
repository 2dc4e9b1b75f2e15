/*
 * Holds the on/off widgets of the debugger, whose changes of value all pass through
 * `SetValueAndCallCallback`. The toggle adds a refresh that reads its state from a function, and
 * the radio button overrides that method to clear its group first. The flag `callCallback` travels
 * along the whole path, so a silent change stays silent for the other buttons of the group too.
 */
namespace Zarnok.Debugging;

/// <summary>A box to tick.</summary>
public class DebugCheckboxButton(string label, Action<bool>? callback) : Widget
{
    Action<bool>? _callback = callback;

    public string Label { get; private set; } = label;
    public bool Toggled { get; private set; }

    public void SetValue(bool value) => SetValueAndCallCallback(value, true);

    public void SetValueWithoutCallingCallback(bool value) => SetValueAndCallCallback(value, false);

    public virtual void SetValueAndCallCallback(bool value, bool callCallback)
    {
        // The value is stored and the redraw announced before the callback runs, so a callback
        // that reads `Toggled` sees the new state.
        Toggled = value;
        NotifyChanged();
        if (callCallback) _callback?.Invoke(value);
    }

    public void SetCallback(Action<bool>? action) => _callback = action;

    public void SetLabel(string text)
    {
        Label = text;
        NotifyChanged();
    }
}

/// <summary>A switch, which may read its state anew at each refresh.</summary>
public sealed class DebugToggleButton(string label, Action<bool>? callback, Func<bool>? state)
    : DebugCheckboxButton(label, callback), IDebugRefreshable
{
    public void Refresh()
    {
        // Silent, because a refresh only reads the state; calling back would run the action as if
        // somebody had pressed the switch.
        if (state != null) SetValueWithoutCallingCallback(state());
    }
}

/// <summary>A box whose tick takes that of the others in its group away.</summary>
public sealed class DebugRadioButton(string label, Action<bool>? callback, DebugRadioGroup? group) : DebugCheckboxButton(label, callback)
{
    public override void SetValueAndCallCallback(bool value, bool callCallback)
    {
        // The others are cleared first, so their callbacks hear false before this one's hears
        // true. Clearing passes false and so does not reset the group again.
        if (value) group?.Reset(callCallback, except: this);
        base.SetValueAndCallCallback(value, callCallback);
    }
}

public sealed class DebugRadioGroup
{
    readonly List<DebugRadioButton> _buttons = [];

    internal void Add(DebugRadioButton button) => _buttons.Add(button);

    public void Reset(bool callCallbacks, DebugRadioButton? except = null)
    {
        // Only ticked buttons are touched, and null for `except` clears them all. A callback must
        // not add to the group, as the list is being walked.
        foreach (var button in _buttons.Where(button => button != except && button.Toggled))
            button.SetValueAndCallCallback(false, callCallbacks);
    }
}
