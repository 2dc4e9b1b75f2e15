/*
 * Holds the coefficients that NetPowerService uses to weigh gear, pets and heroes. The coefficient
 * lists are read by position, so their order carries meaning. Hero coefficients are instead looked
 * up by set and hero id through TryGetHeroCoefficient.
 */
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Power;

public sealed class NetPowerConfig : Definition, INetPowerConfig
{
    /// <summary>
    /// The f suffix matters: 1 / 3 in integers would be 0.
    /// </summary>
    float _defaultHeroCoefficient = 1, _mainChaptersMultiplier = 1 / 3f;
    ENetPowerAggregationMode _aggregationMode;
    List<float> _gearCoefficients = [], _sGearCoefficients = [], _petCoefficients = [];
    List<HeroCoefficientSetEntry> _heroCoefficientSets = [];

    public float MainChaptersMultiplier => _mainChaptersMultiplier;
    public IReadOnlyList<float> GearCoefficients => _gearCoefficients;
    public IReadOnlyList<float> SGearCoefficients => _sGearCoefficients;
    public IReadOnlyList<float> PetCoefficients => _petCoefficients;
    public ENetPowerAggregationMode AggregationMode => _aggregationMode;
    public float DefaultHeroCoefficient => _defaultHeroCoefficient;

    public bool TryGetHeroCoefficient(EHeroCoefficientSet coefficientSet, string? heroDefinitionId, out float coefficient)
    {
        // The None set and an empty hero id skip the search. Sets of the same kind are joined in
        // list order and the last match wins, so entries of 1.2 and then 1.5 for one hero give
        // 1.5.
        var found = coefficientSet == EHeroCoefficientSet.None || string.IsNullOrEmpty(heroDefinitionId)
            ? null
            : _heroCoefficientSets.Where(set => set.CoefficientSet == coefficientSet).SelectMany(set => set.Entries)
                .LastOrDefault(entry => entry.HeroDefinitionId == heroDefinitionId);
        // The out value can be used even when the method returns false, because it then holds the
        // default coefficient.
        coefficient = found?.Coefficient ?? _defaultHeroCoefficient;
        return found != null;
    }

    public sealed class HeroCoefficientSetEntry
    {
        public EHeroCoefficientSet CoefficientSet { get; init; }
        public List<HeroCoefficientEntry> Entries { get; init; } = [];
    }

    public sealed class HeroCoefficientEntry
    {
        public string HeroDefinitionId { get; init; } = "";
        public float Coefficient { get; init; } = 1;
    }
}
