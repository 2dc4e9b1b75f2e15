/*
 * Runs the seasons of 28 days and turns points into levels. Once the repository has loaded, a
 * player without a season gets today's, the level is worked out from the saved points, and debts
 * of earlier seasons are looked up. Points come in through AddXP, which applies bonus, frenzy and
 * the daily chest limit, and end in SetXP, which keeps _unlockedLevel in step. When
 * ShouldChangeSeason is true, ChangeSeasonAndGetRewards pays what is owed and then begins the
 * season of today.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.SeasonPass;

/// <summary>Seasons and their experience. Claims and the paid tracks have files of their own.</summary>
public sealed partial class SeasonPassService : ISeasonPassService, IDisposable
{
    /// <summary>The season, its double points and its days all turn at the player's midnight.</summary>
    public const EClock Clock = EClock.Device;

    public const int RevampSeasonLengthDays = 28;
    public static readonly DateTime RevampFirstSeasonStartTime = new(2025, 12, 13);

    readonly SeasonPassRepository _repository;
    readonly ISeasonPassConfig _config;
    readonly IDateTimeService _clock;
    readonly IDiamondsService _diamonds;
    readonly IPurpleStarsDailyPacksService _dailyPacks;
    readonly ITutorialService _tutorial;
    readonly ITutorialAnalyticsService _tutorialAnalytics;
    readonly Container _container;
    readonly ILog _log;
    Cost? _levelPurchaseCost;
    /// <summary>
    /// Follows from the points and is not saved. It may exceed the number of levels, and the
    /// surplus counts the end chests.
    /// </summary>
    int _unlockedLevel;

    public SeasonPassService(SeasonPassRepository repository, ISeasonPassConfig config, IDateTimeService clock, IDiamondsService diamonds,
        IIAPService store, IPurpleStarsDailyPacksService dailyPacks, ITutorialService tutorial, ITutorialAnalyticsService tutorialAnalytics,
        Container container, ILog log)
    {
        (_repository, _config, _clock, _diamonds, _dailyPacks) = (repository, config, clock, diamonds, dailyPacks);
        (_tutorial, _tutorialAnalytics, _container, _log) = (tutorial, tutorialAnalytics, container, log);
        // The delegates have to exist before the costs, which are created with them.
        _tier1Purchase = new(ActivatePremium, Tier1PurchaseId);
        _tier2Purchase = new(() => UnlockTierInternal(SeasonPassTier.PremiumTier2), Tier2PurchaseId);
        _upgradePurchase = new(() => UnlockTierInternal(SeasonPassTier.PremiumTier2), UpgradePurchaseId);
        _tier1Cost = store.CreateCost(config.GetPremiumTier1IAPProduct(), _tier1Purchase);
        _tier2Cost = store.CreateCost(config.GetPremiumTier2IAPProduct(), _tier2Purchase);
        _upgradeCost = store.CreateCost(config.GetUpgradeIAPProduct(), _upgradePurchase);
        // Comes last, so that all fields are set should the callback run at once.
        repository.WhenLoaded(OnRepositoryLoaded);
    }

    public event Action? OnSeasonChanged;
    public event Action? OnXPChanged;
    public event Action? OnLevelChanged;
    public event Action? OnPurpleStarCollected;
    public event Func<Transform?>? ResolveTarget;

    /// <summary>
    /// Before the first season has begun, the table of season 1 serves.
    /// </summary>
    ISeasonPassSeasonRewardsData Table => _config.GetSeasonRewardsData(Math.Max(1, GetCurrentSeason()));

    DateTime Now => _clock.NowBy(Clock);

    int SeasonOfToday => SeasonOn(Now);
    /// <summary>
    /// Differs in both directions: a later season today ends this one, while an earlier one does so
    /// only after 28 days from the day the player entered.
    /// </summary>
    bool IsSeasonOver => SeasonOfToday != GetCurrentSeason() && Now >= GetSeasonEndTime();

    /// <summary>
    /// Days 0 to 27 after the start are season 1 and day 28 begins season 2. Dates before the start
    /// count as season 1 too.
    /// </summary>
    internal static int SeasonOn(DateTime date) => 1 + Math.Max(0, (date - RevampFirstSeasonStartTime).Days / RevampSeasonLengthDays);

    public int GetCurrentSeason() => _repository.GetSeason();
    public DateTime GetSeasonStartTime() => RevampFirstSeasonStartTime.AddDays(RevampSeasonLengthDays * (GetCurrentSeason() - 1));

    /// <summary>A season that only a wrong date can have begun lasts as long as any.</summary>
    public DateTime GetSeasonEndTime() =>
        (SeasonOfToday < GetCurrentSeason() ? _repository.GetEnteredOn() : GetSeasonStartTime()).AddDays(RevampSeasonLengthDays);

    public bool IsSeasonPassActivated() => _dailyPacks.GetGamesSinceTrainingPacks() > 0;
    public bool ShouldChangeSeason() => IsSeasonOver || _leftSeasonOwes;

    /// <summary>
    /// With 3 frenzy days this covers the last three days. The moment of the end is outside.
    /// </summary>
    public bool IsSeasonPassFrenzy() =>
        Now >= GetSeasonEndTime().AddDays(-_config.GetFrenzyDaysBeforeEnd()) && Now < GetSeasonEndTime();

    public List<IRewardInfo> ChangeSeasonAndGetRewards()
    {
        if (!ShouldChangeSeason())
        {
            _log.Error("SeasonPassService.ChangeSeasonAndGetRewards: Trying to change to the same season");
            return [];
        }

        // Debts of earlier seasons can be due while the current one still runs, which then goes on
        // unchanged.
        var left = ClaimWhatLeftSeasonsOwe();
        if (!IsSeasonOver) return left;

        // The first level needs no points, but a player who has never seen the pass has left nothing in it.
        var owed = _tutorial.GetIsSeasonPassCompleted() || TierIsUnlocked(SeasonPassTier.PremiumTier1) ? Claimable().ToList() : [];
        // Has to come before StartSeason, since claims and table follow the current season.
        left.AddRange(owed.SelectMany(reward => ClaimReward(reward.Tier, reward.Level)));
        left.AddRange(ClaimEndChestRewards());
        StartSeason(SeasonOfToday);
        return left;
    }

    public int GetCurrentTotalXP() => _repository.GetXP();
    public int GetCurrentUnlockedLevel(bool clamped) => clamped ? Math.Min(_unlockedLevel, GetLevelsCount()) : _unlockedLevel;
    public int GetLevelsCount() => Table.GetLevelsCount();
    public int GetLevelStartXP(int level) => Table.GetLevelStartXP(level);
    public int GetLevelUpXP(int fromLevel) => Table.GetLevelUpXP(fromLevel);

    public int GetLevelForXP(int xp) => LevelIn(Table, xp);

    public int GetDailyBonusAmount(int offset) =>
        _repository.GetDailyPick(Now) + offset > _config.GetSeasonPassPSDailyBonusPerDay()
            ? 0
            : _config.GetSeasonPassPSDailyBonusAmount();

    /// <summary>
    /// The bonus is added after the multiplier: 2 points, doubled, with a bonus of 10 give 14.
    /// </summary>
    public int GetTotalGainXPForBase(int amount) => amount < 1 || !IsSeasonPassActivated() || !_tutorial.GetIsSeasonPassCompleted()
        ? 0
        : amount * (IsSeasonPassFrenzy() ? _config.GetFrenzyXPMultiplier() : 1) + GetDailyBonusAmount(0);

    public void AddXP(int xp)
    {
        var total = GetTotalGainXPForBase(xp);
        if (total < 1) return;
        var (now, current) = (Now, GetCurrentTotalXP());
        // The gain above is worked out first, as its bonus depends on this count.
        _repository.IncrementDayPick(now);
        // Without a daily limit no count of unlocked chests is kept.
        if (GetEndChestMaxDailyAmount() <= 0)
        {
            SetXP(current + total);
            return;
        }

        var remaining = GetEndChestRemainingCount();
        // With the day's chests used up, no points are added.
        if (remaining == 0) return;
        var (target, before) = (current + total, GetEndChestsUnlockedForXP(current));
        // Cuts the gain at the last chest allowed. With 30 levels, 1 chest so far and 2 remaining,
        // a gain that would reach 5 chests stops at the start of level 33, and the points beyond
        // are dropped.
        if (GetEndChestsUnlockedForXP(target) - before > remaining) target = GetLevelStartXP(GetLevelsCount() + before + remaining);
        var gained = GetEndChestsUnlockedForXP(target) - before;
        // Counts from the cut target, so the day's count cannot pass the limit here.
        _repository.SetEndChestDailyUnlockedCount(now, _repository.GetEndChestDailyUnlockedCount(now) + gained);
        SetXP(target);
        _log.Info($"AddXP base={xp} total={total} current={current} target={target} bonus={GetDailyBonusAmount(0)} " +
            $"frenzy={IsSeasonPassFrenzy()}");
    }

    public void SetXP(int xp)
    {
        _repository.SetXP(xp);
        var before = _unlockedLevel;
        // Worked out anew from all points, so it can also fall. It is set before the events, whose
        // listeners may ask for the level.
        _unlockedLevel = GetLevelForXP(xp);
        OnXPChanged?.Invoke();
        if (_unlockedLevel != before) OnLevelChanged?.Invoke();
    }

    public Cost GetLevelPurchaseCost() => _levelPurchaseCost ??= _diamonds.CreateCost(Table.GetLevelPurchaseCostDiamonds());
    public void UnlockNextLevel() => AddXP(GetLevelUpXP(_unlockedLevel));

    public Transform? GetIconTarget()
    {
        Transform? target = null;
        // The first target found wins, and later handlers are not asked.
        foreach (var resolve in Delegate.EnumerateInvocationList(ResolveTarget))
            if (target == null) _log.Guard(() => target = resolve());
        return target;
    }

    public void NotifyPurpleStarCollected() => OnPurpleStarCollected?.Invoke();

    /// <summary>
    /// Concerns saves from before the 28-day count, whose season number can be above today's.
    /// </summary>
    public bool IsOldSeasonHigherThanNewOne() => !_repository.IsRevampSeason() && GetCurrentSeason() > SeasonOfToday;
    public void MigrateRevampSeason() => StartSeason(SeasonOfToday);

    public void MigrateToRevamp()
    {
        if (GetCurrentSeason() == 0) return;
        // Level and paid state are read now, because the new season starts without them.
        var level = _unlockedLevel;
        var wasPremium = TierIsUnlocked(SeasonPassTier.PremiumTier1) || TierIsUnlocked(SeasonPassTier.PremiumTier2);
        MigrateRevampSeason();
        // Must precede AddXP, which adds nothing while this count is 0.
        _dailyPacks.TryToIncrementGamesSinceTrainingPacks();
        // Either paid track becomes the first one.
        _repository.SetPremiumTier1Unlocked(wasPremium);
        OnPremiumTierUnlocked?.Invoke();
        // Carries over the level and not the old points: they are replaced by what that level
        // needs in the new table.
        AddXP(GetLevelStartXP(level));
    }

    static int LevelIn(ISeasonPassSeasonRewardsData table, int xp)
    {
        // With levels 1 to 3 starting at 0, 100 and 250, 120 points give level 2. The loop relies
        // on starts that keep rising, which the tables check when they load.
        var level = 0;
        while (table.GetLevelStartXP(level + 1) <= xp) level++;
        return level;
    }

    void OnRepositoryLoaded()
    {
        if (GetCurrentSeason() == 0) StartSeason(SeasonOfToday);
        // Set directly, so loaded points raise neither the event for points nor that for levels.
        _unlockedLevel = GetLevelForXP(GetCurrentTotalXP());
        _leftSeasonOwes = LeftSeasons.Any(left => LevelsOwed(left).Any() || ChestsOwed(left) > 0);
        OnSeasonChanged?.Invoke();
    }

    void StartSeason(int season)
    {
        _repository.Begin(season, Now);
        // The season may have come back from the left ones with points of its own, so they are
        // read again to set the level and tell listeners.
        SetXP(GetCurrentTotalXP());
        OnSeasonChanged?.Invoke();
    }

    /// <summary>
    /// Counts all chests reached with these points, claimed or not: level 33 of 30 gives 3.
    /// </summary>
    int GetEndChestsUnlockedForXP(int xp) => Math.Max(0, GetLevelForXP(xp) - GetLevelsCount());
}
