/*
 * Runs the high score contest on top of the base event service, whose overrides react to its state
 * and its syncs. A new record is written to the repository, placed on the boards in memory and, if
 * asked, sent to the server; a failed send loses nothing, as OnSynced compares and sends again.
 * OnInRound settles which round and record the device holds. Pay turns an owed prize into rewards,
 * using the ranks and group size noted in it.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Cheats;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.ServerEvents;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Events.HighScore;

/// <summary>Keeps the player's record of a round, on the device first, and brings it to the server whenever that has less.</summary>
public sealed class TolvatHighScoreService(ITolvatHighScoreBackendService backend, TolvatHighScoreRepository repository,
    TolvatHighScoreConfig config, IUserInfoService users, IRewardsService rewards, TolvatHighScoreAnalyticsService analytics,
    Container container, World world, OwedPrizesRepository debts, IDateTimeService clock, ILiveOpsScheduleService schedule,
    ITutorialService tutorial, IPurpleStarsDailyPacksService packs, ILog log, BackendEnvironments? environments = null,
    BackendServer? server = null)
    : AServerEventService(backend, debts, clock, repository, config, schedule, tutorial, packs, log), ITolvatHighScoreService,
        ITimedEventsCheatsService
{
    const int BoardLength = 50;
    const float SecondsBetweenForcedRefreshes = 20;

    bool _shouldTriggerIntroPopup = true, _hasTriedAutoJoinThisSession;
    double _nextPossibleForcedRefreshTime;

    public override LiveEventType EventType => LiveEventType.TolvatHighScore;
    public bool ShouldTriggerIntroPopup => IsUnlocked && _shouldTriggerIntroPopup;

    protected override TimeSpan RefreshInterval => TimeSpan.FromMinutes(Config.refreshMinutesDelay);

    protected override string PaidRoundId
    {
        get => Repository.PaidRoundId;
        set => Repository.PaidRoundId = value;
    }

    ITolvatHighScoreBackendService Backend { get; } = backend;
    TolvatHighScoreRepository Repository { get; } = repository;
    TolvatHighScoreConfig Config { get; } = config;
    bool IsInRunningRound => EventState is LiveEventState.ActiveMatchmaking or LiveEventState.ActiveJoined;

    public void SetShouldTriggerIntroPopup(bool shouldTrigger) => _shouldTriggerIntroPopup = shouldTrigger;
    public long GetLocalScore() => EventState == LiveEventState.NotSet ? 0 : Repository.GetScore();
    public List<IReward> GetLocalRewardsForRank(int rank) => GetLocalRewards(rank, Context.localUsers.Count);
    public List<IReward> GetGlobalRewardsForRank(int rank) => GetGlobalRewards(rank, Context.localUsers.Count);

    /// <summary>
    /// The score is the new total, not an addition. It is ignored outside a joined round and after
    /// the end; without syncServer it reaches the server after the next sync that shows less there.
    /// </summary>
    public void SetLocalScore(long score, bool syncServer)
    {
        if (!IsInRunningRound || DateTimeService.ServerNow > EndTime) return;

        Repository.SetScores(score);
        UpdatePlayerScore();
        RaiseEventDataUpdated();
        if (syncServer) SendScore();
    }

    public void RefreshPlayerAvatar()
    {
        foreach (var own in Context.localUsers.Concat(Context.globalUsers).Where(IsOwn)) own.SetUserInfo(users.GetPlayerUserInfo());
    }

    public void ForceRefresh()
    {
        if (world.Clock.RealTime < _nextPossibleForcedRefreshTime) return;

        // Set before the request, so a failed one also starts the wait of 20 seconds.
        _nextPossibleForcedRefreshTime = world.Clock.RealTime + SecondsBetweenForcedRefreshes;
        SyncWithBackend().LogFailure();
    }

    public void DebugTimedEventEnd()
    {
        if (IsOngoing) SyncAfter(Backend.DebugHighscoreEnd(Context.eventID)).LogFailure();
    }

    public void DebugCreateHighscoreEvent(float duration) => SyncAfter(Backend.DebugCreateHighscoreEvent(duration)).LogFailure();
    public bool IsDevServer() => environments?.Current?.Type == BackendEnvironmentType.Dev;

    public void SetDevServer(bool enable)
    {
        environments?.OverrideEnvironment(enable ? BackendEnvironmentType.Dev : BackendEnvironmentType.Prod);
        server?.DEBUG_ClearTokenKey();
    }

    protected override Task<BackendEventContext?> SendJoin() => Backend.TolvatHighscoreJoin();

    protected override void HandleEventStateUpdate(LiveEventState oldState, LiveEventState newState) => TryAutoJoin();

    // The old record is gone before anything is compared with the new round's.
    protected override void OnInRound(BackendEventContext context)
    {
        if (context.eventID != Repository.RoundId)
        {
            // Runs only when the stored round id changes, so the start is not tracked again at
            // each sync.
            Repository.BeginRound(context.eventID, context.startDate);
            analytics.TrackTolvatHighScoreStarted(context.startDate);
        }

        // The boards of an ended round are final: a record that came too late must not move a place.
        var known = GetMyLocalPlayer()?.GetPoints() ?? 0;
        // With 300 on the device and 500 on the server, 500 is kept. With 500 on the device and
        // 300 on the server, it stays 500 while the round runs, but falls to 300 once the round is
        // finished.
        if (known > Repository.GetScore() || context.status == LiveEventState.FinishedUnclaimed) Repository.SetScores(known);
    }

    protected override void OnSynced()
    {
        TryAutoJoin();
        // A player missing from the board gives null, which fails the comparison, so the score is
        // sent in that case too.
        if (!IsInRunningRound || GetMyLocalPlayer()?.GetPoints() >= GetLocalScore()) return;

        UpdatePlayerScore();
        RaiseEventDataUpdated();
        SendScore();
    }

    protected override GrantedRewards Pay(OwedPrize prize)
    {
        List<IReward> prizes = [];
        if (prize.WorldRank > 0) prizes.AddRange(GetGlobalRewards(prize.WorldRank, prize.GroupSize));
        if (prize.GroupRank > 0) prizes.AddRange(GetLocalRewards(prize.GroupRank, prize.GroupSize));
        // Both ranks are needed for the report; a prize with only one is paid without it.
        if (prize is { WorldRank: > 0, GroupRank: > 0 })
            analytics.TrackTolvatHighScoreFinished(prize.GroupRank, prize.WorldRank, GetLocalScore(), StartTime);
        return rewards.GrantRewards(prizes, EAnalyticsPlacementType.collect_em_all);
    }

    static bool IsOwn(IRankedUserInfo user) => user.GetUserInfo().IsLocalPlayer;

    /// <summary>
    /// A group of 1 gets the last tier even at rank 1, as there was nobody to beat; the global
    /// counterpart gives nothing then.
    /// </summary>
    List<IReward> GetLocalRewards(int rank, int groupSize) =>
        groupSize < 2 ? Config.GetWorstLocalReward(container) : Config.GetLocalRewardsAtRank(container, rank);

    List<IReward> GetGlobalRewards(int rank, int groupSize) => groupSize < 2 ? [] : Config.GetGlobalRewardsAtRank(container, rank);

    // The one try waits for the server's word that the round runs: by the clock alone it might be spent while nobody listens.
    void TryAutoJoin()
    {
        var isOpen = EventState == LiveEventState.ActiveNotJoined && Context.status == LiveEventState.ActiveNotJoined;
        if (!isOpen || _hasTriedAutoJoinThisSession || !IsUnlocked) return;

        // Set before the request, so a failed join is not tried again by this service. A locked
        // event has returned above and has not used up the try.
        _hasTriedAutoJoinThisSession = true;
        JoinRound().LogFailure();
    }

    /// <summary>
    /// The round id goes along so that the server can turn away a record from a round that no
    /// longer runs.
    /// </summary>
    void SendScore() => Ask(() => Backend.TolvatHighscoreSync(Repository.RoundId, GetLocalScore())).LogFailure();

    // Until the server has heard of it.
    void UpdatePlayerScore()
    {
        UpdatePlayerInList(Context.localUsers, GetLocalScore());
        if (GetLocalScore() > 0) UpdatePlayerInList(Context.globalUsers, GetLocalScore());
        Context.myGlobalUser = Context.globalUsers.Find(IsOwn);
    }

    /// <summary>
    /// The board must be sorted best first; the insertion keeps that order.
    /// </summary>
    void UpdatePlayerInList(List<IRankedUserInfo> board, long score)
    {
        // A player already listed frees a place by the removal. A new one on a full board must
        // beat the last entry, which then makes room; a tie is not enough.
        if (board.RemoveAll(IsOwn) == 0 && board.Count >= BoardLength)
        {
            if (board[^1].GetPoints() >= score) return;
            board.RemoveAt(board.Count - 1);
        }

        var own = users.CreateRankedUserInfo(users.GetPlayerUserInfo(), users.GetPlayerBattleUserInfo(), score, rank: 0);
        // For 900, 700, 400 and a score of 700, the last higher entry is at index 0, so the player
        // goes in at 1, ahead of the tie. With none higher, -1 + 1 gives 0.
        board.Insert(board.FindLastIndex(user => user.GetPoints() > score) + 1, own);
        // The insertion shifts those below, and the player's own rank is still 0, so the board is
        // numbered anew from 1.
        foreach (var (index, user) in board.Index()) user.SetRank(index + 1);
    }
}
