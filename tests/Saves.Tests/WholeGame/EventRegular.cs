/*
 * Plays one visitor's part in the live events and keeps a ledger of what was paid. Visit starts
 * the game, goes through all events twice, checks for errors and closes it again; the ledger in
 * Paid lives on between visits. Each event method brings its event forward, claims what is due and
 * passes the gain to Note, directly or through Grant. The second pass should add nothing for
 * prizes already claimed, so a double payment shows as a total that is too high.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Currencies;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Events.HighScore;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>A player who takes part in whatever event is on, asks for every prize twice, and notes what that brings.</summary>
sealed class EventRegular(GameServerHost server, ServerClock clock) : IDisposable
{
    public const int RushStages = 2;

    /// <summary>
    /// The game's clock is bound to one that begins at the server clock's time. That time is read
    /// when the delegate runs, not when it is assigned.
    /// </summary>
    readonly Machine _machine = new(server)
    {
        Bind = services =>
            services.Rebind<TimeProvider>().FromInstance(new SteppedTimeProvider(services.Resolve<World>().Clock, clock.Now)),
    };

    public long Record { get; init; }
    public int Waves { get; init; }

    /// <summary>Claims nothing that comes by post or with a later claim.</summary>
    public bool LeavesPrizesLying { get; init; }

    /// <summary>
    /// Totals by prize name over all visits. Note leaves out zero amounts, so a prize that never
    /// came has no entry, and comparing whole dictionaries stays exact.
    /// </summary>
    public Dictionary<string, long> Paid { get; } = [];

    long Diamonds => _machine.Get<IDiamondsService>().GetAmount();

    public void Visit()
    {
        _machine.Start(chaptersWon: 40);
        _machine.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(24);
        _machine.Get<ITutorialService>().SetIsGearCompleted(true);
        // Events depend on the server's time, so nothing is claimed until it is known.
        _machine.Until(() => _machine.Get<IDateTimeService>().ServerTimeAvailable, stepSeconds: 0.05f);
        _machine.Game.World.Run(1.1f);

        for (var time = 0; time < 2; time++)
        {
            RunRaces();
            SetRecord();
            FightWaves();
            ClimbRush();
            TakePresents();
            ReadPost();
        }

        _machine.Game.ThrowOnErrors();
        _machine.Close();
    }

    public void Dispose() => _machine.Dispose();

    void RunRaces()
    {
        var (stars, balls) = (_machine.Get<IChapterRaceService>(), _machine.Get<ITolvatRaceService>());
        if (stars.EventState == LiveEventState.ActiveJoined) _machine.Game.GatherStars(80);
        // Math.Sign turns any gain into 1, so this counts paid races, whatever the size of the
        // prize.
        if (stars.EventState == LiveEventState.FinishedUnclaimed)
            Note("chapter races", Math.Sign(DiamondsOf(() => stars.ClaimRewards(null))));
        if (balls.EventState == LiveEventState.ActiveJoined) balls.AddCollectedBalls(20_000);
        // The state is read anew, so a race that the balls above have finished is claimed in the
        // same pass.
        if (balls.EventState == LiveEventState.FinishedUnclaimed) Note("ball races", Math.Sign(balls.ClaimRewards().Count()));
    }

    void SetRecord()
    {
        var contest = _machine.Get<ITolvatHighScoreService>();
        // A local score above zero means this round's record was already set, so the second pass
        // stops here.
        if (!ClaimAndJoin(contest, "high score diamonds") || contest.GetLocalScore() > 0) return;
        contest.SetLocalScore(Record, syncServer: false);
        // A round that starts on 2 March 2026 gets the id "high-score-2026-03-02".
        var round = $"high-score-{contest.StartTime:yyyy-MM-dd}";
        _machine.Await(_machine.Get<ITolvatHighScoreBackendService>().TolvatHighscoreSync(round, Record));
    }

    void FightWaves()
    {
        var waves = _machine.Get<IInfiniteWavesService>();
        if (!ClaimAndJoin(waves, "waves diamonds")) return;
        waves.StartAttempt();
        waves.EndAttempt(Waves);
        // Waits until the attempt shows in the player's points: seven waves give 1007.
        _machine.Until(() => waves.GetMyLocalPlayer()!.GetPoints() == 1000 + Waves, stepSeconds: 0);
        if (!LeavesPrizesLying) Note("road diamonds", DiamondsOf(waves.ClaimCollectedRewards));
    }

    void ClimbRush()
    {
        var rush = _machine.Get<IBattleRushService>();
        if (rush.EventState != LiveEventState.ActiveJoined) return;
        while (rush.GetSelectionIndex() < RushStages) rush.EndStage(win: true);
        for (var stage = 0; stage < RushStages && !LeavesPrizesLying; stage++)
        {
            if (rush.GetRewardStatus(stage) != BattleRushItemStatus.Unlocked) continue;
            // Marking the stage as claimed makes the check above skip it in the second pass.
            rush.SetRewardStatus(stage, BattleRushItemStatus.Claimed);
            Grant("rush prizes", rush.GetRewardsForClaim(stage));
        }
    }

    void TakePresents()
    {
        var (road, days) = (_machine.Get<IBountyRoadService>(), _machine.Get<ISpecialDaysEventService>());
        // Takes the first step for as long as it is free. The loop relies on each purchase moving
        // the road on, and would not end otherwise.
        while (road.GetIsAvailable() && road.BountyRoadItems[0] is { IsFree: true } step)
        {
            step.TryPurchase(result => Assert.True(result.HasSucceeded), null);
            Note("bounty steps", 1);
        }

        for (var day = 0; day < days.GetAmountOfDaysWhenYouGetRewards() && !LeavesPrizesLying; day++)
            Grant("special days", days.ClaimReward(day, free: true));
    }

    void ReadPost()
    {
        var mail = _machine.Get<IMailService>();
        // The start of a letter's id tells which event sent it, and so under which name its prizes
        // are noted.
        foreach (var (sender, prize) in new[] { ("battle-rush", "rush prizes by post"), ("special-days", "special days by post") })
        {
            // FindAll returns a new list, so claiming a letter cannot disturb the loop even if it
            // changes the mailbox.
            foreach (var letter in mail.GetLetters().FindAll(letter => letter.GetGUID().StartsWith(sender, StringComparison.Ordinal)))
                mail.ClaimLetterRewards(letter, rewards => Grant(prize, rewards));
        }
    }

    /// <returns>Whether the player is in a running round afterwards.</returns>
    bool ClaimAndJoin(IServerEvent liveEvent, string prize)
    {
        // The first try after some days meets a token that has run out.
        _machine.Until(() => _machine.Await(liveEvent.SyncWithBackend()), stepSeconds: 0.05f);
        // The balance is taken after syncing and right before the claim, so that just the claim's
        // gain is measured.
        var before = Diamonds;
        // Diamonds inside reward packs are added up to be left out: if the balance rises by 80 and
        // packs held 30 of it, 50 are noted. No result counts as no packs.
        var inPacks = (_machine.Await(liveEvent.ClaimLeaderboardRewards())?.Packs ?? []).SelectMany(pack => pack.Content)
            .OfType<IAmountRewardInfo>().Where(info => info.GetRewardType() == ERewardType.Diamonds).Sum(info => (long)info.GetAmount());
        Note(prize, Diamonds - before - inPacks);
        return _machine.Await(liveEvent.JoinRound());
    }

    long DiamondsOf(Action claim)
    {
        var before = Diamonds;
        claim();
        return Diamonds - before;
    }

    /// <summary>
    /// Counts rewards, not their amounts, so a stage with one reward adds 1. An empty list adds
    /// nothing.
    /// </summary>
    void Grant(string prize, List<IReward> rewards)
    {
        _machine.Get<IRewardsService>().GrantRewards(rewards, default);
        Note(prize, rewards.Count);
    }

    void Note(string prize, long amount)
    {
        if (amount != 0) Paid[prize] = Paid.GetValueOrDefault(prize) + amount;
    }
}
