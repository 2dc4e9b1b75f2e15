using Brimvale.Common.Time;
using Zarnok.Live.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>The offers of one kind that come and go with their time windows. An offer without a window is never open.</summary>
/// <param name="createItem">From an offer and the end of its window; null if the offer can't be sold.</param>
sealed class WindowedOffers<TItem>(Func<Offer, DateTime, TItem?> createItem, RandomGroupFilter filter, IDateTimeService time)
    where TItem : KestrovaServiceItem
{
    readonly OrderedDictionary<Offer, (TItem Item, DateTime End)> _current = [];
    readonly List<Offer> _upcoming = [];

    // Those of the current ones that their random group lets through; null until that has been worked out.
    List<Offer>? _filtered;

    public List<TItem> Available { get; } = [];

    /// <summary>Even a closed offer gets an item, which a purchase that was paid while it was open can still be delivered to.</summary>
    public void Add(Offer offer)
    {
        var end = EndOfOpenWindow(offer);
        if (createItem(offer, end ?? DateTime.MinValue) is not { } item) return;
        if (end is null) _upcoming.Add(offer);
        else _current.Add(offer, (item, end.Value));
    }

    public void Clear()
    {
        _current.Clear();
        _upcoming.Clear();
        Available.Clear();
        _filtered = null;
    }

    /// <summary>Whether anything has changed.</summary>
    public bool Refresh()
    {
        var hasChanged = CloseEnded() | OpenBegun();
        if (hasChanged || _filtered is null)
            _filtered = filter.FilterOffersByRandomGroup(_current.Keys, offer => _current[offer].Item.Config);
        foreach (var (offer, (item, _)) in _current) hasChanged |= Available.Hold(item, _filtered.Contains(offer) && item.CanBeBought());
        return hasChanged;
    }

    bool CloseEnded()
    {
        var ended = _current.Keys.Where(offer => HasEnded(offer, _current[offer].End)).ToList();
        foreach (var offer in ended)
        {
            _current.Remove(offer, out var closed);
            Available.Remove(closed.Item);
            _upcoming.Add(offer);
        }
        return ended.Count > 0;
    }

    // An end beyond the window's was reckoned by a clock that has been set right since.
    bool HasEnded(Offer offer, DateTime end) => end < time.ServerNow || !(EndOfOpenWindow(offer) >= end);

    // A window that comes back every day has just been closed, and gets a new item here.
    bool OpenBegun()
    {
        var begun = _upcoming.FindAll(offer => EndOfOpenWindow(offer) != null);
        foreach (var offer in begun)
        {
            _upcoming.Remove(offer);
            Add(offer);
        }
        return begun.Count > 0;
    }

    DateTime? EndOfOpenWindow(Offer offer)
    {
        var now = time.ServerNow;
        return offer.GetCondition<TimeConditions>() is { } window && window.IsActive(now) && window.GetExpirationDate(now) is var end &&
            end >= now ? end : null;
    }
}

static class OfferLists
{
    /// <summary>Adds or removes the item as needed, and says whether it did.</summary>
    public static bool Hold<T>(this List<T> list, T item, bool shouldHold)
    {
        if (!shouldHold) return list.Remove(item);
        if (list.Contains(item)) return false;
        list.Add(item);
        return true;
    }
}
