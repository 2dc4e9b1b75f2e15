/*
 * Finds which gear can be merged and exchanges used pieces for their results. Player merges come
 * in through MergeAndGetReward for one chosen group or MergeAllAndGetRewards for the whole bag;
 * both build rewards and hand them to Exchange, which removes, claims and then raises OnMerge.
 * MergeSearch does the calculation on light copies of the pieces. The list of mergeable pieces is
 * cached, dropped when the gear service reports a change, and frozen while the lock count is above
 * zero.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.GearMerge;

/// <summary>Every merge makes its results first and removes pieces only then, so one that fails has changed nothing.</summary>
public sealed class GearMergeService : IGearMergeService, IDisposable
{
    readonly IGearService _gear;
    readonly IRewardsService _rewards;
    readonly IRandom _random;
    readonly int _maxRarity;
    readonly MergeSearch _search;

    /// <summary>Null after a change of the bag, until somebody asks.</summary>
    List<IGearServiceItem>? _mergeableItems;

    /// <summary>
    /// Locks nest: updates stay held until the count is back at zero.
    /// </summary>
    int _mergeLocksCount;

    public GearMergeService(IGearService gear, IRewardsService rewards, IGearConfig config, IRandom random)
    {
        (_gear, _rewards, _random) = (gear, rewards, random);
        // Read once, so the rarity definitions must be there before this service is built; Max
        // throws on an empty list.
        _maxRarity = gear.AllRarityDefinitions.Max(rarity => rarity.Rarity);
        _search = new MergeSearch(config, _maxRarity);
        gear.OnItemsLoaded += UpdatePossibleMerges;
        gear.OnEquippedItemsChanged += UpdatePossibleMerges;
        gear.OnItemAdded += OnItemCameOrWent;
        gear.OnItemRemoved += OnItemCameOrWent;
    }

    public event Action? OnMergeableItemsChanged;
    public event Action<int>? OnMerge;

    /// <summary>Worn pieces come last: of four alike, the one that is worn stays.</summary>
    IEnumerable<IGearServiceItem> Bag => _gear.RegularItems.OrderBy(item => item.IsEquipped);

    public void Dispose()
    {
        _gear.OnItemsLoaded -= UpdatePossibleMerges;
        _gear.OnEquippedItemsChanged -= UpdatePossibleMerges;
        _gear.OnItemAdded -= OnItemCameOrWent;
        _gear.OnItemRemoved -= OnItemCameOrWent;
    }

    public IGearRarityDefinition? GetNextRarity(IGearRarityDefinition rarity) => FindRarity(rarity.Rarity + 1);
    public bool RarityIsMaxRarity(IGearRarityDefinition rarity) => rarity.Rarity >= _maxRarity;
    public int GetMergeItemsCount(IGearRarityDefinition rarity) => _search.GetCountToMerge(rarity.Rarity);
    public IReadOnlyList<IGearServiceItem> GetMergeableItems() => _mergeableItems ??= FindMergeableItems();
    public void MergeItemsInList(List<MergeableGearItem> items) => _search.Cascade(items);

    /// <summary>
    /// Below the highest rarity any piece qualifies. At the highest, the best piece of its
    /// definition is held back from the list of mergeable pieces.
    /// </summary>
    public bool ItemCanBeMerged(IGearServiceItem item) =>
        !RarityIsMaxRarity(item.RarityDefinition) || item != _gear.GetBestItemForDefinition(item.Definition);

    /// <summary>
    /// The list pattern turns away null and empty lists. Distinct stops one piece from counting
    /// twice, and the last check refuses pieces that have left the bag.
    /// </summary>
    public bool CanMerge(IReadOnlyList<IGearServiceItem> items) =>
        items is [var first, ..] && items.Count == GetMergeItemsCount(first.RarityDefinition) && items.Distinct().Count() == items.Count
        && items.All(item => item.Definition == first.Definition && item.RarityDefinition == first.RarityDefinition)
        && items.All(_gear.RegularItems.Contains);

    public IReadOnlyList<IRewardInfo> MergeAndGetReward(IReadOnlyList<IGearServiceItem> items)
    {
        if (!CanMerge(items)) throw new InvalidOperationException("These pieces cannot be merged.");
        var (definition, rarity) = (items[0].Definition, items[0].RarityDefinition);
        // At the highest rarity the result is a random S-grade piece of the same set; below it,
        // the same definition one rank up, so rank 2 gives rank 3.
        var result = RarityIsMaxRarity(rarity)
            ? _rewards.CreateSpecificSGradeGearReward(
                _random.Pick(_gear.GetSGradeDefinitionsForSet(definition.SetDefinition)).GetDefinitionId())
            : CreateRewardFromMergeableItem(new MergeableGearItem(definition.GetDefinitionId(), rarity.Rarity + 1));
        return Exchange([.. items], [result], merges: 1);
    }

    /// <summary>
    /// Merges in cascade but leaves the highest rarity alone. If three are needed and the highest
    /// rank is at least 2, nine alike of rank 0 become three of rank 1 and then one of rank 2: four
    /// merges, one reward.
    /// </summary>
    public IReadOnlyList<IRewardInfo> MergeAllAndGetRewards()
    {
        var pool = Bag.Select(item => new MergeableGearItem(item)).ToList();
        var merges = _search.Cascade(pool);
        // Cascade has edited the pool in place: what is still from the inventory survived, and the
        // rest are final results. With nothing to merge, Exchange gets empty lists and OnMerge
        // reports 0.
        var kept = pool.Where(item => item.IsFromInventory).Select(item => item.Id).ToHashSet();
        return Exchange([.. _gear.RegularItems.Where(item => !kept.Contains(item.Id))],
            [.. pool.Where(item => !item.IsFromInventory).Order().Select(CreateRewardFromMergeableItem)], merges);
    }

    public void LockMergesUpdate()
    {
        // Fills the cache before locking, so that questions asked during the lock get the list
        // from before it and not one worked out halfway.
        GetMergeableItems();
        _mergeLocksCount++;
    }

    public void UnlockMergesUpdate()
    {
        // Stopping at zero keeps a surplus unlock from cancelling the next lock: from -1, one lock
        // would only reach 0 and hold nothing.
        _mergeLocksCount = Math.Max(_mergeLocksCount - 1, 0);
        UpdatePossibleMerges();
    }

    static List<IRewardInfo> Claim(IReward result) => result.Claim(EAnalyticsPlacementType.gear_merge, EAnalyticsRewardSourceType.gameplay);

    /// <summary>
    /// Expects a list of its own in used, since removing pieces changes the bag while the list is
    /// walked.
    /// </summary>
    List<IRewardInfo> Exchange(List<IGearServiceItem> used, List<IReward> results, int merges)
    {
        List<IRewardInfo> granted;
        // Each removal or arrival would otherwise drop the cache and notify listeners; the hold
        // turns them into one update at the end, before OnMerge.
        using (this.HoldUpdates())
        {
            used.ForEach(_gear.RemoveRegularItem);
            _gear.SetMergeContext(true);
            try
            {
                // The spread runs the claims here and now. Left lazy, they would run after the
                // merge context is switched off.
                granted = [.. results.SelectMany(Claim)];
            }
            finally
            {
                _gear.SetMergeContext(false);
            }
        }

        OnMerge?.Invoke(merges);
        return granted;
    }

    IGearRarityDefinition? FindRarity(int rank) => _gear.AllRarityDefinitions.FirstOrDefault(rarity => rarity.Rarity == rank);

    /// <summary>
    /// Ranks must run without a gap up to the highest, or the lookup for a result's rank finds
    /// nothing.
    /// </summary>
    IReward CreateRewardFromMergeableItem(MergeableGearItem item) =>
        _rewards.CreateSpecificGearReward(item.DefinitionId, FindRarity(item.Rarity)!.GetDefinitionId());

    List<IGearServiceItem> FindMergeableItems()
    {
        // Maps the copies back to real pieces. Repeated ids are dropped first, because
        // ToDictionary throws on a duplicate key.
        var candidates = Bag.Where(ItemCanBeMerged).DistinctBy(item => item.Id).ToDictionary(item => new MergeableGearItem(item));
        return [.. _search.Find(candidates.Keys).SelectMany(merge => merge.Items).Select(item => candidates[item])];
    }

    void OnItemCameOrWent(IGearServiceItem _) => UpdatePossibleMerges();

    void UpdatePossibleMerges()
    {
        if (_mergeLocksCount > 0) return;
        _mergeableItems = null;
        OnMergeableItemsChanged?.Invoke();
    }
}
