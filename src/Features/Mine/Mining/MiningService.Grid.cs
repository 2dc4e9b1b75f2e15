/*
 * Keeps the grid of live blocks in step with the saved ones and moves the mine on. After blocks
 * are hit, Update refreshes their connections, adds seams at the bottom, recomputes reach, and
 * drops rows at the top for as long as reach goes below the playing area. Rewards lying open in
 * departing rows are claimed first. Depth is saved once at the end, and listeners hear of the
 * destroyed blocks after that.
 */
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Mining;

// The grid grows at the bottom and leaves at the top.
public sealed partial class MiningService
{
    readonly MiningGrid _grid = new(config.GetAmountOfBlocksInRow());

    public event Action<int>? OnBlocksAdded;
    public event Action<int>? OnDepthChanged;
    public event Action<List<IMiningServiceItem>>? BlocksDestroyed;
    public event Action<List<IMiningServiceItem>>? BlocksDestroyedByQuickMining;

    /// <summary>
    /// Rows are counted from the top of the grid, so TopRow and BottomRow stay put while blocks
    /// move up through them.
    /// </summary>
    int Width => config.GetAmountOfBlocksInRow();
    int TopRow => config.GetAmountOfInvisibleRowsInTop();
    int BottomRow => config.GetAmountOfRowsWithReachableBlocks() - 1;

    public IReadOnlyList<IMiningServiceItem> GetMiningBlocks() => _grid.Blocks;
    public int GetAmountOfBlocksInRow() => Width;
    public int GetBlockMaxHP(MiningBlockType blockType) => config.GetBlockMaxHP(blockType);
    public BigInteger GetDepth() => repository.GetDepth();

    public void OnBlocksDestroyed(List<IMiningServiceItem> destroyedItems)
    {
        Update(destroyedItems, mostRows: null);
        BlocksDestroyed?.Invoke(destroyedItems);
    }

    public void OnBlocksDestroyedByQuickMining(List<IMiningServiceItem> destroyedItems, bool clampAmountOfRowsToRemove)
    {
        // A new mine stays where it is until the digging has got to its bottom row, which would otherwise be passed over.
        var isAtTheBottom = destroyedItems.Exists(block => _grid.IndexOf(block) / Width >= BottomRow);
        // No limit for the last row; before that, one row at most, and only once the digging has
        // reached the bottom row.
        Update(destroyedItems, !clampAmountOfRowsToRemove ? null : isAtTheBottom ? 1 : 0);
        BlocksDestroyedByQuickMining?.Invoke(destroyedItems);
    }

    void LoadBlocks()
    {
        // A save from a mine of another width may end in half a row.
        while (repository.GetMiningBlocks().Count % Width != 0) repository.GetMiningBlocks()[^1].OnRemoved();
        // If no column were open, nothing could be reached and the mine would be stuck, so all are
        // opened.
        if (repository.GetFirstRowReachability() is var open && (open.Count != Width || !open.Contains(true)))
            repository.SetFirstRowReachability([.. Enumerable.Repeat(true, Width)]);

        _grid.Blocks.Clear();
        _grid.Blocks.AddRange(repository.GetMiningBlocks().Select(saved => new MiningServiceItem(saved)));
        if (_grid.Blocks.Count == 0) CreateMiningBlocks(config.GetInitialBlocksTemplate());
    }

    /// <summary>
    /// Without mostRows it repeats until nothing more leaves, since seams added below may have
    /// hollows that carry reach further. With a limit it makes a single pass.
    /// </summary>
    void Update(List<IMiningServiceItem> hitBlocks, int? mostRows)
    {
        // Blocks that have already left have index -1 and are skipped.
        foreach (var index in hitBlocks.Select(_grid.IndexOf).Where(index => index >= 0)) _grid.UpdateConnectionsAround(index);

        var removed = 0;
        do
        {
            CreateMiningBlocksIfNeeded();
            _grid.UpdateReachability(repository.GetFirstRowReachability());
            // Reach down to row 9 with bottom row 6 lets 3 rows leave, or 1 if that is the limit.
            var rows = Math.Clamp(_grid.DeepestRowInReach - BottomRow, 0, mostRows ?? int.MaxValue);
            if (rows > 0) PickUpBefore(rows);
            _grid.RemoveMiningBlocks(rows);
            // Reach used to come through the rows just removed. The new first row's reach is saved
            // in their place, before the next pass starts from it.
            repository.SetFirstRowReachability([.. _grid.Row(0).Select(block => block.IsReachable())]);
            if (rows == 0) break;
            removed += rows;
        }
        while (mostRows == null);

        if (removed == 0) return;
        // Saved before the event, so listeners read the new depth.
        repository.SetDepth(GetDepth() + removed);
        OnDepthChanged?.Invoke(removed);
    }

    /// <summary>Pays what lies open in the rows that are about to leave the frame: a click would have taken it for nothing.</summary>
    void PickUpBefore(int rows)
    {
        // With 3 rows leaving and 1 invisible row this covers rows 0 to 3, as row 3 becomes the
        // invisible one.
        foreach (var block in _grid.Blocks.Take((rows + TopRow) * Width).Where(block => block.CanClaimReward())) block.ClaimReward();
    }

    void CreateMiningBlocksIfNeeded()
    {
        var existing = _grid.Blocks.Count;
        while (_grid.Blocks.Count < config.GetMinAmountOfRows() * Width) CreateMiningBlocks(config.GetRandomBlocksTemplate(random));
        // Starts one row above the new blocks, because the old last row now has neighbours below
        // it: with 54 blocks at width 6, from index 48.
        for (var i = Math.Max(existing - Width, 0); i < _grid.Blocks.Count; i++) _grid.UpdateConnection(i);
        // Passes the index of the first new block; it is raised even if none was added, and then
        // equals the number of blocks.
        OnBlocksAdded?.Invoke(existing);
    }

    void CreateMiningBlocks(BlocksTemplateConfig template)
    {
        // All are made before the first is saved, so that a failure leaves no half seam.
        var blocks = template.BlocksInfo.ConvertAll(info =>
            new MiningBlockData { BlockType = info.Type, CurrentHP = GetBlockMaxHP(info.Type), Reward = RollReward(info.RewardStatus) });
        // Adds to the saved list and the grid in the same order, so an index means the same block
        // in both.
        foreach (var block in blocks) _grid.Blocks.Add(new MiningServiceItem(repository.CreateMiningBlock(block)));
    }

    IReward? RollReward(MiningRewardStatus status)
    {
        // A random value is drawn only for '?'; 's' and 'L' have their reward for certain, '-' has
        // none.
        var hasOne = status is MiningRewardStatus.HasSmallReward or MiningRewardStatus.HasLargeReward
            || (status == MiningRewardStatus.CanHaveSmallReward && random.Value() < config.GetProbabilityToSpawnRewardInOneHPBlock());
        // A '?' that wins draws from the small rewards, like 's'.
        return hasOne ? FirstRewardOf(config.GetPossibleRewardsInBlock(status != MiningRewardStatus.HasLargeReward).Pick(random)) : null;
    }

    IReward? FirstRewardOf(RewardDefinition? definition) => definition?.GetReward(container).FirstOrDefault();
}
