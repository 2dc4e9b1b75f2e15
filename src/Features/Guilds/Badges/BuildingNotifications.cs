/*
 * Switches the badges of the guild's buildings on and off. Each provider gets its services through
 * Construct, which must run before OnEnabled, because that subscribes to their events. OnEnabled
 * also computes the badge once, as the events tell only of later changes, and OnDisabled takes the
 * same handlers off. An update works out the whole condition anew, so it does not matter which
 * event came or how often.
 */
using Brimvale.Common.Guild;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.Guilds;

/// <summary>The tavern's badge: news since the player last looked into the chat, or somebody who wants to join.</summary>
public sealed class UIGuildChatNotification : NotificationProvider
{
    /// <summary>
    /// A message counts only if it is more than this much younger than the last view. After a view
    /// at 12:00:00, one from 12:00:40 gives no badge, one from 12:01:01 does.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    IGuildService _guilds;
    IGuildFeedService _feed;

    /// <summary>
    /// Takes the last entry as the newest, so it relies on the feed's order; an empty chat gives
    /// false. Join requests are left out here because UpdateNotification asks for them separately,
    /// with the check of the player's rank.
    /// </summary>
    bool HasNews => _feed.GetChatMessageDatas(includeJoinRequests: false) is [.., var newest]
        && newest.GetCreatedDate() - _guilds.GetLastView(GuildLastViewEnum.CHAT_MESSAGE) > Patience;

    void Construct(IGuildService guilds, IGuildFeedService feed) => (_guilds, _feed) = (guilds, feed);

    /// <summary>
    /// Changes only the badge, not the last view; the next event works it out again.
    /// </summary>
    public void OnClicked() => SetNotificationActive(false);

    protected override void OnEnabled()
    {
        _feed.OnDataChanged += UpdateNotification;
        _feed.OnJoinRequestReceived += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled()
    {
        _feed.OnDataChanged -= UpdateNotification;
        _feed.OnJoinRequestReceived -= UpdateNotification;
    }

    void UpdateNotification() => SetNotificationActive(HasNews || _feed.HasPendingJoinRequests(_guilds));
}

/// <summary>The badge of the chat's head, which leads to the applications: somebody wants to join.</summary>
public sealed class UIGuildApplicationNotification : NotificationProvider
{
    IGuildService _guilds;
    IGuildFeedService _feed;

    void Construct(IGuildService guilds, IGuildFeedService feed) => (_guilds, _feed) = (guilds, feed);

    protected override void OnEnabled()
    {
        _feed.OnJoinRequestReceived += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled() => _feed.OnJoinRequestReceived -= UpdateNotification;

    void UpdateNotification() => SetNotificationActive(_feed.HasPendingJoinRequests(_guilds));
}

/// <summary>The hall's badge: a reward to claim.</summary>
public sealed class UIGuildHallBuildingNotification : NotificationProvider
{
    IGuildAchievementService _achievements;
    IGuildQuestService _quests;

    void Construct(IGuildAchievementService achievements, IGuildQuestService quests) => (_achievements, _quests) = (achievements, quests);

    protected override void OnEnabled()
    {
        // Two independent sources feed one badge, so either event must recompute both, or one
        // would switch off what the other has lit.
        _achievements.OnAchievementsChanged += UpdateNotification;
        _quests.OnQuestsChanged += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled()
    {
        _achievements.OnAchievementsChanged -= UpdateNotification;
        _quests.OnQuestsChanged -= UpdateNotification;
    }

    void UpdateNotification() => SetNotificationActive(_achievements.HasClaimableRewards() || _quests.HasClaimableRewards());
}

/// <summary>The stall's badge: something free.</summary>
public sealed class UIGuildShopBuildingNotification : NotificationProvider
{
    IGuildShopService _shop;

    void Construct(IGuildShopService shop) => _shop = shop;

    protected override void OnEnabled()
    {
        _shop.OnShopStateChanged += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled() => _shop.OnShopStateChanged -= UpdateNotification;

    void UpdateNotification() => SetNotificationActive(_shop.HasFreeItemAvailable());
}

/// <summary>The gate's badge: a raid that the player can fight in.</summary>
public sealed class UIGuildRaidBuildingNotification : NotificationProvider
{
    IGuildBossRaidService _raid;
    IGuildBossRaidNotificationsService _notifications;

    void Construct(IGuildBossRaidService raid, IGuildBossRaidNotificationsService notifications) =>
        (_raid, _notifications) = (raid, notifications);

    protected override void OnEnabled()
    {
        _raid.OnDataChanged += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled() => _raid.OnDataChanged -= UpdateNotification;

    /// <summary>
    /// The raid service tells when to look again, while the notifications service decides whether
    /// there is something to show.
    /// </summary>
    void UpdateNotification() => SetNotificationActive(_notifications.ShouldNotify());
}
