namespace Zarnok.Debugging;

public enum EDebugInput { None, Text, Integer }

/// <summary>A button, a box to type in, or both.</summary>
/// <param name="text">Says what the box holds, at first and after each refresh.</param>
public sealed class DebugButtonWithInputField(string label, Action<string>? action, Func<string?>? text = null) : Widget, IDebugRefreshable
{
    public string Label => label;
    public EDebugInput Input { get; init; }
    public string Placeholder { get; init; } = "";

    /// <summary>Without one, each entry is reported by itself.</summary>
    public bool HasButton { get; init; } = true;

    public string Text { get; set; } = text?.Invoke() ?? "";

    public void Press() => action?.Invoke(Text);

    public void Refresh()
    {
        if (text == null) return;
        Text = text() ?? "";
        NotifyChanged();
    }
}

/// <param name="counter">The number on its badge, if it has one.</param>
public sealed class DebugMenuItemButton(string title, string? image, Color color, Action action, Func<int?>? counter)
    : Widget, IDebugRefreshable
{
    public string Title => title;
    public string? Image => image;
    public Color Color => color;
    public int? Count => counter?.Invoke();

    public void Press() => action();

    public void Refresh() => NotifyChanged();
}
