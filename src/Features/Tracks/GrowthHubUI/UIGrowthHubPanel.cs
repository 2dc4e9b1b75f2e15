/*
 * Keeps a row of fund buttons above one open fund panel. OnShowStart adds the buttons and opens a
 * first fund; a click comes back through OnFundShortcutClicked, which either explains the lock or
 * opens the fund. The hub's event redraws the row while the panel is enabled.
 */
using Brimvale.Common.Funds;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PopupTextMessage;
using Brimvale.UI.Panels;

namespace Brimvale.UI.GrowthHub;

/// <summary>One fund at a time, over a row of buttons for all of them.</summary>
public sealed class UIGrowthHubPanel : UIPanel<UIGrowthHubPanelData>, IUIGrowthHubPanel
{
    Template<UIGrowthHubPanelShortcut> _shortcutTemplate;
    SceneObject _shortcutsContainer;
    SceneObject _childPanelsContainer;

    readonly List<UIGrowthHubPanelShortcut> _fundShortcuts = [];
    IGrowthHubService _growthService;
    IInstantiator _instantiator;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    IPlayerLevelService _levels;
    IFundServiceItem? _shownFund;

    void Construct(IGrowthHubService growthService, IInstantiator instantiator, ILocalizationService localization,
        IPopupTextMessageService messages, IPlayerLevelService levels) =>
        (_growthService, _instantiator, _localization, _messages, _levels) = (growthService, instantiator, localization, messages, levels);

    public override void OnShowStart()
    {
        var funds = _growthService.FundItems;
        // Buttons are kept between showings, so only missing ones are made: with three funds and
        // three buttons, none is added. This relies on FundItems keeping its order.
        foreach (var fund in funds.Skip(_fundShortcuts.Count))
        {
            _fundShortcuts.Add(_instantiator.Instantiate(_shortcutTemplate, _shortcutsContainer));
            _fundShortcuts[^1].Initialize(fund, OnFundShortcutClicked);
        }

        // Prefers the first claimable fund, or else the first of all. A fund opened earlier stays
        // chosen at a later showing. The count is checked first because funds[0] is evaluated even
        // if a claimable fund is found.
        if (_shownFund == null && funds.Count > 0) OpenFundsPanel(funds.FirstOrDefault(fund => fund.IsClaimable, funds[0]));
    }

    protected override void OnEnabled() => _growthService.OnClaimableFundChanged += RefreshShortcuts;

    protected override void OnDisabled() => _growthService.OnClaimableFundChanged -= RefreshShortcuts;

    void OnFundShortcutClicked(IFundServiceItem fund)
    {
        // The unlock level is raised by one for the message, as the hub does with the player's
        // level: 9 is shown as 10.
        if (fund.IsLocked)
            _messages.ShowMessage(_localization.GetTranslation("growthHub.locked", _levels.GetFeatureUnlockLevel(FeatureEnum.Pets) + 1));
        else if (fund != _shownFund) OpenFundsPanel(fund);
    }

    void OpenFundsPanel(IFundServiceItem fund)
    {
        // Set before the refresh, which highlights the button of this fund.
        _shownFund = fund;
        _panelService.Open<IUIFundPanel>(_childPanelsContainer, new UIFundPanelData { FundServiceItem = fund }, alwaysOpen: true);
        RefreshShortcuts();
    }

    void RefreshShortcuts() => _fundShortcuts.ForEach(shortcut => shortcut.Refresh(_shownFund));
}
