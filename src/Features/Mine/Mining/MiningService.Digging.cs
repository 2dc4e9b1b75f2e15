/*
 * Works out which blocks a tool hits and carries out work that was paid for in advance. Blows and
 * rows are first noted in the saved data by OweBlows and OweRows, and dug later, row by row with
 * TryDigOwedRow or all at once with FinishDigging. Both end in the grid's update, which may move
 * the mine on.
 */
using Brimvale.Common.Mining;

namespace Brimvale.Features.Mining;

// What the tools hit, and the work that is paid for but not yet done.
public sealed partial class MiningService
{
    /// <summary>
    /// The 13 places at most two steps from the aim; those outside the grid are dropped by Around.
    /// </summary>
    static readonly (int X, int Y)[] Blast =
        [(-1, 0), (-2, 0), (0, 0), (1, 0), (2, 0), (0, -1), (0, -2), (0, 1), (0, 2), (-1, -1), (-1, 1), (1, -1), (1, 1)];

    int PlayingRows => BottomRow - TopRow + 1;

    public IMiningServiceItem GetMiningBlock(float x, float y)
    {
        // Takes x and y as shares of the playing area. With rows 1 to 6, y = 0.5 gives row 4; y =
        // 1 would give row 7 and is clamped to 6.
        var row = Math.Clamp(TopRow + (int)(PlayingRows * y), TopRow, BottomRow);
        return _grid.Blocks[row * Width + Math.Clamp((int)(Width * x), 0, Width - 1)];
    }

    public List<IMiningServiceItem> GetBlocksForTool(MiningToolType toolType, IMiningServiceItem serviceItem)
    {
        var aim = _grid.IndexOf(serviceItem);
        var indexes = toolType switch
        {
            MiningToolType.Pickaxe => [aim],
            MiningToolType.Bomb => _grid.Around(aim, Blast),
            MiningToolType.Drill => Shaft(aim % Width),
            _ => [],
        };
        return [.. indexes.Select(index => _grid.Blocks[index])];
    }

    // In a new mine the bottom row is out of reach: clearing it would get the player nowhere, however many rows they paid for.
    public List<IMiningServiceItem> GetBlocksForQuickMining() => _grid.Row(Math.Clamp(_grid.DeepestRowInReach, 0, BottomRow));

    public void OweBlows(List<IMiningServiceItem> blocks, int damage)
    {
        foreach (var block in blocks.Cast<MiningServiceItem>()) block.OwedDamage = damage;
    }

    public void OweRows(int rows)
    {
        repository.OwedRows += rows;
        // Marks this copy as further on, so that a merge at equal depth keeps the rows.
        repository.CountMove();
    }

    public bool TryDigOwedRow()
    {
        if (repository.OwedRows <= 0) return false;
        // Taken off first, since the flag below asks what is left: of three owed rows, the first
        // two are dug clamped and the last is not.
        repository.OwedRows--;
        var row = GetBlocksForQuickMining();
        foreach (var block in row)
        {
            if (block.CanClaimReward()) block.ClaimReward();
            else block.HitBlock(int.MaxValue);
        }

        OnBlocksDestroyedByQuickMining(row, clampAmountOfRowsToRemove: repository.OwedRows > 0);
        return true;
    }

    public void FinishDigging()
    {
        if (_grid.Blocks.Count == 0) return;
        // Blows come before rows, while their blocks are still in the grid.
        var owed = _grid.Blocks.FindAll(block => block.OwedDamage > 0);
        foreach (var block in owed) block.HitBlock(block.OwedDamage);
        if (owed.Count > 0) OnBlocksDestroyed([.. owed]);
        while (TryDigOwedRow()) { }
    }

    /// <summary>
    /// The whole column and the bottom row's blocks beside it. At width 6 with rows 1 to 6, column
    /// 2 gives 8, 14, 20, 26, 32, 38, then 37 and 39; an edge column has one neighbour fewer.
    /// </summary>
    IEnumerable<int> Shaft(int column) =>
    [
        .. Enumerable.Range(TopRow, PlayingRows).Select(row => row * Width + column),
        .. _grid.Around(BottomRow * Width + column, [(-1, 0), (1, 0)]),
    ];
}
