/*
 * Runs the race from joining to claiming, on top of the base service's event states. A state
 * change may bring back a race that was left, or join a new one; joining creates the runners.
 * Stars added to the wallet go to the player's own entry, while rivals move only in UpdateRace,
 * which also ranks and saves. All progress lives in the repository's data, and the standings hold
 * the views that others read.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.ChapterRace;

/// <summary>Each purple star takes the player further in a race against rivals who live on this device.</summary>
public sealed class ChapterRaceService(ChapterRaceRepository repository, IChapterRaceConfig config, ChapterRaceBots bots,
    ChapterRaceStandings standings, ChapterRaceAnalyticsService analytics, IPurpleStarsWalletService wallet, IPlayerInfoService player,
    IAccountService account, IMainChapterService chapters, IRewardsService rewards, IWeeklyTopTokenService weeklyToken, IDataHandler saves,
    Container container, IDateTimeService clock, ILiveOpsScheduleService schedule, ITutorialService tutorial,
    IPurpleStarsDailyPacksService packs, ILog log)
    : BaseLiveEventService(clock, repository, config, schedule, tutorial, packs, log), IChapterRaceService
{
    /// <summary>
    /// Set by the first automatic join and not cleared again, so a player who leaves the race is
    /// not put straight back into it.
    /// </summary>
    bool _hasTriedAutoJoinThisSession;

    public override LiveEventType EventType => LiveEventType.ChapterRace;
    public IReadOnlyList<ChapterRacePlayerInfo> Players => standings.Players;
    public ChapterRacePlayerInfo? MyPlayer => standings.MyPlayer;
    public int LastSeenTotalNewChapters => Data.LastSeenTotalNewChapters;
    public bool RaceEntered => Data.RaceEntered;

    ChapterRaceRepository Repository { get; } = repository;
    IChapterRaceConfig Config { get; } = config;
    ILog Log { get; } = log;
    /// <summary>
    /// Fetched through the repository each time, because a load replaces the object and changes to
    /// an old one would be lost.
    /// </summary>
    ChapterRaceData Data => Repository.Data;
    /// <summary>
    /// Null when there are no runners, which the code below takes to mean that no race has begun.
    /// </summary>
    ChapterRacePlayerData? OwnEntry => Data.Players.Find(entry => entry.IsLocalPlayer);

    public override void Initialize()
    {
        wallet.OnAddToBalance += OnAddToBalance;
        player.OnPlayerAvatarIconChanged += standings.OnPlayerAvatarIconChanged;

        // The player's name, face and chapter come from the other saves.
        saves.WhenAllDataLoaded(base.Initialize);
    }

    public override void Dispose()
    {
        wallet.OnAddToBalance -= OnAddToBalance;
        player.OnPlayerAvatarIconChanged -= standings.OnPlayerAvatarIconChanged;
        base.Dispose();
    }

    public List<IRewardInfo> GetRewardInfosForRank(int rank) => GetRewardsForRank(rank).ConvertAll(reward => reward.GetPreview());

    public void ClaimRewards(Action? callbackClaim)
    {
        if (EventState != LiveEventState.FinishedUnclaimed)
        {
            Log.Error("Can't claim rewards if event is not finished");
            return;
        }

        // The final places and the prizes are settled while the runners are still there, since
        // HandleEventFinish empties them. The rewards open last, after the event has been
        // finished.
        UpdateRace();
        var prizes = GetRewardsForRank(MyPlayer!.Rank);
        Log.Info("Event end (claim)");
        FinishEvent();
        rewards.OpenRewards(prizes, EAnalyticsPlacementType.chapter_race, callbackClaim);
    }

    public void SaveLastChapterNumberShownForAllPlayers()
    {
        Data.Players.ForEach(entry => entry.LastPurpleStarNumberShown = entry.GetProgression());
        Repository.Save();
    }

    public void SaveLastSeenTotalNewChapters()
    {
        if (EventState != LiveEventState.ActiveJoined || MyPlayer == null) return;

        Data.LastSeenTotalNewChapters = MyPlayer.NewProgression;
        Repository.Save();
    }

    public void EnterRace() => SetRaceEntered(true);

    public override void ResetEvent()
    {
        // SetRaceEntered saves, and so stores the emptied list as well.
        Data.Players = [];
        SetRaceEntered(false);
        base.ResetEvent();
    }

    protected override bool HasPlayed => OwnEntry is { NewPurpleStarsAmount: > 0 };

    protected override IReadOnlyCollection<DateTime> LeftWindows => Data.LeftRaces.ConvertAll(race => race.EndTime);

    protected override void LeaveWindow(bool isKept)
    {
        // Only a race with an own entry is worth keeping. GetRace hands over the same list of
        // players, so the next line must assign a new list; clearing the old one would empty the
        // kept race too.
        if (isKept && OwnEntry != null) Data.LeftRaces.Leave(Data.GetRace());
        Data.Players = [];
        base.LeaveWindow(isKept);
    }

    protected override void ResumeWindow()
    {
        // A left race is known by its start time. It is taken out of the left ones and becomes the
        // current race again.
        if (Data.LeftRaces.TakeBack(race => race.StartTime == StartTime) is not { } left) return;
        Data.SetRace(left);
        Repository.Save();
    }

    protected override void HandleEventStateUpdate(LiveEventState oldState, LiveEventState newState)
    {
        if (oldState == LiveEventState.ActiveJoined) SetRaceEntered(false);

        // Whoever hears of the end must find the final places.
        if (newState == LiveEventState.FinishedUnclaimed) UpdateRace();
        if (newState != LiveEventState.ActiveNotJoined) return;
        ResumeWindow();

        // Only a claim dismisses the runners. A wrong clock had ended this race, and has been set right: it goes on.
        if (OwnEntry != null)
        {
            JoinEvent();
            return;
        }

        (Data.LastSeenTotalNewChapters, Data.TopCompletedChapterOnEventStart) = (0, chapters.GetTopCompletedChapter());
        // The top chapter saved here picks the rivals' segment, so it must be set before JoinEvent
        // creates them.
        Repository.Save();

        // A save may wake up in a window that has closed since.
        if (_hasTriedAutoJoinThisSession || !IsUnlocked || !IsLive) return;

        _hasTriedAutoJoinThisSession = true;
        // The balance at the start is noted before joining; LastSeenMaxStars then grows with each
        // star added.
        Data.MaxStarsCollectedOnEventStart = Data.LastSeenMaxStars = wallet.CurrentBalance;
        JoinEvent();
    }

    protected override void HandleEventJoin()
    {
        // Has to be asked before UpdateRace, which creates the own entry. A resumed race already
        // has one and is not reported as started again.
        if (OwnEntry == null) analytics.TrackPurpleStarRaceStarted();
        UpdateRace();
    }

    protected override void HandleEventForceUpdate()
    {
        if (EventState is LiveEventState.ActiveJoined or LiveEventState.FinishedUnclaimed) UpdateRace();
    }

    protected override void HandleEventFinish()
    {
        if (MyPlayer is { } me) analytics.TrackPurpleStarRaceFinished(me.Rank, me.NewProgression);
        Data.Players = [];
        Repository.Save();
    }

    void SetRaceEntered(bool isEntered)
    {
        Data.RaceEntered = isEntered;
        Repository.Save();
    }

    void CreatePlayers()
    {
        var now = DateTimeService.ServerNow;
        var own = new ChapterRacePlayerData { PlayerId = account.GetUserId(), IsLocalPlayer = true, LastUpdateTime = now };
        // The player's entry comes first, as the data expects, and the rivals fill the remaining
        // places.
        Data.Players = [own, .. bots.Create(Data, Config.PlayerCount - 1, now)];
    }

    // The views are made anew each time: the player may have changed name or face, and a merge may have brought other rivals.
    void UpdateRace()
    {
        if (OwnEntry == null) CreatePlayers();
        if (OwnEntry!.PlayerId != account.GetUserId())
        {
            Log.Warning("[ChapterRace] local player id differs certainly after switching server, fixing data..");
            OwnEntry.PlayerId = account.GetUserId();
        }

        // The order matters: Move reads the player's view, which Build has made, and changes the
        // rivals' stars, so Rank must come after it. Saving last stores the moved rivals with
        // their new time stamps.
        standings.Build(Data.Players);
        bots.Move(Data, MyPlayer!, DateTimeService.ServerNow, IsOngoing);
        standings.Rank(Data.Players);
        Repository.Save();
    }

    void OnAddToBalance(int amount)
    {
        // Only gains count, so spending stars does not set the player back. Stars that arrive
        // outside a joined race are ignored.
        if (amount <= 0 || EventState != LiveEventState.ActiveJoined || OwnEntry is not { } own) return;

        own.NewPurpleStarsAmount += amount;
        // Among runners with equal stars the earlier stamp is ahead, so each gain renews it.
        own.LastUpdateTime = own.LastStarCollectedTime = DateTimeService.ServerNow;
        Data.LastSeenMaxStars += amount;
        Repository.Save();
    }

    List<IReward> GetRewardsForRank(int rank)
    {
        // Rank 3 reads index 2 of both lists, main prizes before secondary ones. A rank outside a
        // list, or a gap in it, adds nothing.
        var prizes = new[] { Config.RankRewardsRevamp, Config.SecondaryRankRewardsRevamp }
            .SelectMany(byRank => byRank.ElementAtOrDefault(rank - 1)?.GetReward(container) ?? []).ToList();
        // The first place may get a token on top, put into this same list. Previews and claims
        // both come through here.
        if (rank == 1) weeklyToken.TryInjectTop1Token(this, prizes);
        return prizes;
    }
}
