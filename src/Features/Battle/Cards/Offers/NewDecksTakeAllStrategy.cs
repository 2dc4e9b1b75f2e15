/*
 * Builds a take-all offer from affordable cards in two stages. SelectSet first tries for a themed
 * set, either all epics or one family, and names the result; random affordable cards then fill the
 * slots still free. The methods share the list of selected cards, and FreeSlots is worked out from
 * it, so each step sees what earlier ones took. The list and log belong to one call at a time, so
 * calls on the same instance must not overlap.
 */
using System.Text;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Three epics that suit what the player has begun, or a set of one family; the rarest other cards fill the rest.</summary>
public sealed class NewDecksTakeAllStrategy(IRandom random) : ITakeAllStrategy
{
    const string ExcludedCardId = "ND All Or Nothing";
    const int CurrencyThresholdForCommon = 190;
    const int CurrencyThresholdForEpicStrategy = 300;
    const float EpicUltimateStrategyProbability = 0.3f;

    enum SelectionStrategy { EpicUltimate, SynergyEnabler }

    readonly List<ISkillCardDefinition> _selected = [];
    StringBuilder? _debugLog;

    int FreeSlots => SkillCardPool.OfferSize - _selected.Count;

    public List<ISkillCardDefinition> GetSkillsForTakeAll(TakeAllContext context, out string? takeAllType)
    {
        _debugLog = context.DebugLogBuilder;
        _selected.Clear();
        var affordable = context.Pool.Affordable.Where(card => card.GetDefinitionId() != ExcludedCardId).ToList();
        takeAllType = SelectSet(context, affordable);
        // Draws from the wider list, so utility and common cards that SelectSet left out can still
        // fill a gap.
        SelectAny(affordable);
        // Returns a copy, because the next call clears the shared list.
        return [.. _selected];
    }

    string SelectSet(TakeAllContext context, List<ISkillCardDefinition> affordable)
    {
        var balls = context.Pool.ExperienceBalls;
        // Common cards take part at 189 balls but not at 190.
        var available = affordable.FindAll(card => card.GetSkillCategory() != SkillCategory.Utility
            && (balls < CurrencyThresholdForCommon || Rarity(card) != SkillRarityType.Common));
        if (available.Count == 0)
        {
            Trace("Found no available cards");
            return "Default";
        }

        // Epics need both at least 300 balls and a draw below 0.3; every other case goes to the
        // family set.
        var wantsEpics = random.Value() < EpicUltimateStrategyProbability && balls >= CurrencyThresholdForEpicStrategy;
        var strategy = wantsEpics ? SelectionStrategy.EpicUltimate : SelectionStrategy.SynergyEnabler;
        Trace($"Pick All Strategy {strategy} with {available.Count} available cards");
        if (wantsEpics)
        {
            if (TryEpicUltimateStrategy(context, available)) return "PickAllGold";

            // A failed attempt may have picked some cards already, and these must not take slots
            // from the fallback.
            _selected.Clear();
            Trace("EpicUltimate failed, falling back to SynergyEnabler");
        }

        return $"Synergy_{TrySynergyEnablerStrategy(available)}";
    }

    bool TryEpicUltimateStrategy(TakeAllContext context, List<ISkillCardDefinition> available)
    {
        var epics = Found("epic", available.Where(IsEpic));
        if (epics.Count < FreeSlots)
        {
            Trace("Not enough available Epic cards");
            return false;
        }

        // Looks at cards the player already holds, not at those on offer. Without a list of picked
        // cards there are no families, and random epics are taken.
        var families = context.Pool.Cards.Where(card => context.AlreadyPickedSkillIds?.Contains(card.GetDefinitionId()) == true)
            .Select(PureGenerationFamily).Where(family => family != SkillFamily.None).Distinct().ToList();
        Trace($"Found {families.Count} pure generation families{string.Concat(families.Select(family => $" : {family}"))}");
        if (families.Count == 0)
        {
            Trace("No CardFamily with pure Generation cards - return 3 random Epic cards");
            SelectAny(epics);
        }
        else
        {
            SelectAny(Found("Trigger", epics.Where(card => families.Contains(TriggerFamily(card)))));
            // Generation cards of any family may fill up here, unlike the triggers above.
            if (FreeSlots > 0) SelectAny(Found("Generation", epics.Where(Generates)));
        }

        // Only a full set counts: one trigger and one generation epic leave a slot open, so the
        // caller drops both.
        return FreeSlots == 0;
    }

    /// <summary>A card that starts a family, one that profits from it and one more of it. Returns the family.</summary>
    SkillFamily TrySynergyEnablerStrategy(List<ISkillCardDefinition> available)
    {
        // Distinct gives each family the same chance, however many cards it has.
        var families = available.Select(PureGenerationFamily).Where(family => family != SkillFamily.None).Distinct().ToList();
        if (families.Count == 0)
        {
            Trace("Found no pure generation card for any family");
            FillRemainingSlots(available);
            return SkillFamily.None;
        }

        var family = random.Pick(families);
        Trace($"Selecting for family {family}");
        SelectOne("pure generation", available.Where(card => PureGenerationFamily(card) == family));
        SelectOne("trigger", available.Where(card => TriggerFamily(card) == family));
        // The general fill runs only when the family has no further card. If just the trigger was
        // missing, the open slot is left to the last step of GetSkillsForTakeAll.
        if (!SelectOne("other", available.Where(card => card.GetFamilyTypes().Exists(type => type.Family == family))))
            FillRemainingSlots(available);
        return family;
    }

    void FillRemainingSlots(List<ISkillCardDefinition> available)
    {
        Trace($"Selecting {FreeSlots} remaining cards : ");
        // Each group is shuffled by itself and used up before the next, so epics come before rares
        // and rares before the rest.
        SelectAny(Found("epic", available.Where(IsEpic)));
        if (FreeSlots > 0) SelectAny(Found("rare", available.Where(card => Rarity(card) == SkillRarityType.Rare)));
        if (FreeSlots > 0) SelectAny(Found("remaining", available));
        if (FreeSlots > 0) Trace("No remaining cards to be added");
    }

    bool SelectOne(string kind, IEnumerable<ISkillCardDefinition> cards)
    {
        // Except leaves out cards already selected, so none is offered twice.
        var candidates = cards.Except(_selected).ToList();
        if (candidates.Count == 0) return false;

        _selected.Add(random.Pick(candidates));
        Trace($"Found {kind} card '{_selected[^1].GetDefinitionId()}'");
        return true;
    }

    void SelectAny(List<ISkillCardDefinition> cards)
    {
        var candidates = cards.Except(_selected).ToList();
        random.Shuffle(candidates);
        // Adds no more than the free slots, and nothing when the set is full.
        _selected.AddRange(candidates.Take(FreeSlots));
    }

    List<ISkillCardDefinition> Found(string kind, IEnumerable<ISkillCardDefinition> cards)
    {
        var found = cards.Except(_selected).ToList();
        Trace($"Found {found.Count} {kind} cards");
        return found;
    }

    void Trace(string line) => _debugLog?.AppendLine(line);

    static SkillRarityType Rarity(ISkillCardDefinition card) => card.GetRarityData().GetRarityType();

    /// <summary>
    /// Rarities ranked above epic count as well.
    /// </summary>
    static bool IsEpic(ISkillCardDefinition card) => Rarity(card) >= SkillRarityType.Epic;

    static bool Generates(ISkillCardDefinition card) => card.GetFamilyTypes().Exists(type => type.EffectType == SkillEffectType.Generation);

    /// <summary>
    /// The card must have exactly one family entry, and that of the generation kind. One that
    /// generates for one family and triggers on another yields None.
    /// </summary>
    static SkillFamily PureGenerationFamily(ISkillCardDefinition card) =>
        card.GetFamilyTypes() is [{ EffectType: SkillEffectType.Generation } only] ? only.Family : SkillFamily.None;

    /// <summary>
    /// Uses the first trigger entry. None stands for no trigger and matches nothing, since callers
    /// drop it from their families.
    /// </summary>
    static SkillFamily TriggerFamily(ISkillCardDefinition card) =>
        card.GetFamilyTypes().Find(type => type.EffectType == SkillEffectType.Trigger)?.Family ?? SkillFamily.None;
}
