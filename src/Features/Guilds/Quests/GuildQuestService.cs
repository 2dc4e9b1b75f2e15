/*
 * Holds the quests of the guild's running week, and fetches them, claims them and feeds deeds to
 * them. Guild changes, calendar updates and the loaded mail repository lead to FetchAsync, which
 * settles finished weeks before it syncs the current one. Answers enter the state through Accept,
 * which ignores those for another guild, and Forget empties it; both end in UpdateQuests, which
 * rebuilds the quests and the trigger map together. Neither raises OnQuestsChanged, so their
 * callers have to do it once the state is complete.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Guilds;

public sealed partial class GuildQuestService : IGuildQuestService, IDisposable
{
    /// <summary>
    /// The longest wait for a refresh. After that the code goes on with whatever the calendar
    /// knows.
    /// </summary>
    const float CalendarPatienceSeconds = 10;

    readonly IGuildContributionService _contributionService;
    readonly IGuildService _guildService;
    readonly IGuildQuestBackendService _backendService;
    readonly IGuildFeatureInstanceProvider _featureInstanceProvider;
    readonly IGuildQuestAnalyticsService _analyticsService;
    readonly IGuildQuestConfig _config;
    readonly IGuildErrorsService _errorsService;
    readonly IGuildProgressionService _progressionService;
    readonly IGuildPerksService _perksService;
    readonly IBackendCalendarService _calendarService;
    readonly FinishedQuestWeeks _finishedWeeks;
    readonly GuildClaims _claims;
    readonly Scheduler _scheduler;
    readonly ILog _log;
    readonly ContributionQueue _contributionQueue;
    /// <summary>
    /// Follows from _quests and is rebuilt with it. Each trigger leads to one quest at most.
    /// </summary>
    readonly Dictionary<GuildTriggerType, string> _triggerToQuestId = [];

    GuildQuestEventStatus _eventStatus;
    GuildQuestTimingInfo? _timingData;
    List<GuildQuestInfo> _quests = [];

    /// <summary>Whose quests these are, and of which week.</summary>
    string _guildID;
    /// <summary>
    /// Null while no running week has been accepted. Claims fail at once then, and deeds of every
    /// kind are queued, since any of them may count.
    /// </summary>
    string? _instanceID;

    /// <summary>
    /// A count and not a flag, because several waits can overlap and the first to end mustn't hide
    /// the others.
    /// </summary>
    int _refreshesAwaited;

    public GuildQuestService(IGuildContributionService contributionService, IGuildService guildService,
        IGuildQuestBackendService backendService, IGuildFeatureInstanceProvider featureInstanceProvider,
        IGuildQuestAnalyticsService analyticsService, IGuildQuestConfig config, IGuildErrorsService errorsService,
        IGuildProgressionService progressionService, IGuildPerksService perksService, IBackendCalendarService calendarService,
        FinishedQuestWeeks finishedWeeks, IGuildQuestMailRepository mailRepository, GuildClaims claims, WaitingDeeds deeds,
        Scheduler scheduler, ILog log)
    {
        (_contributionService, _guildService, _backendService) = (contributionService, guildService, backendService);
        (_featureInstanceProvider, _analyticsService, _config) = (featureInstanceProvider, analyticsService, config);
        (_errorsService, _progressionService, _perksService) = (errorsService, progressionService, perksService);
        (_calendarService, _finishedWeeks, _claims, _scheduler, _log) = (calendarService, finishedWeeks, claims, scheduler, log);
        // The waiting deeds are passed as a function because they may not be loaded yet; the queue
        // is started only once they are.
        _contributionQueue = new(scheduler, () => deeds.ForQuests, deeds.Save, ContributeAsync);
        // Must be set before the subscription below, as HandleGuildChanged compares against it.
        _guildID = GuildID;
        contributionService.OnContribution += HandleContribution;
        guildService.OnGuildChanged += HandleGuildChanged;
        calendarService.OnInstancesUpdated += OnInstancesUpdated;
        // The two load callbacks are registered last, so that the queue and the fields are in
        // place whenever they run.
        mailRepository.WhenLoaded(OnMailRepositoryLoaded);
        deeds.WhenLoaded(_contributionQueue.Start);
    }

    public event Action? OnQuestsChanged;

    /// <summary>Empty without a guild.</summary>
    string GuildID => _guildService.GetUserGuildInfo().GetID();

    public string? GetQuestInstanceId() => _featureInstanceProvider.GetQuestInstanceId();
    public GuildQuestEventStatus GetEventStatus() => _eventStatus;
    public GuildQuestTimingInfo? GetTimingData() => _timingData;
    public IReadOnlyList<GuildQuestInfo> GetQuests() => _quests;
    /// <summary>
    /// This includes quests that the server calls claimed but whose answer was lost, because
    /// UpdateQuests turns them back to Completed.
    /// </summary>
    public bool HasClaimableRewards() => _quests.Exists(quest => quest.State == GuildQuestState.Completed);

    public void Fetch(Action? onSuccess = null, Action? onFailure = null) => FetchAsync(onSuccess, onFailure).LogFailure();

    public void ClaimQuest(string questId, Action? onSuccess = null, Action? onFailure = null) =>
        ClaimQuestAsync(questId, onSuccess, onFailure).LogFailure();

    public void Dispose()
    {
        _contributionService.OnContribution -= HandleContribution;
        _guildService.OnGuildChanged -= HandleGuildChanged;
        _calendarService.OnInstancesUpdated -= OnInstancesUpdated;
    }

    void OnMailRepositoryLoaded()
    {
        // Finished weeks can't be settled until the repository is loaded, so an earlier fetch had
        // to pass them over. If a week has been accepted by now, this one is left out.
        if (_instanceID == null && _guildService.HasGuild()) Fetch();
    }

    // The guild's data comes again and again; only another guild has other quests.
    void HandleGuildChanged()
    {
        if (_guildID != GuildID)
        {
            // The old quests go before the fetch starts, so they aren't shown under the new guild
            // while the server is being asked.
            _guildID = GuildID;
            Forget();
            OnQuestsChanged?.Invoke();
        }
        Fetch();
    }

    // At the start the first fetch may have come before the calendar, and every week ends while somebody plays.
    void OnInstancesUpdated()
    {
        // Whoever waits for the refresh goes on to use the calendar itself, so a fetch from here
        // would only ask the same again.
        if (_refreshesAwaited > 0) return;
        // A calendar without a current week also differs from a remembered one, so the end of a
        // week leads to a fetch too.
        var isNewWeek = _guildService.HasGuild() && GetQuestInstanceId() != _instanceID;
        if (isNewWeek || _finishedWeeks.GetOpen().Count > 0) Fetch();
    }

    async Task FetchAsync(Action? onSuccess, Action? onFailure)
    {
        // Read once, so that the finished weeks and the sync are asked for the same guild even if
        // the player changes guilds in between.
        var guildID = GuildID;
        await _finishedWeeks.ProcessAllFinishedInstancesAsync(guildID);
        if (!await TrySync(guildID))
        {
            onFailure?.Invoke();
            return;
        }
        OnQuestsChanged?.Invoke();
        onSuccess?.Invoke();
    }

    /// <summary>
    /// Answers whether the state now fits the guild that was asked about. That can be true with no
    /// quests, as when the week has ended and no next one has begun.
    /// </summary>
    async Task<bool> TrySync(string guildID)
    {
        if (guildID == "")
        {
            // Having no quests is the right state without a guild, so this counts as success. If
            // the player has joined one meanwhile, its state is left alone and the answer is
            // false.
            if (GuildID == "") Forget();
            return GuildID == "";
        }

        // Right after the server has come back, nobody may have asked for its calendar yet.
        if (_featureInstanceProvider.GetAllQuestInstanceIds().Count == 0) await WaitForCalendarUpdateAsync();
        // Nothing is forgotten here, so the quests already shown stay when the calendar knows of
        // no current week.
        if (GetQuestInstanceId() is not { } instanceID) return false;
        try
        {
            var result = await _backendService.SyncAsync(guildID, instanceID);
            if (!TryAccept(result, guildID, instanceID) && guildID == GuildID)
            {
                // The week isn't running, so its quests go but the server's status is kept, and
                // the next week is looked for.
                Forget(result.EventStatus);
                await TryAdvanceToNextQuestEventAsync(guildID, instanceID);
            }
            _analyticsService.TrackQuestsSynced();
            // TryAccept answers true even if Accept dropped the answer because the guild had
            // changed, so the guild has to be compared once more.
            return guildID == GuildID;
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildQuestService] Fetch failed: {failure.Message}");
            return false;
        }
    }

    /// <summary>
    /// Settles the expired week and moves on to the next if the calendar has one. A failure here
    /// doesn't fail the fetch, since the emptied state left by the caller is still right.
    /// </summary>
    async Task TryAdvanceToNextQuestEventAsync(string guildID, string expiredInstanceID)
    {
        await _finishedWeeks.ProcessFinishedInstanceAsync(guildID, expiredInstanceID);
        await WaitForCalendarUpdateAsync();
        // The calendar may still name the expired week, and a second sync would only bring the
        // same refusal.
        if (GetQuestInstanceId() is not { } next || next == expiredInstanceID) return;
        try
        {
            var result = await _backendService.SyncAsync(guildID, next);
            // A next week that isn't running gives its status alone; _instanceID stays null, so no
            // claim or deed is sent for it.
            if (!TryAccept(result, guildID, next) && guildID == GuildID) _eventStatus = result.EventStatus;
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildQuestService] TryAdvanceToNextQuestEvent: SyncAsync for next instance failed: {failure.Message}");
        }
    }

    /// <summary>Until the calendar has been fetched anew, well or not.</summary>
    async Task WaitForCalendarUpdateAsync()
    {
        var update = new TaskCompletionSource();
        _refreshesAwaited++;
        // The handlers are added before the request, so that an answer that comes at once isn't
        // missed. The finally takes them off and lowers the count even if the request throws,
        // without which calendar updates would be ignored from then on.
        _calendarService.OnInstancesUpdated += End;
        _calendarService.OnFetchFailed += End;
        try
        {
            _calendarService.RequestRefresh();
            await Task.WhenAny(update.Task, _scheduler.RealDelay(CalendarPatienceSeconds));
        }
        finally
        {
            _calendarService.OnInstancesUpdated -= End;
            _calendarService.OnFetchFailed -= End;
            _refreshesAwaited--;
        }

        void End() => update.TrySetResult();
    }

    /// <summary>Only what is running is kept, and only for the guild that was asked about.</summary>
    bool TryAccept(GuildQuestSyncResult result, string guildID, string instanceID)
    {
        if (result.EventStatus != GuildQuestEventStatus.Ongoing || result.Outcome == GuildQuestSyncOutcome.StaleInstance) return false;
        Accept(result.EventStatus, result.TimingData, result.Quests, guildID, instanceID);
        return true;
    }

    void Accept(GuildQuestEventStatus status, GuildQuestTimingInfo? timing, List<GuildQuestInfo> quests, string guildID, string instanceID)
    {
        // The player may have changed guilds while the server was answering. The caller isn't told
        // that the answer was dropped.
        if (guildID != GuildID) return;
        (_eventStatus, _timingData, _instanceID) = (status, timing, instanceID);
        // Has to come after _instanceID is set, because IsTakenUnpaid builds the claim from it.
        UpdateQuests(quests);
    }

    void Forget(GuildQuestEventStatus status = GuildQuestEventStatus.Disabled)
    {
        (_eventStatus, _timingData, _instanceID) = (status, null, null);
        UpdateQuests([]);
    }

    void UpdateQuests(List<GuildQuestInfo> quests)
    {
        // The perk is read when quests arrive, so a level-up shows in the rewards only after the
        // next answer.
        var percent = _perksService.GetCurrentCumulativePerkValue(GuildPerkType.GuildCoinsFromQuests);
        // Needs the server's quests, not _quests, or the bonus would be added twice. With 10
        // percent, 155 tokens become 170.5 and are cut to 170.
        _quests = quests.ConvertAll(quest => quest with
        {
            TokenReward = percent > 0 ? (long)((1 + percent / 100) * quest.TokenReward) : quest.TokenReward,
            State = IsTakenUnpaid(quest) ? GuildQuestState.Completed : quest.State,
        });

        _triggerToQuestId.Clear();
        foreach (var quest in _quests)
        {
            if (quest.Requirement is not { } trigger) continue;
            if (_triggerToQuestId.TryGetValue(trigger, out var other))
                _log.Warning($"[GuildQuestService] Duplicate trigger {trigger}: quest '{quest.QuestId}' overwrites quest '{other}'");
            // If two quests share a trigger, the later one gets the deeds.
            _triggerToQuestId[trigger] = quest.QuestId;
        }
    }

    // Taken on the server, but the answer was lost, so nobody has been paid.
    bool IsTakenUnpaid(GuildQuestInfo quest) => quest.State == GuildQuestState.Claimed
        && _instanceID != null && _claims.IsUnanswered(GuildClaims.Of(_instanceID, quest.QuestId));

    async Task ClaimQuestAsync(string questId, Action? onSuccess, Action? onFailure)
    {
        // The quest is looked up before the call, because the answer may replace _quests while
        // TrackClaim still needs its rewards.
        var (guildID, quest) = (GuildID, _quests.Find(each => each.QuestId == questId));
        var claim = GuildClaims.Of(_instanceID ?? "", questId);
        // TryAsk stands last, so a claim is opened only if it is really going to be sent. From
        // there on it must end in Lose or Settle, whatever the server does.
        if (_instanceID is not { } instanceID || !_errorsService.InternetReachabilityCheck() || !_claims.TryAsk(claim, out var key))
        {
            onFailure?.Invoke();
            return;
        }

        GuildQuestMutationResult result;
        try
        {
            result = await _backendService.ClaimAsync(guildID, instanceID, questId, key);
        }
        catch (Exception failure)
        {
            // An exception doesn't tell whether the server took the claim before the connection
            // failed, so it is lost and not settled.
            _claims.Lose(claim);
            _log.Warning($"[GuildQuestService] ClaimQuest failed: {failure.Message}");
            onFailure?.Invoke();
            return;
        }

        // Any answer, a refusal included, decides the claim. It is settled before the quests are
        // updated, so that IsTakenUnpaid judges them by the new state.
        _claims.Settle(claim);
        if (!result.Success)
        {
            // The recovery isn't awaited, so onFailure doesn't wait for the new fetch to end.
            if (result.Outcome is GuildQuestMutationOutcome.StaleInstance or GuildQuestMutationOutcome.EventOver)
                TryRecoverAsync($"Claim returned {result.Outcome} for quest {questId}").LogFailure();
            else if (!TryAcceptRefusal(result, guildID, instanceID))
                DiscardEventLocally($"Claim returned unrecoverable outcome {result.Outcome} for quest {questId}");
            onFailure?.Invoke();
            return;
        }

        // Accepting an empty list would wipe the quests from the screen, so a success that brings
        // none leads to a fetch.
        if (result.Quests.Count == 0) Fetch();
        else Accept(result.EventStatus, result.TimingData, result.Quests, guildID, instanceID);
        // Must come before the progression is fetched, because TrackClaim adds the reward to the
        // XP known so far: 900 and a reward of 50 are reported as 950.
        TrackClaim(guildID, questId, quest);
        _progressionService.Fetch(persistCache: true);
        OnQuestsChanged?.Invoke();
        onSuccess?.Invoke();
    }

    /// <summary>A refusal that brings the running quests is no reason to drop them.</summary>
    bool TryAcceptRefusal(GuildQuestMutationResult result, string guildID, string instanceID)
    {
        // An empty list gives nothing to keep, so the caller drops the event as it does for a week
        // that isn't running.
        if (result.EventStatus != GuildQuestEventStatus.Ongoing || result.Quests.Count == 0) return false;
        Accept(result.EventStatus, result.TimingData, result.Quests, guildID, instanceID);
        OnQuestsChanged?.Invoke();
        return true;
    }

    void TrackClaim(string guildID, string questId, GuildQuestInfo? quest)
    {
        var level = _progressionService.GetOwnLevel();
        // The quest may be unknown and its trigger without display texts. The claim is tracked all
        // the same, with empty texts and zero rewards where nothing is known.
        var description = quest?.Requirement is { } trigger ? _config.GetDisplayInfo(trigger)?.Description?.DefaultValue : null;
        var (xp, tokens) = (quest?.XpReward ?? 0, quest?.TokenReward ?? 0);
        _analyticsService.TrackQuestClaimed(questId, guildID, level, quest?.Requirement?.ToString() ?? "", description ?? "", xp, tokens);
        if (xp > 0) _analyticsService.TrackGuildXpGain(guildID, level, xp, _progressionService.GetCurrentXp() + xp);
    }

    void DiscardEventLocally(string reason)
    {
        _log.Warning($"[GuildQuestService] Discarding event locally: {reason}");
        // Unlike TryRecoverAsync, this asks the server for nothing. With _instanceID null, the
        // next calendar update that names a week counts as a new one and leads to a fetch.
        Forget();
        OnQuestsChanged?.Invoke();
    }
}
