/*
 * Moves the player between the raid's screens and the guild shop. The bar sits inside a panel,
 * which the bridge finds among its parents; the type of that panel decides once, at start, which
 * tab is switched off. A press goes through GoTo, which awaits the opening of the next panel and
 * then closes the one around the bar. Raid screens are opened by the bridge, the shop straight
 * through the panel service. The shop's mark follows an event while the bar is enabled.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.PanelService;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>The tabs that join the raid's screens and the guild shop. Each is a panel of its own, which makes way for the next.</summary>
public sealed class UIGuildBossRaidPanelBottomBar : Component
{
    BottomBarButton _leaderboardButton, _raidButton, _rewardsButton, _shopButton;
    SceneObject _shopNotification;
    UIGuildBossRaidNavigablePanelBridge _navigablePanelBridge;

    IPanelService _panels;
    IGuildService _guilds;
    IGuildShopService _shop;
    /// <summary>
    /// True from a press until the next panel has opened and this one has been told to close, or
    /// until the opening has failed.
    /// </summary>
    bool _isLeaving;

    void Construct(IPanelService panels, IGuildService guilds, IGuildShopService shop) =>
        (_panels, _guilds, _shop) = (panels, guilds, shop);

    protected override void OnStarted() => EnableCorrectButtons();

    protected override void OnEnabled()
    {
        _shop.OnShopStateChanged += RefreshShopNotification;
        RefreshShopNotification();
    }

    protected override void OnDisabled() => _shop.OnShopStateChanged -= RefreshShopNotification;

    void EnableCorrectButtons()
    {
        // The tab of the panel that holds the bar is the one switched off: inside the shop, only
        // _shopButton is disabled.
        var panel = _navigablePanelBridge.Panel;
        _raidButton.SetEnable(panel is not IUIGuildBossRaidMainPanel);
        _leaderboardButton.SetEnable(panel is not IUIGuildBossRaidGlobalLeaderboardScreen);
        _rewardsButton.SetEnable(panel is not IUIGuildBossRaidLocalLeaderboardScreen);
        _shopButton.SetEnable(panel is not IShopPanel);
    }

    void RefreshShopNotification() => _shopNotification.SetActive(_shop.HasFreeItemAvailable());

    Task BUTTON_Raid()
    {
        // The raid panel needs a guild to show. Without one there is nowhere to go, so the current
        // panel just closes.
        if (_guilds.GetPlayerGuildHandler() is { } guild)
            return GoTo(() => _navigablePanelBridge.OpenRaidPanel(new UIGuildBossRaidMainPanelData(guild)));
        _navigablePanelBridge.Panel.Close();
        return Task.CompletedTask;
    }

    Task BUTTON_Leaderboard() => GoTo(_navigablePanelBridge.OpenLeaderboardPanel);
    Task BUTTON_Rewards() => GoTo(_navigablePanelBridge.OpenRewardsPanel);

    Task BUTTON_Shop() =>
        GoTo(() => _panels.OpenAsync<IShopPanel>(panelData: new ShopPanelData(EShopSectionType.Guild, IsOpenedFromGuildBossRaid: true)));

    // The next panel comes first, or what lies under both would flash up between them.
    async Task GoTo(Func<Task> openNext)
    {
        // A second press while a panel is still opening is dropped, or two panels could open over
        // this one.
        if (_isLeaving) return;
        _isLeaving = true;
        try
        {
            // If this throws, Close is skipped and the player keeps the panel he has; the finally
            // block makes the tabs work again.
            await openNext();
            _navigablePanelBridge.Panel.Close();
        }
        finally
        {
            _isLeaving = false;
        }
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

    /// <summary>
    /// Looked up on first use and then kept, so the bridge has to stand below a panel by then.
    /// </summary>
    public AUIPanel Panel => _panel ??= GetComponentInParent<AUIPanel>()!;

    void Construct(IPanelService panels) => _panels = panels;

    public Task OpenRaidPanel(UIGuildBossRaidMainPanelData data) => Open<IUIGuildBossRaidMainPanel>(data);
    public Task OpenLeaderboardPanel() => Open<IUIGuildBossRaidGlobalLeaderboardScreen>();
    public Task OpenRewardsPanel() => Open<IUIGuildBossRaidLocalLeaderboardScreen>();

    /// <summary>
    /// Hands on the reference of the T that the current panel knows of, or null if it knows none.
    /// </summary>
    Task Open<T>(UIGuildBossRaidMainPanelData? data = null) =>
        _panels.OpenAsync<T>(Panel.GetPanelImplementing<T>()?.Reference, panelData: data);
}
