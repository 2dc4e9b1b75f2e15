/*
 * Draws the cards of an offer from a SkillCardPool, which works out what is available, payable and
 * worthwhile anew at each draw. GetSelectingSkills either deals an ordinary offer or takes the
 * strategy's take-all cards and tops them up to three. Both paths add cards through Fill and
 * TryPickSkill, whose candidates pass Fitting, so an offer grows one card at a time against what
 * it already holds. The class itself remembers nothing between offers.
 */
using Brimvale.Common.SkillCards;
using static Brimvale.Features.Battle.Cards.SkillCardPool;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Two cards that the player can pay and, half of the time, a third to save for. All cards are equally likely.</summary>
public sealed class SkillCardSelectionGenerator(SkillCardPool pool, ITakeAllStrategy takeAllStrategy, IRandom random)
    : ISkillCardSelectionGenerator
{
    public List<ISkillCardDefinition> GetAllAvailableSkills() => pool.AvailableById();

    public int GetSkillCardPrice(ISkillCardDefinition skillCardDefinition) => pool.GetPrice(skillCardDefinition);

    public string? GetTakeAllTypeForRV() => null;

    public List<ISkillCardDefinition> GetSelectingSkills(bool isSelectingAllSkillsForRV) =>
        isSelectingAllSkillsForRV ? GetAllSkillsForRV() : GetDefaultSelectingSkills();

    List<ISkillCardDefinition> GetDefaultSelectingSkills()
    {
        List<ISkillCardDefinition> offer = [];
        Fill(offer, pool.Worthwhile, OfferSize - 1);
        // Worthwhile cards come first; the wider affordable set only fills the slots they left
        // empty.
        Fill(offer, pool.Affordable, OfferSize - 1);
        // The coin is tossed only when an unaffordable card fits. Otherwise the third slot tries
        // worthwhile, then affordable cards, and may stay empty.
        if (Fitting(offer, pool.Unaffordable).Count > 0 && random.Value() > 0.5f) TryPickSkill(offer, pool.Unaffordable);
        else if (!TryPickSkill(offer, pool.Worthwhile)) TryPickSkill(offer, pool.Affordable);
        return offer;
    }

    List<ISkillCardDefinition> GetAllSkillsForRV()
    {
        var offer = takeAllStrategy.GetSkillsForTakeAll(new TakeAllContext(pool), out _);
        Fill(offer, pool.Affordable, OfferSize);
        return offer;
    }

    void Fill(List<ISkillCardDefinition> offer, IEnumerable<ISkillCardDefinition> cards, int size)
    {
        while (offer.Count < size && TryPickSkill(offer, cards)) { }
    }

    bool TryPickSkill(List<ISkillCardDefinition> offer, IEnumerable<ISkillCardDefinition> cards)
    {
        var fitting = Fitting(offer, cards);
        if (fitting.Count > 0) offer.Add(random.Pick(fitting));
        return fitting.Count > 0;
    }

    static List<ISkillCardDefinition> Fitting(List<ISkillCardDefinition> offer, IEnumerable<ISkillCardDefinition> cards) =>
        [.. cards.Where(card => !offer.Exists(offered => Excludes(offered, card)))];

    /// <summary>
    /// Besides the same card, an offer refuses a second Defense, Support or Utility card; other
    /// categories may repeat.
    /// </summary>
    static bool Excludes(ISkillCardDefinition offered, ISkillCardDefinition card) => offered == card
        || (offered.GetSkillCategory() == card.GetSkillCategory()
            && card.GetSkillCategory() is SkillCategory.Defense or SkillCategory.Support or SkillCategory.Utility);
}
