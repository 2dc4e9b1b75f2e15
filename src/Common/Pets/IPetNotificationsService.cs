namespace Brimvale.Common.Pets;

/// <summary>What there is to do with pets, for the badges.</summary>
public interface IPetNotificationsService
{
    event Action? OnSummonAvailableChanged;
    event Action? OnEquipSlotAvailableChanged;
    event Action? OnMiningToolsAvailableChanged;
    event Action? OnAnyNotificationChanged;

    IReadOnlyCollection<IPetNotificationStatesProvider> AllPetNotificationStatesProviders { get; }

    /// <summary>There are eggs enough, or the day's free summons have not been seen yet.</summary>
    bool SummonAvailable { get; }

    /// <summary>There are eggs enough.</summary>
    bool SummonAvailableRevamp { get; }

    bool EquipSlotAvailable { get; }

    /// <summary>There is a tool of any kind.</summary>
    bool MiningToolsAvailable { get; }

    /// <summary>There is a pickaxe.</summary>
    bool MiningToolsAvailableRevamp { get; }

    IPetNotificationStatesProvider? GetPetNotificationStatesProvider(IPetServiceItem pet);
    void ProcessPetsPanelClosed();
}

/// <summary>The badges of one pet; only an equipped one has any.</summary>
public interface IPetNotificationStatesProvider
{
    event Action? OnLevelUpAvailableChanged;
    event Action? OnBuildAvailableChanged;

    bool LevelUpAvailable { get; }
    bool BuildAvailable { get; }
    bool AnyNotificationActive { get; }

    void UpdateIfDirty();
}
