namespace Brimvale.Features.Battle.HeroKits.Companions;

/// <summary>A kind of companion, and its shares of its hero's attack and health.</summary>
public sealed class UnitDescriptionWithHealthAndDamageModifiers
{
    public UnitDefinition UnitDefinition;
    public float attackPercent = 0.5f;
    public float hpPercent = 0.5f;
}
