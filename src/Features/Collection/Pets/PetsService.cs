/*
 * Builds the player's pets and team slots from the save, holds them, and passes their events on to
 * the rest of the game. Loading runs in a chain: the summon data, the pets data, missing records,
 * pets, and then slots, which look up their pets among those just built. Another run of that
 * chain's last part replaces the lists and their items, so callers should not keep items across
 * OnPetsListChanged. EquippedPets is derived from the slots and listed anew whenever one of them
 * changes.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

public sealed class PetsService : IPetsService, IDisposable
{
    readonly PetsRepository _repository;
    readonly PetsServiceConfig _config;
    readonly IPetsDefinitionProvider _definitions;
    readonly IPetsSummonService _summons;
    readonly PetServiceItem.Factory _itemFactory;

    List<IPetServiceItem> _allPets = [];
    List<IPetServiceItem> _ownedPets = [];
    List<PetSlotServiceItem> _petSlots = [];
    bool _isLoaded;

    public PetsService(PetsRepository repository, PetsServiceConfig config, IPetsDefinitionProvider definitions,
        PetsSummonRepository summonRepository, IPetsSummonService summons, IPetsBuildService builds, GameConfig gameConfig,
        PetServiceItem.Factory itemFactory)
    {
        (_repository, _config, _definitions, _summons, _itemFactory) = (repository, config, definitions, summons, itemFactory);
        // The provider gets this service before its lists are filled, which works because its
        // constructor only stores it and subscribes to events.
        MetaStatsProvider = new PetsMetaStatsProvider(this, builds, gameConfig);

        // Until the summon level is known every slot looks locked.
        summonRepository.WhenLoaded(FollowRepository);

        void FollowRepository()
        {
            // Done once: a later load of the summon data must not hook up the pets repository a
            // second time.
            summonRepository.OnRepositoryDataLoaded -= FollowRepository;
            repository.WhenLoaded(OnPetsRepositoryLoaded);
        }
    }

    public event Action? OnPetsListChanged;
    public event Action? OnAnyPetLevelChanged;
    public event Action? OnAnyPetShowInHubChanged;
    public event Action? OnEquippedPetChanged;
    public event Action? OnAnyPetSlotUnlocked;
    public event Action<IPetServiceItem>? OnPetAcquired;
    public event Action? OnSelectedSlotForEquipChanged;

    public IReadOnlyList<IPetServiceItem> AllPets => _allPets;
    public IReadOnlyList<IPetServiceItem> OwnedPets => _ownedPets;
    public IReadOnlyList<IPetRarityDefinition> AllRarityDefinitions { get; private set; } = [];
    public IReadOnlyList<IPetSlotServiceItem> AllSlots => _petSlots;
    /// <summary>
    /// In slot order. A change puts a new list in place, so a list kept by a caller goes stale.
    /// </summary>
    public IReadOnlyList<IPetServiceItem> EquippedPets { get; private set; } = [];
    public IMetaStatsProvider MetaStatsProvider { get; }
    public IPetServiceItem? SelectedPetForEquip { get; private set; }
    public IPetSlotServiceItem? SelectedSlotForEquip { get; private set; }

    public bool IsLoaded() => _isLoaded;

    public IPetServiceItem? GetPetServiceItem(string? petDefinitionId) =>
        _allPets.Find(pet => pet.PetDefinition.GetDefinitionId() == petDefinitionId);

    /// <summary>
    /// Throws until the pets are loaded, as there are no slots before that.
    /// </summary>
    public IPetSlotServiceItem GetSlotServiceItem(int slotIndex) => _petSlots.Find(slot => slot.SlotIndex == slotIndex)
        ?? throw new InvalidOperationException($"Slot with index {slotIndex} not found. Check your pipeline");

    /// <summary>
    /// The lowest such index, or null when the open slots are all taken.
    /// </summary>
    public IPetSlotServiceItem? GetFirstEmptyEquipableSlotServiceItem() =>
        _petSlots.Find(slot => slot is { IsLocked: false, EquippedPet: null });

    public void SetSelectedPetForEquip(IPetServiceItem? pet) => SelectedPetForEquip = pet;

    public void SetSelectedSlotForEquip(IPetSlotServiceItem? slot)
    {
        SelectedSlotForEquip = slot;
        OnSelectedSlotForEquipChanged?.Invoke();
    }

    /// <summary>
    /// Pets that are not owned are asked too; what such a pet adds is settled in the pet's own
    /// method.
    /// </summary>
    public BigFloat GetBasicPassivesAddPercentageStatValueFromAllPets(StatAttribute statAttribute) =>
        _allPets.Aggregate(BigFloat.Zero, (sum, pet) => sum + pet.GetBasicPassiveAddPercentageStatValue(statAttribute));

    /// <summary>
    /// Equipped pets come before the others by slot, as int.MaxValue sends the rest behind: among
    /// owned pets, a level 1 pet in slot 0 precedes a rarer level 50 one outside the team. Full
    /// ties keep the order they came in.
    /// </summary>
    public List<IPetServiceItem> SortPetItems(IReadOnlyList<IPetServiceItem> pets) =>
    [
        .. pets.OrderByDescending(pet => pet.State == EPetState.Owned)
            .ThenBy(pet => pet.EquippedSlot?.SlotIndex ?? int.MaxValue)
            .ThenByDescending(pet => pet.PetDefinition.GetRarityDefinition().Value)
            .ThenByDescending(pet => pet.Level),
    ];

    public void Dispose() => _petSlots.ForEach(slot => slot.Dispose());

    void OnPetsRepositoryLoaded()
    {
        AddMissingRecords();
        BuildPets();
        BuildSlots();
        // The selections still point at items from before the rebuild, so they are looked up again
        // by id and index. No selection, or one that is gone, gives null.
        SelectedPetForEquip = GetPetServiceItem(SelectedPetForEquip?.PetDefinition.GetDefinitionId());
        SelectedSlotForEquip = _petSlots.Find(slot => slot.SlotIndex == SelectedSlotForEquip?.SlotIndex);
        // Set before the event, so that a listener asking IsLoaded gets true.
        _isLoaded = true;
        OnPetsListChanged?.Invoke();
    }

    void AddMissingRecords()
    {
        var collectible = _definitions.GetPetsDefinitions().Where(pet => !pet.IsPetActor()).Select(pet => pet.GetDefinitionId());
        // Except reads the saved ids to the end before it yields the first missing one, so adding
        // records inside the loop does not disturb it.
        foreach (var id in collectible.Except(_repository.GetPets().Select(saved => saved.GetDefinitionId())))
        {
            _repository.CreateAndAddPetRepositoryItem(id);
        }

        var savedSlots = _repository.GetPetSlots().Select(saved => saved.GetSlotIndex());
        // With three slots and records for 0 and 2, only 1 is created.
        foreach (var index in Enumerable.Range(0, _config.MaxPetSlots).Except(savedSlots))
        {
            _repository.CreateAndAddPetSlotRepositoryItem(index);
        }
    }

    void BuildPets()
    {
        _allPets = [];
        // Of several records with one id the first counts.
        foreach (var saved in _repository.GetPets().DistinctBy(saved => saved.GetDefinitionId()))
        {
            // A record whose definition is gone or is a pet actor gets no item, but it stays in
            // the save.
            if (_definitions.GetPetDefinition(saved.GetDefinitionId()) is not { } definition || definition.IsPetActor()) continue;

            var pet = _itemFactory.Create(definition, saved, OnPetAcquiredCallback);
            pet.OnPetLevelChanged += () => OnAnyPetLevelChanged?.Invoke();
            pet.OnShowInHubChanged += () => OnAnyPetShowInHubChanged?.Invoke();
            _allPets.Add(pet);
        }

        _ownedPets = _allPets.FindAll(pet => pet.State == EPetState.Owned);
        // Only rarities that some built pet has, lowest first. PetHatchery draws from this list
        // and so finds at least one pet for the rarity it draws.
        AllRarityDefinitions = [.. _allPets.Select(pet => pet.PetDefinition.GetRarityDefinition()).Distinct().OrderBy(each => each.Value)];
    }

    void BuildSlots()
    {
        // The old slots still listen to the summon service and would go on unlocking and writing
        // to the save, so they are detached before being replaced.
        Dispose();
        var records = _repository.GetPetSlots();
        _petSlots = [];
        for (var index = 0; index < _config.MaxPetSlots; index++)
        {
            // Counts on AddMissingRecords having made a record for every index; First throws
            // otherwise. Records beyond MaxPetSlots are passed over and stay in the save.
            var saved = records.First(record => record.GetSlotIndex() == index);
            var pet = GetPetServiceItem(saved.GetEquippedPetDefinitionId());
            var slot = new PetSlotServiceItem(saved, pet, _config, _summons);
            slot.OnEquippedPetChanged += HandleSlotEquippedPetChanged;
            slot.OnSlotUnlocked += () => OnAnyPetSlotUnlocked?.Invoke();
            _petSlots.Add(slot);
        }

        // The slots took their saved pets in their constructors, before the handlers above were
        // attached, so the list has to be made by hand here.
        ListEquippedPets();
    }

    void OnPetAcquiredCallback(IPetServiceItem pet)
    {
        // Added before the event, so listeners already find the pet in OwnedPets.
        _ownedPets.Add(pet);
        OnPetAcquired?.Invoke(pet);
    }

    void HandleSlotEquippedPetChanged()
    {
        // The list comes first because listeners read EquippedPets when the event reaches them.
        ListEquippedPets();
        OnEquippedPetChanged?.Invoke();
    }

    void ListEquippedPets() => EquippedPets = [.. _petSlots.Select(slot => slot.EquippedPet).OfType<IPetServiceItem>()];
}
