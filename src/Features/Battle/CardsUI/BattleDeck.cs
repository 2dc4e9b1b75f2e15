using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Cards;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>What the cards' screens need to know of the cards that the player has picked in a battle.</summary>
public sealed class BattleDeck(
    DefinitionLibrary library,
    SkillCardBehaviourHandler handler,
    ISkillCardService skillCards,
    ICardUpgradeService cardUpgrades,
    ILocalizationService localization)
{
    const string RepeatColor = "#B86A12";

    /// <summary>What the flat defence in a card's text is multiplied by in this battle.</summary>
    public static BigFloat GetDefenseFactor(IBattleWithSkillCards battle) =>
        BigFloat.RoundToInt(battle.GetStatScalersForSkillCards().HealthScaler);

    /// <summary>Each card once, in the order of their first pick.</summary>
    public List<ISkillCardDefinition> GetCards(IBattleWithSkillCards battle) =>
    [
        .. battle.GetAcquiredSkillCardIds()
            .Select(id => library.All<SkillBase>().FirstOrDefault(card => card.GetDefinitionId() == id))
            .OfType<SkillBase>()
            .Where(card => !card.IsHiddenSkill()),
    ];

    /// <summary>Each card as often as it was picked.</summary>
    public List<ISkillCardDefinition> GetPicks(IBattleWithSkillCards battle) =>
        [.. GetCards(battle).SelectMany(card => Enumerable.Repeat(card, Math.Max(1, battle.GetSkillActivationCount(card))))];

    /// <summary>The card at its level in this battle, or in the collection when the battle has not dealt it.</summary>
    public ISkillCardServiceItem GetItem(ISkillCardDefinition card) =>
        handler.GetSkillCardItem(card) ?? skillCards.GetServiceItem(card, cardUpgrades.GetServiceItem(card.GetDefinitionId())?.Level ?? 0);

    public int GetLevel(ISkillCardDefinition card) => GetItem(card).GetLevel();

    /// <summary>The title and text of a card's tooltip.</summary>
    public (string Name, string Text) Describe(ISkillCardDefinition card, int picks = 1)
    {
        var text = handler.GetFullDescription(card);
        return (card.GetName(localization), picks < 2 ? text : $"{text}<br><color={RepeatColor}>(X{picks})</color>");
    }
}
