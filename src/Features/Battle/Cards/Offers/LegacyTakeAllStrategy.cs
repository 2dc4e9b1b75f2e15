/*
 * Filters the worthwhile cards to known types and categories, shuffles them and sorts them by
 * fixed ranks to take the first few.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Cards;

/// <summary>The first cards by type, then category, then rising rarity; chance decides among equals. Utility cards take no part.</summary>
public sealed class LegacyTakeAllStrategy(IRandom random) : ITakeAllStrategy
{
    /// <summary>
    /// The order in both arrays is the rank, and a value missing from them shuts the card out.
    /// </summary>
    static readonly SkillType[] SkillTypes = [SkillType.Active, SkillType.Passive, SkillType.OneTime];
    static readonly SkillCategory[] SkillCategories =
        [SkillCategory.Cool, SkillCategory.Attack, SkillCategory.Support, SkillCategory.Defense];

    public List<ISkillCardDefinition> GetSkillsForTakeAll(TakeAllContext context, out string? takeAllType)
    {
        takeAllType = null;
        var cards = context.Pool.Worthwhile
            .Where(card => SkillTypes.Contains(card.GetSkillType()) && SkillCategories.Contains(card.GetSkillCategory()))
            .ToList();
        // OrderBy is stable, so shuffling first leaves cards of equal rank in random order.
        random.Shuffle(cards);
        return
        [
            .. cards.OrderBy(card => Array.IndexOf(SkillTypes, card.GetSkillType()))
                .ThenBy(card => Array.IndexOf(SkillCategories, card.GetSkillCategory()))
                .ThenBy(card => card.GetRarityData().GetRarityType())
                .Take(SkillCardPool.OfferSize),
        ];
    }
}
