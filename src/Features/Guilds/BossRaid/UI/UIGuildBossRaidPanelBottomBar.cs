using Brimvale.Common.Guild;
using Brimvale.Common.PanelService;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>The tabs that join the raid's screens and the guild shop. Changing the tab closes one panel and opens another.</summary>
public sealed class UIGuildBossRaidPanelBottomBar : Component
{
    BottomBarButton _leaderboardButton, _raidButton, _rewardsButton, _shopButton;
    SceneObject _shopNotification;
    UIGuildBossRaidNavigablePanelBridge _navigablePanelBridge;

    IPanelService _panels;
    IGuildService _guilds;
    IGuildShopService _shop;

    void Construct(IPanelService panels, IGuildService guilds, IGuildShopService shop) => (_panels, _guilds, _shop) = (panels, guilds, shop);

    protected override void OnStarted() => EnableCorrectButtons();

    protected override void OnEnabled()
    {
        _shop.OnShopStateChanged += RefreshShopNotification;
        RefreshShopNotification();
    }

    protected override void OnDisabled() => _shop.OnShopStateChanged -= RefreshShopNotification;

    void EnableCorrectButtons()
    {
        var panel = _navigablePanelBridge.Panel;
        _raidButton.SetEnable(panel is not IUIGuildBossRaidMainPanel);
        _leaderboardButton.SetEnable(panel is not IUIGuildBossRaidGlobalLeaderboardScreen);
        _rewardsButton.SetEnable(panel is not IUIGuildBossRaidLocalLeaderboardScreen);
        _shopButton.SetEnable(panel is not IShopPanel);
    }

    void RefreshShopNotification() => _shopNotification.SetActive(_shop.HasFreeItemAvailable());

    void BUTTON_Close() => _navigablePanelBridge.Panel.Close();

    void BUTTON_Raid()
    {
        BUTTON_Close();
        if (_guilds.GetPlayerGuildHandler() is { } guild) _navigablePanelBridge.OpenRaidPanel(new UIGuildBossRaidMainPanelData(guild));
    }

    void BUTTON_Leaderboard()
    {
        BUTTON_Close();
        _navigablePanelBridge.OpenLeaderboardPanel();
    }

    void BUTTON_Rewards()
    {
        BUTTON_Close();
        _navigablePanelBridge.OpenRewardsPanel();
    }

    void BUTTON_Shop()
    {
        BUTTON_Close();
        _panels.Open<IShopPanel>(new ShopPanelData(EShopSectionType.Guild, isOpenedFromGuildBossRaid: true));
    }

    /// <summary>A tab, which looks different where it leads nowhere.</summary>
    sealed class BottomBarButton
    {
        public Button Button;
        public SceneObject EnableSprite, DisableSprite;

        public void SetEnable(bool isEnabled)
        {
            EnableSprite.SetActive(isEnabled);
            DisableSprite.SetActive(!isEnabled);
            Button.Interactable = isEnabled;
        }
    }
}

/// <summary>Leads from a panel to the raid's others.</summary>
public sealed class UIGuildBossRaidNavigablePanelBridge : Component
{
    /// <summary>The panel around it unless set.</summary>
    AUIPanel? _panel;

    IPanelService _panels;

    public AUIPanel Panel => _panel ??= GetComponentInParent<AUIPanel>()!;

    void Construct(IPanelService panels) => _panels = panels;

    public void OpenRaidPanel(UIGuildBossRaidMainPanelData data) => Open<IUIGuildBossRaidMainPanel>(data);
    public void OpenLeaderboardPanel() => Open<IUIGuildBossRaidGlobalLeaderboardScreen>();
    public void OpenRewardsPanel() => Open<IUIGuildBossRaidLocalLeaderboardScreen>();

    void Open<T>(UIGuildBossRaidMainPanelData? data = null) =>
        _panels.OpenAsync<T>(Panel.GetPanelImplementing<T>()?.Reference, panelData: data).LogFailure();
}
