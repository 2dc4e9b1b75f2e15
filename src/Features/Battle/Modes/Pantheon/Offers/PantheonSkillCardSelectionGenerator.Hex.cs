/*
 * Builds the hex offer in stages that grow less strict. Candidates that are not blocked first go
 * through a draw by role, then through a free draw of three; if both fail, the blocked cards that
 * are allowed as a fallback join in and the two draws run again. The tutorial has its own path,
 * which fills the slots one by one and yields to the normal offer if a slot stays empty. Within an
 * attempt a set of used ids keeps a card from coming twice.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

// A hex offer: first a card about troops, then two of any kind, of which tools come twice as often as there are of them.
public sealed partial class PantheonSkillCardSelectionGenerator
{
    /// <summary>
    /// HexTroopBuff is missing here because the weights treat it apart.
    /// </summary>
    static readonly SkillCategory[] MixedCategories =
    [
        SkillCategory.HexTroopManipulation, SkillCategory.HexTool, SkillCategory.HexHeroBuff, SkillCategory.HexHeroDebuff,
        SkillCategory.HexSteal,
    ];

    /// <summary>
    /// This relies on the order of the enum: a new hex category must be declared between these two
    /// to be recognized.
    /// </summary>
    static bool IsHexSkillCategory(SkillCategory category) =>
        category is >= SkillCategory.HexTroopManipulation and <= SkillCategory.HexSteal;

    List<ISkillCardDefinition> GetHexSelectingSkills()
    {
        var blocked = getBlockedHexCardDefinitionIds?.Invoke() ?? [];
        var offer = TrySelectHexCards(GetHexCandidates(blocked));
        if (offer.Count == OfferSize) return offer;

        var allowed = getFallbackAllowedHexCardDefinitionIds?.Invoke() ?? [];
        // With a, b and c blocked and b allowed, only a and c stay blocked. Without allowed ids
        // the candidates would be the same, so no second attempt is made.
        return allowed.Count > 0 ? TrySelectHexCards(GetHexCandidates([.. blocked.Except(allowed)])) : [];
    }

    List<ISkillCardDefinition> GetHexCandidates(HashSet<string> blocked) =>
        [.. InOrder(_pool.Where(card => !blocked.Contains(card.GetDefinitionId()) && CanActivate(card) && IsWorthwhile(card)))];

    List<ISkillCardDefinition> TrySelectHexCards(List<ISkillCardDefinition> candidates)
    {
        var offer = SelectHexCardsWithRoleBuckets(candidates);
        return offer.Count == OfferSize ? offer : SelectFallbackHexCards(candidates);
    }

    List<ISkillCardDefinition> SelectHexCardsWithRoleBuckets(List<ISkillCardDefinition> candidates)
    {
        HashSet<string> used = [];
        var manipulation = candidates.Where(card => card.GetSkillCategory() == SkillCategory.HexTroopManipulation);
        // The first failed pick ends the chain and gives an empty offer, which sends
        // TrySelectHexCards to the free draw.
        return PickWeightedCardByPriceCategory(manipulation, used) is { } first
            && PickSecondOrThirdCard(candidates, used) is { } second
            && PickSecondOrThirdCard(candidates, used) is { } third
                ? [first, second, third]
                : [];
    }

    List<ISkillCardDefinition> SelectFallbackHexCards(List<ISkillCardDefinition> candidates)
    {
        if (candidates.Count < OfferSize) return [];

        HashSet<string> used = [];
        // Each draw adds its id to the set, so the check above secures three cards as long as the
        // candidates' ids differ.
        return [.. Enumerable.Range(0, OfferSize).Select(_ => PickWeightedCardByPriceCategory(candidates, used)!)];
    }

    ISkillCardDefinition? PickSecondOrThirdCard(List<ISkillCardDefinition> candidates, HashSet<string> used)
    {
        // Grouped anew for each pick, so a category whose last card was just taken gets no weight.
        var pools = candidates.Where(card => !used.Contains(card.GetDefinitionId())).ToLookup(card => card.GetSkillCategory());
        var weights = BuildSecondThirdCategoryWeights(pools);
        if (weights.Count == 0) return null;

        var category = _prices.Spin(weights);
        // The drawn category is tried first and the others follow in order. The sequence is lazy:
        // once a card is found, no further one is drawn or marked as used.
        return weights.Select(weight => weight.Category).Prepend(category)
            .Select(each => PickWeightedCardByPriceCategory(pools[each], used))
            .FirstOrDefault(card => card != null);
    }

    static List<(SkillCategory Category, float Weight)> BuildSecondThirdCategoryWeights(
        ILookup<SkillCategory, ISkillCardDefinition> pools)
    {
        var mixed = MixedCategories.Where(pools.Contains).ToList();
        var mixedCount = (float)mixed.Sum(category => pools[category].Count());
        // Without troop buffs each category weighs as much as its share of the cards. If nothing
        // is left the result is an empty list.
        if (!pools.Contains(SkillCategory.HexTroopBuff))
            return mixed.ConvertAll(category => (category, pools[category].Count() / mixedCount));
        // Returning here also avoids the division by a mixedCount of zero.
        if (mixed.Count == 0) return [(SkillCategory.HexTroopBuff, 1)];

        // Troop buffs are one half of the draw, and pay for the second share of the tools.
        float HalfShare(SkillCategory category) => pools[category].Count() / mixedCount / 2;
        // Take troop buffs plus 2 manipulations, 1 tool and 1 steal. The half shares are 0.25,
        // 0.125 and 0.125; the tool is doubled to 0.25 and the buffs drop to 0.375, so the sum
        // stays 1.
        var tools = HalfShare(SkillCategory.HexTool);
        return
        [
            (SkillCategory.HexTroopBuff, 0.5f - tools),
            .. mixed.Select(category => (category, category == SkillCategory.HexTool ? 2 * tools : HalfShare(category))),
        ];
    }

    List<ISkillCardDefinition>? TryGetTutorialOverrideSelection()
    {
        if (tutorialHexCardsWaveConfig is not { } wave) return null;

        HashSet<string> used = [];
        // The lists of blocked ids are not consulted for the tutorial.
        List<ISkillCardDefinition> candidates =
            [.. InOrder(_pool.Where(card => IsHexSkillCategory(card.GetSkillCategory()) && CanActivate(card) && IsWorthwhile(card)))];
        // Slots are filled from left to right, so a card drawn for one is gone for those after it.
        return TryPickCardForSlot(wave.LeftSlot, candidates, used) is { } left
            && TryPickCardForSlot(wave.CenterSlot, candidates, used) is { } center
            && TryPickCardForSlot(wave.RightSlot, candidates, used) is { } right
                ? [left, center, right]
                : null;
    }

    ISkillCardDefinition? TryPickCardForSlot(PantheonTutorialHexCardSlotConfig slot, List<ISkillCardDefinition> candidates,
        HashSet<string> used)
    {
        if (slot.SlotMode == EPantheonTutorialHexCardSlotMode.Category)
            return PickWeightedCardByPriceCategory(candidates.Where(card => card.GetSkillCategory() == slot.Category), used);

        // A named card must pass the same checks as the others, and Add refuses it if an earlier
        // slot has it.
        return slot.SpecificCard is { } card && candidates.Contains(card) && used.Add(card.GetDefinitionId()) ? card : null;
    }
}
