/*
 * Answers whether pieces deserve a level-up, equip or merge dot, and tells listeners when the
 * answers may have changed. Gear, coin, design, merge and enhancement events only set flags
 * through Change. The next question rebuilds the level-up or equip set if its flag is stale, while
 * merge questions go to the merge service, which keeps its own list. LateTick raises at most one
 * event for each kind, however many changes came before it.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Gear;

/// <summary>Works a kind of dot out when it is next asked for, so that a thousand pieces may come or go in one frame.</summary>
public sealed class GearNotificationsService : IGearNotificationsService, ILateTickable, IDisposable
{
    readonly IGearService _gearService;
    readonly IGearMergeService _mergeService;
    readonly IGearEnhanceService _enhanceService;
    readonly ICoinsService _coinsService;
    readonly IDesignsService _designsService;
    readonly HashSet<IGearServiceItem> _levelUpNotificationStates = [], _equipNotificationStates = [];
    /// <summary>
    /// Two separate records: _stale marks sets to rebuild and starts full because nothing is worked
    /// out yet; _untold marks events still to raise and starts empty. A question clears the first
    /// only, so listeners are still told.
    /// </summary>
    Dots _stale = Dots.All, _untold;

    public GearNotificationsService(IGearService gear, IGearMergeService merges, IGearEnhanceService hearth, ICoinsService coins,
        IDesignsService designs)
    {
        (_gearService, _mergeService, _enhanceService, _coinsService, _designsService) = (gear, merges, hearth, coins, designs);
        gear.OnItemsLoaded += UpdateEverything;
        gear.OnItemAdded += OnBagChanged;
        gear.OnItemRemoved += OnBagChanged;
        gear.OnItemLeveledUp += UpdateLevelUpNotifications;
        gear.OnEquippedItemsChanged += UpdateEquipNotifications;
        coins.OnAmountChanged += UpdateLevelUpNotifications;
        designs.OnDesignsChanged += OnDesignsChanged;
        merges.OnMergeableItemsChanged += UpdateMergeNotifications;
        hearth.OnGearEnhanced += UpdateEquipNotifications;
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
        _gearService.OnItemLeveledUp -= UpdateLevelUpNotifications;
        _gearService.OnEquippedItemsChanged -= UpdateEquipNotifications;
        _coinsService.OnAmountChanged -= UpdateLevelUpNotifications;
        _designsService.OnDesignsChanged -= OnDesignsChanged;
        _mergeService.OnMergeableItemsChanged -= UpdateMergeNotifications;
        _enhanceService.OnGearEnhanced -= UpdateEquipNotifications;
    }

    /// <summary>
    /// Returns the shared set itself, which the next rebuild clears and refills; callers should
    /// read it at once and neither keep nor change it.
    /// </summary>
    HashSet<IGearServiceItem> CanLevelUp()
    {
        if (!TakeStale(Dots.LevelUp)) return _levelUpNotificationStates;
        _levelUpNotificationStates.Clear();
        // Pieces of one slot and rarity share their level and their price.
        foreach (var alike in _gearService.AllItems.GroupBy(item => (item.Definition.SlotType, item.RarityDefinition.Rarity)))
        {
            // One question to the first piece decides for its whole group, so forty alike cost a
            // single price check.
            if (alike.First().GetAffordableLevelUpsCount() > 0) _levelUpNotificationStates.UnionWith(alike);
        }

        return _levelUpNotificationStates;
    }

    /// <summary>
    /// Lights, in each slot, the pieces of the highest rarity among those better than the worn one.
    /// With a plain piece of rank 2 worn and plain ones of ranks 3, 4 and 4 in the bag, both of
    /// rank 4 light up.
    /// </summary>
    HashSet<IGearServiceItem> WorthWearing()
    {
        if (!TakeStale(Dots.Equip)) return _equipNotificationStates;
        _equipNotificationStates.Clear();
        foreach (var slot in _gearService.AllItems.GroupBy(item => item.Definition.SlotType))
        {
            // Null when the slot is empty; then every piece in it passes the filter below, and the
            // rarest ones light up.
            var worn = slot.FirstOrDefault(item => item.IsEquipped);
            var best = slot.Where(item => worn == null || IsBetter(item, worn)).GroupBy(item => item.RarityDefinition.Rarity)
                .MaxBy(alike => alike.Key);
            if (best != null) _equipNotificationStates.UnionWith(best);
        }

        return _equipNotificationStates;
    }

    /// <summary>The rarer piece is, unless it costs powers: each wins as many battles as a rarity.</summary>
    static bool IsBetter(IGearServiceItem next, IGearServiceItem worn) =>
        next.RarityDefinition.Rarity - worn.RarityDefinition.Rarity > Math.Max(0, PowersOf(worn) - PowersOf(next));

    /// <summary>
    /// A plain piece has no powers, an S-grade one has its enchantment level plus one. Against a
    /// worn piece of level 1, so two powers, a plain piece must be three ranks rarer: 3 &gt; 2
    /// passes, 2 &gt; 2 does not. Extra powers on the new piece never lower the bar below one rank.
    /// </summary>
    static int PowersOf(IGearServiceItem item) => item is ISGradeGearServiceItem sGrade ? sGrade.SGradeEnchantmentLevel + 1 : 0;

    /// <summary>
    /// Reports the flag and clears it in one step, so whoever gets true must rebuild the set.
    /// </summary>
    bool TakeStale(Dots dots)
    {
        var wasStale = (_stale & dots) != 0;
        _stale &= ~dots;
        return wasStale;
    }

    /// <summary>
    /// Both flags go up together: telling listeners without marking the set stale would make them
    /// read the old answer.
    /// </summary>
    void Change(Dots dots) => (_stale, _untold) = (_stale | dots, _untold | dots);

    void UpdateEverything() => Change(Dots.All);

    void UpdateLevelUpNotifications() => Change(Dots.LevelUp);

    void UpdateEquipNotifications() => Change(Dots.Equip);

    void UpdateMergeNotifications() => Change(Dots.Merge);

    /// <summary>
    /// Merge is left out because the merge service watches the bag itself and reports through
    /// OnMergeableItemsChanged, which also respects its locks.
    /// </summary>
    void OnBagChanged(IGearServiceItem item) => Change(Dots.LevelUp | Dots.Equip);

    void OnDesignsChanged(GearSlotType slot) => Change(Dots.LevelUp);
}
