using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Costs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.BountyRoad;

public sealed class BountyRoadService : IBountyRoadService, IDisposable
{
    const string OfferName = "bounty_road";

    readonly BountyRoadRepository _repository;
    readonly BountyRoadConfig _config;
    readonly IDateTimeService _clock;
    readonly IMainChapterInfoProvider _chapters;
    readonly Container _container;

    /// <summary>The steps in sight, and those with an open toll.</summary>
    readonly Dictionary<BountyRoadStep, BountyRoadServiceItem> _items = [];

    bool _isAvailable, _isOfferChanged;

    public BountyRoadService(BountyRoadRepository repository, BountyRoadConfig config, IDateTimeService clock, IMainChapterService chapters,
        Container container)
    {
        (_repository, _config, _clock, _chapters, _container) = (repository, config, clock, chapters, container);
        repository.WhenLoaded(() => UpdateData(whenRepositoryLoaded: true));
        clock.OnSecondTick += OnSecondTick;
    }

    public event Action? OnAllBountyRoadItemsChanged, OnAvailableChanged, OnIsOfferChanged;

    public IReadOnlyList<IBountyRoadServiceItem> BountyRoadItems { get; private set; } = [];

    BountyRoadStep Position => _repository.Position;
    DateTime EndTime => EndOf(_repository.StartTime);
    bool IsOpen => _repository.StartTime <= _clock.Now && _clock.Now < GetActiveStateEndTime();

    public bool IsUnlockedRevamp() => _chapters.GetTopCompletedChapter() >= _config.unlockingChapter;
    public bool GetIsAvailable() => _isAvailable;
    public bool GetIsOfferChanged() => _isOfferChanged;
    public DateTime GetActiveStateEndTime() => _repository.StartTime.AddDays(_config.duration);
    public int GetBountyRoadRewardsCount() => _config.GetRoad(Position.Road).CountOfRewardsToDisplay;
    public int GetCurrentBountyRoadIndex() => Position.Road;
    public bool GetIsAnyStepPurchased() => _config.GetRoad(Position.Road).RewardInfos.Take(Position.Step).Any(step => !step.IsFree);

    public void SetIsOfferChanged(bool isOfferChanged)
    {
        if (_isOfferChanged == isOfferChanged) return;
        _isOfferChanged = isOfferChanged;
        OnIsOfferChanged?.Invoke();
    }

    public OfferAnalyticsData? GetOfferAnalyticsDataForCurrentItem(IBountyRoadServiceItem? item) => item switch
    {
        { IsFree: true } => new(OfferName, EAnalyticsPlacementType.bounty_road, 0, 0, "bounty_road_free", null, null, null),
        { CostInfo: IAPCost cost } =>
            cost.CreateOfferData(EAnalyticsPlacementType.bounty_road) with
            {
                AnalyticsName = OfferName,
                PriceWithoutDiscount =
                cost.GetAmount()
            },
        _ => null,
    };

    public void ResetService()
    {
        (_repository.StartTime, _repository.Position) = (default, new(0, 0));
        UpdateData(whenRepositoryLoaded: true);
    }

    public void ResetClaimedRewards()
    {
        _repository.Position = new(0, 0);
        CreateBountyRoadServiceItems();
    }

    public void Dispose()
    {
        _clock.OnSecondTick -= OnSecondTick;
        foreach (var item in _items.Values) item.Dispose();
    }

    internal bool CanBePurchased(BountyRoadStep step) => IsOpen && step == Position;

    internal void SetTollOpen(BountyRoadStep step, bool isOpen) => _repository.SetTollOpen(step, isOpen);

    /// <summary>A toll that arrives late is granted, but moves no other road.</summary>
    internal void OnItemPurchased(BountyRoadStep step)
    {
        SetTollOpen(step, isOpen: false);
        if (step == Position) _repository.Position = step with { Step = step.Step + 1 };
        CreateBountyRoadServiceItems();
    }

    DateTime EndOf(DateTime start) => start.AddDays(_config.duration + _config.delay);

    void OnSecondTick()
    {
        if (_repository.IsLoaded()) UpdateData(whenRepositoryLoaded: false);
    }

    void UpdateData(bool whenRepositoryLoaded)
    {
        // A new player finds the road that is running, if one is.
        if (_repository.StartTime == default)
            _repository.StartTime = _config.GetNextStartTimeRevamp(_clock.Now.AddDays(-_config.duration).AddTicks(1));

        var hasEnded = _clock.IsOver(EndTime, EClock.Device);
        if (hasEnded) GoToRoadOfToday();
        if (hasEnded || ReturnToSkippedRoad() || whenRepositoryLoaded)
        {
            CreateBountyRoadServiceItems();
            OnAllBountyRoadItemsChanged?.Invoke();
            SetIsOfferChanged(true);
        }

        if (_isAvailable == IsOpen) return;
        _isAvailable = IsOpen;
        OnAvailableChanged?.Invoke();
    }

    void GoToRoadOfToday()
    {
        var (start, road) = (_repository.StartTime, Position.Road);
        for (; _clock.IsOver(EndOf(start), EClock.Device); road++) start = _config.GetNextStartTimeRevamp(EndOf(start));
        _repository.Enter(start, road, EndTime);
    }

    /// <summary>Another device, whose clock was ahead, may have led the account past a road that can still be taken.</summary>
    bool ReturnToSkippedRoad()
    {
        if (_repository.StartTime <= _clock.Now || !_clock.IsSet(EClock.Device)) return false;
        var skipped = _repository.LeftRoads
            .Where(left => left.StartTime < _repository.StartTime
                && !_clock.IsOver(left.StartTime.AddDays(_config.duration), EClock.Device))
            .MinBy(left => left.StartTime);
        if (skipped != null) _repository.Enter(skipped.StartTime, skipped.Road, end: default);
        return skipped != null;
    }

    void CreateBountyRoadServiceItems()
    {
        List<BountyRoadStep> inSight =
            [.. Enumerable.Range(Position.Step, GetBountyRoadRewardsCount()).Select(step => Position with { Step = step })];
        var wanted = inSight.Union(_repository.OpenTolls).ToList();
        foreach (var gone in _items.Keys.Except(wanted).ToList())
            if (_items.Remove(gone, out var item)) item.Dispose();
        foreach (var step in wanted.Except(_items.Keys).ToList())
            _items[step] = new(step, _config.GetRoad(step.Road).GetStep(step.Step), this, _container);
        BountyRoadItems = [.. inSight.Select(step => _items[step])];
    }
}
