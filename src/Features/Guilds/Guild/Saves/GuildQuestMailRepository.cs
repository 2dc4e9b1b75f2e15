/*
 * Remembers which quest weeks were processed and which were ended, in two separate capped lists.
 * The repository asks and marks by instance id, and both marking and merging go through
 * AppendUniqueAndCap, which keeps ids unique and the lists short.
 */
namespace Brimvale.Features.Guilds;

/// <summary>The weeks of quests that are done with, oldest first.</summary>
public sealed class GuildQuestMailData : BaseData
{
    public const int InstanceIdHistoryCap = 200;

    /// <summary>What was left unclaimed has been sent by mail.</summary>
    public List<string> ProcessedInstanceIds = [];

    /// <summary>The game server knows it.</summary>
    public List<string> EndedInstanceIds = [];

    public override void MergeWith(BaseData other)
    {
        if (other is not GuildQuestMailData data) return;
        AppendUniqueAndCap(ProcessedInstanceIds, data.ProcessedInstanceIds);
        AppendUniqueAndCap(EndedInstanceIds, data.EndedInstanceIds);
    }

    /// <summary>Answers whether any was new.</summary>
    public static bool AppendUniqueAndCap(List<string> target, IEnumerable<string> source)
    {
        var before = target.Count;
        // Except also drops repeats within source. ToList finishes the query, which reads target,
        // before AddRange changes target.
        target.AddRange(source.Except(target).ToList());
        // Must be taken before the trimming: with 200 ids held and one new, the count ends at 200
        // again, yet the answer has to be true.
        var hasGrown = target.Count > before;
        // Removes from the front, where the earliest added are: 199 held and 3 new make 202, so
        // the first 2 go.
        target.RemoveRange(0, Math.Max(target.Count - InstanceIdHistoryCap, 0));
        return hasGrown;
    }
}

public interface IGuildQuestMailRepository : IDataRepository
{
    bool WasProcessed(string instanceId);
    void MarkProcessed(string instanceId);
    bool WasEnded(string instanceId);
    void MarkEnded(string instanceId);
}

public sealed class GuildQuestMailRepository(IDataHandler dataHandler, GuildQuestMailData data)
    : DataRepository<GuildQuestMailData>(dataHandler, data), IGuildQuestMailRepository
{
    /// <summary>
    /// An id that the cap has pushed out is no longer known and answers false.
    /// </summary>
    public bool WasProcessed(string instanceId) => _data.ProcessedInstanceIds.Contains(instanceId);
    public void MarkProcessed(string instanceId) => Mark(_data.ProcessedInstanceIds, instanceId);
    public bool WasEnded(string instanceId) => _data.EndedInstanceIds.Contains(instanceId);
    public void MarkEnded(string instanceId) => Mark(_data.EndedInstanceIds, instanceId);

    void Mark(List<string> list, string instanceId)
    {
        // Marking a known id again writes nothing.
        if (GuildQuestMailData.AppendUniqueAndCap(list, [instanceId])) Save();
    }
}
