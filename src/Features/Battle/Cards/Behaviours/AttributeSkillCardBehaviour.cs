/*
 * Applies cards that change the hero's stats and may bring passives. Activate goes through the
 * base class, which records the pick and calls back into ApplySkillCardBonus, and then plays the
 * particles.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Every pick adds the card's modifiers; the first also adds its passives.</summary>
public sealed class AttributeSkillCardBehaviour(IBattleWithSkillCards battleService, ILog log) : SkillCardBehaviour(battleService, log)
{
    public static void AddPassives(UnitBehaviour unit, AttributeSkillCard card)
    {
        // The source holds the card and the passive's index but no pick count, so it is the same
        // at every pick.
        foreach (var (index, passive) in card.PassivePrefabs.Index()) unit.AddUnitPassive(passive, SkillCardSource.Of(card.Id, index));
    }

    public override bool CanActivate(UnitBehaviour unit, ISkillCardServiceItem item) =>
        HasPicksLeft(item) && CheckPrerequisites(Card(item).GetPrerequisiteAttributes(), unit.Stats);

    public override void Activate(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        ActivateWithoutParticles(unit, item);
        SpawnParticles(unit, Card(item).BuffParticles);
    }

    protected override void ApplySkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        var card = Card(item);
        AddPassives(unit, card);
        // These modifiers carry the card's id only until ApplyStatModifier replaces their source
        // with that of the latest pick.
        ApplyStatModifier(unit, card, card.MetaStatsBonus.CreateAttributeStatModifiers(card.Id));
        base.ApplySkillCardBonus(unit, item);
    }

    static AttributeSkillCard Card(ISkillCardServiceItem item) => (AttributeSkillCard)item.GetDefinition();
}
