using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Gear;

/// <summary>Works a kind of dot out when it is next asked for, so that a thousand pieces may come or go in one frame.</summary>
public sealed class GearNotificationsService : IGearNotificationsService, ILateTickable, IDisposable
{
    /// <summary>They outweigh the bonus of a set: only a piece that is two rarities better stands so much higher.</summary>
    const int LevelsWorthASet = 30;

    readonly IGearService _gearService;
    readonly IGearMergeService _mergeService;
    readonly ICoinsService _coinsService;
    readonly IDesignsService _designsService;
    readonly HashSet<IGearServiceItem> _levelUpNotificationStates = [], _equipNotificationStates = [];
    Dots _stale = Dots.All, _untold;

    public GearNotificationsService(IGearService gear, IGearMergeService merges, ICoinsService coins, IDesignsService designs)
    {
        (_gearService, _mergeService, _coinsService, _designsService) = (gear, merges, coins, designs);
        gear.OnItemsLoaded += UpdateEverything;
        gear.OnItemAdded += OnBagChanged;
        gear.OnItemRemoved += OnBagChanged;
        gear.OnItemLeveledUp += OnLevelsChanged;
        gear.OnEquippedItemsChanged += UpdateEquipNotifications;
        coins.OnAmountChanged += UpdateLevelUpNotifications;
        designs.OnDesignsChanged += OnDesignsChanged;
        merges.OnMergeableItemsChanged += UpdateMergeNotifications;
    }

    public event Action? OnLevelUpNotificationsChanged;
    public event Action? OnEquipNotificationsChanged;
    public event Action? OnMergeNotificationChanged;

    [Flags]
    enum Dots { None = 0, LevelUp = 1, Equip = 2, Merge = 4, All = LevelUp | Equip | Merge }

    public bool GetGlobalLevelUpNotificationState() => CanLevelUp().Count > 0;

    public bool GetGlobalEquipNotificationState() => WorthWearing().Count > 0;

    public bool GetGlobalMergeNotificationState() => _mergeService.GetMergeableItems().Count > 0;

    public bool GetItemLevelUpNotificationState(IGearServiceItem item) => CanLevelUp().Contains(item);

    public bool GetItemEquipNotificationState(IGearServiceItem item) => WorthWearing().Contains(item);

    public bool GetItemMergeNotificationState(IGearServiceItem item) => false;

    public void LateTick()
    {
        (var changed, _untold) = (_untold, Dots.None);
        if ((changed & Dots.LevelUp) != 0) OnLevelUpNotificationsChanged?.Invoke();
        if ((changed & Dots.Equip) != 0) OnEquipNotificationsChanged?.Invoke();
        if ((changed & Dots.Merge) != 0) OnMergeNotificationChanged?.Invoke();
    }

    public void Dispose()
    {
        _gearService.OnItemsLoaded -= UpdateEverything;
        _gearService.OnItemAdded -= OnBagChanged;
        _gearService.OnItemRemoved -= OnBagChanged;
        _gearService.OnItemLeveledUp -= OnLevelsChanged;
        _gearService.OnEquippedItemsChanged -= UpdateEquipNotifications;
        _coinsService.OnAmountChanged -= UpdateLevelUpNotifications;
        _designsService.OnDesignsChanged -= OnDesignsChanged;
        _mergeService.OnMergeableItemsChanged -= UpdateMergeNotifications;
    }

    HashSet<IGearServiceItem> CanLevelUp()
    {
        if (!TakeStale(Dots.LevelUp)) return _levelUpNotificationStates;
        _levelUpNotificationStates.Clear();
        // Pieces of one slot and rarity share their level and their price.
        foreach (var alike in _gearService.AllItems.GroupBy(item => (item.Definition.SlotType, item.RarityDefinition.Rarity)))
        {
            if (alike.First().GetAffordableLevelUpsCount() > 0) _levelUpNotificationStates.UnionWith(alike);
        }

        return _levelUpNotificationStates;
    }

    HashSet<IGearServiceItem> WorthWearing()
    {
        if (!TakeStale(Dots.Equip)) return _equipNotificationStates;
        _equipNotificationStates.Clear();
        foreach (var slot in _gearService.AllItems.GroupBy(item => item.Definition.SlotType))
        {
            // A rarer stranger to the set must not hide a piece of it that is better than the worn one.
            var worn = slot.FirstOrDefault(item => item.IsEquipped);
            var best = slot.Where(item => worn == null || IsBetter(item, worn)).GroupBy(item => item.RarityDefinition.Rarity)
                .MaxBy(alike => alike.Key);
            if (best != null) _equipNotificationStates.UnionWith(best);
        }

        return _equipNotificationStates;
    }

    /// <summary>A higher rarity makes up neither for the powers of an S-grade piece nor, by itself, for the bonus of a set.</summary>
    bool IsBetter(IGearServiceItem next, IGearServiceItem worn) => next.RarityDefinition.Rarity > worn.RarityDefinition.Rarity
        && PowersOf(next) >= PowersOf(worn) && (!BreaksSet(next, worn) || next.Level - worn.Level >= LevelsWorthASet);

    bool BreaksSet(IGearServiceItem next, IGearServiceItem worn)
    {
        var set = worn.Definition.SetDefinition;
        return next.Definition.SetDefinition != set && _gearService.GetCurrentEquippedSetDefinition() == set
            && _gearService.GetNumberOfEquippedItemsInSet(set) == set.GetNumberOfPiecesToGetSetBonus();
    }

    static int PowersOf(IGearServiceItem item) => item is ISGradeGearServiceItem sGrade ? sGrade.SGradeEnchantmentLevel + 1 : 0;

    bool TakeStale(Dots dots)
    {
        var wasStale = (_stale & dots) != 0;
        _stale &= ~dots;
        return wasStale;
    }

    void Change(Dots dots) => (_stale, _untold) = (_stale | dots, _untold | dots);

    void UpdateEverything() => Change(Dots.All);

    void UpdateLevelUpNotifications() => Change(Dots.LevelUp);

    void UpdateEquipNotifications() => Change(Dots.Equip);

    void UpdateMergeNotifications() => Change(Dots.Merge);

    void OnLevelsChanged() => Change(Dots.LevelUp | Dots.Equip);

    void OnBagChanged(IGearServiceItem item) => OnLevelsChanged();

    void OnDesignsChanged(GearSlotType slot) => Change(Dots.LevelUp);
}
