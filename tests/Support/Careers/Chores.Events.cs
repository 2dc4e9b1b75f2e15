/*
 * Joins the events that are open and collects what finished events, the rush, presents and letters
 * owe the player. Claims run inside the ledger's weighing under the current chore, or their
 * rewards go through Grant. Names given to the ledger or to Take hold an end time or a letter's
 * id, which tells one round from the next. For rush stages and daily presents, the shared rewards
 * decide whether this game may grant the prize.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Zarnok.Backend.Server;

namespace Brimvale.Testing;

// Events: joining, and taking what they owe. Their battles are in Contests.
sealed partial class Chores
{
    void RunRaces()
    {
        var (stars, balls) = (Game.Get<IChapterRaceService>(), Game.Get<ITolvatRaceService>());
        // Signed before the claims below, because the test needs the state that a claim is there
        // to end.
        foreach (var race in new ILiveEvent[] { stars, balls })
            if (race.EventState == LiveEventState.FinishedUnclaimed) ledger.Sign($"{race.EventType} until {race.EndTime}");
        if (stars.EventState == LiveEventState.FinishedUnclaimed) ledger.Weigh(_chore, () => stars.ClaimRewards(null));
        if (stars is { IsUnlocked: true, EventState: LiveEventState.ActiveNotJoined }) stars.JoinEvent();
        if (balls.EventState == LiveEventState.FinishedUnclaimed) ledger.Weigh(_chore, () => balls.ClaimRewards());
        foreach (var race in new ILiveEvent[] { stars, balls }) race.ForceUpdateEvent();
    }

    void VisitServerEvents()
    {
        var waves = Game.Get<IInfiniteWavesService>();
        foreach (var contest in new IServerEvent[] { Game.Get<ITolvatHighScoreService>(), waves })
        {
            // A contest that is locked or fails to sync is passed over, without claim or join; the
            // roadmap below is still looked at.
            if (!contest.IsUnlocked || !Await(contest.SyncWithBackend())) continue;
            if (contest.EventState == LiveEventState.FinishedUnclaimed)
            {
                var round = $"{contest.EventType} until {contest.EndTime}";
                ledger.Weigh(_chore, () =>
                {
                    if (Await(contest.ClaimLeaderboardRewards()) != null) ledger.Sign(round);
                });
            }
            // The state is read again, so a round claimed just above can be followed by a join in
            // the same visit.
            if (contest.EventState == LiveEventState.ActiveNotJoined) Await(contest.JoinRound());
        }

        if (!waves.CanClaimRoadmapRewards) return;
        if (waves is { HasEarnedPromotion: true, HasChangedLeague: false }) waves.MarkChangeLeague();
        ledger.Weigh(_chore, () => waves.ClaimCollectedRewards());
    }

    void TakeRushPrizes()
    {
        var rush = Game.Get<IBattleRushService>();
        // With a selection index of 3, stages 0 to 2 are looked at, and fewer once nothing is
        // unclaimed.
        for (var stage = 0; stage < rush.GetSelectionIndex() && rush.UnclaimedRewardsCount(); stage++)
        {
            if (rush.GetRewardStatus(stage) != BattleRushItemStatus.Unlocked) continue;
            var isOurs = Await(Game.Get<SharedRewards>().Take(rush.GetPrizeId(stage)));
            // Marked even when the prize isn't ours, or the stage would stay unlocked and be asked
            // for again.
            rush.SetRewardStatus(stage, BattleRushItemStatus.Claimed);
            if (isOurs) Take($"stage {stage} of the rush until {rush.EndTime}", () => Grant(rush.GetRewardsForClaim(stage)));
        }
    }

    void TakePresents()
    {
        var (road, days) = (Game.Get<IBountyRoadService>(), Game.Get<ISpecialDaysEventService>());
        // Ends at the first step that isn't free. Each purchase must change the head of the list,
        // or the same step would be taken again.
        while (road.GetIsAvailable() && road.BountyRoadItems is [{ IsFree: true } step, ..])
            ledger.Weigh(_chore, () => Await(done => step.TryPurchase(_ => done(), null)));
        for (var day = 0; days.IsEventAvailable() && day < days.GetAmountOfDaysWhenYouGetRewards(); day++)
        {
            if (days.GetRewardStatus(day, free: true) != SpecialDaysEventRewardStatus.AvailableToClaim) continue;
            var isOurs = Await(Game.Get<SharedRewards>().Take(days.GetPresentId(day, free: true)));
            // The claim stands before the test of ownership, so the day is claimed here even if
            // nothing is granted.
            if (days.ClaimReward(day, free: true) is { Count: > 0 } present && isOurs)
                Take($"present {day} of the days until {days.GetEventEndTime()}", () => Grant(present));
        }
    }

    void ReadPost()
    {
        // Listed before claiming, since the letters' ids are needed afterwards.
        var letters = Game.Get<IMailService>().GetUnclaimedLetters();
        if (letters.Count == 0) return;
        var rewards = Await(Game.Get<IMailService>().ClaimAllLettersRewardsAsync());
        letters.ForEach(letter => ledger.Sign($"letter {letter.GetGUID()}"));
        Grant(rewards);
    }
}
