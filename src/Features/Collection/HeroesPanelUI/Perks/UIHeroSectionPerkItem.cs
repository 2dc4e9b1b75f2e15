/*
 * Shows one perk as a tile and reports clicks with itself as the argument. Its section decides the
 * selection through SetSelected and calls Refresh when the perk's state may have changed; a click
 * alone changes nothing here.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>One perk in its section; the selected one is larger.</summary>
public class UIHeroSectionPerkItem : Component
{
    const float ScaleSeconds = 0.2f;

    SceneObject _selectionIcon, _lockedOverlay, _notPurchasedOverlay;
    /// <summary>
    /// Optional: a tile without an icon skips the assignment.
    /// </summary>
    Image? _icon;
    Action<UIHeroSectionPerkItem> _onClick;

    public IHeroPerkServiceItem Perk { get; private set; }
    public bool IsSelected { get; private set; }

    protected virtual float SelectedScale => 1.3f;

    public void Initialize(IHeroPerkServiceItem perk, Action<UIHeroSectionPerkItem> onClick)
    {
        (Perk, _onClick) = (perk, onClick);
        _icon?.Sprite = perk.GetPerkDefinition().GetIcon();
    }

    public virtual void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        _selectionIcon.SetActive(isSelected);
        ScaleSelectedPerkItem(isSelected);
    }

    public void Refresh()
    {
        // A perk that is locked and not learned shows both overlays, one within reach but
        // unlearned shows only the second, and a learned one shows neither.
        _lockedOverlay.SetActive(Perk.IsLocked() && !Perk.IsAcquired());
        _notPurchasedOverlay.SetActive(!Perk.IsAcquired());
    }

    protected void BUTTON_OnClick() => _onClick(this);

    void ScaleSelectedPerkItem(bool isSelected)
    {
        // The running tween is finished at once, so quick changes of selection don't leave two
        // tweens pulling at the scale.
        Transform.KillTweens(complete: true);
        Transform.ScaleTo(isSelected ? SelectedScale : 1, ScaleSeconds).Eased(Ease.EaseOutBack).InRealTime();
    }
}
