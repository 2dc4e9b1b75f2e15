/*
 * Draws offers from the pool slot by slot, weighting cards by rarity and leaving out those held in
 * the pick history. GetSelectingSkills takes the ordinary or the take-all path and then stores the
 * result in that history, which Fitting reads on the next call. An ordinary offer starts with
 * affordable cards, tries an unaffordable or worthwhile third, and fills what is still missing
 * from all available cards. The history starts as a copy of the given cards and then lives in the
 * instance, so rerolls must use the same one.
 */
using System.Text;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Utilities;
using static Brimvale.Features.Battle.Cards.SkillCardPool;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Later slots lean to rarer cards, one slot prefers an instant card, and the last offer's cards sit the next one out.</summary>
public sealed class SkillCardSelectionGeneratorNewDecks(SkillCardPool pool, IReadOnlyList<string>? pickedCards,
    IEnumerable<ISkillCardDefinition> lastPickHistory, ITakeAllStrategy takeAllStrategy, IRandom random, ILog log)
    : ISkillCardSelectionGenerator
{
    /// <summary>
    /// The values index the columns of RarityWeights, so both orders must agree.
    /// </summary>
    enum SkillRarityBucket { Common, Rare, Epic }

    /// <summary>By slot, then by bucket.</summary>
    static readonly float[][] RarityWeights = [[0.3f, 0.4f, 0.3f], [0.2f, 0.5f, 0.3f], [0.1f, 0.25f, 0.65f]];

    readonly List<ISkillCardDefinition> _pickHistory = [.. lastPickHistory];
    /// <summary>
    /// Null until the first take-all draw; ordinary draws leave it as it is.
    /// </summary>
    string? _lastTakeAllType;

    public List<ISkillCardDefinition> GetAllAvailableSkills() => pool.AvailableById();

    public int GetSkillCardPrice(ISkillCardDefinition skillCardDefinition) => pool.GetPrice(skillCardDefinition);

    public string? GetTakeAllTypeForRV() => _lastTakeAllType;

    public List<ISkillCardDefinition> GetSelectingSkills(bool isSelectingAllSkillsForRV)
    {
        var offer = isSelectingAllSkillsForRV ? GetAllSkillsForRV() : GetDefaultSelectingSkills();
        SaveSelectionHistory(offer);
        return offer;
    }

    List<ISkillCardDefinition> GetDefaultSelectingSkills()
    {
        List<ISkillCardDefinition> offer = [];
        var instantSlot = random.Next(OfferSize);
        Pick(offer, AffordableForSlot(offer, 0, ref instantSlot));
        PickAndForgetWhenExhausted(offer, AffordableForSlot(offer, 1, ref instantSlot));
        Fill(offer, pool.Affordable, OfferSize - 1);

        // Slot 2 holds the instant preference if it was drawn for it or if the earlier slots
        // passed it on.
        var third = Fitting(offer, pool.Unaffordable, onlyInstant: instantSlot == 2);
        if (third.Count == 0 || random.Value() <= 0.5f) third = Fitting(offer, pool.Worthwhile, onlyInstant: instantSlot == 2);
        PickAndForgetWhenExhausted(offer, third);

        // The history may have been cleared just now, so cards of the last offer can return here
        // rather than leave a slot empty.
        Fill(offer, pool.Affordable, OfferSize);
        Fill(offer, pool.Unaffordable, OfferSize);
        return offer;
    }

    List<ISkillCardDefinition> GetAllSkillsForRV()
    {
        var trace = new StringBuilder();
        var offer = takeAllStrategy.GetSkillsForTakeAll(new TakeAllContext(pool, pickedCards, trace), out _lastTakeAllType);
        log.Info($"Take-all offer: {trace}");
        return offer;
    }

    // A slot that finds no instant card hands the attempt on to the next.
    List<ISkillCardDefinition> AffordableForSlot(List<ISkillCardDefinition> offer, int slot, ref int instantSlot)
    {
        if (instantSlot == slot)
        {
            if (Fitting(offer, pool.Affordable, onlyInstant: true) is [_, ..] instants) return instants;
            instantSlot++;
        }

        return Fitting(offer, pool.Affordable);
    }

    void Fill(List<ISkillCardDefinition> offer, IEnumerable<ISkillCardDefinition> cards, int size)
    {
        // Counts attempts instead of waiting for a full offer, since Pick adds nothing when no
        // card fits.
        for (var missing = size - offer.Count; missing > 0; missing--) Pick(offer, Fitting(offer, cards));
    }

    void PickAndForgetWhenExhausted(List<ISkillCardDefinition> offer, List<ISkillCardDefinition> cards)
    {
        Pick(offer, cards);
        // One candidate or none means that the history leaves too little choice; clearing it lets
        // later Fitting calls consider the last offer's cards again.
        if (cards.Count <= 1) _pickHistory.Clear();
    }

    void Pick(List<ISkillCardDefinition> offer, List<ISkillCardDefinition> cards)
    {
        // The number of cards already offered is the slot. The third draw uses the last row: if
        // only rare and epic cards fit, their buckets weigh 0.25 and 0.65, and the card is then
        // drawn from within the chosen bucket.
        var weights = RarityWeights[Math.Min(offer.Count, RarityWeights.Length - 1)];
        var buckets = new WeightedList<List<ISkillCardDefinition>>();
        foreach (var bucket in cards.GroupBy(GetRarityBucket)) buckets.Add([.. bucket], weights[(int)bucket.Key]);
        if (buckets.Pick(random) is { } picked) offer.Add(random.Pick(picked));
    }

    List<ISkillCardDefinition> Fitting(List<ISkillCardDefinition> offer, IEnumerable<ISkillCardDefinition> cards,
        bool onlyInstant = false) =>
    [
        .. cards.Where(card => !offer.Contains(card) && !_pickHistory.Contains(card))
            .Where(card => !onlyInstant || card.IsInstantSkill())
            .Where(card => !IsUtility(card) || !offer.Exists(IsUtility)),
    ];

    void SaveSelectionHistory(List<ISkillCardDefinition> offer)
    {
        // An empty history takes the whole offer; otherwise entries are overwritten slot by slot
        // and the list keeps its length.
        if (_pickHistory.Count == 0) _pickHistory.AddRange(offer);
        for (var i = 0; i < Math.Min(offer.Count, _pickHistory.Count); i++) _pickHistory[i] = offer[i];
    }

    static bool IsUtility(ISkillCardDefinition card) => card.GetSkillCategory() == SkillCategory.Utility;

    /// <summary>
    /// Rarity types other than Common and Rare share the Epic weight.
    /// </summary>
    static SkillRarityBucket GetRarityBucket(ISkillCardDefinition card) => card.GetRarityData().GetRarityType() switch
    {
        SkillRarityType.Common => SkillRarityBucket.Common,
        SkillRarityType.Rare => SkillRarityBucket.Rare,
        _ => SkillRarityBucket.Epic,
    };
}
