/*
 * Holds the rules that kinds of card share: price, offer, pick limit, prerequisites and the stat
 * modifiers of a pick. Activation runs from Activate to ActivateWithoutParticles, which records
 * the pick and then calls ApplySkillCardBonus, the step that subclasses extend. Modifiers are
 * tagged with the card and its current pick count, so the battle's record and the unit's stats
 * have to change in a fixed order. Subclasses that can undo a pick override Deactivate and use the
 * matching removal methods.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>What one kind of card costs, when it may be picked and what it then does.</summary>
public abstract class SkillCardBehaviour(IBattleWithSkillCards battleService, ILog log)
{
    /// <summary>With more balls than the first number, cards below the second are not worth an offer.</summary>
    static readonly (int Balls, int Price)[] LeastPrices = [(500, 200), (200, 50)];

    protected IBattleWithSkillCards Battle => battleService;

    public abstract bool CanActivate(UnitBehaviour unit, ISkillCardServiceItem item);

    public virtual void Activate(UnitBehaviour unit, ISkillCardServiceItem item) => ActivateWithoutParticles(unit, item);

    public virtual void ActivateWithoutParticles(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        // Must come before the bonus, whose modifiers take their source from the pick count.
        Battle.AcquireSkill(item.GetDefinition());
        ApplySkillCardBonus(unit, item);
    }

    /// <summary>
    /// Changes nothing unless overridden; the pick and its modifiers stay.
    /// </summary>
    public virtual void Deactivate(UnitBehaviour unit, ISkillCardServiceItem item) =>
        log.Error($"Skill Card with id: {item.GetDefinition().GetDefinitionId()}, doesn't support deactivation");

    public virtual int GetPrice(ISkillCardServiceItem item) => item.GetPrice(GetSkillPickCount(item.GetDefinition()));

    public virtual int GetPantheonPrice(ISkillCardServiceItem item) => item.GetPantheonPrice();

    /// <summary>True when the card is dear enough to be worth an offer.</summary>
    public virtual bool IsPotentialPriceInSufficient(ISkillCardServiceItem item)
    {
        var price = SkillCardPrice.Discounted(GetPrice(item), Battle.GetPlayerUnitWithStats().StatsContainer);
        // All rows must hold: with 600 balls the discounted price must be at least 200, with 300
        // balls at least 50, and with 200 or fewer any price will do.
        return LeastPrices.All(least => Battle.GetExperienceBalls() <= least.Balls || price >= least.Price);
    }

    public string GetDescription(ISkillCardServiceItem item, ISkillCardServiceItem.DescriptionType descriptionType) =>
        item.GetDescription(descriptionType, null, BigFloat.RoundToInt(Battle.GetStatScalersForSkillCards().HealthScaler));

    /// <summary>Adds what the card's stars give; each kind adds its own effect first.</summary>
    protected virtual void ApplySkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item) =>
        ApplyStatModifier(unit, item.GetDefinition(), GetUpgradeLevelStatsModifiers(item));

    protected virtual void RemoveSkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item) =>
        RemoveStatModifier(unit, item.GetDefinition(), GetUpgradeLevelStatsModifiers(item));

    /// <summary>
    /// A card without a limit passes at once; otherwise a maximum of 3 allows a pick at counts 0 to
    /// 2.
    /// </summary>
    protected bool HasPicksLeft(ISkillCardServiceItem item) =>
        !item.GetDefinition().HasLimitedActivations() || GetSkillPickCount(item.GetDefinition()) < item.GetMaxActivationsCount();

    /// <summary>
    /// An empty list of conditions counts as met.
    /// </summary>
    protected static bool CheckPrerequisites(IEnumerable<Precondition> preconditions, RuntimeStatsContainer stats) =>
        preconditions.All(precondition => precondition.IsMetBy(stats[precondition.Attribute]));

    /// <summary>All that one pick adds to a stat becomes one modifier of each type.</summary>
    protected void ApplyStatModifier(UnitBehaviour unit, ISkillCardDefinition definition, IEnumerable<MetaStatModifier> modifiers)
    {
        // The loop changes the modifier objects themselves, so callers must pass ones made for
        // this pick. A reused defence amount would be scaled a second time.
        foreach (var (attribute, modifier, _) in modifiers)
        {
            var isAmount = modifier.Type is not (StatModType.PercentAdd or StatModType.PercentMult);
            // A healing amount is a percentage of maximum health paid out at once: 20 on a unit
            // with 500 gives 100 before efficiency. It leaves no modifier behind, whereas
            // percentage types of the same attribute are added to the stats as usual.
            if (isAmount && attribute == SA.Heal)
            {
                unit.GetAttackable().AddHealth(unit.GetMaxHealth() * modifier.Value / 100, showText: true, applyHealthEfficiency: true);
                continue;
            }

            // Defence only means something against the chapter's health, so it grows with it.
            if (isAmount && attribute == SA.Defense) modifier.Value *= Battle.GetStatScalersForSkillCards().HealthScaler;
            // Overwrites whatever source the modifier was created with, so that RemoveStatModifier
            // can find it.
            modifier.SourceID = SourceOfLatestPick(definition);
            unit.Stats.AddModifier(attribute, modifier, shouldMerge: true);
        }
    }

    protected void RemoveStatModifier(UnitBehaviour unit, ISkillCardDefinition definition, IEnumerable<MetaStatModifier> modifiers)
    {
        // Only the attribute and the latest pick's source matter here, so modifiers stored under
        // other sources stay.
        foreach (var modifier in modifiers) unit.Stats.RemoveAllModifiersFromSource(modifier.StatAttribute, SourceOfLatestPick(definition));
    }

    protected static void SpawnParticles(UnitBehaviour unit, string buffParticles)
    {
        // An empty name means that the card has no particles.
        if (buffParticles.Length > 0) unit.World.Effects.Play(buffParticles, unit.Animation.Character);
    }

    static List<MetaStatModifier> GetUpgradeLevelStatsModifiers(ISkillCardServiceItem item) => item.GetDefinition().GetCardUpgrades()
        .GenerateLevelStatsModifiers(item.GetLevel(), item.GetDefinition().GetDefinitionId(), item.GetStarsLevels());

    int GetSkillPickCount(ISkillCardDefinition definition) => Battle.GetSkillActivationCount(definition);

    /// <summary>
    /// Reads the count at the time of the call, so it has to be used after a pick is acquired and
    /// before it is revoked.
    /// </summary>
    string SourceOfLatestPick(ISkillCardDefinition definition) =>
        SkillCardSource.Of(definition.GetDefinitionId(), GetSkillPickCount(definition));
}
