/*
 * Wraps the repository's saved entries in service items and keeps several lists over the same
 * objects: by grade, all together, worn, and by definition. Keep and Forget change these lists
 * together, and SetEquipped moves pieces in and out of the worn list, so a change that goes round
 * them leaves the lists at odds. A load throws the wrappers away and rebuilds them from the
 * entries. Other changes go to the repository first, then to the lists, and from there to the stat
 * providers and the events.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>The bag: what is in it, what is worn, and the levels of the slots.</summary>
public sealed partial class GearService : IGearService, IRepositoryContainer
{
    readonly GearRepository _repository;
    readonly IGearConfig _config;
    readonly IGearAnalyticsService _analytics;
    readonly IRandom _random;
    readonly ILog _log;
    readonly GearItemContext _context;
    readonly GearMetaStatsProvider _metaStatsProvider;
    readonly GearBaseStatsMetaStatProvider _baseStatsMetaStatsProvider;

    readonly List<RegularGearServiceItem> _regularItems = [];
    readonly List<IGearServiceItem> _allItems = [];
    /// <summary>
    /// Follows the worn flag of the saved entries. EquipItem keeps it to one piece for each slot by
    /// taking off the previous one.
    /// </summary>
    readonly List<IGearServiceItem> _equippedItems = [];

    /// <summary>The owned copies of each piece, so that one piece's change never walks the whole bag.</summary>
    readonly Dictionary<IGearDefinition, List<IGearServiceItem>> _copies = [];

    bool _isAddingFromMerge;

    public GearService(GearRepository repository, IGearConfig config, IGearAnalyticsService analytics, IGearProgressionStrategy progression,
        IGearMilestoneStrategy milestones, ICoinsService coins, IDesignsService designs, IRandom random, ILog log)
    {
        (_repository, _config, _analytics, _random, _log) = (repository, config, analytics, random, log);
        // The context and the two providers receive a service that is still being built, so their
        // constructors may store it but not yet read items or sets from it.
        _context = new GearItemContext(this, progression, milestones, coins, designs);
        _metaStatsProvider = new GearMetaStatsProvider(this);
        _baseStatsMetaStatsProvider = new GearBaseStatsMetaStatProvider(this);
        // Distinct is needed because a set turns up once for each of its pieces, and SortIntoSets
        // would throw on a repeated key.
        AllSetDefinitions = [.. RegularGearDefinitions.Select(definition => definition.SetDefinition).Distinct()];
        _regularDefinitionsBySet = SortIntoSets(RegularGearDefinitions);
        _sGradeDefinitionsBySet = SortIntoSets(SGradeGearDefinitions);

        repository.SlotLevelChanged += _ => NotifyStatsChanged();
        // Comes last because the load handler uses the context, the providers and the definition
        // tables, which must exist by the time it can run.
        repository.WhenLoaded(OnRepositoryDataLoaded);
    }

    public event Action? OnItemsLoaded;
    public event Action<IGearServiceItem>? OnItemAdded;
    public event Action<IGearServiceItem>? OnItemRemoved;
    public event Action? OnEquippedItemsChanged;
    public event Action? OnItemLeveledUp;
    public event Action<int>? OnItemLeveledUpWithLevel;

    public IReadOnlyList<IGearServiceItem> AllItems => _allItems;
    public IReadOnlyList<IGearServiceItem> RegularItems => _regularItems;
    public IReadOnlyList<IGearServiceItem> EquippedItems => _equippedItems;

    public bool IsLoaded() => _repository.IsLoaded();
    public IMetaStatsProvider GetMetaStatsProvider() => _metaStatsProvider;
    public IMetaStatsProvider GetBaseStatsMetaStatsProvider() => _baseStatsMetaStatsProvider;

    public IGearItemInfo CreateRegularItemPreview(IGearDefinition definition, IGearRarityDefinition rarity) =>
        new GearItemPreview(_context, definition, new GearItemStaticRarityProvider(rarity));

    public IGearItemInfo CreatePreviewAtLevel(IGearDefinition definition, IGearRarityDefinition rarity, int level) =>
        new GearItemPreview(_context, definition, new GearItemStaticRarityProvider(rarity), level);

    public IGearServiceItem AddRegularItem(IGearDefinition gearDefinition, IGearRarityDefinition rarityDefinition)
    {
        ArgumentNullException.ThrowIfNull(gearDefinition);
        ArgumentNullException.ThrowIfNull(rarityDefinition);
        // An S-grade definition is also an IGearDefinition, so it compiles as an argument but
        // would end up in the wrong wrapper and list.
        if (gearDefinition is ISGradeGearDefinition) throw new ArgumentException("Use AddSGradeItem for SGrade items");

        var item = new RegularGearServiceItem(_context, _repository.AddRegularItem(gearDefinition, rarityDefinition));
        Keep(item, _regularItems);
        // The new copy has to be kept before this, since the twin's rarity is calculated from the
        // kept copies.
        UpdateRarityOfTwin(gearDefinition);
        OnItemAdded?.Invoke(item);
        return item;
    }

    public void RemoveRegularItem(IGearServiceItem item)
    {
        if (item is not RegularGearServiceItem regular)
        {
            _log.Error("Item is not a RegularGearServiceItem");
            return;
        }

        _repository.RemoveRegularItem(regular.RepositoryItem);
        Forget(regular, _regularItems);
        // Runs after Forget so that the removed copy no longer counts; losing the best copy can
        // lower the twin's rarity.
        UpdateRarityOfTwin(item.Definition);
        OnItemRemoved?.Invoke(item);
    }

    /// <summary>
    /// Max relies on the pieces' CompareTo and gives null when no copy is owned. Between copies of
    /// one piece the rarity decides, then the enhancement, then being worn, and finally the id.
    /// </summary>
    public IGearServiceItem? GetBestItemForDefinition(IGearDefinition definition) => CopiesOf(definition).Max();

    public IGearServiceItem? GetOtherThanBestItemForDefinition(IGearDefinition definition)
    {
        var best = GetBestItemForDefinition(definition);
        // Gives the first other copy in the list, which need not be the second best, or null when
        // fewer than two are owned.
        return CopiesOf(definition).Find(item => item != best);
    }

    public void EquipItem(IGearServiceItem item)
    {
        // A screen may still hold a piece that has been merged away, or replaced by a load.
        if (item.IsEquipped || !CopiesOf(item.Definition).Contains(item)) return;
        // Each piece raises its own event as it changes, but OnEquippedItemsChanged waits until
        // the swap is complete, so its listeners do not find the slot empty halfway.
        if (_equippedItems.Find(worn => worn.Definition.SlotType == item.Definition.SlotType) is { } previous) SetEquipped(previous, false);
        SetEquipped(item, true);
        NotifyEquippedItemsChanged();
    }

    public void UnequipItem(IGearServiceItem item)
    {
        // Forget calls this for each piece that leaves the bag, so one that is not worn must pass
        // without events.
        if (!_equippedItems.Contains(item)) return;
        SetEquipped(item, false);
        NotifyEquippedItemsChanged();
    }

    public int GetSlotLevel(GearSlotType slotType) => _repository.GetSlotLevel(slotType);

    /// <summary>
    /// Averages over each GearSlotType, filled or empty, because levels belong to the slots and not
    /// to the pieces.
    /// </summary>
    public float GetSlotsAverageLevel() => (float)Enum.GetValues<GearSlotType>().Average(GetSlotLevel);

    public void SetSlotLevel(GearSlotType slotType, int level)
    {
        // Stats are not refreshed here: that hangs on the repository's SlotLevelChanged, to which
        // the constructor subscribes.
        _repository.SetSlotLevel(slotType, level);
        OnItemLeveledUp?.Invoke();
        // The level is read back so that listeners get what the repository now holds, not just the
        // number asked for.
        OnItemLeveledUpWithLevel?.Invoke(GetSlotLevel(slotType));
    }

    /// <summary>
    /// The piece only names the slot and its cap; the level stays with the slot when another piece
    /// is put on. No cost is taken here, so payment is up to the caller. With a cap of 20, level 19
    /// becomes 20, and at 20 the call only logs an error.
    /// </summary>
    public void LevelUpSlotForItem(IGearServiceItem item)
    {
        var level = GetSlotLevel(item.Definition.SlotType);
        if (level >= item.GetMaxLevel())
        {
            _log.Error("Item max level reached");
            return;
        }

        SetSlotLevel(item.Definition.SlotType, level + 1);
        _analytics.TrackGearUpgrade(item);
    }

    /// <summary>
    /// Stays in force until the next call, so whoever sets it for a merge has to set it back, or
    /// later finds would be tracked as merges.
    /// </summary>
    public void SetMergeContext(bool isAddingFromMerge) => _isAddingFromMerge = isAddingFromMerge;

    public void TrackGearReceived(IGearServiceItem item, EAnalyticsPlacementType placement)
    {
        // Counted before it is reported, so after 7 pieces the next one found is sent as number 8.
        // Merged pieces raise the count too, although their event carries no number.
        _repository.IncrementTotalGearReceivedCount();
        if (_isAddingFromMerge) _analytics.TrackGearMerge(item);
        else _analytics.TrackGearReceive(item, _repository.GetTotalGearReceivedCount(), placement);
    }

    void OnRepositoryDataLoaded()
    {
        _regularItems.Clear();
        _sGradeItems.Clear();
        _allItems.Clear();
        _equippedItems.Clear();
        _copies.Clear();
        foreach (var item in _repository.RegularItems) Keep(new RegularGearServiceItem(_context, item), _regularItems);
        // Providers outlive a load and would go on showing the rarity of the old data. The
        // ordinary pieces must be kept by now, as the rarity comes from them. ToList guards the
        // walk, because listeners told of a change may ask for a rarity and so add a provider.
        foreach (var provider in _sGradeRarityProviders.Values.ToList()) provider.UpdateRarity();
        foreach (var item in _repository.SGradeItems) Keep(CreateSGradeItem(item), _sGradeItems);
        NotifyStatsChanged();
        // Loaded pieces raise no OnItemAdded; this one event stands for them, once the lists are
        // complete.
        OnItemsLoaded?.Invoke();
    }

    /// <summary>
    /// An unknown definition gets an empty list that is stored at once, so callers receive the live
    /// list, to which Keep can add, and never null.
    /// </summary>
    List<IGearServiceItem> CopiesOf(IGearDefinition definition) =>
        _copies.TryGetValue(definition, out var copies) ? copies : _copies[definition] = [];

    void Keep<T>(T item, List<T> ofItsGrade) where T : IGearServiceItem
    {
        ofItsGrade.Add(item);
        _allItems.Add(item);
        CopiesOf(item.Definition).Add(item);
        // Puts on again, without events, what was saved as worn; this is how a load restores the
        // worn list.
        if (item.IsEquipped) _equippedItems.Add(item);
    }

    void Forget<T>(T item, List<T> ofItsGrade) where T : IGearServiceItem
    {
        ofItsGrade.Remove(item);
        _allItems.Remove(item);
        CopiesOf(item.Definition).Remove(item);
        // By now the piece is gone from its copies, so a listener told that it came off cannot put
        // it on again through EquipItem.
        UnequipItem(item);
    }

    void SetEquipped(IGearServiceItem item, bool isEquipped)
    {
        // The repository comes first because IsEquipped reads the saved entry, and the piece's
        // event comes last, when flag and list agree.
        _repository.SetItemEquipped(item.GearRepositoryItem, isEquipped);
        if (isEquipped) _equippedItems.Add(item);
        else _equippedItems.Remove(item);
        item.NotifyEquippedChanged();
    }

    void NotifyEquippedItemsChanged()
    {
        // Stat listeners are told first, so those of OnEquippedItemsChanged come after them.
        NotifyStatsChanged();
        OnEquippedItemsChanged?.Invoke();
    }

    void NotifyStatsChanged()
    {
        _baseStatsMetaStatsProvider.NotifyStatsChanged();
        _metaStatsProvider.NotifyStatsChanged();
    }
}
