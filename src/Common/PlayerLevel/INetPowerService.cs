namespace Brimvale.Common.PlayerLevel;

/// <summary>The power of stats, raised for what gear and pets do beyond stats and divided by the hero's coefficient.</summary>
public interface INetPowerService
{
    BigFloat GetNetPowerUsingPlayerSave(RuntimeStatsContainer heroStats, EStatsValueType statsValueType, string? heroDefinitionId,
        EHeroCoefficientSet coefficientSet, float forcedHeroCoefficient);

    BigFloat GetNetPowerFromRequest(NetPowerRequest request);
}

public enum ENetPowerAggregationMode { Sum, Product }

public interface INetPowerConfig
{
    float MainChaptersMultiplier { get; }
    IReadOnlyList<float> GearCoefficients { get; }
    IReadOnlyList<float> SGearCoefficients { get; }
    IReadOnlyList<float> PetCoefficients { get; }
    ENetPowerAggregationMode AggregationMode { get; }
    float DefaultHeroCoefficient { get; }

    /// <summary>Gives the default coefficient when it answers no.</summary>
    bool TryGetHeroCoefficient(EHeroCoefficientSet coefficientSet, string? heroDefinitionId, out float coefficient);
}
