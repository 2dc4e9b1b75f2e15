using System.Numerics;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mining;

/// <summary>The mine: an endless grid of blocks, a reward for depth, and a cart that every use of a tool fills.</summary>
public interface IMiningService
{
    /// <summary>The grid was built anew from the save.</summary>
    event Action? OnBlocksCreated;

    /// <summary>The grid was topped up; with the number of blocks that it held before.</summary>
    event Action<int>? OnBlocksAdded;

    /// <summary>So many rows have left at the top.</summary>
    event Action<int>? OnDepthChanged;

    event Action? OnMiningRewardsChanged;
    event Action<List<IMiningServiceItem>>? BlocksDestroyed;
    event Action<List<IMiningServiceItem>>? BlocksDestroyedByQuickMining;

    bool IsInitialized();

    /// <summary>The mine opens with the pets.</summary>
    bool IsAvailable();

    /// <summary>The cart needs the server's time.</summary>
    bool IsMiningRewardAvailable();

    int GetChapterNumberToUnlock();

    /// <summary>Row by row from the top, with those above and below the playing area.</summary>
    IReadOnlyList<IMiningServiceItem> GetMiningBlocks();

    int GetAmountOfBlocksInRow();
    int GetBlockMaxHP(MiningBlockType blockType);

    /// <summary>To be called after blocks were hit: works out shapes and reach, and moves down as far as the way is open.</summary>
    void OnBlocksDestroyed(List<IMiningServiceItem> destroyedItems);

    /// <summary>The same after one paid row; with the clamp it moves down by one row at most.</summary>
    void OnBlocksDestroyedByQuickMining(List<IMiningServiceItem> destroyedItems, bool clampAmountOfRowsToRemove);

    BigInteger GetDepth();
    ProgressReward GetCurrentDepthReward();
    void TryClaimCurrentDepthReward(Action<List<IRewardInfo>?> onSuccess);
    BigInteger GetProgressForMiningRewards();
    ProgressReward GetCurrentMiningReward();
    void TryClaimCurrentMiningReward(Action<List<IRewardInfo>?> onSuccess);

    /// <summary>When the cart is emptied, on the server's clock.</summary>
    DateTime GetMiningRewardsRefreshDate();

    void OnMiningToolUsed(MiningToolType toolType);

    /// <summary>The block at a point of the playing area, from 0,0 at its upper left to 1,1.</summary>
    IMiningServiceItem GetMiningBlock(float x, float y);

    /// <summary>What a tool hits when it is aimed at that block, in the order of its blows.</summary>
    List<IMiningServiceItem> GetBlocksForTool(MiningToolType toolType, IMiningServiceItem serviceItem);

    /// <summary>The lowest row of the playing area, or in a new mine the lowest one in reach.</summary>
    List<IMiningServiceItem> GetBlocksForQuickMining();

    /// <summary>Saves that blows are paid for, so that they land even if the game ends before the tool does.</summary>
    void OweBlows(List<IMiningServiceItem> blocks, int damage);

    /// <summary>Saves that rows are paid for.</summary>
    void OweRows(int rows);

    /// <summary>Clears the next row that is paid for and takes all that lies in it; false if there is none.</summary>
    bool TryDigOwedRow();

    /// <summary>Lands at once all blows and rows that are still owed.</summary>
    void FinishDigging();
}
