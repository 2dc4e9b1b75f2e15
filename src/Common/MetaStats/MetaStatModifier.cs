namespace Brimvale.Common.MetaStats;

/// <summary>A permanent bonus to one stat; <paramref name="Id"/> names the card or perk that it comes from.</summary>
public sealed record MetaStatModifier(StatAttribute StatAttribute, StatModifier Modifier, string Id);
