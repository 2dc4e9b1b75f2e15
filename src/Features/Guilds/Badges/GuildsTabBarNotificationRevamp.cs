using Brimvale.Common.Guild;
using Brimvale.Common.Time;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.Guilds;

/// <summary>The Guild tab's badge: something to claim, give or answer; without a guild, once a day until the search is opened.</summary>
public sealed class GuildsTabBarNotificationRevamp : NotificationProvider
{
    IGuildService _guilds;
    IDateTimeService _time;
    IGuildEffortService? _effort;
    IGuildBossRaidNotificationsService? _raid;
    IGuildAchievementService? _achievements;
    IGuildQuestService? _quests;
    IGuildFeedService? _feed;

    bool ShouldSearch => !_guilds.HasGuild() && _guilds.GetLastView(GuildLastViewEnum.GUILD_SEARCH) < _time.Today;

    void Construct(IGuildService guilds, IDateTimeService time, IGuildEffortService? effort = null,
        IGuildBossRaidNotificationsService? raid = null, IGuildAchievementService? achievements = null, IGuildQuestService? quests = null,
        IGuildFeedService? feed = null) =>
        (_guilds, _time, _effort, _raid, _achievements, _quests, _feed) = (guilds, time, effort, raid, achievements, quests, feed);

    protected override void OnEnabled()
    {
        _guilds.OnGuildChanged += Refresh;
        _effort?.OnDataChanged += Refresh;
        _achievements?.OnAchievementsChanged += Refresh;
        _quests?.OnQuestsChanged += Refresh;
        _feed?.OnJoinRequestReceived += Refresh;

        // No event tells of a new day, of a search that was opened or of a request that was answered.
        _time.OnSecondTick += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        _guilds.OnGuildChanged -= Refresh;
        _effort?.OnDataChanged -= Refresh;
        _achievements?.OnAchievementsChanged -= Refresh;
        _quests?.OnQuestsChanged -= Refresh;
        _feed?.OnJoinRequestReceived -= Refresh;
        _time.OnSecondTick -= Refresh;
    }

    void Refresh() => SetNotificationActive(ShouldSearch || _feed?.HasPendingJoinRequests(_guilds) == true || _effort?.ShouldNotif() == true
        || _raid?.ShouldNotify() == true || _achievements?.HasClaimableRewards() == true || _quests?.HasClaimableRewards() == true);
}
