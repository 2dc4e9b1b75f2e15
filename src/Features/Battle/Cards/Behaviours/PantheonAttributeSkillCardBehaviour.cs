/*
 * Applies a card's modifiers to the acting unit and to its opponent, and removes them again on
 * Deactivate. InitializeForPantheon has to run before the other calls, since the prerequisites and
 * both bonus methods read the opponent's stats.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>A league card changes both sides, and its latest pick can be taken back.</summary>
public class PantheonAttributeSkillCardBehaviour(IBattleWithSkillCards battleService, ILog log) : SkillCardBehaviour(battleService, log)
{
    protected UnitBehaviour PlayerUnitBehaviour { get; private set; }

    protected UnitBehaviour OpponentUnitBehaviour { get; private set; }

    public void InitializeForPantheon(UnitBehaviour player, UnitBehaviour opponent) =>
        (PlayerUnitBehaviour, OpponentUnitBehaviour) = (player, opponent);

    /// <summary>
    /// Both sides must meet their own list of conditions; the opponent is looked at only when the
    /// first two tests pass.
    /// </summary>
    public override bool CanActivate(UnitBehaviour unit, ISkillCardServiceItem item) => HasPicksLeft(item)
        && CheckPrerequisites(Card(item).GetPrerequisiteAttributes(), unit.Stats)
        && CheckPrerequisites(Card(item).PrerequisiteAttributesOnOpponent, OpponentUnitBehaviour.Stats);

    public override void Activate(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        ActivateWithoutParticles(unit, item);
        SpawnParticles(unit, Card(item).BuffParticles);
    }

    public override void Deactivate(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        // The bonus goes before the pick is revoked, because the modifiers are found by a source
        // built from the current pick count. Revoking first could make the search look for another
        // pick's source.
        RemoveSkillCardBonus(unit, item);
        Battle.RevokeSkill(item.GetDefinition());
    }

    protected override void ApplySkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        var card = Card(item);
        ApplyStatModifier(unit, card, card.PantheonMetaStatsBonus.CreateAttributeStatModifiersForSelf(card.Id));
        ApplyStatModifier(OpponentUnitBehaviour, card, card.PantheonMetaStatsBonus.CreateAttributeStatModifiersForOpponent(card.Id));
        base.ApplySkillCardBonus(unit, item);
    }

    protected override void RemoveSkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        var card = Card(item);
        // The modifiers are built again only to learn which attributes to search; their values
        // play no part in the removal.
        RemoveStatModifier(unit, card, card.PantheonMetaStatsBonus.CreateAttributeStatModifiersForSelf(card.Id));
        RemoveStatModifier(OpponentUnitBehaviour, card, card.PantheonMetaStatsBonus.CreateAttributeStatModifiersForOpponent(card.Id));
        base.RemoveSkillCardBonus(unit, item);
    }

    static PantheonAttributeSkillCard Card(ISkillCardServiceItem item) => (PantheonAttributeSkillCard)item.GetDefinition();
}
