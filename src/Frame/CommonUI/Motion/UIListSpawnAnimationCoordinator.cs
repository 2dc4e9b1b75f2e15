namespace Brimvale.UI.Widgets;

/// <summary>Lets the items of one list appear one after the other, once for each refresh.</summary>
public sealed class UIListSpawnAnimationCoordinator
{
    public const float DEFAULT_STAGGER_DELAY = 0.05f;

    public bool IsEnabled { get; private set; }
    public int Token { get; private set; }

    public void BeginRefresh()
    {
        IsEnabled = true;
        Token++;
    }

    public void EndRefresh() => IsEnabled = false;

    public float DelayFor(int orderIndex) => orderIndex * DEFAULT_STAGGER_DELAY;
}
