namespace Brimvale.Common.MetaStats;

/// <summary>What a chapter's difficulty multiplies the values of units and cards by.</summary>
public record struct StatScalers(BigFloat HealthScaler, BigFloat AttackScaler, BigFloat ArmorScaler);
