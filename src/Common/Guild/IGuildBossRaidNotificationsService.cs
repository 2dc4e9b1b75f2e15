namespace Brimvale.Common.Guild;

public interface IGuildBossRaidNotificationsService
{
    /// <summary>A raid is on, the player could fight in it, and he has not been told today.</summary>
    bool ShouldTriggerOnboarding();

    /// <summary>The raid wants the Guild tab's badge on.</summary>
    bool ShouldNotify();
}
