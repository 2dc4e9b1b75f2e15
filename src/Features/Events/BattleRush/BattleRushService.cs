/*
 * Runs a season of stages in which a win turns a prize from Locked to Unlocked, and a claim or a
 * letter turns it to Claimed. Progress lives in the repository's data; the stage being fought and
 * the last battle's result are held in memory. A battle calls BeginStage and then EndStage, and
 * the panel later reads the result and resets it. State changes from the base class join the
 * player, or close the season and mail what is still Unlocked. Prize ids are built from season
 * start and stage index, so claims and letters name a prize alike.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.Economy;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Stages;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.BattleRush;

/// <summary>The player is in every season without being asked, and what they leave lying comes by post.</summary>
public sealed class BattleRushService(BattleRushRepository repository, BattleRushConfig config, IMainChapterService chapters,
    IEconomyService economy, IWeeklyTopTokenService weeklyToken, IMailService mail, ILetterTemplateProvider letters, IDataHandler saves,
    Container container, IDateTimeService clock, ILiveOpsScheduleService schedule, ITutorialService tutorial,
    IPurpleStarsDailyPacksService packs, ILog log)
    : BaseLiveEventService(clock, repository, config, schedule, tutorial, packs, log), IBattleRushService
{
    /// <summary>
    /// Stages count from 0, so this is the seventh, and opening it completes the ladder.
    /// </summary>
    public const int FINAL_REWARD_INDEX = 6;

    PendingBattleResult _pendingBattleResult;
    /// <summary>
    /// Remembers season and index from the start of the battle, because Data may have turned to
    /// another season by its end.
    /// </summary>
    Stage? _foughtStage;

    public event Action? OnStageCompleted;

    public override LiveEventType EventType => LiveEventType.BattleRush;

    /// <summary>
    /// Calls for attention while a prize is Unlocked, or while no attempt has been made on an
    /// unfinished ladder.
    /// </summary>
    public override bool WaitsForPlayer =>
        IsUnlocked && EventState == LiveEventState.ActiveJoined && (UnclaimedRewardsCount() || (GetAttemptsCount() == 0 && !IsCompleted()));

    BattleRushRepository Repository { get; } = repository;
    BattleRushConfig Config { get; } = config;
    BattleRushData Data => Repository.Data;

    // Prizes are made from the other saves, and the mailbox takes no letter before it has its own.
    public override void Initialize() => saves.WhenAllDataLoaded(base.Initialize);

    public BattleRushItemStatus GetRewardStatus(int index) => Data.ItemStatuses.ElementAtOrDefault(index);
    public string GetPrizeId(int index) => StageAt(index).PrizeId;
    public void SetRewardStatus(int index, BattleRushItemStatus status) => Repository.SetRewardStatus(index, status);
    public List<IReward> GetRewardsForClaim(int index) => GetRewards(StageAt(index));
    public List<IRewardInfo> GetPreviewForIndex(int index) => GetRewardsForClaim(index).ConvertAll(reward => reward.GetPreview());
    /// <summary>
    /// Counts the opened stages before the first Locked one: Claimed, Unlocked, Locked gives 2, the
    /// stage to fight next. When none is Locked the result is the list's length, one past the last
    /// stage.
    /// </summary>
    public int GetSelectionIndex() => Data.ItemStatuses.TakeWhile(status => status != BattleRushItemStatus.Locked).Count();
    public bool IsCompleted() => GetRewardStatus(FINAL_REWARD_INDEX) != BattleRushItemStatus.Locked;
    /// <summary>
    /// Tells whether a prize is waiting, not how many.
    /// </summary>
    public bool UnclaimedRewardsCount() => Data.ItemStatuses.Contains(BattleRushItemStatus.Unlocked);
    public PendingBattleResult GetPendingBattleResult() => _pendingBattleResult;
    public void ResetPendingBattleResult() => _pendingBattleResult = PendingBattleResult.None;
    public IChapterDefinition GetCurrentDifficultyChapterDefinition() => Config.GetChapterDefinition(Data.SeasonIndex, GetSelectionIndex());
    public StageInfo GetCurrentDifficultyStageInfo() => Config.GetStageInfo(Data.SeasonIndex, GetSelectionIndex());
    public int GetCurrentDifficultyChapterIndex() => Math.Max(0, GetStartChapterIndex() + Config.GetChapterIndexDelta(GetSelectionIndex()));
    public int GetAttemptsCount() => Data.AttemptsCount;

    /// <summary>
    /// The scale is a percentage of the power required at the start chapter: 200 at 150 percent
    /// gives 300.
    /// </summary>
    public BigFloat GetCurrentPowerScalingRevamp() =>
        economy.GetRequiredPower(GetStartChapterIndex()) * Config.GetPowerPerLevelDeltaPercent(GetSelectionIndex()) / 100;

    public void SetAttemptsCount(int attemptsCount)
    {
        Data.AttemptsCount = attemptsCount;
        Repository.Save();
    }

    public void BeginStage()
    {
        // Taken before the battle, so a win counts for this stage even if the selection moves
        // meanwhile. The attempt is saved at once, so a battle that is broken off still counts.
        _foughtStage = StageAt(GetSelectionIndex());
        SetAttemptsCount(GetAttemptsCount() + 1);
    }

    public void EndStage(bool win)
    {
        // Without a remembered stage, as when EndStage comes without BeginStage, the currently
        // selected one counts.
        var stage = _foughtStage ?? StageAt(GetSelectionIndex());
        (_pendingBattleResult, _foughtStage) = (win ? PendingBattleResult.Win : PendingBattleResult.Lose, null);
        // A loss leaves its result for the panel but changes no status and raises no event.
        if (!win) return;

        // Another device may have won it meanwhile, or the season may be over.
        if (stage.SeasonStart != Data.SeasonStart)
        {
            // The current statuses belong to another season, so the prize goes straight to the
            // mailbox, made with the season index of its own stage.
            SendLetter(stage.PrizeId, [stage]);
            Data.MarkPaid(stage.SeasonStart, stage.Index);
            Repository.Save();
        }
        else if (GetRewardStatus(stage.Index) == BattleRushItemStatus.Locked) SetRewardStatus(stage.Index, BattleRushItemStatus.Unlocked);
        // A win that lands after the season has closed was just set to Unlocked, and goes out by
        // letter here because it can no longer be claimed in the panel.
        if (!IsOngoing) SendUnclaimedRewardsToMail();
        OnStageCompleted?.Invoke();
    }

    public override void ResetEvent()
    {
        // Of the old progress, SeasonIndex alone is handed on.
        Data.Take(new() { SeasonIndex = Data.SeasonIndex });
        Repository.Save();
        base.ResetEvent();
    }

    // The end comes by itself, and the ladder remembers what was paid.
    protected override bool IsClaimFinal => false;
    protected override bool HasPlayed => false;

    protected override void HandleEventStateUpdate(LiveEventState oldState, LiveEventState newState)
    {
        if (newState == LiveEventState.ActiveNotJoined) JoinEvent();
        if (newState == LiveEventState.FinishedUnclaimed) CloseSeason();
    }

    // A clock that was set back and forth finds its ladder as it was.
    protected override void HandleEventJoin()
    {
        // Joining the same season again leaves its progress alone. For another one the letters
        // must go before TurnTo, because their ids and prizes are read from the season still in
        // Data.
        if (StartTime != Data.SeasonStart)
        {
            SendUnclaimedRewardsToMail();
            Data.TurnTo(StartTime);
            Repository.Save();
        }

        RaiseEventDataUpdated();
    }

    protected override void HandleEventForceUpdate() { }
    protected override void HandleEventFinish() { }

    protected override void OnRepositoryLoaded()
    {
        base.OnRepositoryLoaded();
        // Covers a season that went by while the player was away: nothing is running now, but its
        // Unlocked prizes are still in the save.
        if (EventState == LiveEventState.Inactive && UnclaimedRewardsCount()) SendUnclaimedRewardsToMail();
        RaiseEventDataUpdated();
    }

    Stage StageAt(int index) => new(Data.SeasonStart, Data.SeasonIndex, index);

    List<IReward> GetRewards(Stage stage)
    {
        // The last stage gives the weekly token instead of its configured reward if the token
        // service grants one for that season. Previews, claims and letters come through here, so
        // they follow the same choice.
        List<IReward> token = [];
        return stage.Index == FINAL_REWARD_INDEX && weeklyToken.TryInjectTop1Token(EventType, stage.SeasonStart, token)
            ? token
            : [Config.GetRewards(container, stage.SeasonIndex, stage.Index)];
    }

    /// <summary>
    /// Fixes the base difficulty on first use and saves it, so chapters completed later don't make
    /// the running ladder harder. A top chapter of 5 gives 4; 0 and 1 both give 1.
    /// </summary>
    int GetStartChapterIndex()
    {
        if (Data.StartChapterIndex != BattleRushData.NoChapterYet) return Data.StartChapterIndex;

        Data.StartChapterIndex = Math.Max(chapters.GetTopCompletedChapter() - 1, 1);
        Repository.Save();
        return Data.StartChapterIndex;
    }

    void CloseSeason()
    {
        SendUnclaimedRewardsToMail();
        FinishEvent();
    }

    // Letters are named after their season, so that two devices write only one. What is won after it has gone follows on its own.
    void SendUnclaimedRewardsToMail()
    {
        // The list is made in full before the statuses below change, since the query picks stages
        // by status.
        var left = Enumerable.Range(0, Data.ItemStatuses.Count).Where(index => GetRewardStatus(index) == BattleRushItemStatus.Unlocked)
            .Select(StageAt).ToList();
        // Stages 2 and 4 left at the close share one letter named after the season. If stage 5 is
        // won afterwards, it gets a letter under its own prize id, as the season's name is already
        // used.
        if (Data.WasUnclaimedRewardsSentToMail) left.ForEach(stage => SendLetter(stage.PrizeId, [stage]));
        else if (left.Count > 0) SendLetter($"battle-rush-{Data.SeasonStart.Ticks}", left);

        left.ForEach(stage => Data.ItemStatuses[stage.Index] = BattleRushItemStatus.Claimed);
        // Set even when nothing was left, so a later win is still sent on its own.
        Data.WasUnclaimedRewardsSentToMail = true;
        Repository.Save();
    }

    void SendLetter(string id, List<Stage> stages) => mail.PostLeftPrizes(id, letters.GetBattleRushEndTemplate(),
        DateTimeService.ServerNow, stages.ConvertAll(stage => new LeftPrize(stage.PrizeId, GetRewards(stage))));

    sealed record Stage(DateTime SeasonStart, int SeasonIndex, int Index)
    {
        /// <summary>
        /// The ticks keep equal stages of different seasons apart.
        /// </summary>
        public string PrizeId => $"battle-rush-{SeasonStart.Ticks}-{Index}";
    }
}
