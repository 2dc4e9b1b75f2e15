namespace Zarnok.Debugging;

/// <summary>A line of text, or a caption with its value.</summary>
public sealed class DebugTextPair(string caption, Func<string?>? value, bool isWarning = false, Func<string?>? copied = null)
    : Widget, IDebugRefreshable
{
    public string Caption => caption;
    public string Value { get; private set; } = value?.Invoke() ?? "";
    public bool IsWarning => isWarning;
    public bool HasCopyButton => copied != null;

    public string TextToCopy() => copied?.Invoke() ?? "";

    public void Refresh()
    {
        Value = value?.Invoke() ?? "";
        NotifyChanged();
    }
}

/// <summary>A row of a table.</summary>
public sealed class DebugRowLabel(string name, IReadOnlyList<string> values) : Widget
{
    public string Name => name;
    public IReadOnlyList<string> Values => values;
}

public sealed class DebugSpace(int height, bool isRule) : Widget
{
    public int Height => height;
    public bool IsRule => isRule;
}

/// <summary>A heading that shows and hides the widgets under it.</summary>
public sealed class DebugHideableSection(string title, bool opened) : Widget
{
    public string Title => title;
    public bool IsOpened { get; private set; } = opened;

    public void Toggle()
    {
        IsOpened = !IsOpened;
        NotifyChanged();
    }
}
