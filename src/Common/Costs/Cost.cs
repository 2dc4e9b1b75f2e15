using System.Numerics;
using Brimvale.Common.Analytics;

namespace Brimvale.Common.Costs;

/// <summary>The base of every cost that is paid inside the game; each currency derives its own.</summary>
public abstract class Cost(IAnalyticsService analyticsService) : ICostInfo
{
    protected readonly IAnalyticsService _analyticsService = analyticsService;

    /// <summary>What the listeners last heard; a subclass sets it when it is made.</summary>
    protected bool _lastIsAffordable;

    Action? _affordableChanged;

    public event Action? OnAffordableChanged
    {
        add => SetListeners(_affordableChanged + value);
        remove => SetListeners(_affordableChanged - value);
    }

    public abstract bool IsAffordable();
    public abstract BigInteger GetAvailableAmount();
    public abstract BigInteger GetRequiredAmount();
    public abstract string GetCostText();
    public abstract string GetCostTextWithIcon();
    public virtual string GetIconTag() => "";

    /// <summary>Pays if the player can, and reports the outcome either way.</summary>
    public abstract void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType);

    public virtual void TryPurchase(Action<PurchaseResult>? resultCallback, string placementType)
    {
        if (!Enum.TryParse<EAnalyticsPlacementType>(placementType, out var placement))
        {
            throw new InvalidOperationException($"{GetType().Name} does not support custom analytics placement '{placementType}'.");
        }

        TryPurchase(resultCallback, placement);
    }

    /// <summary>To be called whenever the currency's balance changes.</summary>
    public void NotifyIfAffordableHasChanged()
    {
        var isAffordable = IsAffordable();
        if (isAffordable == _lastIsAffordable) return;
        _lastIsAffordable = isAffordable;
        _affordableChanged?.Invoke();
    }

    /// <summary>The first listener came or the last went. A cost that follows its wallet only in between needs no disposing.</summary>
    protected virtual void Watch(bool isWatched) { }

    void SetListeners(Action? listeners)
    {
        var wasWatched = _affordableChanged != null;
        _affordableChanged = listeners;
        if (wasWatched == (listeners != null)) return;
        Watch(!wasWatched);
    }
}
