/*
 * Holds the moment at which the rerolls ran out, and refuses until the following midnight.
 * OnStatusChanged sets the lock, LinkToId restores it, and the first CanUse after midnight lifts
 * it through Reset, so a check can write to the store and raise cooldownOver.
 */
namespace Zarnok.Live.Offers;

/// <summary>Locks a wheel for the rest of the day on which its rerolls ran out.</summary>
public sealed class SpinConditions(LiveContext context, EntityType entityType) : BaseCondition(context, entityType)
{
    const string LimitReachedKey = "RerollLimitReachedDate";

    DateTime _rerollLimitReachedDate;

    public event Action? cooldownOver;

    public override void LinkToId(string id)
    {
        base.LinkToId(id);
        _rerollLimitReachedDate = LoadDate(LimitReachedKey, "reroll limit reached date");
    }

    public override bool CanUse()
    {
        // The earliest date stands for no lock; without this exit each check would run Reset and
        // raise cooldownOver again.
        if (_rerollLimitReachedDate == DateTime.MinValue) return true;
        // Locked at 15:00 and asked at 20:00 the same day: 00:00 minus 20:00 plus 24 hours leaves
        // 4 hours.
        var remaining = _rerollLimitReachedDate.Date - Now + TimeSpan.FromDays(1);
        if (remaining > TimeSpan.Zero) return Refuse($"ReRoll limit reached. Still in cooldown for {remaining} hours");
        Reset();
        return Pass();
    }

    public override void Reset()
    {
        _rerollLimitReachedDate = DateTime.MinValue;
        Context.Stored.DeleteKey(KeyOf(LimitReachedKey));
        cooldownOver?.Invoke();
    }

    public override void OnStatusChanged(string status, IFeature? feature)
    {
        if (EntityType != EntityType.Feature) return;
        // A lock already held keeps its date when the status repeats.
        if (status == nameof(SpinStatus.SpinLimitedReached) && _rerollLimitReachedDate == DateTime.MinValue) SetLimitReached(Now);

        // A forced trigger asks no condition, yet must find yesterday's lock gone.
        if (status == nameof(FeatureStatus.Triggered)) CanUse();
    }

    public void SetLimitReached(DateTime activationTime) => StoreDate(LimitReachedKey, _rerollLimitReachedDate = activationTime);
}
