/*
 * Stands between the mining service and its saved document: reads come straight from the data, and
 * changes are written back and saved. For each saved block it keeps one MiningRepositoryItem, in
 * the same order as the document's list. Changes that show the player has got further go through
 * CountMove, which also marks the tools' document so that both merge the same way.
 */
using System.Numerics;

namespace Brimvale.Features.Mining;

public sealed class MiningRepository(IDataHandler handler, MiningData data, MiningToolsRepository tools)
    : DataRepository<MiningData>(handler, data)
{
    /// <summary>
    /// Runs parallel to BlocksData; adding and removing must touch both lists.
    /// </summary>
    readonly List<MiningRepositoryItem> _repositoryItems = [];

    public int OwedRows { get => _data.OwedRows; set => Change(ref _data.OwedRows, value); }

    public BigInteger GetDepth() => _data.Depth;
    public int GetAmountOfClaimedDepthRewards() => _data.AmountOfClaimedDepthRewards;
    public void SetAmountOfClaimedDepthRewards(int amount) => Change(ref _data.AmountOfClaimedDepthRewards, amount);
    public BigInteger GetProgressForMiningRewards() => _data.ProgressForMiningRewards;
    public void SetProgressForMiningRewards(BigInteger amount) => Change(ref _data.ProgressForMiningRewards, amount);
    public int GetAmountOfClaimedMiningRewards() => _data.AmountOfClaimedMiningRewards;
    public void SetAmountOfClaimedMiningRewards(int amount) => Change(ref _data.AmountOfClaimedMiningRewards, amount);
    public DateTime GetLastMiningRewardsRefreshDate() => _data.LastMiningRewardsRefreshDate;
    public void SetLastMiningRewardsRefreshDate(DateTime date) => Change(ref _data.LastMiningRewardsRefreshDate, date);

    /// <summary>
    /// Saves without counting a move, since a refresh by date is no progress of the player's.
    /// </summary>
    public void EmptyCart(DateTime date)
    {
        _data.EmptyCart(date);
        Save();
    }

    public IReadOnlyList<bool> GetFirstRowReachability() => _data.FirstRowReachability;
    public IReadOnlyList<MiningRepositoryItem> GetMiningBlocks() => _repositoryItems;

    public void SetDepth(BigInteger depth)
    {
        // Merging compares depth first and moves second, so both go up together here.
        _data.Depth = depth;
        CountMove();
    }

    /// <summary>Notes in both documents that the player has got further, for their merge rules.</summary>
    public void CountMove()
    {
        _data.Moves++;
        Save();
        tools.BelongTo(_data);
    }

    public void SetFirstRowReachability(List<bool> firstRowReachability)
    {
        // Compared by content, because the service passes a new list after each update, often with
        // the same values.
        if (firstRowReachability.SequenceEqual(_data.FirstRowReachability)) return;
        _data.FirstRowReachability = [.. firstRowReachability];
        Save();
    }

    /// <summary>
    /// Appends at the end, which is the bottom of the mine; the order of calls is the order of
    /// blocks.
    /// </summary>
    public MiningRepositoryItem CreateMiningBlock(MiningBlockData blockData)
    {
        _data.BlocksData.Add(blockData);
        _repositoryItems.Add(new MiningRepositoryItem(blockData, this));
        Save();
        return _repositoryItems[^1];
    }

    public void RemoveMiningBlock(MiningRepositoryItem repositoryItem, MiningBlockData blockData)
    {
        _data.BlocksData.Remove(blockData);
        _repositoryItems.Remove(repositoryItem);
        Save();
    }

    protected override void OnDataNotFound() => _repositoryItems.Clear();

    protected override void OnDataFound()
    {
        _repositoryItems.Clear();
        // The items hold on to their block objects, so loaded data needs new items.
        _repositoryItems.AddRange(_data.BlocksData.Select(block => new MiningRepositoryItem(block, this)));
    }
}
