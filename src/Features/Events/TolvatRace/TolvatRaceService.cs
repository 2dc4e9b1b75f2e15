/*
 * Runs the race through the hooks of BaseLiveEventService: it joins, enters the room that belongs
 * to EndTime, lets the bots catch up on each forced update, settles them at the end, pays, and
 * closes the room. The balls are kept in the saved room, and _players is only a view of it, so a
 * change to the room shows in ranks and pot after the next UpdatePlayerTiersAndRanks. EndTime is
 * the key that ties event, room and payment together.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Customization;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.TolvatRace;

/// <summary>Joins by itself, ranks the room, and pays by place. The places stand still from the moment the race ends.</summary>
public sealed partial class TolvatRaceService(TolvatRaceRepository repository, TolvatRaceLocalRoomService room, TolvatRaceConfig config,
    TolvatRaceRewardsConfig pot, TolvatRaceAnalyticsService analytics, IPlayerInfoService playerInfo, IMultiplayerBotsService bots,
    ICustomizationService customization, IRewardsService rewards, ICurrencyConversionService conversion, IWeeklyTopTokenService weeklyToken,
    IDataHandler saves, Container container, IDateTimeService clock, ILiveOpsScheduleService schedule, ITutorialService tutorial,
    IPurpleStarsDailyPacksService packs, ILog log)
    : BaseLiveEventService(clock, repository, config, schedule, tutorial, packs, log), ITolvatRaceService
{
    readonly ILog _log = log;
    /// <summary>
    /// Limits the automatic join to one try; it is cleared when a joined race changes state, so
    /// that the next race gets its own try.
    /// </summary>
    bool _hasTriedAutoJoinThisSession;

    public event Action? OnPlayerTotalBallsCacheChanged;

    public override LiveEventType EventType => LiveEventType.TolvatRace;

    /// <summary>
    /// An open race is known from the save, but without server time its progress can't be told.
    /// </summary>
    public bool IsWaitingForServer => !DateTimeService.ServerTimeAvailable && Repository.HasOpenRace;

    TolvatRaceConfig Config { get; } = config;
    TolvatRaceRepository Repository { get; } = repository;

    // The room and the runners' faces come from other saves.
    public override void Initialize()
    {
        saves.WhenAllDataLoaded(base.Initialize);
        playerInfo.OnPlayerAvatarIconChanged += ListAnew;
        playerInfo.OnPlayerNameChanged += ListAnew;
        customization.OnEquippedAvatarChanged += ListAnew;
        customization.OnEquippedFrameChanged += ListAnew;
    }

    public override void Dispose()
    {
        playerInfo.OnPlayerAvatarIconChanged -= ListAnew;
        playerInfo.OnPlayerNameChanged -= ListAnew;
        customization.OnEquippedAvatarChanged -= ListAnew;
        customization.OnEquippedFrameChanged -= ListAnew;
        base.Dispose();
    }

    /// <summary>
    /// Balls that arrive outside a joined race are dropped. Ranks and pot don't move until the next
    /// update.
    /// </summary>
    public void AddCollectedBalls(long amount)
    {
        if (EventState == LiveEventState.ActiveJoined) room.AddPlayerBalls(amount);
    }

    public void MarkOpened() => room.MarkOpened();
    public int GetTierForTotalCollectedBalls(long total) => Config.GetTierForTotalCollectedBalls(total);
    public int GetTotalRequiredBallsForTier(int tier) => Config.GetTotalCollectedBallsForTier(tier);
    public IReadOnlyDictionary<string, long> GetCachedPlayersTotalBalls() => room.GetCachedPlayersScores();

    /// <summary>
    /// With tier prices of 100 and 250, a total of 175 is in tier 2, which runs from 100 to 250, so
    /// the result is 75 / 150 = 0.5.
    /// </summary>
    public float GetCurrentTierProgress01ForPlayerForTotalBallsCollected(long total)
    {
        var tier = GetTierForTotalCollectedBalls(total);
        var (from, to) = (GetTotalRequiredBallsForTier(tier), GetTotalRequiredBallsForTier(tier + 1));
        return (float)(total - from) / (to - from);
    }

    public void CachePlayersTotalBalls()
    {
        room.CachePlayersScores();
        OnPlayerTotalBallsCacheChanged?.Invoke();
    }

    public IEnumerable<IRewardInfo> ClaimRewards(Action? onAllShown = null)
    {
        if (EventState != LiveEventState.FinishedUnclaimed)
        {
            _log.Error("Can't claim rewards if event is not completed");
            return [];
        }

        // The place decides the prizes, so it is worked out afresh from the room just before
        // paying.
        UpdatePlayerTiersAndRanks();
        if (MyPlayer is not { } own)
        {
            _log.Warning("TolvatRace: MyPlayer is null during ClaimRewards — finishing event with no rewards.");
            // The race is finished even with nobody to pay, or it would stay unclaimed; the
            // callback still runs, because a caller may be waiting for it to close.
            FinishEvent();
            onAllShown?.Invoke();
            return [];
        }

        // A pack is rolled when its reward is asked for, so the list is made once, and the same
        // rewards are previewed and opened.
        var prizes = new[] { own.FirstReward, own.SecondReward }.SelectMany(prize => prize?.GetReward(container) ?? []).ToList();
        // Has to come before the previews, so that a token added to the list is among them.
        if (own.Rank == 1) weeklyToken.TryInjectTop1Token(this, prizes);
        var previews = prizes.ConvertAll(prize => prize.GetPreview());
        // Finishing closes the room and empties the list of runners, so everything needed from the
        // player's entry has been read by now.
        FinishEvent();
        rewards.OpenRewards(prizes, EAnalyticsPlacementType.tolvat_race, onAllShown);
        return previews;
    }

    protected override bool HasPlayed => room.Players.Any(player => room.IsLocalPlayerId(player.PlayerId) && player.BallsCollected > 0);

    protected override IReadOnlyCollection<DateTime> LeftWindows => room.LeftRaceEnds;

    protected override void LeaveWindow(bool isKept)
    {
        // The room is matched by EndTime, so it is left before the base class leaves the window.
        if (room.IsFor(EndTime)) room.Leave(isKept);
        base.LeaveWindow(isKept);
    }

    protected override void ResumeWindow() => EnterARoom();

    protected override void OnRepositoryLoaded()
    {
        // Loaded saves may bring other names and faces under the same ids, so everybody is
        // introduced again.
        _players.Clear();
        base.OnRepositoryLoaded();
        ForceUpdateEvent();
    }

    protected override void HandleEventStateUpdate(LiveEventState oldState, LiveEventState newState)
    {
        if (oldState == LiveEventState.ActiveJoined) _hasTriedAutoJoinThisSession = false;
        if (newState == LiveEventState.FinishedUnclaimed)
        {
            // The bots must reach their final counts before the places are worked out, because
            // those places are paid.
            if (room.IsFor(EndTime)) room.RunToTheEnd();
            UpdatePlayerTiersAndRanks();
        }

        if (newState != LiveEventState.ActiveNotJoined || _hasTriedAutoJoinThisSession || !IsUnlocked || !IsLive) return;
        // Set before joining, so that a state change raised by the join itself can't start a
        // second try.
        _hasTriedAutoJoinThisSession = true;
        JoinEvent();
    }

    protected override void HandleEventJoin()
    {
        EnterARoom();
        UpdatePlayerTiersAndRanks();
        OnPlayerTotalBallsCacheChanged?.Invoke();
        analytics.TrackTolvatRaceStarted(StartTime);
    }

    protected override void HandleEventForceUpdate()
    {
        if (EventState == LiveEventState.ActiveJoined)
        {
            // The race may have been joined on another device.
            EnterARoom();
            // Six hours into a 24-hour race the progress is 0.25. Without server time the bots
            // keep the counts they have.
            if (DateTimeService.ServerTimeAvailable)
                room.RefreshRoomData(Maths.Clamp01((float)((DateTimeService.ServerNow - StartTime) / (EndTime - StartTime))));
        }

        if (EventState is LiveEventState.ActiveJoined or LiveEventState.FinishedUnclaimed) UpdatePlayerTiersAndRanks();
        // Another device has claimed it.
        if (room.IsPaid(EndTime)) FinishEvent();
    }

    protected override void HandleEventFinish()
    {
        // Rank and balls are reported first: once the room is closed, the update below finds no
        // room for this race and empties the list.
        if (MyPlayer is { } own) analytics.TrackTolvatRaceFinished(own.Rank, own.TotalCollectedBalls, StartTime);
        if (room.IsFor(EndTime)) room.CloseRoom();
        UpdatePlayerTiersAndRanks();
    }

    /// <summary>
    /// Does nothing if the room is already this race's, so it can be called on every update. A
    /// change of room empties the list, even if the new one should hold the same ids.
    /// </summary>
    void EnterARoom()
    {
        if (room.IsFor(EndTime)) return;
        room.Enter(EndTime);
        _players.Clear();
    }
}
