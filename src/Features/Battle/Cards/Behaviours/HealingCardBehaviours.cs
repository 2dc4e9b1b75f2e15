/*
 * Restores health to a list of patients that each subclass supplies through GetPatients. The base
 * class decides on the offer, heals by a share of maximum health and plays particles on the
 * patients. It skips the pick record that other cards make, and its fixed price follows from that.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Heals at once. Such a card never joins the picked ones, so its price never grows, and it is never too cheap to offer.</summary>
public abstract class HealingCardBehaviour(IBattleWithSkillCards battleService, ILog log) : SkillCardBehaviour(battleService, log)
{
    /// <summary>
    /// A patient with 1000 maximum health counts as hurt at 590 but not at 610.
    /// </summary>
    const float OfferedBelowHealth = 0.6f;

    /// <summary>
    /// One hurt patient is enough; an empty list gives false, so the card is not offered.
    /// </summary>
    public override bool CanActivate(UnitBehaviour unit, ISkillCardServiceItem item) =>
        GetPatients(unit).Any(patient => patient.GetHealth() < patient.GetMaxHealth() * OfferedBelowHealth);

    public override void Activate(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        ActivateWithoutParticles(unit, item);
        foreach (var patient in GetPatients(unit))
        {
            // Patients without a unit behaviour are healed all the same but show no particles.
            if (patient.TryGetUnitBehaviour(out var healed)) SpawnParticles(healed, Card(item).BuffParticles);
        }
    }

    /// <summary>
    /// Leaves out AcquireSkill, which the base method calls first, so this pick is not recorded.
    /// </summary>
    public override void ActivateWithoutParticles(UnitBehaviour unit, ISkillCardServiceItem item) => ApplySkillCardBonus(unit, item);

    public override int GetPrice(ISkillCardServiceItem item) => item.GetPrice(0);

    public override bool IsPotentialPriceInSufficient(ISkillCardServiceItem item) => true;

    protected abstract IReadOnlyList<AttackableBehaviour> GetPatients(UnitBehaviour unit);

    protected override void ApplySkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        var percent = Card(item).GetHealPercent(item.GetStarLevel());
        foreach (var patient in GetPatients(unit))
        {
            // At 20 percent, a patient with 500 maximum health is given 100, before health
            // efficiency is applied.
            patient.AddHealth(patient.GetMaxHealth() * percent / 100, showText: false, applyHealthEfficiency: true);
        }

        base.ApplySkillCardBonus(unit, item);
    }

    static HealingSkillCard Card(ISkillCardServiceItem item) => (HealingSkillCard)item.GetDefinition();
}

/// <summary>Heals the hero.</summary>
public sealed class HealSkillCardBehaviour(IBattleWithSkillCards battleService, ILog log) : HealingCardBehaviour(battleService, log)
{
    protected override IReadOnlyList<AttackableBehaviour> GetPatients(UnitBehaviour unit) => [unit.GetAttackable()];
}

/// <summary>Heals those whom the hero's kit names, and is never offered to a hero who names nobody.</summary>
public sealed class HealTargetsCardBehaviour(IBattleWithSkillCards battleService, ILog log) : HealingCardBehaviour(battleService, log)
{
    /// <summary>
    /// The null test must come first, because the base method calls GetPatients, which throws
    /// without a provider.
    /// </summary>
    public override bool CanActivate(UnitBehaviour unit, ISkillCardServiceItem item) =>
        unit.HealTargetsProvider != null && base.CanActivate(unit, item);

    protected override IReadOnlyList<AttackableBehaviour> GetPatients(UnitBehaviour unit) =>
        unit.HealTargetsProvider?.GetTargets() ?? throw new InvalidOperationException("Targets provider is not set");
}
