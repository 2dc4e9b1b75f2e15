/*
 * Routes each question or action about a card to the behaviour for its kind. A call first finds
 * the card's service item by definition id in the battle's dictionary, then GetSkillCardBehaviour
 * chooses the behaviour by the definition's type, and that behaviour does the work with the item.
 * SetSkillCardsServiceItems must run before cards are used, because until then the dictionary is
 * empty and each lookup fails. A failed lookup is logged and answered with false, int.MaxValue, an
 * empty text, null or no action, depending on the method.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.SkillCards.ISkillCardServiceItem;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Answers every question about the cards of one battle and plays them, each through the behaviour of its kind.</summary>
public sealed class SkillCardBehaviourHandler(IBattleWithSkillCards battleService, ILog log)
{
    /// <summary>
    /// One behaviour serves all cards of its kind; the card's item, and the unit where one is
    /// needed, come with each call.
    /// </summary>
    readonly AttributeSkillCardBehaviour _attribute = new(battleService, log);
    readonly HealSkillCardBehaviour _heal = new(battleService, log);
    readonly HealTargetsCardBehaviour _healTargets = new(battleService, log);
    readonly ZorivMergeInToBigSkeletonSkillCardBehaviour _zorivMerge = new(battleService, log);
    readonly PantheonAttributeSkillCardBehaviour _pantheon = new(battleService, log);
    readonly PantheonAttributeSkillCardWithVariablePriceBehaviour _pantheonVariablePrice = new(battleService, log);

    IReadOnlyDictionary<string, ISkillCardServiceItem> _skillCardServiceItems = new Dictionary<string, ISkillCardServiceItem>();

    /// <summary>
    /// Only these two behaviours are given both units up front; the others get a unit with the call
    /// that needs one.
    /// </summary>
    public void InitializeForPantheon(UnitBehaviour playerUnitBehaviour, UnitBehaviour opponentUnitBehaviour)
    {
        _pantheon.InitializeForPantheon(playerUnitBehaviour, opponentUnitBehaviour);
        _pantheonVariablePrice.InitializeForPantheon(playerUnitBehaviour, opponentUnitBehaviour);
    }

    /// <summary>Every card that the battle may offer or apply, at the player's levels.</summary>
    public void SetSkillCardsServiceItems(IReadOnlyDictionary<string, ISkillCardServiceItem> items) => _skillCardServiceItems = items;

    /// <summary>A card that another device's progress unlocks during the battle waits for the next one.</summary>
    public bool IsOfThisBattle(ISkillCardDefinition definition) => _skillCardServiceItems.ContainsKey(definition.GetDefinitionId());

    /// <summary>
    /// A card without an item counts as not activatable, which also keeps it out of the pool's
    /// Available cards.
    /// </summary>
    public bool CanActivate(UnitBehaviour unit, ISkillCardDefinition definition) =>
        TryGetSkillCardItem(definition, out var item) && GetSkillCardBehaviour(definition).CanActivate(unit, item);

    /// <summary>False for a card that is too cheap to interest a player with so many balls.</summary>
    public bool IsPotentialPriceIsSufficient(ISkillCardDefinition definition) =>
        TryGetSkillCardItem(definition, out var item) && GetSkillCardBehaviour(definition).IsPotentialPriceInSufficient(item);

    /// <summary>The price of the next pick, before the hero's discount.</summary>
    public int GetPrice(ISkillCardDefinition definition) =>
        TryGetSkillCardItem(definition, out var item) ? GetSkillCardBehaviour(definition).GetPrice(item) : int.MaxValue;

    /// <summary>
    /// As in GetPrice, int.MaxValue stands for a card that cannot be bought.
    /// SkillCardPrice.Discounted recognizes that value and returns it unchanged, so a discount
    /// never brings such a card within reach.
    /// </summary>
    public int GetPantheonPrice(ISkillCardDefinition definition) =>
        TryGetSkillCardItem(definition, out var item) ? GetSkillCardBehaviour(definition).GetPantheonPrice(item) : int.MaxValue;

    public string GetShortDescription(ISkillCardDefinition definition) => GetDescription(definition, DescriptionType.MainAndSecondary);

    public string GetFullDescription(ISkillCardDefinition definition) => GetDescription(definition, DescriptionType.Full);

    /// <summary>
    /// Does not ask CanActivate; callers check that beforehand. A card without an item leaves the
    /// unit untouched, and only the log tells of it.
    /// </summary>
    public void Activate(UnitBehaviour unit, ISkillCardDefinition definition)
    {
        if (TryGetSkillCardItem(definition, out var item)) GetSkillCardBehaviour(definition).Activate(unit, item);
    }

    public void ActivateWithoutParticles(UnitBehaviour unit, ISkillCardDefinition definition)
    {
        if (TryGetSkillCardItem(definition, out var item)) GetSkillCardBehaviour(definition).ActivateWithoutParticles(unit, item);
    }

    public void Deactivate(UnitBehaviour unit, ISkillCardDefinition definition)
    {
        if (TryGetSkillCardItem(definition, out var item)) GetSkillCardBehaviour(definition).Deactivate(unit, item);
    }

    /// <summary>For a resumed battle, whose saved stats already hold the cards' modifiers.</summary>
    public void RespawnPassivesFromAcquiredCards(UnitBehaviour unit)
    {
        // Only attribute cards have passives to restore here. Calling Activate instead would add
        // the modifiers that the saved stats already hold a second time.
        foreach (var id in battleService.GetAcquiredSkillCardIds())
        {
            // Reads the dictionary directly, so an id without an item is skipped with no error in
            // the log.
            if (_skillCardServiceItems.GetValueOrDefault(id)?.GetDefinition() is AttributeSkillCard card)
                AttributeSkillCardBehaviour.AddPassives(unit, card);
        }
    }

    /// <summary>Takes back what all picks of these cards added to the hero's stats.</summary>
    public void RemoveSkillsStatModifiers(IReadOnlyList<string> removedSkillCards)
    {
        // Both loops run over array copies, because removing modifiers changes the collection that
        // is being read.
        foreach (var stat in battleService.GetPlayerUnitWithStats().StatsContainer.Stats.ToArray())
        {
            foreach (var source in stat.StatModifiers.Select(modifier => modifier.SourceID).ToArray())
            {
                // Several modifiers can share a source, so the same one may come up again; the
                // first removal has then already taken them all.
                if (removedSkillCards.Any(id => SkillCardSource.IsOfCard(source, id))) stat.RemoveAllModifiersFromSource(source);
            }
        }
    }

    /// <summary>
    /// For callers that can go on without an item, such as BattleDeck.GetItem, which falls back to
    /// the collection's level on null. A miss is logged twice, once by the lookup and once here.
    /// </summary>
    public ISkillCardServiceItem? GetSkillCardItem(ISkillCardDefinition definition)
    {
        if (TryGetSkillCardItem(definition, out var item)) return item;

        log.Error($"SkillCardBehaviourHandler: GetSkillCardItem is null for skillCardId: {definition?.GetDefinitionId()}");
        return null;
    }

    /// <summary>
    /// The common gate before a behaviour is chosen: true guarantees an item that is not null. A
    /// null definition, an unknown id and an id stored with a null item all give false and an error
    /// in the log.
    /// </summary>
    public bool TryGetSkillCardItem(ISkillCardDefinition? definition, [NotNullWhen(true)] out ISkillCardServiceItem? item)
    {
        item = definition == null ? null : _skillCardServiceItems.GetValueOrDefault(definition.GetDefinitionId());
        if (item != null) return true;

        log.Error(definition == null
            ? "[SkillCardBehaviourHandler] Skill card definition is null."
            : $"[SkillCardBehaviourHandler] FATAL: missing skill card service item for '{definition.GetDefinitionId()}'. "
              + "This usually means the card selection flow resolved a card definition that was not preloaded into the battle service "
              + "items cache.");
        return false;
    }

    /// <summary>
    /// Arms are tried from the top, so a kind that derives from another must stand above it. A new
    /// kind of card needs a behaviour field and an arm here; without them it throws as soon as a
    /// card of that kind has an item and is used.
    /// </summary>
    SkillCardBehaviour GetSkillCardBehaviour(ISkillCardDefinition definition) => definition switch
    {
        AttributeSkillCard => _attribute,
        HealSkillCard => _heal,
        HealTargetsSkillCard => _healTargets,
        ZorivMergeInToBigSkeletonSkillCard => _zorivMerge,
        PantheonAttributeSkillCardWithVariablePrice => _pantheonVariablePrice,
        PantheonAttributeSkillCard => _pantheon,
        _ => throw new NotImplementedException($"Cards of the kind {definition.GetType().Name} have no behaviour in battle."),
    };

    /// <summary>
    /// An empty string rather than null for a missing item, so callers can build on the text
    /// without a check.
    /// </summary>
    string GetDescription(ISkillCardDefinition definition, DescriptionType type) =>
        TryGetSkillCardItem(definition, out var item) ? GetSkillCardBehaviour(definition).GetDescription(item, type) : "";
}
