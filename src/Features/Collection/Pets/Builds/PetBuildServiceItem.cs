/*
 * Rolls and applies the stats of one pet's build. A paid roll fills the new slots and leaves the
 * current ones alone until TryApplyNewBuild copies it over. Slots are paired by their place in the
 * two lists, so both must have the same order. A locked slot keeps its stat through a roll and
 * adds to the price in ever stones, which is worked out again whenever a lock changes.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pets;

public sealed class PetBuildServiceItem : IPetBuildServiceItem
{
    readonly IPetsBuildService _builds;
    readonly PetsBuildConfig _config;
    readonly IEverStonesService _everStones;
    readonly Lazy<IPetsAnalyticsService> _analytics;
    readonly IRandom _random;
    readonly Cost _spiritStonesCost;
    /// <summary>
    /// Null while no current slot is locked, meaning that a roll costs spirit stones alone.
    /// </summary>
    Cost? _everStonesCost;

    public PetBuildServiceItem(PetBuildRepositoryItem saved, IPetsBuildService builds, PetsBuildConfig config,
        ISpiritStonesService spiritStones, IEverStonesService everStones, ILocalizationService localization,
        Lazy<IPetsAnalyticsService> analytics, IRandom random)
    {
        (_builds, _config, _everStones, _analytics, _random) = (builds, config, everStones, analytics, random);
        PetDefinitionId = saved.PetDefinitionId;
        CurrentBuildSlots = [.. saved.PetBuildCurrentSlots.Select(Wrap)];
        NewBuildSlots = [.. saved.PetBuildNewSlots.Select(Wrap)];
        // Only the locks of the current slots set the price, so the new slots aren't listened to.
        foreach (var slot in CurrentBuildSlots) slot.OnLockRebuildingStateChanged += OnLockChanged;
        _spiritStonesCost = spiritStones.CreateCost(config.SpiritStonesPriceForBuild);
        // Needs the current slots, which may already hold saved locks.
        UpdateEverStonesCost();

        PetBuildSlotServiceItem Wrap(PetBuildSlotRepositoryItem slot) => new(slot, builds, config, localization);
    }

    public event Action? OnNewBuildGenerated;
    public event Action? OnNewBuildApplied;
    public event Action? OnAnySlotLockRebuildingChanged;

    public string PetDefinitionId { get; }
    public bool ExistsNewBuildGenerated => NewBuildSlots.Any(slot => slot.HasEquippedStat);
    public IReadOnlyList<IPetBuildSlotServiceItem> CurrentBuildSlots { get; }
    public IReadOnlyList<IPetBuildSlotServiceItem> NewBuildSlots { get; }
    public ICostInfo BuildCostSpiritStones => _spiritStonesCost;
    public ICostInfo? BuildCostEverStones => _everStonesCost;

    public IPetBuildSlotServiceItem GetPetBuildCurrentSlotItemWithSlotIndex(int index) => CurrentBuildSlots[index];
    public IPetBuildSlotServiceItem GetPetBuildNewSlotItemWithSlotIndex(int index) => NewBuildSlots[index];

    public int NumberOfAvailableCurrentSlotsNotLockedForBuilding() =>
        CurrentBuildSlots.Count(slot => !slot.IsLockedByBuildLevel && !slot.IsLockedForRebuilding);

    public void TryGenerateNewBuild(Action<PurchaseResult>? onPurchaseResult)
    {
        // Both prices are checked before either is paid, so a lack of one currency doesn't use up
        // the other. A null second price gives null == false, which is false and doesn't refuse.
        if (!_spiritStonesCost.IsAffordable() || _everStonesCost?.IsAffordable() == false)
        {
            onPurchaseResult?.Invoke(new PurchaseResult(EPurchaseResult.Failure, "Not enough currency"));
            return;
        }

        // Counted first, so that the roll that reaches a level already has its slot and its chances.
        _builds.ProcessSpiritSonesUsedForBuild(_config.SpiritStonesPriceForBuild);
        _spiritStonesCost.TryPurchase(null, EAnalyticsPlacementType.pet_build);
        _everStonesCost?.TryPurchase(null, EAnalyticsPlacementType.pet_build);
        GenerateNewBuild(isBest: false);
        onPurchaseResult?.Invoke(new PurchaseResult(EPurchaseResult.Success));
    }

    public void DEBUG_GenerateNewMaxedBuild() => GenerateNewBuild(isBest: true);

    public void TryApplyNewBuild()
    {
        if (!ExistsNewBuildGenerated) return;

        foreach (var (current, rolled) in CurrentBuildSlots.Zip(NewBuildSlots))
        {
            // A slot that got nothing in the roll, such as one closed by the build level, keeps
            // what it has.
            if (!rolled.HasEquippedStat) continue;

            var wasLocked = current.IsLockedForRebuilding;
            // The player may have locked this slot after the roll. The rolled slot then has no
            // lock, so the current one is opened for the copy and gets its lock back below.
            if (!rolled.IsLockedForRebuilding) current.SetLockBuildingState(false);
            Copy(rolled, current);
            current.SetLockBuildingState(wasLocked);
            rolled.Reset();
        }

        // Tracked after the copying, so the current slots already hold the applied build.
        _analytics.Value.TrackPetBuildApplied(this);
        OnNewBuildApplied?.Invoke();
    }

    void GenerateNewBuild(bool isBest)
    {
        // A roll that was not applied is discarded here.
        foreach (var slot in NewBuildSlots) slot.Reset();
        var kept = CurrentBuildSlots.Where(slot => slot.IsLockedForRebuilding).Select(slot => slot.EquippedPetStatDefinition!);
        // ToList runs the query now, before the loop. Stats held by locked slots are left out: of
        // A, B, C and D with B locked, the pool is A, C and D.
        var unused = _builds.AllPetStatDefinitions.Except(kept).ToList();
        foreach (var (current, rolled) in CurrentBuildSlots.Zip(NewBuildSlots))
        {
            if (current.IsLockedByBuildLevel) continue;

            if (current.IsLockedForRebuilding)
            {
                Copy(current, rolled);
                // Marks the stat as carried over and not drawn, which TryApplyNewBuild checks
                // later.
                rolled.SetLockBuildingState(true);
            }
            else
            {
                var stat = _random.Pick(unused);
                // Taken out of the pool so that no two open slots draw the same stat. The pool
                // therefore needs at least as many stats as there are open slots.
                unused.Remove(stat);
                rolled.EquipStat(stat, DrawGrade(isBest), isBest ? 1 : _random.Value());
            }

            OnNewBuildGenerated?.Invoke();
        }
    }

    IPetBuildStatGradeDefinition DrawGrade(bool isBest)
    {
        var rarities = _builds.AllPetBuildStatRollRarityDefinitions;
        // The best roll takes the last rarity, so the order of that list matters. Otherwise the
        // chances follow the build level, which TryGenerateNewBuild may just have raised.
        var rarity = isBest ? rarities[^1] : _random.Draw(rarities, each => each.GetRollChanceForBuildLevel(_builds.PetBuildLevel));
        return rarity.GetPetBuildStatGradeByProbability(_random);
    }

    void OnLockChanged()
    {
        // Comes before the event, so that listeners who ask for the price get the new one.
        UpdateEverStonesCost();
        OnAnySlotLockRebuildingChanged?.Invoke();
    }

    void UpdateEverStonesCost()
    {
        // With 2 locked slots at 3 stones each the price is 6; with no lock it is 0, and the cost
        // becomes null instead of a cost of nothing.
        var price = CurrentBuildSlots.Count(slot => slot.IsLockedForRebuilding) * _config.EverStonesPricePerLockedSlot;
        _everStonesCost = price > 0 ? _everStones.CreateCost(price) : null;
    }

    /// <summary>
    /// The source must hold a stat and a grade: applying checks for a stat first, and rolling
    /// copies only from locked slots, which are expected to have one.
    /// </summary>
    static void Copy(IPetBuildSlotServiceItem from, IPetBuildSlotServiceItem to) =>
        to.EquipStat(from.EquippedPetStatDefinition!, from.EquippedPetStatGradeDefinition!, from.EquippedBuildStatPercentile);

    public sealed class Factory : Factory<PetBuildRepositoryItem, IPetsBuildService, PetBuildServiceItem>;
}
