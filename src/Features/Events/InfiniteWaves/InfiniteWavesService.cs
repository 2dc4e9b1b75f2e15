/*
 * Runs the player's one attempt in a round and keeps its state, wave, best score and league in the
 * repository. StartAttempt, SubmitProgressScore and EndAttempt lead the attempt from NotStarted to
 * Finished, and taking its prizes makes it Claimed. The server receives the reached wave and the
 * league packed into one score. When a context arrives with another round's id, BeginRound settles
 * the old attempt, chooses the league and puts a fresh or a left attempt in place. Progress is
 * saved before it is sent, and OnSynced sends it again if the server is behind.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.GameVersion;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.ServerEvents;
using Zarnok.Backend.Server;
using static Brimvale.Features.Events.InfiniteWaves.InfiniteWavesScoreHelper;

namespace Brimvale.Features.Events.InfiniteWaves;

/// <summary>The league, the rounds and the one attempt in each.</summary>
public sealed partial class InfiniteWavesService(IInfiniteWavesBackendService backend, InfiniteWavesRepository repository,
    InfiniteWavesConfig config, IMainChapterService chapters, IRewardsService rewards, IPendingRewardsService pendingRewards,
    InfiniteWavesAnalyticsService analytics, IGameVersionService version, IDataHandler saves, Container container,
    OwedPrizesRepository debts, SharedRewards shared, IDateTimeService clock, ILiveOpsScheduleService schedule, ITutorialService tutorial,
    IPurpleStarsDailyPacksService packs, ILog log)
    : AServerEventService(backend, debts, clock, repository, config, schedule, tutorial, packs, log), IInfiniteWavesService
{
    public event Action? OnAttemptEnded;

    public override LiveEventType EventType => LiveEventType.InfiniteWaves;
    public override int UnlockingChapter => Config.UnlockingChapter;
    public override bool IsUnlocked => chapters.GetTopCompletedChapter() >= UnlockingChapter;
    public override bool WaitsForPlayer => base.WaitsForPlayer || CanClaimRoadmapRewards;

    public PlayingState PlayingState => Data.PlayingState;
    public string AttemptRoundId => Data.RoundId;
    public bool IsInProgress => PlayingState is PlayingState.Started or PlayingState.InProgress;
    public bool HasPlayedOnce => PlayingState is PlayingState.Finished or PlayingState.Claimed;
    public int ReachedWave => Data.ReachedWave;
    /// <summary>
    /// Immortal has no league above it, so reaching the final wave there earns no promotion and its
    /// prize counts as an ordinary one.
    /// </summary>
    public bool HasEarnedPromotion => ReachedWave >= Config.DesiredFinalWave && Data.League < InfiniteWavesLeague.Immortal;
    public bool HasChangedLeague => Data.ShouldChangeLeague;
    public long BestScore => Data.BestScore;

    public int SessionLength
    {
        get => Data.SessionLength;
        set => Repository.Change(data => data.SessionLength = value);
    }

    protected override string PaidRoundId
    {
        get => Data.PaidRoundId;
        set => Repository.Change(data => data.PaidRoundId = value);
    }

    IInfiniteWavesBackendService Backend { get; } = backend;
    InfiniteWavesRepository Repository { get; } = repository;
    InfiniteWavesConfig Config { get; } = config;
    InfiniteWavesData Data => Repository.Data;

    // A promotion counts whether or not the player has claimed it.
    InfiniteWavesLeague LeagueOfNextRound => HasChangedLeague || HasEarnedPromotion ? GetNextLeague() : GetCurrentLeague();

    public override void Initialize()
    {
        base.Initialize();
        // Only for this start: a later merge with another version's save must not cost a run.
        saves.WhenAllDataLoaded(() =>
        {
            // DiscardAttempt can run only from within this call, since the next line takes the
            // handler off again.
            version.SubscribeToGameVersionChanged(DiscardAttempt);
            version.UnsubscribeFromGameVersionChanged(DiscardAttempt);
        });
    }

    public InfiniteWavesLeague GetCurrentLeague() => Data.League;
    public InfiniteWavesLeague GetNextLeague() => ToLeague((int)Data.League + 1);

    /// <summary>
    /// The two lists run in parallel: a user's index in one finds the league in the other. An
    /// unknown user has index -1, which gives the default number instead of throwing, and ToLeague
    /// clamps that into range.
    /// </summary>
    public InfiniteWavesLeague GetUserLeague(IRankedUserInfo user) =>
        ToLeague(Context.globalUsersLeagues.ElementAtOrDefault(Context.globalUsers.IndexOf(user)));

    public void StartAttempt()
    {
        // Does nothing in the other states, so a repeated call neither restarts a run nor reopens
        // a finished attempt.
        if (PlayingState == PlayingState.NotStarted) SetPlayingState(PlayingState.Started);
    }

    public void SetPlayingState(PlayingState state) => Repository.Change(data => data.PlayingState = state);

    public void SubmitProgressScore(int waveIndex)
    {
        if (!IsInProgress) return;
        // The wave is saved even when the round is no longer ongoing; in that case it is just not
        // sent from here.
        Repository.Change(data => data.ReachedWave = waveIndex);
        if (IsOngoing) SendScore();
    }

    public void EndAttempt(int lastCompletedWave)
    {
        if (!IsInProgress) return;
        // Finishing comes before sending, because SendScore reads the ReachedWave that is stored
        // here. It also ends IsInProgress, so a second call stops at the check above.
        FinishAttempt(lastCompletedWave);
        SendScore();
        OnAttemptEnded?.Invoke();
        RaiseEventDataUpdated();
    }

    public void MarkChangeLeague() => Repository.Change(data => data.ShouldChangeLeague = data.League < InfiniteWavesLeague.Immortal);

    protected override Task<BackendEventContext?> SendJoin() => Backend.Join(LeagueOfNextRound);

    protected override void OnInRound(BackendEventContext context)
    {
        // A new round has to begin first, because the bots' scores below are converted with the
        // league that BeginRound sets.
        if (context.eventID != Data.RoundId) BeginRound(context);

        foreach (var bot in context.localUsers.Where(user => IsBot(user.GetPoints())))
            bot.SetPoints(ConvertToRealScore(bot.GetPoints(), Data.League));
        // Sorting has to follow the conversion, which changes the bots' points. Ranks are then
        // counted from 1, and equal scores get successive ranks in the order in which they came.
        context.localUsers = [.. context.localUsers.OrderByDescending(user => user.GetPoints())];
        foreach (var (index, user) in context.localUsers.Index()) user.SetRank(index + 1);
    }

    // Waves that were cleared without the server, or before the group was formed.
    protected override void OnSynced()
    {
        // If the player is not in the group, the comparison with null is false and nothing is
        // sent.
        if (EventState == LiveEventState.ActiveJoined && GetMyLocalPlayer()?.GetPoints() < ConvertToRealScore(ReachedWave, Data.League))
            SendScore();
    }

    /// <summary>
    /// Clamps before the cast, so one past Immortal stays Immortal and a number below Wood becomes
    /// Wood.
    /// </summary>
    static InfiniteWavesLeague ToLeague(long number) =>
        (InfiniteWavesLeague)Math.Clamp(number, (int)InfiniteWavesLeague.Wood, (int)InfiniteWavesLeague.Immortal);

    void SendScore() => Ask(() => Backend.SubmitScore(ConvertToRealScore(ReachedWave, Data.League))).LogFailure();

    void FinishAttempt(int waves)
    {
        Repository.Change(data => (data.ReachedWave, data.BestScore) = (waves, Math.Max(data.BestScore, waves)));
        SetPlayingState(PlayingState.Finished);
        // With no prize to claim, the attempt goes straight to Claimed. The call still matters
        // then, because it marks a promotion that was earned without other prizes.
        if (!CanClaimRoadmapRewards) TakeCollectedRewards();
    }

    void BeginRound(BackendEventContext context)
    {
        // Has to be read before SettleAttempt, which finishes even an attempt that was never
        // started.
        var hasPlayed = PlayingState != PlayingState.NotStarted;
        if (SettleAttempt() is [_, ..] leftOnTheRoad) pendingRewards.AddPendingRewards(rewards.GrantRewards(leftOnTheRoad, Placement).All);

        // Another device may have joined, in the league that it knew.
        var points = GetMyLocalPlayer()?.GetPoints() ?? 0;
        // The whole-number division gets the league back out of a score: 3 * LEAGUE_PREFIX + 12
        // gives league number 3. A score below the prefix carries no league, so the promotion rule
        // decides. This reads ReachedWave, so it has to come before the attempt is replaced below.
        var (before, league) = (Data.League, points >= LEAGUE_PREFIX ? ToLeague(points / LEAGUE_PREFIX) : LeagueOfNextRound);
        Repository.Change(data =>
        {
            (data.League, data.ShouldChangeLeague, data.BestScore) = (league, false, league == before ? data.BestScore : 0);
            // The old attempt is put aside before RoundId is overwritten, because its round's id
            // is what finds it again.
            if (hasPlayed) data.LeftAttempts.Leave(data.GetAttempt());
            (data.RoundId, data.RoundStart) = (context.eventID, context.startDate);

            // A changed clock may lead back to a round that has had its attempt.
            data.SetAttempt(data.LeftAttempts.TakeBack(attempt => attempt.RoundId == context.eventID) ?? new());
        });
        analytics.TrackInfiniteWavesStarted(new() { StartDate = StartTime, League = $"{before}" });
    }

    // The saved battle may not fit the new version, so the player gets the attempt back.
    void DiscardAttempt()
    {
        if (!IsInProgress) return;
        Repository.Change(data => (data.PlayingState, data.SessionLength) = (PlayingState.NotStarted, 0));
        RaiseEventDataUpdated();
    }
}
