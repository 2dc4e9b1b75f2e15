/*
 * Sorts by a chain of keys, each deciding only where those before it tie, into a new list. OwnerOf
 * supplies the hero for the first and third key.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Localization;

namespace Brimvale.UI.CardUpgrades;

/// <summary>The library's order: the equipped hero's cards, the shared ones by rarity, then the other heroes' hero by hero.</summary>
public sealed class CardLibraryOrder(IHeroDecksService decks, IMainChapterService chapters, ILocalizationService localization)
{
    public List<ICardUpgradeServiceItem> Sort(IEnumerable<ICardUpgradeServiceItem> cards)
    {
        // Null without an equipped hero; no card then passes the first key.
        var equipped = chapters.GetEquippedHeroDefinition()?.GetDefinitionId();
        // Within a group, cards at their top level come last, even before rarity counts. Surplus
        // shards are cut to zero: 10 needed with 14 held ranks like 10 held.
        return
        [
            .. cards.OrderByDescending(card => OwnerOf(card) is { } owner && owner == equipped)
                .ThenBy(card => card.IsHeroCard)
                .ThenBy(OwnerOf, StringComparer.Ordinal)
                .ThenBy(card => card.IsMaxLevel())
                .ThenByDescending(card => card.IsHeroCard ? default : card.RarityType)
                .ThenBy(card => Math.Max(0, card.GetShardsRequiredForLevelUp(card.Level) - card.ShardsAmount))
                .ThenByDescending(card => card.CardDefinition.GetSkillCategory())
                .ThenBy(card => card.CardDefinition.GetName(localization), StringComparer.Ordinal),
        ];
    }

    /// <summary>
    /// A hero card used by several heroes counts for the first one listed.
    /// </summary>
    string? OwnerOf(ICardUpgradeServiceItem card) =>
        card.IsHeroCard ? decks.GetHeroesUsingSkill(card.CardDefinition).FirstOrDefault()?.GetDefinitionId() : null;
}
