/*
 * Carries the inputs for INetPowerService.GetNetPowerFromRequest as plain values; the hero id and
 * the three item lists may be null.
 */
namespace Brimvale.Common.PlayerLevel;

public enum EStatsValueType { CurrentValue, BaseValue }

/// <summary>
/// None is the zero value, so a default request names no coefficient set.
/// </summary>
public enum EHeroCoefficientSet { None, MainChapters }

/// <summary>Everything that goes into a hero's power.</summary>
public readonly record struct NetPowerRequest(RuntimeStatsContainer Stats, EStatsValueType StatsValueType,
    EHeroCoefficientSet CoefficientSet, float ForcedHeroCoefficient, string? HeroDefinitionId, IReadOnlyList<NetPowerGearInput>? Gear,
    IReadOnlyList<NetPowerSGearInput>? SGear, IReadOnlyList<NetPowerPetInput>? Pets);

public readonly record struct NetPowerGearInput(int RarityIndex, int Level);

public readonly record struct NetPowerSGearInput(int EnchantmentLevel);

public readonly record struct NetPowerPetInput(int RarityIndex);
