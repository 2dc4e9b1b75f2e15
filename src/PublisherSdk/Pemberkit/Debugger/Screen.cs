using System.Globalization;

namespace Zarnok.Debugging;

/// <summary>A page of the debugger. Each builder adds one widget under the last, and returns it.</summary>
public class Screen : Widget, IComparable, IComparable<Screen>
{
    readonly List<Widget> _widgets = [];
    readonly List<IDebugRefreshable> _refreshables = [];
    readonly List<DebugRadioGroup> _radioGroups = [];
    DebugHideableSection? _currentFoldout;
    DebugRadioGroup? _currentRadioGroup;

    /// <summary>The drawing beside its entry in the menu.</summary>
    public string? image;
    public Color imageColor = Color.White;
    public string title = "";
    public int orderIndex;

    /// <summary>Where the menu's entry leads instead, if anywhere.</summary>
    public Screen? mainSubScreen;

    public IReadOnlyList<Widget> Widgets => _widgets;

    public virtual int CompareTo(object? other) => CompareTo(other as Screen);
    public virtual int CompareTo(Screen? other) => other == null ? 1 : orderIndex.CompareTo(other.orderIndex);

    /// <summary>The number on the badge of its entry in the menu.</summary>
    public virtual int? Counter() => null;

    public virtual void OnScreenShow() { }
    public virtual void OnScreenHide() { }

    public DebugTextPair Label(string text) => Assign(new DebugTextPair(text, null));
    public DebugTextPair Label(string text, string? value) => Label(text, () => value);
    public DebugTextPair Label(Func<string?> value) => Label("", value);

    public DebugTextPair Label(string caption, Func<string?> value, bool isWarning = false) =>
        Assign(new DebugTextPair(caption, value, isWarning));

    public DebugTextPair CopyToClipboard(string caption, string? value) => CopyToClipboard(caption, () => value);
    public DebugTextPair CopyToClipboard(string caption, Func<string?> value) => Assign(new DebugTextPair(caption, value, copied: value));

    public DebugTextPair CopyToClipboard(string caption, string? value, Func<string?> textToCopy, bool isWarning = false) =>
        Assign(new DebugTextPair(caption, () => value, isWarning, textToCopy));

    public DebugButtonWithInputField Button(string label, Action? action) =>
        Assign(new DebugButtonWithInputField(label, _ => action?.Invoke()));

    public DebugButtonWithInputField ButtonWithInput(string label, string placeholder, Action<string> action, Func<string?>? text = null) =>
        Assign(new DebugButtonWithInputField(label, action, text) { Input = EDebugInput.Text, Placeholder = placeholder });

    public DebugButtonWithInputField ButtonWithIntegerInput(string label, int initial, Action<int> action, Func<string?>? text = null)
    {
        var widget = new DebugButtonWithInputField(label, Parse, text) { Input = EDebugInput.Integer };
        if (text == null) widget.Text = initial.ToString(CultureInfo.InvariantCulture);
        return Assign(widget);

        void Parse(string typed)
        {
            if (int.TryParse(typed, CultureInfo.InvariantCulture, out var number)) action(number);
        }
    }

    public DebugButtonWithInputField InputField(string label, string placeholder, Action<string> action, Func<string?>? text = null) =>
        Assign(new DebugButtonWithInputField(label, action, text)
        {
            Input = EDebugInput.Text,
            Placeholder = placeholder,
            HasButton = false,
        });

    public DebugToggleButton Toggle(string label, bool initial, Action<bool>? action, Func<bool>? state = null)
    {
        var widget = new DebugToggleButton(label, action, state);
        widget.SetValueWithoutCallingCallback(initial);
        return Assign(widget);
    }

    public DebugCheckboxButton CheckboxButton(string label, Action<bool>? action) => Assign(new DebugCheckboxButton(label, action));

    public DebugRadioButton RadioButton(string label, Action<bool>? action)
    {
        var widget = new DebugRadioButton(label, action, _currentRadioGroup);
        _currentRadioGroup?.Add(widget);
        return Assign(widget);
    }

    public DebugRowLabel RowLabel(string name, params string[] values) => Assign(new DebugRowLabel(name, values));

    public DebugMenuItemButton MenuItem(string text, string? picture, Color color, Action action, Func<int?>? counter = null) =>
        Assign(new DebugMenuItemButton(text, picture, color, action, counter));

    public DebugSpace Space(int height = 24) => Assign(new DebugSpace(height, isRule: false));
    public DebugSpace Separator(int height = 4) => Assign(new DebugSpace(height, isRule: true));

    /// <summary>What is added until <see cref="CloseFoldout"/> is shown and hidden with it. Foldouts don't nest.</summary>
    public DebugHideableSection OpenFoldout(string heading, bool opened = true)
    {
        CloseFoldout();
        return _currentFoldout = Assign(new DebugHideableSection(heading, opened));
    }

    public void CloseFoldout() => _currentFoldout = null;

    public void CreateRadioGroup() => _radioGroups.Add(_currentRadioGroup = new DebugRadioGroup());
    public void CloseRadioGroup() => _currentRadioGroup = null;
    public void ResetRadioGroups(bool callCallbacks) => _radioGroups.ForEach(group => group.Reset(callCallbacks));

    public T Assign<T>(T widget) where T : Widget
    {
        widget.Section = _currentFoldout;
        _widgets.Add(widget);
        if (widget is IDebugRefreshable refreshable) _refreshables.Add(refreshable);
        NotifyChanged();
        return widget;
    }

    public void ClearDisplay()
    {
        _widgets.Clear();
        _refreshables.Clear();
        _radioGroups.Clear();
        (_currentFoldout, _currentRadioGroup) = (null, null);
        NotifyChanged();
    }

    public void RefreshWidgets()
    {
        foreach (var widget in _refreshables.ToArray()) widget.Refresh();
    }
}
