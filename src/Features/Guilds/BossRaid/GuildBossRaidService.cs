/*
 * Keeps the current and the previous guild raid as the server last sent them, and lets the game
 * fetch, claim, buy tickets and fight. It waits for the backend and the saved data, then
 * subscribes and fetches both raids. From then on OnDataReceived is where new data enters: it
 * files the old raid, starts or retires an event, reserves heroes of unreported fights and
 * rebuilds the boss. Between answers the second tick moves the raid's own clock and retries
 * reports. What must outlast a session, such as claims and attempts, goes to the repository.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Common.Server;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed partial class GuildBossRaidService : IGuildBossRaidService, IGuildBossRaidCheatsService, IReportToServer, IDisposable
{
    readonly IGuildBossRaidBackendService _backendService;
    readonly IDateTimeService _dateTimeService;
    readonly IGuildBossRaidRepository _guildBossRaidRepository;
    readonly UnreportedFights _fights;
    readonly Factory<int, int, float, int, GuildBossRaidBalancingServiceItem> _balancingFactory;
    readonly IInstantiator _instantiator;
    IGuildBossRaidData _data;
    IGuildBossRaidData _previousData;
    /// <summary>
    /// Built from values of _data and the debug settings, so it is out of date as soon as either
    /// changes; RefreshBalancing replaces it.
    /// </summary>
    IGuildBossRaidBalancingServiceItem? _balancingServiceItem;
    /// <summary>
    /// True from sending a claim until its success or failure, so that data arriving in between
    /// doesn't send another.
    /// </summary>
    bool _isClaiming;

    public GuildBossRaidService(IGuildBossRaidBackendService backendService, IDateTimeService dateTimeService,
        IGuildBossRaidRepository guildBossRaidRepository, UnreportedFights fights, IGuildBossRaidCoreConfig guildBossRaidConfig,
        Factory<int, int, float, int, GuildBossRaidBalancingServiceItem> balancingFactory, IInstantiator instantiator)
    {
        (_backendService, _dateTimeService, _guildBossRaidRepository) = (backendService, dateTimeService, guildBossRaidRepository);
        (_fights, Config, _balancingFactory, _instantiator) = (fights, guildBossRaidConfig, balancingFactory, instantiator);
        // Both start as the same blank raid, so readers needn't expect null before the first
        // answer.
        _data = _previousData = NewBlankData();
        dateTimeService.OnFrameTick += StartWhenReady;
        dateTimeService.OnSecondTick += OnSecondTick;
    }

    public event Action? OnDataChanged;
    public event Action? OnPreviousDataChanged;
    public event Action? OnServerFailure;
    public event Action? OnRaidBossFightCompleted;
    public event Action<string>? OnRaidBossFightRefused;

    public IGuildBossRaidCoreConfig Config { get; }

    public IGuildBossRaidBalancingServiceItem GetBalancingServiceItem() => _balancingServiceItem ??= NewBalancingServiceItem();
    public IGuildBossRaidData GetBossRaidData() => _data;
    public IGuildBossRaidData GetPreviousBossRaidData() => _previousData;
    public int GetNbRefreshButtonClicked() => _guildBossRaidRepository.GetNbRefreshButtonClicked();
    public void IncrementNbRefreshButtonClicked() => _guildBossRaidRepository.IncrementNbRefreshButtonClicked();
    public bool IsClaimedLocal() => _guildBossRaidRepository.WasClaimed(_data.EventID);
    /// <summary>
    /// Callers may ask before the save is loaded and get 0 then.
    /// </summary>
    public int GetAttemptCount() => _guildBossRaidRepository.IsLoaded() ? _guildBossRaidRepository.GetAttemptCount() : 0;
    /// <summary>
    /// Rounds up to whole seconds: 61.2 is stored as 62.
    /// </summary>
    public void SetVictoryDuration(float duration) => _guildBossRaidRepository.SetLastVictoryDuration(MathF.Ceiling(duration));
    public DateTime GetBoostedHeroLastUseTime() => _guildBossRaidRepository.GetLastBoostedHeroUseTime();

    /// <summary>
    /// The champion rests for the rest of the server's day on which he last fought, on top of the
    /// heroes who are locked. The list is a new one each time, so changing it doesn't touch the
    /// raid's data.
    /// </summary>
    public List<string> GetTiredHeroIds()
    {
        // A later day is that of a clock which was ahead.
        var isResting = _data.BoostedHeroID != null && GetBoostedHeroLastUseTime().Date == _dateTimeService.ServerNow.Date;
        return isResting ? [.. _data.LockedHeroIds, _data.BoostedHeroID!] : [.. _data.LockedHeroIds];
    }

    public bool GetTutorialShown() => _guildBossRaidRepository.GetTutorialShown();
    public void SetTutorialShown(bool value) => _guildBossRaidRepository.SetTutorialShown(value);

    /// <summary>
    /// True for a disabled raid, so nothing is announced then. Otherwise the mark must belong to
    /// this raid and not lie in the future. A mark set yesterday still holds today, so one showing
    /// lasts for the whole raid.
    /// </summary>
    public bool GetOnboardingShownToday() => _data.State == EGuildBossRaidState.Disabled
        || _data.EventID == _guildBossRaidRepository.GetOnboardingShownID()
        && _dateTimeService.ServerNow.Date >= _guildBossRaidRepository.GetLastOnboardingShownTime();

    public void SetOnboardingShownToday(bool val)
    {
        if (_data.State == EGuildBossRaidState.Disabled) return;
        _guildBossRaidRepository.SetLastOnboardingShowntime(val ? _dateTimeService.ServerNow.Date : DateTime.MinValue);
        _guildBossRaidRepository.SetOnboardingShownID(val ? _data.EventID : "");
    }

    public void Fetch(Action? onSuccess, Action? onFailure, bool displayErrors) =>
        _backendService.Fetch(onSuccess, onFailure, displayErrors);

    public Task CatchUp() => _guildBossRaidRepository.CatchUp();

    /// <summary>
    /// The claim is noted on the device before the server answers. If the request fails, the raid
    /// still counts as claimed here, and OnDataReceived sends the claim again when the finished
    /// raid next arrives.
    /// </summary>
    public void Claim(Action? onSuccess, Action? onFailure, bool displayErrors)
    {
        if (_data.EventID is { } id) _guildBossRaidRepository.SetClaimed(id);
        SendClaim(onSuccess, onFailure, displayErrors);
    }

    public void PurchaseTicket(Action? onSuccess, Action? onFailure) =>
        _backendService.PurchaseTicket(onSuccess, onFailure, displayErrors: true);

    /// <summary>
    /// Removing a handler that was never added does nothing, so this also works before
    /// StartWhenReady has got through.
    /// </summary>
    public void Dispose()
    {
        _dateTimeService.OnFrameTick -= StartWhenReady;
        _dateTimeService.OnSecondTick -= OnSecondTick;
        _backendService.OnGuildBossRaidDataReceived -= OnDataReceived;
        _backendService.OnGuildBossRaidPreviousDataReceived -= OnPreviousDataReceived;
    }

    GuildBossRaidData NewBlankData() => _instantiator.Create<GuildBossRaidData>();

    /// <summary>
    /// Runs each frame until both sides are ready, then removes itself so that it subscribes only
    /// once. The handlers are added before the first fetch, or its answer could be missed.
    /// </summary>
    void StartWhenReady()
    {
        if (!_backendService.IsInitialized() || !_guildBossRaidRepository.IsLoaded()) return;
        _dateTimeService.OnFrameTick -= StartWhenReady;
        _backendService.OnGuildBossRaidDataReceived += OnDataReceived;
        _backendService.OnGuildBossRaidPreviousDataReceived += OnPreviousDataReceived;
        Fetch(null, null, displayErrors: false);
        _backendService.FetchPrevious(null, null, displayErrors: false);
    }

    void OnSecondTick()
    {
        // Comes before the check of the state, because fights may be left to report after their
        // raid has ended.
        ReportFightsWhenDue();
        if (_data.State is EGuildBossRaidState.Disabled or EGuildBossRaidState.Finished) return;

        // The tick changes _data in place, so the values are copied first. Listeners hear only of
        // a new ticket count or state, not of each second.
        var before = (_data.TicketsData.AvailableTickets, _data.State);
        _data.OnSecondTick();
        if (before != (_data.TicketsData.AvailableTickets, _data.State)) OnDataChanged?.Invoke();
    }

    void OnDataReceived(IGuildBossRaidData newData)
    {
        // An ongoing or finished raid becomes the previous one only when another id arrives; newer
        // data of the same raid just replaces it.
        if (_data.State is EGuildBossRaidState.OnGoing or EGuildBossRaidState.Finished && newData.EventID != _data.EventID)
            _previousData = _data;
        _data = newData;
        // If the raid is also held as the previous one, both must show the same state.
        if (newData.EventID == _previousData.EventID)
        {
            _previousData = newData;
            OnPreviousDataChanged?.Invoke();
        }

        // Only a raid with an id that the save doesn't hold yet starts afresh; repeated data of
        // the same raid must not reset its counters.
        if (newData.EventID is { Length: > 0 } id && id != _guildBossRaidRepository.GetCurrentEventID()) BeginEvent(id);
        // The server still calls the raid finished although its rewards were claimed here, so the
        // claim is repeated quietly and the raid is hidden behind blank data.
        if (newData.State == EGuildBossRaidState.Finished && IsClaimedLocal())
        {
            // The answer to a claim must not lead to the next one.
            if (!_isClaiming) SendClaim(null, null, displayErrors: false);
            _data = NewBlankData();
        }
        // Must follow the choice of _data above, since it writes into that object.
        ReserveForUnreportedFights();
        RefreshBalancing();
    }

    void OnPreviousDataReceived(IGuildBossRaidData previousData)
    {
        _previousData = previousData;
        OnPreviousDataChanged?.Invoke();
    }

    /// <summary>
    /// Attempts and refresh clicks begin at 0, and the earliest possible date lets the champion
    /// fight at once, even if he fought today in the last raid.
    /// </summary>
    void BeginEvent(string id)
    {
        _guildBossRaidRepository.SetCurrentEventID(id);
        _guildBossRaidRepository.ClearNbRefreshButtonClicked();
        _guildBossRaidRepository.SetAttemptCount(0);
        _guildBossRaidRepository.SetLastBoostedHeroUseTime(DateTime.MinValue);
    }

    void SendClaim(Action? onSuccess, Action? onFailure, bool displayErrors)
    {
        _isClaiming = true;
        _backendService.Claim(() => End(onSuccess), () => End(onFailure), displayErrors);

        void End(Action? callback)
        {
            // Cleared on failure too, or no later data could repeat the claim; and before the
            // callback, which then finds the claim finished.
            _isClaiming = false;
            callback?.Invoke();
        }
    }

    /// <summary>
    /// The boss is replaced before the event, so that listeners who ask for it at once get the new
    /// one.
    /// </summary>
    void RefreshBalancing()
    {
        _balancingServiceItem = NewBalancingServiceItem();
        OnDataChanged?.Invoke();
    }

    /// <summary>
    /// A debug level of 0 or more replaces level and health. The boss stays the raid's own at index
    /// -1; any other index is used, with lower ones raised to 0.
    /// </summary>
    GuildBossRaidBalancingServiceItem NewBalancingServiceItem() => _debugDifficultyLevel < 0
        ? _balancingFactory.Create(_data.BossID, _data.CurrentBossData.Index, _data.CurrentBossData.HealthLeft, _data.BossMaxHealth)
        : _balancingFactory.Create(
            _debugBossIndex == -1 ? _data.BossID : Math.Max(_debugBossIndex, 0), _debugDifficultyLevel, 1f, DebugHealthPrecision);
}
