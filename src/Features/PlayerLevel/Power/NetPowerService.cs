/*
 * Computes net power as the power of difficulty-scaled stats, times a factor built from gear, S
 * gear and pets, divided by a hero coefficient. GetNetPowerUsingPlayerSave turns the equipped
 * items and pets into a request and passes it to GetNetPowerFromRequest, which callers can also
 * use with inputs of their own. The first request sorts, checks and caches the rarity definitions,
 * and throws if they don't fit the config.
 */
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Gear;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Power;

public sealed class NetPowerService(IDifficultySettingsService difficulty, INetPowerConfig config, IGearService gear,
    IPetsService? pets = null) : INetPowerService
{
    /// <summary>
    /// Floor for the divisor, so that a hero coefficient of zero or below can't divide by zero or
    /// turn the power negative.
    /// </summary>
    const float MIN_HERO_COEFFICIENT = 0.0001f;

    /// <summary>
    /// Position equals rarity index. It stays null when the checks throw, so the next request runs
    /// them again.
    /// </summary>
    IGearRarityDefinition[]? _gearRaritiesByIndex;

    public BigFloat GetNetPowerUsingPlayerSave(RuntimeStatsContainer heroStats, EStatsValueType statsValueType, string? heroDefinitionId,
        EHeroCoefficientSet coefficientSet, float forcedHeroCoefficient)
    {
        var worn = gear.EquippedItems;
        // Without a pets service there are no pet inputs. A pet without a rarity definition counts
        // as 0, which becomes index -1 below and is clamped to the first coefficient.
        var petRarities = (pets?.EquippedPets ?? []).Select(pet => pet.PetDefinition.GetRarityDefinition()?.Value ?? 0);
        // An S-grade item enters both gear lists, so it gives one share for its rarity and level
        // and another for its enchantment level.
        return GetNetPowerFromRequest(new NetPowerRequest(heroStats, statsValueType, coefficientSet, forcedHeroCoefficient,
            heroDefinitionId,
            [.. worn.Select(item => new NetPowerGearInput(item.RarityDefinition.Rarity, item.Level))],
            [.. worn.OfType<ISGradeGearServiceItem>().Select(item => new NetPowerSGearInput(item.SGradeEnchantmentLevel))],
            [.. petRarities.Select(rarity => new NetPowerPetInput(rarity - 1))]));
    }

    public BigFloat GetNetPowerFromRequest(NetPowerRequest request)
    {
        var rarities = _gearRaritiesByIndex ??= SortRarities();
        var stats = request.StatsValueType == EStatsValueType.BaseValue
            ? difficulty.GetScalableStatsWithBaseValue(request.Stats)
            : difficulty.GetScalableStats(request.Stats);

        // The forced coefficient counts only with the None set. With any other set the lookup
        // overwrites it, using the config's default if the hero has no entry.
        var hero = request.ForcedHeroCoefficient;
        if (request.CoefficientSet != EHeroCoefficientSet.None)
            config.TryGetHeroCoefficient(request.CoefficientSet, request.HeroDefinitionId, out hero);

        var shares = (request.Gear ?? []).Select(item => GearShare(item, rarities))
            .Concat((request.SGear ?? []).Select(item => Nearest(config.SGearCoefficients, item.EnchantmentLevel)))
            .Concat((request.Pets ?? []).Select(pet => Nearest(config.PetCoefficients, pet.RarityIndex)));
        var multiplies = config.AggregationMode == ENetPowerAggregationMode.Product;
        // The starting 1 stands for the hero without extras. Shares of 0.2 and 0.5 give 1.2 * 1.5
        // = 1.8 as a product, and 1 + 0.2 + 0.5 = 1.7 otherwise.
        var factor = shares.Aggregate(1f, (total, share) => multiplies ? total * (1 + share) : total + share);
        return stats.GetPower() * (factor / Math.Max(hero, MIN_HERO_COEFFICIENT));
    }

    /// <summary>
    /// An index past either end takes the nearest coefficient, and an empty list gives 0, which
    /// leaves the factor as it was.
    /// </summary>
    static float Nearest(IReadOnlyList<float> values, int index) => values.Count == 0 ? 0 : values[Math.Clamp(index, 0, values.Count - 1)];

    // Climbs from the previous rarity's coefficient to its own over the levels that its rarity adds.
    float GearShare(NetPowerGearInput item, IGearRarityDefinition[] rarities)
    {
        var rarity = Math.Clamp(item.RarityIndex, 0, rarities.Length - 1);
        // With maximum levels 10 and 20 and coefficients 0.2 and 0.6, a level 15 item of rarity 1
        // has start 10 and span 10, so its share is halfway, 0.4.
        var (previous, start) = rarity == 0 ? (0, 0) : (config.GearCoefficients[rarity - 1], rarities[rarity - 1].MaxLevel);
        var span = rarities[rarity].MaxLevel - start;
        // A rarity that adds no levels takes its full coefficient, which also avoids dividing by a
        // zero span.
        return float.Lerp(previous, config.GearCoefficients[rarity], span < 1 ? 1 : (float)Math.Clamp(item.Level - start, 0, span) / span);
    }

    IGearRarityDefinition[] SortRarities()
    {
        var sorted = gear.AllRarityDefinitions.OrderBy(rarity => rarity.Rarity).ToArray();
        if (sorted.Length == 0) throw Fault("No gear rarity definitions available");
        // In sorted order, a number below its position repeats an earlier one and a number above
        // it leaves a gap: 0, 1, 1 fails at position 2, and 0, 2 fails at position 1.
        for (var i = 0; i < sorted.Length; i++)
        {
            var (number, id) = (sorted[i].Rarity, sorted[i].GetDefinitionId());
            if (number < 0) throw Fault($"Rarity index {number} out of range for rarity '{id}'");
            if (number < i) throw Fault($"Duplicate rarity index {number} for '{id}'");
            if (number > i) throw Fault($"Missing rarity definition for index {i}");
        }

        // GearShare reads both lists with the same index, so their lengths must agree.
        return config.GearCoefficients.Count == sorted.Length
            ? sorted
            : throw Fault($"GearCoefficients count ({config.GearCoefficients.Count}) does not match rarity count ({sorted.Length})");
    }

    static InvalidOperationException Fault(string message) => new($"[NetPowerService] {message}");
}
