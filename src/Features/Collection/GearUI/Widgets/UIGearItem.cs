using Brimvale.Common.Gear;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>An owned piece with its level, and a tick while it is worn.</summary>
public class UIGearItem : UIEventListenerBase
{
    public UIGearItemVisual ItemVisual;
    string _levelTextFormat = "gear.level";

    public IGearServiceItem? CurrentItem { get; private set; }

    /// <summary>Draws the piece again even if it is the same, since an S-grade piece changes its rarity without telling.</summary>
    public virtual void ShowItem(IGearServiceItem item)
    {
        UnsubscribeFromEvents();
        CurrentItem = item;
        SubscribeToEvents();
        ItemVisual.ShowItem(item);
        UpdateLevel();
        UpdateEquipped(item);
    }

    public void SetClickCallback(Action<UIGearItem> callback) => ItemVisual.SetClickCallback(_ => callback(this));

    public void SetEnhancementLevel(int level) => ItemVisual.SetEnhancementLevel(level);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (CurrentItem == null) return;
        UpdateLevel();
        UpdateEquipped(CurrentItem);
    }

    protected override void Subscribe()
    {
        CurrentItem?.OnLevelChanged += UpdateLevel;
        CurrentItem?.OnIsEquippedChanged += UpdateEquipped;
    }

    protected override void Unsubscribe()
    {
        CurrentItem?.OnLevelChanged -= UpdateLevel;
        CurrentItem?.OnIsEquippedChanged -= UpdateEquipped;
    }

    void UpdateLevel() => ItemVisual.SetKey(_levelTextFormat, CurrentItem!.Level);

    void UpdateEquipped(IGearServiceItem item) => ItemVisual.Checked = item.IsEquipped;
}
