using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.ServerEvents;

/// <summary>The final places of a round that this device has asked the server to close, and has not paid yet.</summary>
/// <param name="GroupRank">0 without a place.</param>
/// <param name="IsAmongTheWorldsBest">The player is on the world's board as the server sent it.</param>
public sealed record OwedPrize(LiveEventType Event, string RoundId, int GroupRank, int WorldRank, bool IsAmongTheWorldsBest, int GroupSize);

/// <summary>Stays on its device: another one that read a debt would take it for its own.</summary>
public sealed class OwedPrizesData : BaseData
{
    public List<OwedPrize> Owed = [];

    public override void MergeWith(BaseData data) => Owed = [.. Owed.UnionBy(((OwedPrizesData)data).Owed, prize => prize.Event)];
}

public sealed class OwedPrizesRepository(IDataHandler handler, OwedPrizesData data) : DataRepository<OwedPrizesData>(handler, data)
{
    /// <summary>What is granted before all saves are in would be overwritten by them.</summary>
    public bool CanPay => _dataHandler.IsAllDataLoaded();

    public OwedPrize? Find(LiveEventType type) => _data.Owed.Find(prize => prize.Event == type);

    /// <summary>Completes when the debt is on the disk.</summary>
    public Task Add(OwedPrize prize)
    {
        _data.Owed.Add(prize);
        Save();
        var written = new TaskCompletionSource();
        _dataHandler.WhenSavedLocally(written.SetResult);
        return written.Task;
    }

    public void Remove(OwedPrize prize)
    {
        _data.Owed.RemoveAll(owed => owed.Event == prize.Event);
        Save();
    }
}
