/*
 * Sends one analytics event when a card is upgraded and another when a card is received. Both
 * methods gather the card's details and the player's progress and hand them to Track, which sets
 * the top completed chapter on the session context and then sends the event.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.RewardPacks;

namespace Brimvale.Features.CardUpgrades;

/// <summary>
/// The lazy services are resolved only when an event is built. Without packs, pack_number is
/// reported as 0.
/// </summary>
public sealed class CardUpgradeAnalyticsService(IAnalyticsService analytics, Lazy<IMainChapterService> chapters,
    Lazy<ICardUpgradeService> cards, IRewardPacksService? packs = null) : ICardUpgradeAnalyticsService
{
    /// <summary>
    /// Has to be called after the level has risen, because card_spent is looked up for the level
    /// just left. A card that went from 2 to 3 reports level 3 and the shards required at level 2.
    /// </summary>
    public void TrackCardUpgraded(ICardUpgradeServiceItem card) => Track("card_upgrade", new()
    {
        ["card_level"] = card.Level,
        ["card_name"] = card.DefinitionId,
        ["card_category"] = card.CardDefinition.GetSkillCategory().ToString(),
        ["card_rarity"] = card.CardDefinition.GetRarityData().GetName(),
        ["card_type"] = TypeOf(card),
        ["macro_level"] = chapters.Value.GetSelectedChapterLevel(),
        ["card_count"] = cards.Value.GetUnlockedItems().Count,
        ["card_spent"] = card.GetShardsRequiredForLevelUp(card.Level - 1),
    });

    public void TrackCardReceived(ICardUpgradeServiceItem card, int amount, EAnalyticsPlacementType rewardSource) =>
        Track("card_receive", new()
        {
            ["card_level"] = card.Level,
            ["card_name"] = card.DefinitionId,
            ["card_count"] = cards.Value.GetUnlockedItems().Count,
            ["pack_number"] = packs?.GetTotalOpenedPacks() ?? 0,
            ["placement"] = rewardSource.ToString(),
            ["card_category"] = card.CardDefinition.GetSkillCategory().ToString(),
            ["card_type"] = TypeOf(card),
            ["card_rarity"] = card.CardDefinition.GetRarityData().GetName(),
            ["card_value"] = amount,
        });

    static string TypeOf(ICardUpgradeServiceItem card) => card.IsHeroCard ? "Unique" : "Shared";

    void Track(string eventName, Dictionary<string, object> context)
    {
        // Set before the event is tracked, so that the context is already up to date when it goes
        // out.
        analytics.AddZKASessionContextParameter("max_chapter_completed", $"{chapters.Value.GetTopCompletedChapter()}");
        analytics.TrackCustomEvent(eventName, "custom", EAnalyticaProviderType.ZarnokAnalytics, context);
    }
}
