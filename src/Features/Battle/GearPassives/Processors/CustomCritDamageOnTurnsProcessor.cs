namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Critical damage grows with every turn of a fight.</summary>
public sealed class CustomCritDamageOnTurnsProcessor : GrowWithTurnsProcessor
{
    StatAttribute critDamageIncreaseStatAttribute;

    protected override StatAttribute Stat => SA.CritDamage;

    protected override StatAttribute Increase => critDamageIncreaseStatAttribute;
}
