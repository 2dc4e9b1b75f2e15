/*
 * Holds what is saved of the funds: points, purchases and claims, nested as fund, stage and track
 * and found by id. The GetOrCreate methods add a missing record on the spot, so callers get no
 * null. Merging walks the other copy down the same levels, and FundsRepository.GetStage is the way
 * in to one stage.
 */
using System.ComponentModel.DataAnnotations;

namespace Brimvale.Features.Funds;

public sealed class FundsData : BaseData
{
    public List<FundData> Funds = [];

    public FundData GetOrCreateFundData(string fundId)
    {
        if (Funds.Find(fund => fund.FundId == fundId) is not { } found) Funds.Add(found = new() { FundId = fundId });
        return found;
    }

    // Progress, purchases and claims of both copies stay.
    public override void MergeWith(BaseData data)
    {
        // Ids known only to the other copy get a new record here, which then takes over their
        // values.
        foreach (var fund in ((FundsData)data).Funds)
            foreach (var stage in fund.FundStagesData)
                GetOrCreateFundData(fund.FundId).GetOrCreateStageData(stage.FundStageId).MergeWith(stage);
    }
}

public sealed class FundData
{
    public string FundId = "";
    public List<FundStageData> FundStagesData = [];

    public FundStageData GetOrCreateStageData(string stageId)
    {
        if (FundStagesData.Find(stage => stage.FundStageId == stageId) is not { } found)
            FundStagesData.Add(found = new() { FundStageId = stageId });
        return found;
    }
}

public sealed class FundStageData
{
    public string FundStageId = "";
    [Range(0, 1_000_000_000)] public int ProgressPoints;
    public List<FundTrackData> FundTracksData = [];

    public FundTrackData GetOrCreateTrackData(string trackId)
    {
        if (FundTracksData.Find(track => track.FundTrackId == trackId) is not { } found)
            FundTracksData.Add(found = new() { FundTrackId = trackId });
        return found;
    }

    public void MergeWith(FundStageData other)
    {
        // The higher count wins, not the sum, as both copies may hold the same points: 120 and 90
        // give 120.
        ProgressPoints = Math.Max(ProgressPoints, other.ProgressPoints);
        foreach (var theirs in other.FundTracksData)
        {
            var track = GetOrCreateTrackData(theirs.FundTrackId);
            track.IsPurchased |= theirs.IsPurchased;
            // Only true entries carry over, so a claim made here outlasts a false there, and the
            // lists may differ in length.
            foreach (var (level, isClaimed) in theirs.RewardClaimedPerLevel.Index())
                if (isClaimed) track.MarkRewardClaimed(level);
        }
    }
}

public sealed class FundTrackData
{
    public string FundTrackId = "";
    public bool IsPurchased;

    /// <summary>By level; entry 0 is set with the first claim.</summary>
    public List<bool> RewardClaimedPerLevel = [];

    /// <summary>
    /// A level past the end of the list counts as unclaimed, so a new record can start empty.
    /// </summary>
    public bool IsRewardClaimed(int levelIndex) => RewardClaimedPerLevel.ElementAtOrDefault(levelIndex);

    /// <summary>
    /// Grows the list as needed: level 3 on an empty list gives true, false, false, true.
    /// </summary>
    public void MarkRewardClaimed(int levelIndex)
    {
        while (RewardClaimedPerLevel.Count <= levelIndex) RewardClaimedPerLevel.Add(false);
        RewardClaimedPerLevel[levelIndex] = RewardClaimedPerLevel[0] = true;
    }
}

/// <summary>A load replaces the records, so the items ask for theirs each time.</summary>
public sealed class FundsRepository(IDataHandler handler, FundsData data) : DataRepository<FundsData>(handler, data)
{
    public FundStageData GetStage(string fundId, string stageId) => _data.GetOrCreateFundData(fundId).GetOrCreateStageData(stageId);
}
