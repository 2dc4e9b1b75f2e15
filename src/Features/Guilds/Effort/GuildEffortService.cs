using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildEffortService : IGuildEffortService, IGuildEffortCheatsService, IDisposable
{
    readonly IGuildEffortBackendService _guildEffortBackendService;
    readonly IGuildEffortConfig _guildEffortConfig;
    readonly IGuildEffortRepository _guildEffortRepository;
    readonly IGuildErrorsService _guildErrorsService;
    readonly IDateTimeService _dateTimeService;
    readonly IGuildService _guildService;
    readonly GuildClaims _claims;
    readonly ILog _log;
    IGuildEffortStage? _stage;
    string _currentGuildID = "";
    int _claimSentAgain = -1;
    bool _isContributing;

    public GuildEffortService(IGuildEffortBackendService guildEffortBackendService, IGuildEffortConfig guildEffortConfig,
        IGuildEffortRepository guildEffortRepository, IGuildErrorsService guildErrorsService, IDateTimeService dateTimeService,
        IGuildService guildService, GuildClaims claims, ILog log)
    {
        (_guildEffortBackendService, _guildEffortConfig, _guildEffortRepository) =
            (guildEffortBackendService, guildEffortConfig, guildEffortRepository);
        (_guildErrorsService, _dateTimeService, _guildService) = (guildErrorsService, dateTimeService, guildService);
        (_claims, _log) = (claims, log);
        dateTimeService.OnFrameTick += StartWhenReady;
    }

    public event Action? OnDataChanged;

    public IGuildEffortConfig GetConfig() => _guildEffortConfig;
    public IGuildEffortStage? GetEventStage() => _stage;
    public DateTime NextResetDate() => _dateTimeService.ServerNow.Date.AddDays(1);
    public DateTime LastResetDate() => NextResetDate().AddDays(-1);
    public bool ShouldNotif() => _stage != null && (_stage.CanContribute(LastResetDate()) || _stage.CanClaim());

    public void SetGuildID(string? id)
    {
        id ??= "";
        if (id == _currentGuildID) return;
        if (_currentGuildID != "") _guildEffortRepository.SetLastEffortClaimedID(-1);
        (_currentGuildID, var hadStage) = (id, _stage != null);
        _stage = null;
        if (hadStage) OnDataChanged?.Invoke();
    }

    public void Fetch()
    {
        if (_guildEffortRepository.IsLoaded() && _currentGuildID != "")
            _guildEffortBackendService.Fetch(_currentGuildID, null, null, displayErrors: false);
    }

    public void Contribute(Action? onSuccess = null, Action? onFailure = null)
    {
        // The second half of a double click would be refused, with a message that nobody understands.
        if (_isContributing) onFailure?.Invoke();
        else if (_guildErrorsService.InternetReachabilityCheck() && _stage is { } stage)
        {
            _isContributing = true;
            _guildEffortBackendService.Contribute(
                stage.GetGuildID(), stage.GetStageID(), () => End(onSuccess), () => End(onFailure), displayErrors: true);
        }
        else _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.NO_INTERNET);

        void End(Action? callback)
        {
            _isContributing = false;
            callback?.Invoke();
        }
    }

    public void Claim(Action? onSuccess = null, Action? onFailure = null)
    {
        if (_stage is not { } stage || !_guildEffortRepository.IsLoaded() || !_guildErrorsService.InternetReachabilityCheck())
        {
            _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.NO_INTERNET);
            return;
        }

        var (id, claim) = (stage.GetStageID(), ClaimOf(stage));
        if (_claims.TryAsk(claim, out var isSecondTry))
            _guildEffortBackendService.Claim(stage.GetGuildID(), id, Succeed, Refuse, Lose, displayErrors: true);
        else onFailure?.Invoke();

        void Succeed()
        {
            _claims.Settle(claim);
            _guildEffortRepository.SetLastEffortClaimedID(id);
            if (_stage?.GetStageID() == id) _stage.SetClaimed(true);
            OnDataChanged?.Invoke();
            onSuccess?.Invoke();
        }

        void Lose()
        {
            _claims.Lose(claim);
            onFailure?.Invoke();
        }

        void Refuse()
        {
            // Refused because an earlier try, whose answer was lost, had gone through.
            if (isSecondTry) Succeed();
            else
            {
                _claims.Settle(claim);
                _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.FAILURE);
            }
        }
    }

    public void ForceGuildEffortContribution(Action? onSuccess)
    {
        if (_stage is not { } stage) _log.Warning("No event to progress");
        else
        {
            _guildEffortBackendService.DebugForcedContribution(
                stage.GetGuildID(), stage.GetStageID(), onSuccess, null, displayErrors: true);
        }
    }

    public void GuildEffortNextDay()
    {
        if (_stage == null) _log.Warning("No event to progress");
        else _guildEffortBackendService.DebugSkipToNextDay(_stage.GetGuildID(), _stage.GetStageID(), Fetch, null, displayErrors: true);
    }

    public string GetCurrentEffortProgressText() =>
        _stage == null ? "No guild" : $"{_stage.GetContributorCount()}/{_stage.GetTargetContribution()}";

    public void Dispose()
    {
        _dateTimeService.OnFrameTick -= StartWhenReady;
        _guildEffortBackendService.OnGuildEffortEventProgressReceived -= OnEventProgressReceived;
    }

    static string ClaimOf(IGuildEffortStage stage) => $"jar/{stage.GetStageID()}";

    void StartWhenReady()
    {
        if (!_guildEffortBackendService.IsInitialized() || !_guildEffortRepository.IsLoaded()) return;
        _dateTimeService.OnFrameTick -= StartWhenReady;
        _guildEffortBackendService.OnGuildEffortEventProgressReceived += OnEventProgressReceived;
        SetGuildID(_guildService.GetUserGuildInfo().GetID());
        Fetch();
    }

    void OnEventProgressReceived(IGuildEffortStage stage)
    {
        if (stage.GetGuildID() != _currentGuildID) return;
        _stage = stage;
        // Taken on the server, but the answer was lost, so nobody has been paid.
        if (stage.GetClaimed() && _claims.IsUnanswered(ClaimOf(stage))) stage.SetClaimed(false);
        else if (!stage.GetClaimed() && stage.GetStageID() == _guildEffortRepository.GetLastEffortClaimedID())
        {
            // Paid already, whatever the server remembers.
            if (stage.CanClaim() && _claimSentAgain != stage.GetStageID())
            {
                _claimSentAgain = stage.GetStageID();
                _guildEffortBackendService.Claim(stage.GetGuildID(), stage.GetStageID(), null, null, null, displayErrors: false);
            }
            stage.SetClaimed(true);
        }
        OnDataChanged?.Invoke();
    }
}
