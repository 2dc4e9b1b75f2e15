/*
 * Decides which bounty road runs now and offers its next steps as items that can be taken in
 * order. Once the repository has loaded, a check on each second's tick works out today's road,
 * enters it if it differs from the saved one, and raises events on changes. The repository holds
 * start time, position and open tolls; the items are rebuilt from these whenever the position
 * moves. Items report back through the internal methods, where a purchase closes its toll and
 * moves the position on.
 */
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
        // Comes after the fields are set, because UpdateData reads them.
        repository.WhenLoaded(() => UpdateData(whenRepositoryLoaded: true));
        clock.OnSecondTick += OnSecondTick;
    }

    public event Action? OnAllBountyRoadItemsChanged, OnAvailableChanged, OnIsOfferChanged;

    public IReadOnlyList<IBountyRoadServiceItem> BountyRoadItems { get; private set; } = [];

    BountyRoadStep Position => _repository.Position;
    /// <summary>
    /// The start belongs to the road and the end doesn't: three days from day 1 at 10:00 close at
    /// 10:00 on day 4. The delay that follows is not part of it.
    /// </summary>
    bool IsOpen => _repository.StartTime <= _clock.Now && _clock.Now < GetActiveStateEndTime();

    public bool IsUnlockedRevamp() => _chapters.GetTopCompletedChapter() >= _config.unlockingChapter;
    public bool GetIsAvailable() => _isAvailable;
    public bool GetIsOfferChanged() => _isOfferChanged;
    public DateTime GetActiveStateEndTime() => _repository.StartTime.AddDays(_config.duration);
    public int GetBountyRoadRewardsCount() => _config.GetRoad(Position.Road).CountOfRewardsToDisplay;
    public int GetCurrentBountyRoadIndex() => Position.Road;
    /// <summary>
    /// Looks at the steps before the current position, and a free one doesn't count as purchased.
    /// </summary>
    public bool GetIsAnyStepPurchased() => _config.GetRoad(Position.Road).RewardInfos.Take(Position.Step).Any(step => !step.IsFree);

    public void SetIsOfferChanged(bool isOfferChanged)
    {
        if (_isOfferChanged == isOfferChanged) return;
        _isOfferChanged = isOfferChanged;
        OnIsOfferChanged?.Invoke();
    }

    /// <summary>
    /// A free step is matched first and reported at price 0. A missing item, or a cost of another
    /// kind, yields null.
    /// </summary>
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
        _repository.Reset();
        UpdateData(whenRepositoryLoaded: true);
    }

    public void ResetClaimedRewards()
    {
        // Goes back to the first step of road 0, but unlike ResetService keeps the start time and
        // the roads left behind.
        _repository.Position = new(0, 0);
        CreateBountyRoadServiceItems();
    }

    public void Dispose()
    {
        _clock.OnSecondTick -= OnSecondTick;
        foreach (var item in _items.Values) item.Dispose();
    }

    /// <summary>
    /// Steps are taken strictly in order, so the later ones in sight have to wait.
    /// </summary>
    internal bool CanBePurchased(BountyRoadStep step) => IsOpen && step == Position;

    internal void SetTollOpen(BountyRoadStep step, bool isOpen) => _repository.SetTollOpen(step, isOpen);

    /// <summary>A toll that arrives late is granted, but moves no other road.</summary>
    internal void OnItemPurchased(BountyRoadStep step)
    {
        // The toll must be closed before the rebuild, which would otherwise keep the item for it.
        SetTollOpen(step, isOpen: false);
        // Buying step 3 of the current road leads to step 4. A toll of an earlier road or step
        // doesn't match and leaves the position alone.
        if (step == Position) _repository.Position = step with { Step = step.Step + 1 };
        CreateBountyRoadServiceItems();
    }

    /// <summary>
    /// The end including the pause, which is the earliest time the next road may start.
    /// </summary>
    DateTime EndOf(DateTime start) => start.AddDays(_config.duration + _config.delay);

    void OnSecondTick()
    {
        if (_repository.IsLoaded()) UpdateData(whenRepositoryLoaded: false);
    }

    void UpdateData(bool whenRepositoryLoaded)
    {
        var (start, road) = RoadOfToday();
        var isAnother = start != _repository.StartTime;
        // Enter comes before the items are built, since they are made from the position it sets.
        if (isAnother) _repository.Enter(start, road);
        if (isAnother || whenRepositoryLoaded)
        {
            CreateBountyRoadServiceItems();
            OnAllBountyRoadItemsChanged?.Invoke();
            SetIsOfferChanged(true);
        }

        // Checked on each update, because a road also opens and closes by time alone, without a
        // change of road.
        if (_isAvailable == IsOpen) return;
        _isAvailable = IsOpen;
        OnAvailableChanged?.Invoke();
    }

    /// <summary>
    /// It follows from the last road that has begun. Those that are still to come were named by a clock that was ahead, here or on another
    /// device, and it may have led past one.
    /// </summary>
    (DateTime Start, int Road) RoadOfToday()
    {
        (DateTime Start, int Road) current = (_repository.StartTime, Position.Road);
        // Without a device clock to judge by, a saved road stays as it is.
        if (current.Start != default && !_clock.IsSet(EClock.Device)) return current;

        // Among the saved road and those left behind, the latest that has begun is the base. If
        // none has, the start is empty and the current number is kept.
        var (start, road) = _repository.LeftRoads.Select(left => (Start: left.StartTime, left.Road)).Append(current)
            .Where(known => known.Start <= _clock.Now).DefaultIfEmpty((Start: default(DateTime), current.Road)).MaxBy(known => known.Start);

        // A new player finds the road that is running, if one is.
        if (start == default) start = _config.GetNextStartTimeRevamp(_clock.Now.AddDays(-_config.duration).AddTicks(1));
        // Passes over roads that ended while the player was away, raising the number for each.
        // With a duration of 3 and a delay of 2, a road from day 1 gives way on day 6, and the
        // next begins at the first allowed start from then on.
        for (; _clock.IsOver(EndOf(start), EClock.Device); road++) start = _config.GetNextStartTimeRevamp(EndOf(start));

        // Who came between two roads is on the next one already.
        var isNext = _clock.IsOver(start.AddDays(_config.duration), EClock.Device)
            && _config.GetNextStartTimeRevamp(EndOf(start)) == current.Start;
        // During the pause the loop still stands on the road that has closed. If the saved one is
        // its direct successor it is kept, or the player would be turned back to the closed road.
        return isNext ? current : (start, road);
    }

    void CreateBountyRoadServiceItems()
    {
        // From step 3 with four to display, steps 3 to 6 are in sight, running past the end of the
        // list if need be, as GetStep wraps round.
        List<BountyRoadStep> inSight =
            [.. Enumerable.Range(Position.Step, GetBountyRoadRewardsCount()).Select(step => Position with { Step = step })];
        // A step with an open toll keeps its item after it has gone out of sight, so that a late
        // answer still finds it. Union drops the double if it is also in sight.
        var wanted = inSight.Union(_repository.OpenTolls).ToList();
        foreach (var gone in _items.Keys.Except(wanted).ToList())
            if (_items.Remove(gone, out var item)) item.Dispose();
        // Items that are still wanted stay the same objects; new ones are made for the missing
        // steps alone.
        foreach (var step in wanted.Except(_items.Keys).ToList())
            _items[step] = new(step, _config.GetRoad(step.Road).GetStep(step.Step), this, _container);
        // Items kept just for an open toll are left out of the public list.
        BountyRoadItems = [.. inSight.Select(step => _items[step])];
    }
}
