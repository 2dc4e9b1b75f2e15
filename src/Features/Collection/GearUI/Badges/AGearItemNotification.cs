using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>A dot that belongs to one piece. Without a piece it is off.</summary>
public abstract class AGearItemNotification : UIEventListenerBase
{
    protected IGearServiceItem? _currentItem;
    SceneObject _indicator;

    public void ShowItem(IGearServiceItem? item)
    {
        _currentItem = item;
        UpdateState();
    }

    protected abstract bool IsLit(IGearServiceItem item);

    protected void UpdateState() => _indicator.SetActive(_currentItem != null && IsLit(_currentItem));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateState();
    }
}
