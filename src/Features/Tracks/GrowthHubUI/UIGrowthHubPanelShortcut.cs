/*
 * Initialize ties the button to a fund and sets what stays the same, and Refresh, called by the
 * panel, redraws what changes. A click only hands the fund to the callback, which also deals with
 * locked funds.
 */
using Brimvale.Common.Funds;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.GrowthHub;

/// <summary>A fund's button in the hub.</summary>
public sealed class UIGrowthHubPanelShortcut : Component
{
    SceneObject _shortcutNotification;
    SceneObject _lockedImage;
    SceneObject _activeBackground;
    Image _icon;
    Text _titleText;

    IFundServiceItem _fund;
    Action<IFundServiceItem> _onClick;

    public void Initialize(IFundServiceItem fund, Action<IFundServiceItem> onClick)
    {
        (_fund, _onClick, _icon.Sprite, Object.Name) = (fund, onClick, fund.ShortcutIcon, "fund-" + fund.DefinitionId);
        _titleText.SetKey(fund.DisplayName.Key);
    }

    public void Refresh(IFundServiceItem? shownFund)
    {
        // The items are compared by reference, so the panel must pass the same object that
        // Initialize got.
        _activeBackground.SetActive(_fund == shownFund);
        _lockedImage.SetActive(_fund.IsLocked);
        _icon.Look = _fund.IsLocked ? Look.Locked : Look.Plain;
        _shortcutNotification.SetActive(_fund.IsClaimable);
    }

    void BUTTON_OnClick() => _onClick(_fund);
}
