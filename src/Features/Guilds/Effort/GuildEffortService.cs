/*
 * Keeps the stage of the guild's effort event that the player sees, and sends turns and reward
 * claims to the server. Frame ticks run StartWhenReady until the backend and the repository are
 * ready; it then listens for progress, sets the guild and fetches. Progress comes back through
 * OnEventProgressReceived, which replaces _stage and raises OnDataChanged. Contribute and Claim
 * first ask the shared GuildClaims for a key and then tell it how the call ended, so that a
 * request whose answer was lost can be taken up again later.
 */
using System.Globalization;
using Brimvale.Common.Analytics;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildEffortService : IGuildEffortService, IGuildEffortCheatsService, IDisposable
{
    /// <summary>
    /// The stage ID follows this prefix, so stage 12 gives "jar/12", and IdOf cuts the prefix off
    /// to get 12 back. The other prefix doesn't begin with this one, which keeps jars and turns
    /// apart.
    /// </summary>
    const string JarClaims = "jar/";
    const string TurnClaims = "jar-turn/";
    const string DayFormat = "yyyy-MM-dd";

    readonly IGuildEffortBackendService _guildEffortBackendService;
    readonly IGuildEffortConfig _guildEffortConfig;
    readonly IGuildEffortRepository _guildEffortRepository;
    readonly IGuildErrorsService _guildErrorsService;
    readonly IDateTimeService _dateTimeService;
    readonly IGuildService _guildService;
    readonly IDiamondsService _diamondsService;
    readonly GuildClaims _claims;
    readonly ILog _log;
    IGuildEffortStage? _stage;
    string _currentGuildID = "";
    /// <summary>
    /// The last stage whose claim OnEventProgressReceived sent again. Without it, each progress
    /// message for that stage could send one more.
    /// </summary>
    int _claimSentAgain = -1;

    public GuildEffortService(IGuildEffortBackendService guildEffortBackendService, IGuildEffortConfig guildEffortConfig,
        IGuildEffortRepository guildEffortRepository, IGuildErrorsService guildErrorsService, IDateTimeService dateTimeService,
        IGuildService guildService, IDiamondsService diamondsService, GuildClaims claims, ILog log)
    {
        (_guildEffortBackendService, _guildEffortConfig, _guildEffortRepository) =
            (guildEffortBackendService, guildEffortConfig, guildEffortRepository);
        (_guildErrorsService, _dateTimeService, _guildService) = (guildErrorsService, dateTimeService, guildService);
        (_diamondsService, _claims, _log) = (diamondsService, claims, log);
        dateTimeService.OnFrameTick += StartWhenReady;
    }

    public event Action? OnDataChanged;

    public IGuildEffortConfig GetConfig() => _guildEffortConfig;
    public IGuildEffortStage? GetEventStage() => _stage;
    /// <summary>
    /// Midnight after the server's current time. At 14:30 server time this is 9.5 hours ahead, and
    /// LastResetDate is the midnight 14.5 hours ago.
    /// </summary>
    public DateTime NextResetDate() => _dateTimeService.ServerNow.Date.AddDays(1);
    public DateTime LastResetDate() => NextResetDate().AddDays(-1);

    public bool ShouldNotif() => _stage != null && (_stage.CanClaim() || _stage.CanContribute(LastResetDate()));

    /// <summary>
    /// Null means no guild. Setting the same ID again changes nothing, so the stage in view
    /// survives.
    /// </summary>
    public void SetGuildID(string? id)
    {
        id ??= "";
        if (id == _currentGuildID) return;
        // The saved ID belongs to the guild being left. At startup the current ID is still empty,
        // so the saved one is kept and can still show that a stage was paid.
        if (_currentGuildID != "") _guildEffortRepository.SetLastEffortClaimedID(-1);
        (_currentGuildID, var hadStage) = (id, _stage != null);
        _stage = null;
        if (hadStage) OnDataChanged?.Invoke();
    }

    public void Fetch()
    {
        // No callbacks are passed, because the stage is taken from the progress event.
        if (_guildEffortRepository.IsLoaded() && _currentGuildID != "")
            _guildEffortBackendService.Fetch(_currentGuildID, null, null, displayErrors: false);
    }

    public void Contribute(Action? onSuccess = null, Action? onFailure = null)
    {
        if (_stage is not { } stage || !_guildErrorsService.InternetReachabilityCheck())
        {
            _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.NO_INTERNET);
            return;
        }

        // The second half of a double click would be refused, with a message that nobody understands.
        var turn = TurnClaims + LastResetDate().ToString(DayFormat, CultureInfo.InvariantCulture);
        // The claim is named after the server's day, so a second try on the same day meets the
        // same claim. If no key is given, nothing is sent and the caller only gets onFailure.
        if (_claims.TryAsk(turn, out var key))
            _guildEffortBackendService.Contribute(stage.GetGuildID(), stage.GetStageID(), key, Succeed, Refuse, Lose, displayErrors: true);
        else onFailure?.Invoke();

        void Succeed()
        {
            // The name was fixed before the call, so an answer that comes after midnight still
            // settles the day it was asked for.
            _claims.Settle(turn);
            onSuccess?.Invoke();
        }

        // Perhaps because an earlier try, whose answer was lost, had gone through.
        void Refuse()
        {
            // Marked as lost first, so that SettleLostTurns, which goes through the lost turns,
            // can deal with this one too.
            _claims.Lose(turn);
            if (_stage != null) SettleLostTurns(_stage);
            onFailure?.Invoke();
        }

        void Lose()
        {
            _claims.Lose(turn);
            onFailure?.Invoke();
        }
    }

    public void Claim(Action? onSuccess = null, Action? onFailure = null)
    {
        // The repository must be loaded as well, because a success writes the claimed ID to it.
        if (_stage is not { } stage || !_guildEffortRepository.IsLoaded() || !_guildErrorsService.InternetReachabilityCheck())
        {
            _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.NO_INTERNET);
            return;
        }

        // Held in locals because _stage may be another stage, or null, by the time the answer
        // comes.
        var (id, claim) = (stage.GetStageID(), ClaimOf(stage));
        if (_claims.TryAsk(claim, out var key))
            _guildEffortBackendService.Claim(stage.GetGuildID(), id, key, Succeed, Refuse, Lose, displayErrors: true);
        else onFailure?.Invoke();

        void Succeed()
        {
            _claims.Settle(claim);
            // Saved before the listeners run, so that a later progress message with an outdated
            // claimed flag is corrected.
            _guildEffortRepository.SetLastEffortClaimedID(id);
            if (_stage?.GetStageID() == id) _stage.SetClaimed(true);
            OnDataChanged?.Invoke();
            onSuccess?.Invoke();
        }

        void Lose()
        {
            // The stage stays unclaimed, so the player can try again, and ClaimLostJars can ask
            // for it too.
            _claims.Lose(claim);
            onFailure?.Invoke();
        }

        void Refuse()
        {
            // A refusal is a definite answer, so the claim is closed and the jar is shown as
            // claimed. The last claimed ID is left alone, since nothing was granted here.
            _claims.Settle(claim);
            if (_stage?.GetStageID() == id) _stage.SetClaimed(true);
            OnDataChanged?.Invoke();
            _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.FAILURE);
        }
    }

    /// <summary>
    /// Asks again for the jars whose answers were lost. onGranted runs once for each jar granted,
    /// so two granted jars call it twice; a refused one is settled without it.
    /// </summary>
    public void ClaimLostJars(Action onGranted)
    {
        foreach (var lost in _claims.GetLost(JarClaims))
        {
            if (!_claims.TryAsk(lost, out var key)) continue;
            _guildEffortBackendService.Claim("", IdOf(lost), key, () =>
            {
                _claims.Settle(lost);
                onGranted();
            }, () => _claims.Settle(lost), () => _claims.Lose(lost), displayErrors: false);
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
        // Fetch runs on success, to load the stage as it stands after the skip.
        if (_stage == null) _log.Warning("No event to progress");
        else _guildEffortBackendService.DebugSkipToNextDay(_stage.GetGuildID(), _stage.GetStageID(), Fetch, null, displayErrors: true);
    }

    public string GetCurrentEffortProgressText() =>
        _stage == null ? "No guild" : $"{_stage.GetContributorCount()}/{_stage.GetTargetContribution()}";

    public void Dispose()
    {
        // Removing a handler that isn't attached does nothing, so this works before and after
        // StartWhenReady has finished.
        _dateTimeService.OnFrameTick -= StartWhenReady;
        _guildEffortBackendService.OnGuildEffortEventProgressReceived -= OnEventProgressReceived;
    }

    static string ClaimOf(IGuildEffortStage stage) => $"{JarClaims}{stage.GetStageID()}";
    static int IdOf(string claim) => int.Parse(claim[JarClaims.Length..], CultureInfo.InvariantCulture);

    void StartWhenReady()
    {
        if (!_guildEffortBackendService.IsInitialized() || !_guildEffortRepository.IsLoaded()) return;
        // Detached first, so the start runs once. The progress handler is attached before Fetch,
        // or its answer could be missed.
        _dateTimeService.OnFrameTick -= StartWhenReady;
        _guildEffortBackendService.OnGuildEffortEventProgressReceived += OnEventProgressReceived;
        SetGuildID(_guildService.GetUserGuildInfo().GetID());
        Fetch();
    }

    void OnEventProgressReceived(IGuildEffortStage stage)
    {
        // An answer for a guild that the player has since left is dropped.
        if (stage.GetGuildID() != _currentGuildID) return;
        // Needs the server's own stage for its last contribution key, so it runs before LostJar
        // can put another stage in its place.
        SettleLostTurns(stage);
        stage = LostJar(stage) ?? stage;
        _stage = stage;
        // Taken on the server, but the answer was lost, so nobody has been paid.
        if (stage.GetClaimed() && _claims.IsUnanswered(ClaimOf(stage))) stage.SetClaimed(false);
        else if (!stage.GetClaimed() && stage.GetStageID() == _guildEffortRepository.GetLastEffortClaimedID())
        {
            // Paid already, whatever the server remembers.
            if (stage.CanClaim() && _claimSentAgain != stage.GetStageID())
            {
                _claimSentAgain = stage.GetStageID();
                _guildEffortBackendService.Claim(stage.GetGuildID(), stage.GetStageID(), "", null, null, null, displayErrors: false);
            }
            stage.SetClaimed(true);
        }
        OnDataChanged?.Invoke();
    }

    /// <summary>An older jar whose claim was never answered. It comes before the guild's new one until the server answers.</summary>
    GuildEffortStage? LostJar(IGuildEffortStage current)
    {
        // The current stage's own claim is left out, as the caller handles it. With "jar/4" and
        // "jar/5" lost and stage 5 current, stage 4 is returned.
        if (_claims.GetLost(JarClaims).Find(claim => claim != ClaimOf(current)) is not { } lost) return null;
        return new(current.GetGuildID(), IdOf(lost), current.GetTargetContribution(), canBeClaimed: true, claimed: false, [], 0, null);
    }

    // Whoever turns the jar pays for it on the server's yes, so a lost one would be free.
    void SettleLostTurns(IGuildEffortStage stage)
    {
        foreach (var turn in _claims.GetLost(TurnClaims))
        {
            // The price is the one configured now, not the one at the time of the turn.
            _claims.SettleLost(turn, stage.GetLastContributionKey(),
                _diamondsService.CreateCost(_guildEffortConfig.GetDiamondTurnPrice()), EAnalyticsPlacementType.guild_effort);
        }
    }
}
