/*
 * Builds the hero's offer as heal, center and right. The heal is chosen by missing health, and its
 * price category steers the choice of the other two, so that the prices differ where the cards
 * allow it. Ids of shown cards are kept in a set that later offers leave out, and a place that no
 * card can fill gets the heal again.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

// A hero offer: the heal that fits best, then two cards of other prices.
public sealed partial class PantheonSkillCardSelectionGenerator
{
    List<ISkillCardDefinition> GetHeroSelectingSkills()
    {
        var offer = TryBuildHeroSelection(_previouslyShownHeroCardIds);
        if (offer.Count < OfferSize) offer = TryBuildHeroSelection([]);
        // Heals are not remembered, so the same one can head the next offer too.
        _previouslyShownHeroCardIds.UnionWith(offer.Where(card => !IsHealCard(card)).Select(card => card.GetDefinitionId()));
        return offer;
    }

    static bool IsHealCard(ISkillCardDefinition card) => card is HealingSkillCard;

    List<ISkillCardDefinition> TryBuildHeroSelection(HashSet<string> rerollExcludeIds)
    {
        if (PickBestHealCard() is not { } heal) return [];

        // A copy, so that the picks of this attempt do not enter the set of shown cards.
        HashSet<string> used = [.. rerollExcludeIds, heal.GetDefinitionId()];
        var sharedIds = _sharedHeroSkillCards.Select(card => card.GetDefinitionId()).ToHashSet();
        // The pool is split into cards shared between heroes and the rest. fullCommon comes from
        // the shared list itself, and can hold cards that the pool lacks.
        var common = Usable(_pool.Where(card => sharedIds.Contains(card.GetDefinitionId())));
        var specific = Usable(_pool.Where(card => !sharedIds.Contains(card.GetDefinitionId())));
        var fullCommon = Usable(_sharedHeroSkillCards);

        var healCategory = CategoryOf(heal);
        // With 9 energy, cheap ends at 3 and expensive starts at 6. A heal for 2 is cheap, so the
        // center should be expensive, or else middle.
        var (preferred, fallback) = healCategory switch
        {
            HexPriceCategory.Cheap => (HexPriceCategory.Expensive, HexPriceCategory.Middle),
            HexPriceCategory.Middle => (HexPriceCategory.Expensive, HexPriceCategory.Cheap),
            _ => (HexPriceCategory.Middle, HexPriceCategory.Cheap),
        };
        // The hero's own cards come before the shared ones, even in the fallback category. The
        // price is given up before the full shared list is tried.
        var center = PickRandom(specific, used, preferred) ?? PickRandom(specific, used, fallback)
            ?? PickRandom(common, used, preferred) ?? PickRandom(common, used, fallback)
            ?? PickRandom(specific, used) ?? PickRandom(common, used) ?? PickRandom(fullCommon, used);
        if (center == null) return [heal, heal, heal];

        used.Add(center.GetDefinitionId());
        List<ISkillCardDefinition> rest = [.. specific, .. common];
        // A cheap heal and an expensive center leave middle for the right card. With 2 energy
        // there is no middle category, so the weighted draw takes over.
        var right = (GetRemainingCategory(healCategory, CategoryOf(center)) is { } remaining ? PickRandom(rest, used, remaining) : null)
            ?? PickWeightedCardByPriceCategory(rest, used) ?? PickRandom(fullCommon, used);
        return [heal, center, right ?? heal];
    }

    List<ISkillCardDefinition> Usable(IEnumerable<ISkillCardDefinition> cards) =>
        [.. cards.Where(card => !IsHealCard(card) && CanActivate(card) && IsWorthwhile(card)).DistinctBy(card => card.GetDefinitionId())];

    /// <summary>The smallest heal that makes up for all that is missing, or else the largest.</summary>
    ISkillCardDefinition? PickBestHealCard()
    {
        // The single heal counts where the list is empty; otherwise a null is appended, which
        // OfType drops.
        var heals = _pantheonHealCards.Append(_pantheonHealCards.Count > 0 ? null : _pantheonHealCard)
            .OfType<HealingSkillCard>().Where(card => card.HealPercent > 0 && IsWorthwhile(card)).ToList();
        var max = unitBehaviour.GetMaxHealth();
        var missing = max > 0 ? 100 - 100 * (float)(unitBehaviour.GetCurrentHealth() / max) : 0;
        // With 60 percent missing, heals of 30, 50, 70 and 100 give the 70, while 30 and 50 alone
        // give the 50.
        var enough = heals.FindAll(card => card.HealPercent >= missing);
        var bySize = enough.Count > 0 ? enough.OrderBy(card => card.HealPercent) : heals.OrderByDescending(card => card.HealPercent);
        // Equal heals are ranked by price and then by id, so the order of the list does not
        // matter.
        return bySize.ThenBy(GetSkillCardPrice).ThenBy(card => card.GetDefinitionId(), StringComparer.Ordinal).FirstOrDefault();
    }

    HexPriceCategory CategoryOf(ISkillCardDefinition card) => HexPriceCategories.Of(GetSkillCardPrice(card), Energy);

    HexPriceCategory? GetRemainingCategory(HexPriceCategory heal, HexPriceCategory center)
    {
        // The order decides when heal and center share a category: two cheap cards ask for an
        // expensive third.
        HexPriceCategory[] all = HexPriceCategories.HasMiddle(Energy)
            ? [HexPriceCategory.Cheap, HexPriceCategory.Expensive, HexPriceCategory.Middle]
            : [HexPriceCategory.Cheap, HexPriceCategory.Expensive];
        foreach (var category in all)
        {
            if (category != heal && category != center) return category;
        }

        return null;
    }

    ISkillCardDefinition? PickRandom(List<ISkillCardDefinition> cards, HashSet<string> used, HexPriceCategory? category = null) =>
        random.PickOrNone(cards.Where(card =>
            !used.Contains(card.GetDefinitionId()) && (category == null || CategoryOf(card) == category)));
}
