/*
 * Takes a summon from request to result: it looks for a reason to refuse, takes the payment, lets
 * the hatchery draw and grant the copies, and adds them to the saved total. The summon level
 * follows from that total and decides the chances of later draws and which team slots are open.
 * Payment may finish later, so results come through a callback. Apart from that, the service
 * refills the free video summons on a new day, checked after loading and whenever the date
 * changes.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Cheats;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;
using Brimvale.Common.Time;

namespace Brimvale.Features.Pets;

public sealed class PetsSummonService : IPetsSummonService, IPetsSummonCheatsService, IDisposable
{
    readonly PetsSummonRepository _repository;
    readonly PetsSummonConfig _config;
    readonly PetHatchery _hatchery;
    readonly IDateTimeService _clock;
    readonly IPetEggsService _eggs;
    readonly Lazy<IAdsService> _ads;
    readonly ICheatsService? _cheats;
    /// <summary>
    /// Costs are made at first use and kept, one for each summon type.
    /// </summary>
    readonly Dictionary<EPetsSummonType, Cost> _summonCosts = [];

    LevelLadder _ladder;
    /// <summary>
    /// True from the start of a video purchase until its callback; meanwhile GetRefusal turns down
    /// a second one.
    /// </summary>
    bool _isVideoRunning;

    public PetsSummonService(PetsSummonRepository repository, PetsSummonConfig config, PetHatchery hatchery, IDateTimeService clock,
        IPetEggsService eggs, Lazy<IAdsService> ads, ICheatsService? cheats = null)
    {
        (_repository, _config, _hatchery, _clock, _eggs, _ads, _cheats) = (repository, config, hatchery, clock, eggs, ads, cheats);
        repository.WhenLoaded(OnLoaded);
        clock.OnDateChanged += RefillIfDue;
    }

    public event Action? OnSummonLevelIncremented;
    public event Action? OnSummonsAmountChanged;
    public event Action? OnDailyRvSummonsAvailableChanged;
    public event Action? OnSkipSummonAnimationChanged;

    /// <summary>
    /// 0 until the save is loaded. After that it only rises, because UpdateSummonLevel accepts
    /// nothing but higher levels.
    /// </summary>
    public int SummonLevel { get; private set; }
    public int MaxSummonLevel => _config.MaxSummonLevel;
    public bool SummonLevelIsMaxed => SummonLevel >= MaxSummonLevel;
    public int CurrentLevelSummonsAmount => _ladder.Amount;
    public int CurrentLevelRequiredSummonsAmount => _ladder.Required;
    public int DailyRvSummonsAvailable => _repository.DailyRvSummonsAvailable;
    public int MaxDailyRvSummonsAllowed => _config.DailyRvSummonsAllowed;
    public bool SkipSummonAnimation => _repository.SkipSummonAnimation;
    public bool DailyRvSummonsUpdatedDuringCurrentSession { get; private set; }

    public ICostInfo? GetSummonCost(EPetsSummonType summonType) => summonType == EPetsSummonType.None ? null : CostOf(summonType);

    public int GetSummonRewardCopiesAmount(EPetsSummonType summonType) => _config.GetSummonRewardCopiesAmount(summonType);

    /// <summary>
    /// The cheat types are sorted out before their price is asked for; None has no cost and so
    /// never counts as available.
    /// </summary>
    public bool ExistsAnySummonAvailable() => Enum.GetValues<EPetsSummonType>().Any(type => !IsCheat(type) && IsAvailable(type));

    public bool ExistsSummonAvailableForTypes(IReadOnlyList<EPetsSummonType> summonTypes) => summonTypes.Any(IsAvailable);

    public void TrySummonPets(EPetsSummonType summonType, Action<PetsSummonResult> callback)
    {
        if (GetRefusal(summonType) is { } refusal) callback(PetsSummonResult.Fail(refusal));
        else if (IsCheat(summonType)) callback(ProcessRewards(summonType));
        else Buy(summonType, callback);
    }

    public void SetSkipSummonAnimation(bool skip)
    {
        if (skip == SkipSummonAnimation) return;
        _repository.SetSkipSummonAnimation(skip);
        OnSkipSummonAnimationChanged?.Invoke();
    }

    /// <summary>The level that has been reached stays until the next start.</summary>
    public void ResetSummonLevel()
    {
        _repository.ResetTotalSummonedCopies();
        OnSummonsAmountChanged?.Invoke();
        // Raised although the level stays the same, so listeners must compare SummonLevel
        // themselves, as the pet slots do.
        OnSummonLevelIncremented?.Invoke();
    }

    /// <summary>
    /// Adds the full total on top of what is there, which reaches the last level from any other.
    /// The hatchery is not involved, so no pets are given.
    /// </summary>
    public void LevelUpToMaxPetsSummonLevel() => ProcessSummons(_config.TotalSummonsRequiredForMaxSummonLevel());

    public void Dispose()
    {
        _clock.OnDateChanged -= RefillIfDue;
    }

    /// <summary>
    /// Null means the summon may go ahead. The cases are tried from the top, so an exhausted day or
    /// a running video is named before the ad itself is asked about. Cheats are refused when there
    /// is no cheats service.
    /// </summary>
    string? GetRefusal(EPetsSummonType summonType) => summonType switch
    {
        _ when IsCheat(summonType) => _cheats is { CheatsAllowed: true } ? null : "Only for developers",
        EPetsSummonType.Rv when DailyRvSummonsAvailable < 1 => "No more RV Summons for today",
        EPetsSummonType.Rv when _isVideoRunning => "A video is already running",
        EPetsSummonType.Rv => IsAvailable(summonType) ? null : "AD unavailable",
        _ => IsAvailable(summonType) ? null : "Not enough currency",
    };

    void Buy(EPetsSummonType summonType, Action<PetsSummonResult> callback)
    {
        var isFree = summonType == EPetsSummonType.Rv;
        // Set before the purchase starts, as OnPaid could run within that call and its reset would
        // then be overwritten. The |= keeps an egg purchase from clearing the flag of a video
        // still running.
        _isVideoRunning |= isFree;
        CostOf(summonType).TryPurchase(OnPaid, EAnalyticsPlacementType.pets_summon);

        void OnPaid(PurchaseResult payment)
        {
            if (isFree) _isVideoRunning = false;
            // A free summon is used up only by a successful video; a failed one leaves the day's
            // number alone.
            if (isFree && payment.HasSucceeded)
            {
                _repository.DecrementDailyRvSummonsAvailable();
                OnDailyRvSummonsAvailableChanged?.Invoke();
            }

            callback(payment.HasSucceeded ? ProcessRewards(summonType) : PetsSummonResult.Fail(payment.Message));
        }
    }

    PetsSummonResult ProcessRewards(EPetsSummonType summonType)
    {
        var copies = GetSummonRewardCopiesAmount(summonType);
        // Draws with the level from before these copies count: a summon that lifts the level from
        // 3 to 4 still has the chances of level 3.
        var result = _hatchery.Hatch(copies, SummonLevel);
        ProcessSummons(copies);
        return result;
    }

    void ProcessSummons(int copies)
    {
        _repository.AddSummonedCopiesAmount(copies);
        UpdateSummonLevel();
    }

    void UpdateSummonLevel()
    {
        // At the last level further copies are still saved, but the ladder keeps its values and no
        // event follows.
        if (SummonLevelIsMaxed) return;

        _ladder = _config.SummonLevelForSummonsAmount(_repository.TotalSummonedCopiesCount);
        if (_ladder.Level > SummonLevel)
        {
            // Stored before the event, because the slots read SummonLevel in their handler. A jump
            // from 3 to 6 raises the event once.
            SummonLevel = _ladder.Level;
            OnSummonLevelIncremented?.Invoke();
        }

        OnSummonsAmountChanged?.Invoke();
    }

    void OnLoaded()
    {
        UpdateSummonLevel();
        // Makes up for a date change that came before the save was loaded and was ignored then.
        RefillIfDue();
    }

    void RefillIfDue()
    {
        // Without the loaded save the date of the last refill is unknown, so nothing is decided
        // yet.
        if (!_repository.IsLoaded() || !_clock.IsNewDay(_repository.LastTimeDailyRvSummonsAvailableUpdated, EClock.Device)) return;

        // Sets the full allowance and adds nothing to the rest: 1 left of 3 becomes 3, not 4.
        _repository.ResetDailyRvSummonsAvailable();
        _repository.SetLastTimeDailyRvSummonsAvailableUpdate(_clock.Today);
        DailyRvSummonsUpdatedDuringCurrentSession = true;
        OnDailyRvSummonsAvailableChanged?.Invoke();
    }

    /// <summary>
    /// With no video summons left the cost is not even asked for. A missing cost counts as
    /// unavailable.
    /// </summary>
    bool IsAvailable(EPetsSummonType summonType) =>
        (summonType != EPetsSummonType.Rv || DailyRvSummonsAvailable > 0) && GetSummonCost(summonType)?.IsAffordable() == true;

    Cost CostOf(EPetsSummonType summonType) =>
        _summonCosts.TryGetValue(summonType, out var cost) ? cost : _summonCosts[summonType] = CreateCost(summonType);

    /// <summary>
    /// The ads service is first resolved here, when the cost of a video is needed; other types are
    /// paid in eggs.
    /// </summary>
    Cost CreateCost(EPetsSummonType summonType) => summonType == EPetsSummonType.Rv
        ? _ads.Value.CreateRewardedVideoCost(ERewardedVideoTag.PetsSummon)
        : _eggs.CreateCost(_config.GetSummonCostAmount(summonType));

    /// <summary>
    /// These types skip the payment, yet their copies are granted and count towards the summon
    /// level like any others.
    /// </summary>
    static bool IsCheat(EPetsSummonType summonType) => summonType is EPetsSummonType.Cheat1000Copies or EPetsSummonType.Cheat10000Copies;
}
