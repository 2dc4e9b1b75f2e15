namespace Brimvale.Common.CardUpgrades;

/// <summary>Whether a list of cards takes in those of the league mode.</summary>
public enum ECardUpgradePoolScope { IncludePantheon, CoreOnly }

/// <summary>The player's collection of cards with their levels and shards. Every list is the caller's own.</summary>
public interface ICardUpgradeService
{
    event Action? OnItemsListUpdated;
    event Action? OnCardUpgraded;

    bool IsInitialized { get; }
    ICardUpgradeConfig Config { get; }

    ICardUpgradeServiceItem? GetServiceItem(string skillCardDefinitionId);
    List<ICardUpgradeServiceItem> GetAllItems(ECardUpgradePoolScope scope = ECardUpgradePoolScope.IncludePantheon);
    List<ICardUpgradeServiceItem> GetUnlockedItems();

    /// <summary>The unlocked cards that still lack shards for their last level.</summary>
    List<ICardUpgradeServiceItem> GetLootableItems();

    List<ICardUpgradeServiceItem> GetLootableHeroItems(ECardUpgradePoolScope scope = ECardUpgradePoolScope.IncludePantheon);
    List<ICardUpgradeServiceItem> GetLootableSharedItems(ECardUpgradePoolScope scope = ECardUpgradePoolScope.IncludePantheon);
    bool NoMoreCardsToDrop();
    bool HasAnyCardToUpgrade();
}
