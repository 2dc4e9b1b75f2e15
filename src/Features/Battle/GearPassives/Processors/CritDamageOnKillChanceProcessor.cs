using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Each kill may raise critical damage by a share of itself, for the rest of the battle.</summary>
public sealed class CritDamageOnKillChanceProcessor : GearProcessor
{
    StatAttribute chanceStatAttribute;
    StatAttribute critDamageGainStatAttribute;

    protected override void OnUnitInitialize()
    {
        if (Value(chanceStatAttribute) > 0) Listen.Kill(OnKill);
    }

    void OnKill(AttackableBehaviour target)
    {
        if (!Rolls(Value(chanceStatAttribute))) return;

        var source = critDamageGainStatAttribute.GetDefinitionId();
        var stacks = Stats.Recall(source) + 1;
        Stats.Note(source, stacks);
        SetBonus(SA.CritDamage, source, Value(critDamageGainStatAttribute) * stacks, StatModType.PercentAdd);
        Feedback.Play(GearCues.Power);
    }
}
