/*
 * Gives typed access to the saved stock of tools. Reading an unknown tool gives 0 and leaves the
 * save alone, while setting one first adds an entry for it.
 */
using Brimvale.Common.Mining;

namespace Brimvale.Features.Mining;

public sealed class MiningToolsRepository(IDataHandler handler, MiningToolsData data) : DataRepository<MiningToolsData>(handler, data)
{
    public int GetMiningToolAmount(MiningToolType toolType) => _data.MiningToolAmounts.GetValueOrDefault(toolType)?.Amount ?? 0;
    public void SetMiningToolAmount(MiningToolType toolType, int amount) => Change(ref TryAddToolToDictionary(toolType).Amount, amount);
    public int GetMiningToolRVAmount(MiningToolType toolType) => _data.MiningToolAmounts.GetValueOrDefault(toolType)?.RVAmount ?? 0;
    public void SetMiningToolRVAmount(MiningToolType toolType, int amount) => Change(ref TryAddToolToDictionary(toolType).RVAmount, amount);
    public DateTime GetLastRefreshAmountsDate() => _data.LastRefreshAmountsDate;
    public void SetLastRefreshAmountsDate(DateTime date) => Change(ref _data.LastRefreshAmountsDate, date);

    /// <summary>
    /// Stamps the stock with the depth and moves of its grid. MiningToolsData.MergeWith compares
    /// this pair, so a stale stamp could make it keep the tools of the wrong copy.
    /// </summary>
    public void BelongTo(MiningData grid)
    {
        (_data.Depth, _data.Moves) = (grid.Depth, grid.Moves);
        Save();
    }

    /// <summary>
    /// Returns the stored object itself, since the setters take a reference to one of its fields.
    /// </summary>
    MiningToolData TryAddToolToDictionary(MiningToolType toolType) =>
        _data.MiningToolAmounts[toolType] = _data.MiningToolAmounts.GetValueOrDefault(toolType) ?? new MiningToolData();
}
