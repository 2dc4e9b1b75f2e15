namespace Brimvale.Features.Battle.GearPassives;

/// <summary>A wave won may heal a share of maximum health.</summary>
public sealed class CustomHealOnWaveEndProcessor : GearProcessor
{
    StatAttribute chanceStatAttribute;
    StatAttribute percentStatAttribute;

    protected override void OnUnitInitialize() => Listen.WaveEnd(() =>
    {
        if (Rolls(Value(chanceStatAttribute)) && Attackable.GetHealth() < Attackable.GetMaxHealth()) Heal(Value(percentStatAttribute));
    });
}
