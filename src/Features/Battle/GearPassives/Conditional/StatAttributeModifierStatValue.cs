namespace Brimvale.Features.Battle.GearPassives;

/// <summary>A modifier whose size is a stat of the unit.</summary>
public sealed class StatAttributeModifierStatValue
{
    /// <summary>The stat that gets the modifier.</summary>
    public StatAttribute StatAttribute;

    public StatModType Type = StatModType.Flat;

    /// <summary>The stat whose value is the modifier's.</summary>
    public StatAttribute StatValue;
}
