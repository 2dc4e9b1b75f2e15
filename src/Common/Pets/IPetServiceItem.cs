using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Pets;

public enum EPetState { NotOwned, Owned }

/// <summary>One pet of the collection, owned or not.</summary>
public interface IPetServiceItem
{
    event Action? OnPetStateChanged;
    event Action? OnPetLevelChanged;
    event Action? OnEquippedStateChanged;
    event Action? OnCopiesAmountChanged;
    event Action? OnShowInHubChanged;

    IPetDefinition PetDefinition { get; }
    bool IsEquipped { get; }
    IPetSlotServiceItem? EquippedSlot { get; }
    EPetState State { get; }
    int Level { get; }

    /// <summary>A refund doesn't lower it. Only the levels by which it rises earn yellow stars.</summary>
    int HighestLevel { get; }

    bool IsMaxLevel { get; }
    int MaxLevel { get; }
    int CopiesAmount { get; }
    bool ShowInHub { get; }

    /// <summary>Null at the highest level.</summary>
    ICostInfo? PetFoodCostInfoForLevelUp { get; }

    /// <summary>Null at the highest level, and for a level that costs no copy.</summary>
    ICostInfo? CopyCostInfoForLevelUp { get; }

    /// <summary>The stats of its skill.</summary>
    IMetaStatsProvider MetaStatsProvider { get; }

    /// <summary>At the highest level nothing happens, and nobody is called back.</summary>
    void TryLevelUp(Action<PurchaseResult>? callback);

    void TryLevelUpMaxAffordable(Action<PurchaseResult>? callback);
    void DEBUG_LevelUpToMax();
    int GetPetFoodAmountForLevelUp(int fromLevel);
    int GetCopiesAmountForLevelUp(int fromLevel);
    BigFloat GetBaseBasicRarityStatValue(StatAttribute statAttribute);
    BigFloat GetBasicRarityAddPercentageStatValueAtLevel(StatAttribute statAttribute, int level);
    BigFloat GetBasicPassiveAddPercentageStatValue(StatAttribute statAttribute);
    IMetaStatsContainer GetMetaStatsContainer();

    /// <summary>Writes the save only, and tells nobody.</summary>
    void SetState(EPetState state);

    /// <summary>The first copy makes the pet the player's, and is used up by that.</summary>
    void AddCopies(int amount);

    void SubtractCopies(int amount);
    void ToggleShowInHubState();

    /// <summary>For the slots; others call <see cref="IPetSlotServiceItem.EquipPet"/>.</summary>
    void SetEquippedStateInSlot(bool isEquipped, IPetSlotServiceItem? slot);

    void Unequip();

    /// <summary>-1 at the highest level.</summary>
    int GetNextPassiveLevel();

    string GetPassiveDescriptionForLevel(ILocalizationService localization, int level, Color valueColor);
    string GetSkillDescriptionForLevel(ILocalizationService localization, int level, Color valueColor);
    int GetAffordableLevelUpsCount();

    /// <summary>Takes the pet back to level 1 and returns the copies and the food that came back; null at level 1.</summary>
    List<IRewardInfo>? TryRefund();
}
