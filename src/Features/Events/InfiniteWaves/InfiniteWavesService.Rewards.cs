/*
 * Works out the prizes for cleared waves and for ranks, and hands them out. The road's prizes
 * leave by the player's claim, by being forgone, or through SettleAttempt once the round is over.
 * These ways end in TakeCollectedRewards, which sets the attempt to Claimed, so that
 * CanClaimRoadmapRewards turns false and the same road is not handed out twice. Pay reads the flag
 * that PrepareToPay sets, so PrepareToPay has to come first.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Rewards;
using Brimvale.Features.Events.ServerEvents;

namespace Brimvale.Features.Events.InfiniteWaves;

// The prizes of the road and of the places.
public sealed partial class InfiniteWavesService
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.infinite_waves;

    /// <summary>Only to be looked at: a claim makes its own rewards.</summary>
    (InfiniteWavesLeague League, List<RoadmapReward> Rewards)? _roadmap;

    bool _isRoadOurs;

    public string RoadPrizeId => $"waves-road-{Data.RoundId}";

    public bool CanClaimRoadmapRewards => PlayingState == PlayingState.Finished && Collected.Any();

    /// <summary>
    /// With prizes at waves 5, 10 and 15, reaching wave 12 yields those at 5 and 10. The promotion
    /// entry is left out, because MarkChangeLeague is what pays it.
    /// </summary>
    IEnumerable<WaveRewardDefinition> Collected =>
        Config.WaveRewardsRevamp.Where(prize => prize.Wave <= ReachedWave && !IsPromotion(prize));

    public IReadOnlyList<RoadmapReward> GetRoadmapRewards()
    {
        // IsPromotion depends on the league, so the list is rebuilt when the league changes.
        // Before the first call the missing value differs from every league, which builds it too.
        if (_roadmap?.League != Data.League)
        {
            _roadmap = (Data.League,
                Config.WaveRewardsRevamp.ConvertAll(prize => new RoadmapReward(prize.Wave, Create(prize.Reward), IsPromotion(prize))));
        }
        return _roadmap!.Value.Rewards;
    }

    public RoadmapReward? GetNextReward(int waveIndex) => GetRoadmapRewards().FirstOrDefault(prize => prize.Wave > waveIndex);

    public IReward? GetLocalLeaderboardReward(int rank) =>
        Config.LeaderboardRewardsRevamp.Find(band => band.Ranks.Contains(rank)) is { } band ? Create(band.RewardDefinition) : null;

    public void ClaimCollectedRewards()
    {
        if (!CanClaimRoadmapRewards) return;
        rewards.OpenRewards(TakeCollectedRewards(), Placement);
        RaiseEventDataUpdated();
    }

    public void ForgoCollectedRewards()
    {
        if (!CanClaimRoadmapRewards) return;
        TakeCollectedRewards();
        RaiseEventDataUpdated();
    }

    protected override async Task PrepareToPay(OwedPrize prize) => _isRoadOurs = prize.RoundId == Data.RoundId
        && PlayingState != PlayingState.Claimed && await shared.Take(RoadPrizeId);

    protected override GrantedRewards Pay(OwedPrize prize)
    {
        // The attempt is settled even when the road is not ours, so it still ends as Claimed; the
        // next line then drops its prizes.
        var road = prize.RoundId == Data.RoundId ? SettleAttempt() : [];
        var prizes = _isRoadOurs ? road : [];
        if (GetLocalLeaderboardReward(prize.GroupRank) is { } reward) prizes.Add(reward);
        if (prize.IsAmongTheWorldsBest && rewards.CreateSpecificAvatarReward(Config.AvatarRewardDefinition) is var face
            && face.IsAvailable())
            prizes.Add(face);
        analytics.TrackInfiniteWavesFinished(new(StartTime, $"{Data.League}", ReachedWave, chapters.GetEquippedHeroId(), SessionLength,
            HasChangedLeague, prize.GroupRank, prize.WorldRank));
        return rewards.GrantRewards(prizes, Placement);
    }

    IReward Create(RewardDefinition definition) => definition.GetReward(container).First();
    bool IsPromotion(WaveRewardDefinition prize) => prize.Wave == Config.DesiredFinalWave && Data.League < InfiniteWavesLeague.Immortal;

    /// <summary>Closes the attempt of a round that is over, and hands out what it has left on the road, to be granted.</summary>
    List<IReward> SettleAttempt()
    {
        // FinishAttempt goes on to Claimed by itself when there is no prize to take, and the next
        // line then returns an empty list.
        if (!HasPlayedOnce) FinishAttempt(ReachedWave);
        return CanClaimRoadmapRewards ? TakeCollectedRewards() : [];
    }

    List<IReward> TakeCollectedRewards()
    {
        if (HasEarnedPromotion) MarkChangeLeague();
        SetPlayingState(PlayingState.Claimed);
        return [.. Collected.Select(prize => Create(prize.Reward))];
    }
}
