/*
 * Shows the guild's banner above a scrolling yard and sends each building's button to its panel
 * through the panel handler. Showing the screen draws the banner, subscribes to guild and
 * experience changes and fetches the feed; hiding it unsubscribes. When a change leaves the player
 * without a guild, the screen closes itself.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>The guild's yard, whose buildings lead to all that a guild does.</summary>
public sealed class UIGuildHUBScreen : UIPanel<UIGuildHUBScreenData>, IUIGuildHUBScreen
{
    UIGuildShortBanner _uiGuildShortBanner;
    UIGuildChatNotification _chatNotification;
    StringWithTranslation _leaderboardLockTranslation = "guild.hub.rankingOff";
    ScrollView _scrollRect;

    /// <summary>How far down the yard the view begins.</summary>
    float _initialNormalizedPosition = 0.5f;

    IGuildPanelHandler _panels;
    IGuildService _guilds;
    IGuildErrorsService _errors;
    IGuildEffortService _effort;
    IGuildFeedService _feed;
    IGuildProgressionService _progression;
    GameConfig _config;
    ILocalizationService _texts;
    IPopupTextMessageService _messages;

    /// <summary>
    /// The service's handler goes first because it is the current one; the handler given on opening
    /// only fills in while the service has none.
    /// </summary>
    IPlayerGuildHandler Guild => _guilds.GetPlayerGuildHandler() ?? _panelData.PlayerGuildHandler;

    void Initialize(IGuildPanelHandler panels, IGuildService guilds, IGuildErrorsService errors, IGuildEffortService effort,
        IGuildFeedService feed, IGuildProgressionService progression, GameConfig config, ILocalizationService texts,
        IPopupTextMessageService messages)
    {
        (_panels, _guilds, _errors, _effort, _feed) = (panels, guilds, errors, effort, feed);
        (_progression, _config, _texts, _messages) = (progression, config, texts, messages);
    }

    public override void OnShowStart()
    {
        if (!_guilds.HasGuild())
        {
            // Leaves before anything is drawn or subscribed, since the yard has no guild to show.
            Close();
            return;
        }

        RefreshGuildInfos();
        _scrollRect.Fraction = _initialNormalizedPosition;
        _guilds.OnGuildChanged += OnGuildChanged;
        _progression.OnGuildXpChanged += OnGuildXpChanged;

        // There may be news in the chat, or the player may have been removed, who is then shown out.
        _feed.FetchFeed(displayError: false);
    }

    protected override void OnHideStart()
    {
        _guilds.OnGuildChanged -= OnGuildChanged;
        _progression.OnGuildXpChanged -= OnGuildXpChanged;
    }

    void OnGuildChanged()
    {
        // HasGuild has to be asked first: for a player who has just left, Guild would fall back to
        // the handler from the opening and the banner would go on showing the old guild.
        if (_guilds.HasGuild()) RefreshGuildInfos();
        else Close();
    }

    void OnGuildXpChanged(long xp) => RefreshGuildInfos();

    void RefreshGuildInfos() => _uiGuildShortBanner.Refresh(Guild);

    Task BUTTON_Raid() => _panels.OpenGuildBossRaidPanel(Guild);
    Task BUTTON_ClanHall() => _panels.OpenGuildHallPanel(Guild, EGuildHallTab.Hall);
    Task BUTTON_Shop() => _panels.OpenGuildHallPanel(Guild, EGuildHallTab.Shop);

    Task BUTTON_Ranking()
    {
        if (!_config.GuildConfig.DisableLeaderboards) return _panels.OpenGuildsLeaderboardPanel();
        _messages.ShowMessage(_texts.GetTranslation(_leaderboardLockTranslation));
        return Task.CompletedTask;
    }

    Task BUTTON_Chat()
    {
        _chatNotification.OnClicked();
        return _panels.OpenChatScreen(Guild);
    }

    Task BUTTON_GuildEffort()
    {
        // Without a stage there is no jar to open, so this press only reports an error and asks
        // for the data. A later press opens the panel if a stage has come by then.
        if (_effort.GetEventStage() != null) return _panels.OpenGuildEffortPanel(Guild);
        _errors.DisplayErrorMessage("");
        _effort.Fetch();
        return Task.CompletedTask;
    }
}
