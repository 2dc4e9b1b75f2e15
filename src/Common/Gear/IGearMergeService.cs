using Brimvale.Common.Rewards;

namespace Brimvale.Common.Gear;

/// <summary>Three alike make one of the next rarity; two spare pieces of the highest make an S-grade piece of their set.</summary>
public interface IGearMergeService
{
    event Action? OnMergeableItemsChanged;

    /// <summary>With the number of merges done.</summary>
    event Action<int>? OnMerge;

    IGearRarityDefinition? GetNextRarity(IGearRarityDefinition rarity);
    bool RarityIsMaxRarity(IGearRarityDefinition rarity);
    int GetMergeItemsCount(IGearRarityDefinition rarity);

    /// <summary>Every ordinary piece, except the best copy of a piece at the highest rarity.</summary>
    bool ItemCanBeMerged(IGearServiceItem item);

    bool CanMerge(IReadOnlyList<IGearServiceItem> items);

    /// <summary>The pieces that take part in a merge that is possible now.</summary>
    IReadOnlyList<IGearServiceItem> GetMergeableItems();

    IReadOnlyList<IRewardInfo> MergeAndGetReward(IReadOnlyList<IGearServiceItem> items);

    /// <summary>Merges the results too, but never makes an S-grade piece.</summary>
    IReadOnlyList<IRewardInfo> MergeAllAndGetRewards();

    /// <summary>Merges pieces that nobody owns yet, in place.</summary>
    void MergeItemsInList(List<MergeableGearItem> items);

    /// <summary>Until the matching unlock, pieces come and go without the possible merges being worked out again.</summary>
    void LockMergesUpdate();

    void UnlockMergesUpdate();
}
