namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Each wave won may raise critical damage by a share of itself, for the rest of the battle.</summary>
public sealed class CritDamageOnWaveEndChanceProcessor : GearProcessor
{
    StatAttribute chanceStatAttribute;
    StatAttribute critDamageGainStatAttribute;
    StatAttribute stacksStatAttribute;

    string Source => critDamageGainStatAttribute.GetDefinitionId();

    protected override void OnUnitInitialize()
    {
        if (Value(chanceStatAttribute) <= 0) return;

        Listen.WaveEnd(OnWaveEnd);
        Reapply();
    }

    void OnWaveEnd()
    {
        if (!Rolls(Value(chanceStatAttribute))) return;

        Stats.AddModifier(stacksStatAttribute, 1, StatModType.Flat, Source);
        Reapply();
        Feedback.Play(GearCues.Power);
    }

    void Reapply() =>
        SetBonus(SA.CritDamage, Source, Value(critDamageGainStatAttribute) * (int)Value(stacksStatAttribute), StatModType.PercentAdd);
}
