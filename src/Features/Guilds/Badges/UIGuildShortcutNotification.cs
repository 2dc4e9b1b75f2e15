/*
 * Gathers the reasons for a badge on the guild's button into one condition. Construct must supply
 * the services before OnEnabled subscribes to them. Whichever event comes, UpdateNotification asks
 * all conditions anew until one holds, so no state is kept between events.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Time;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.Guilds;

/// <summary>The badge of the guild's button at home: something to claim, answer or take; without a guild, a search that waits.</summary>
public sealed class UIGuildShortcutNotification : NotificationProvider
{
    IGuildService _guilds;
    IDateTimeService _time;
    IGuildBossRaidNotificationsService _raid;
    /// <summary>
    /// Used only for its event; whether the raid deserves a badge is asked of _raid.
    /// </summary>
    IGuildBossRaidService _raidNews;
    IGuildAchievementService _achievements;
    IGuildQuestService _quests;
    IGuildFeedService _feed;
    IGuildShopService _shop;

    /// <summary>
    /// A search last opened yesterday waits again, one opened today does not. A player with a guild
    /// never gets this reason.
    /// </summary>
    bool ShouldSearch => !_guilds.HasGuild() && _guilds.GetLastView(GuildLastViewEnum.GUILD_SEARCH) < _time.Today;

    void Construct(IGuildService guilds, IDateTimeService time, IGuildBossRaidNotificationsService raid, IGuildBossRaidService raidNews,
        IGuildAchievementService achievements, IGuildQuestService quests, IGuildFeedService feed, IGuildShopService shop) =>
        (_guilds, _time, _raid, _raidNews, _achievements, _quests, _feed, _shop) =
            (guilds, time, raid, raidNews, achievements, quests, feed, shop);

    protected override void OnEnabled()
    {
        _raidNews.OnDataChanged += UpdateNotification;
        _guilds.OnGuildChanged += UpdateNotification;
        _achievements.OnAchievementsChanged += UpdateNotification;
        _quests.OnQuestsChanged += UpdateNotification;
        _feed.OnJoinRequestReceived += UpdateNotification;
        _shop.OnShopStateChanged += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled()
    {
        _raidNews.OnDataChanged -= UpdateNotification;
        _guilds.OnGuildChanged -= UpdateNotification;
        _achievements.OnAchievementsChanged -= UpdateNotification;
        _quests.OnQuestsChanged -= UpdateNotification;
        _feed.OnJoinRequestReceived -= UpdateNotification;
        _shop.OnShopStateChanged -= UpdateNotification;
    }

    /// <summary>
    /// The lock comes first and outweighs every reason, so a locked feature shows no badge. Free
    /// shop items count only for a member, while the search counts only without a guild.
    /// </summary>
    void UpdateNotification() => SetNotificationActive(_guilds.FeatureIsUnlocked
        && (ShouldSearch || _raid.ShouldNotify() || _achievements.HasClaimableRewards() || _quests.HasClaimableRewards()
            || _feed.HasPendingJoinRequests(_guilds) || (_guilds.HasGuild() && _shop.HasFreeItemAvailable())));
}
