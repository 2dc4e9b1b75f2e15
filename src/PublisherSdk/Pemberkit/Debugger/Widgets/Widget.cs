namespace Zarnok.Debugging;

/// <summary>Something on a page of the debugger. It knows what it says and does; the canvas draws it.</summary>
public abstract class Widget
{
    /// <summary>Raised when it must be drawn anew.</summary>
    public event Action? Changed;

    public bool IsActive { get; private set; } = true;

    /// <summary>The foldout that it is shown and hidden with.</summary>
    public DebugHideableSection? Section { get; internal set; }

    public bool IsVisible => IsActive && Section is null or { IsOpened: true, IsActive: true };

    public void SetActive(bool isActive)
    {
        IsActive = isActive;
        NotifyChanged();
    }

    protected void NotifyChanged() => Changed?.Invoke();
}

/// <summary>A widget that asks a function for its text or state.</summary>
public interface IDebugRefreshable
{
    void Refresh();
}
