/*
 * Holds what both kinds of offer share: the lane's pool, the prices and the filters.
 * GetSelectingSkills chooses the kind by isHexCardsSelection and lets a tutorial offer go first.
 * Cards are filtered by whether the unit can activate them and whether the energy covers them, and
 * mostly drawn by price category through _prices. Energy is read anew at each use, so the same
 * pool can give other offers once some has been spent.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Draws one lane's offer: three hex cards, or a heal and two cards of the hero. Prices are in energy.</summary>
public sealed partial class PantheonSkillCardSelectionGenerator(bool isHexCardsSelection,
    PantheonTutorialHexCardsWaveConfig? tutorialHexCardsWaveConfig, SkillCardBehaviourHandler skillCardBehaviourHandler,
    UnitBehaviour unitBehaviour, Func<int> getExperienceBalls, IEnumerable<ISkillCardDefinition> skillCards,
    Func<HashSet<string>>? getBlockedHexCardDefinitionIds, Func<HashSet<string>>? getFallbackAllowedHexCardDefinitionIds,
    IReadOnlyList<ISkillCardDefinition>? sharedHeroSkillCards, IReadOnlyList<ISkillCardDefinition>? pantheonHealCards,
    HashSet<string>? previouslyShownHeroCardIds, IRandom random)
{
    const int OfferSize = 3;

    /// <summary>
    /// Filtered once, at construction; whether a card can be activated or paid for is checked at
    /// each offer.
    /// </summary>
    readonly IReadOnlyList<ISkillCardDefinition> _pool = [.. skillCards.Where(skillCardBehaviourHandler.IsOfThisBattle)];
    readonly IReadOnlyList<ISkillCardDefinition> _sharedHeroSkillCards = sharedHeroSkillCards ?? [];
    readonly IReadOnlyList<ISkillCardDefinition> _pantheonHealCards = pantheonHealCards ?? [];
    /// <summary>
    /// The caller's own set is kept, not copied, so shown ids outlast this generator if the caller
    /// passes the set on.
    /// </summary>
    readonly HashSet<string> _previouslyShownHeroCardIds = previouslyShownHeroCardIds ?? [];
    readonly HexPriceCategories _prices = new(random);

    ISkillCardDefinition? _pantheonHealCard;

    int Energy => getExperienceBalls();

    /// <summary>The heal to offer where the mode has no list of them.</summary>
    public void InitializePantheonHealCard(ISkillCardDefinition? pantheonHealCard) => _pantheonHealCard = pantheonHealCard;

    /// <summary>Three cards, or none.</summary>
    public List<ISkillCardDefinition> GetSelectingSkills() =>
        isHexCardsSelection ? TryGetTutorialOverrideSelection() ?? GetHexSelectingSkills() : GetHeroSelectingSkills();

    /// <summary>
    /// Price plays no part here, so this can hold cards that the lane cannot pay for.
    /// </summary>
    public List<ISkillCardDefinition> GetAllAvailableSkills() => [.. InOrder(_pool.Where(CanActivate))];

    /// <summary>Whether so much energy would pay for each card of a further offer, which leaves out what has been shown.</summary>
    public bool CouldOfferAgain(int energy, IReadOnlyList<ISkillCardDefinition> shown)
    {
        // One heal within the energy is enough for a hero offer, as TryBuildHeroSelection fills
        // empty places with the heal.
        if (!isHexCardsSelection) return _pantheonHealCards.Append(_pantheonHealCard).Any(card => card != null && IsWithin(card));

        var blocked = getBlockedHexCardDefinitionIds?.Invoke() ?? [];
        // Measured against the energy passed in, not the lane's current one. Of six cards with one
        // shown, one blocked and one too dear, three remain, which is just enough.
        return OfferSize <= _pool.Count(card =>
            !shown.Contains(card) && !blocked.Contains(card.GetDefinitionId()) && CanActivate(card) && IsWithin(card));

        bool IsWithin(ISkillCardDefinition card) => GetSkillCardPrice(card) <= energy;
    }

    public int GetSkillCardPrice(ISkillCardDefinition card)
    {
        var price = skillCardBehaviourHandler.GetPantheonPrice(card);
        // A price of 5 with a discount of 2 gives 3, and with a discount of 8 it gives 0, not
        // less. The cast cuts off fractions, so 2.9 counts as 2. A price of int.MaxValue is left
        // alone, so that no discount lowers it.
        return card is PantheonAttributeSkillCard { CanBeInfluencedByDiscount: true } && price != int.MaxValue
            ? Math.Max(0, price - (int)unitBehaviour.GetStat(SA.PantheonStats.EnergyDiscountAmount))
            : price;
    }

    /// <summary>
    /// Ordinal order by id makes a draw depend on the random numbers and not on how the pool
    /// happens to be sorted.
    /// </summary>
    static IEnumerable<ISkillCardDefinition> InOrder(IEnumerable<ISkillCardDefinition> cards) =>
        cards.OrderBy(card => card.GetDefinitionId(), StringComparer.Ordinal);

    bool CanActivate(ISkillCardDefinition card) => skillCardBehaviourHandler.CanActivate(unitBehaviour, card);

    /// <summary>Worth an offer, and within the purse.</summary>
    bool IsWorthwhile(ISkillCardDefinition card) =>
        skillCardBehaviourHandler.IsPotentialPriceIsSufficient(card) && GetSkillCardPrice(card) <= Energy;

    /// <summary>
    /// Adds the picked id to the caller's set, so repeated calls with one set do not give the same
    /// id twice. Null means that no unused candidate was left.
    /// </summary>
    ISkillCardDefinition? PickWeightedCardByPriceCategory(IEnumerable<ISkillCardDefinition> candidates, HashSet<string> usedIds) =>
        _prices.Pick([.. candidates.Where(card => !usedIds.Contains(card.GetDefinitionId()))], GetSkillCardPrice, Energy) is { } picked
        && usedIds.Add(picked.GetDefinitionId())
            ? picked
            : null;
}
