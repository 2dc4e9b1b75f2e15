/*
 * Prices a card by the number of actions the stats call for and can pay for, then hands that
 * number to the opponent's stats when the card is applied. GetPantheonPrice must run before the
 * pick, as it stores the number that ApplySkillCardBonus reads.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>The price that was shown last fixes how many actions the bought card performs.</summary>
public sealed class PantheonAttributeSkillCardWithVariablePriceBehaviour(IBattleWithSkillCards battleService, ILog log)
    : PantheonAttributeSkillCardBehaviour(battleService, log)
{
    readonly Dictionary<string, int> _cachedActionsToApply = [];

    public override int GetPantheonPrice(ISkillCardServiceItem item)
    {
        var card = Card(item);
        var price = card.GetPantheonPrice();
        var actions = Read(card.PriceMultiplierStatAttribute, card.CheckPriceMultiplierOnOpponent);
        // Whole division drops the rest, and a price below 1 gives 0 instead of dividing by zero.
        // With price 3, multiplier 5 and limiter 10, 3 actions are affordable and the card costs
        // 9.
        var affordable = price < 1 ? 0 : Read(card.PriceLimiterStatAttribute, card.CheckPriceLimitOnOpponent) / price;
        if (actions >= 1) actions = Math.Min(actions, affordable);

        _cachedActionsToApply[card.Id] = actions;
        return actions * price;
    }

    protected override void ApplySkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        var card = Card(item);
        if (card.ActionsToApplyStatAttribute is { } actions)
        {
            var source = actions.GetDefinitionId();
            // The source is the attribute's own id, so a new number replaces the last one instead
            // of adding to it.
            OpponentUnitBehaviour.Stats.RemoveAllModifiersFromSource(actions, source);
            OpponentUnitBehaviour.Stats.AddModifier(actions, _cachedActionsToApply.GetValueOrDefault(card.Id), StatModType.Flat, source);
        }

        base.ApplySkillCardBonus(unit, item);
    }

    static PantheonAttributeSkillCardWithVariablePrice Card(ISkillCardServiceItem item) =>
        (PantheonAttributeSkillCardWithVariablePrice)item.GetDefinition();

    int Read(StatAttribute attribute, bool onOpponent) =>
        (int)(onOpponent ? OpponentUnitBehaviour : PlayerUnitBehaviour).GetStat(attribute);
}
