/*
 * Sends a custom analytics event for a hero's level-up, with the id and level given by the caller
 * and the player level plus one. The player level service is lazy, so this class resolves it only
 * when a level-up is reported.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Heroes;

/// <summary>Reports how the player's heroes grow.</summary>
public interface IHeroAnalyticsService
{
    void TrackHeroLevelUp(string heroId, int level);
}

public sealed class HeroAnalyticsService(IAnalyticsService analytics, Lazy<IPlayerLevelService> player) : IHeroAnalyticsService
{
    public void TrackHeroLevelUp(string heroId, int level) =>
        analytics.TrackCustomEvent("hero_upgrade", "custom", EAnalyticaProviderType.ZarnokAnalytics,
            new() { ["hero_id"] = heroId, ["hero_level"] = level, ["xp_level"] = player.Value.GetPlayerLevel() + 1 });
}
