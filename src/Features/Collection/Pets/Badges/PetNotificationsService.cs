/*
 * Gathers the notifications about pets: summons, a free equip slot, mining tools, and one provider
 * for each pet. Construct subscribes to the wallets, pets, builds, summons and tools, most of
 * which lead to Update. Update works out the service's own flags at once but only marks the
 * providers, which recompute on the next frame tick. A flag that flips goes through Set, which
 * raises its own event, if it has one, and then OnAnyNotificationChanged. A new list of pets
 * replaces the providers, while a new list of builds only gives them other builds.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Mining;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Pets;

public sealed class PetNotificationsService(IPetsService pets, IPetsSummonService summons, IPetsBuildService builds,
    IPlayerLevelService levels, IMiningToolsService tools, IDateTimeService clock, IStoredSettings settings, GameConfig gameConfig)
    : IPetNotificationsService, IDisposable
{
    const string SummonByRvNotificationSeenPlayerPrefKey = "SummonByRvNotificationSeen";

    static readonly EPetsSummonType[] EggSummons =
    [
        EPetsSummonType.SmallPetEggs, EPetsSummonType.BigX1PetEggs, EPetsSummonType.BigX3PetEggs, EPetsSummonType.BigX5PetEggs,
        EPetsSummonType.BigX10PetEggs,
    ];

    readonly PetsGate _gate = new(gameConfig, levels);
    Dictionary<IPetServiceItem, PetNotificationStatesProvider> _providers = [];
    bool _summon, _eggSummon, _equipSlot, _anyTool, _pickaxe;

    public event Action? OnSummonAvailableChanged;
    public event Action? OnEquipSlotAvailableChanged;
    public event Action? OnMiningToolsAvailableChanged;
    public event Action? OnAnyNotificationChanged;

    /// <summary>
    /// A view of the present dictionary. RebuildProviders replaces that dictionary and disposes its
    /// providers, so fetch this again after the pets list changes.
    /// </summary>
    public IReadOnlyCollection<IPetNotificationStatesProvider> AllPetNotificationStatesProviders => _providers.Values;
    public bool SummonAvailable => _summon;
    public bool SummonAvailableRevamp => _eggSummon;
    public bool EquipSlotAvailable => _equipSlot;
    public bool MiningToolsAvailable => _anyTool;
    public bool MiningToolsAvailableRevamp => _pickaxe;

    bool HasSeenFreeSummons
    {
        // Any stored value other than 1 counts as not seen.
        get => settings.GetInt(SummonByRvNotificationSeenPlayerPrefKey) == 1;
        set => settings.SetInt(SummonByRvNotificationSeenPlayerPrefKey, value ? 1 : 0);
    }

    // All but the clock live exactly as long as this service.
    void Construct(IPetEggsService eggs, IPetFoodService food, ISpiritStonesService spiritStones, IEverStonesService everStones)
    {
        foreach (var wallet in (IPetCurrencyService[])[eggs, food, spiritStones, everStones]) wallet.OnAmountChanged += Update;
        levels.OnPlayerLevelChanged += Update;
        pets.OnEquippedPetChanged += Update;
        pets.OnAnyPetSlotUnlocked += Update;
        pets.OnPetAcquired += _ => Update();
        pets.OnPetsListChanged += RebuildProviders;
        builds.OnPetBuildsListChanged += FollowBuilds;
        summons.OnDailyRvSummonsAvailableChanged += HandleDailyRvSummonsAvailableChanged;
        tools.OnMiningToolAmountsChanged += _ => Update();
        clock.OnFrameTick += UpdateProviders;
        RebuildProviders();
        // Called once by hand, since the daily summons may have been refreshed before the
        // subscription above.
        HandleDailyRvSummonsAvailableChanged();
    }

    public IPetNotificationStatesProvider? GetPetNotificationStatesProvider(IPetServiceItem pet) => _providers.GetValueOrDefault(pet);

    public void ProcessPetsPanelClosed()
    {
        // Closing the panel counts as having seen the free summons, so Update can drop that badge
        // even though they are still there.
        HasSeenFreeSummons = true;
        Update();
    }

    public void Dispose() => clock.OnFrameTick -= UpdateProviders;

    void HandleDailyRvSummonsAvailableChanged()
    {
        var isFull = summons.DailyRvSummonsAvailable == summons.MaxDailyRvSummonsAllowed;
        // Clears the mark only for a full allowance that was refreshed in this session. With 3 of
        // 3 after a refresh the badge may return; with 2 of 3, or a full count left from before,
        // the mark stays.
        if (isFull && summons.DailyRvSummonsUpdatedDuringCurrentSession) HasSeenFreeSummons = false;
        Update();
    }

    void RebuildProviders()
    {
        // The old providers are disposed first, or they would go on listening to their pets.
        foreach (var provider in _providers.Values) provider.Dispose();
        _providers = pets.AllPets.ToDictionary(pet => pet, pet => new PetNotificationStatesProvider(pet, BuildOf(pet), _gate, Announce));
        Update();
        // Update announces only flags that flip, and new providers raise no event for their first
        // state, so the swap itself is announced here.
        Announce();
    }

    void FollowBuilds()
    {
        foreach (var (pet, provider) in _providers) provider.Follow(BuildOf(pet));
    }

    IPetBuildServiceItem? BuildOf(IPetServiceItem pet) => builds.GetPetBuildServiceItem(pet.PetDefinition.GetDefinitionId());

    void UpdateProviders()
    {
        foreach (var provider in _providers.Values) provider.UpdateIfDirty();
    }

    void Update()
    {
        // Wallets, levels and slots change what a pet can afford or show without any event from
        // the pet itself.
        foreach (var provider in _providers.Values) provider.MarkDirty();

        var hasEggs = _gate.IsOpen && summons.ExistsSummonAvailableForTypes(EggSummons);
        // Free summons count only until they are seen, while the egg summons above ignore that
        // mark.
        var hasFree = _gate.IsOpen && !HasSeenFreeSummons && summons.ExistsSummonAvailableForTypes([EPetsSummonType.Rv]);
        var hasRoom = _gate.IsOpen && pets.GetFirstEmptyEquipableSlotServiceItem() != null;
        // A missing mining config fails the pattern and counts as no mine. The pets gate isn't
        // asked here.
        var hasMine = gameConfig.MiningConfig is { IsEnabled: true, PlaceInPetsScreen: true };
        Set(ref _summon, hasEggs || hasFree, OnSummonAvailableChanged);
        // Has no event of its own. If eggs arrive while a free summon already lights _summon, only
        // OnAnyNotificationChanged is raised.
        Set(ref _eggSummon, hasEggs, null);
        Set(ref _equipSlot, hasRoom && pets.OwnedPets.Any(pet => !pet.IsEquipped), OnEquipSlotAvailableChanged);
        Set(ref _anyTool, hasMine && tools.HasAnyTool(), OnMiningToolsAvailableChanged);
        // Shares its event with _anyTool, so a first pickaxe can raise it twice in one update.
        Set(ref _pickaxe, hasMine && tools.HasAnyPickaxe(), OnMiningToolsAvailableChanged);
    }

    void Set(ref bool state, bool value, Action? changed)
    {
        if (state == value) return;
        // Stored before the events, so that handlers which read the properties get the new value.
        state = value;
        changed?.Invoke();
        Announce();
    }

    void Announce() => OnAnyNotificationChanged?.Invoke();
}
