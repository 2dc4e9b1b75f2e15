/*
 * Counts a feature's tries and showings in the store and refuses by two rules: a cap on today's
 * showings, and a number of tries needed between showings. LinkToId loads the counts,
 * OnStatusChanged moves them, and CanUse reads them after clearing those of another day. Each
 * change writes the field and its stored value together, so a later LinkToId finds the same state.
 */
using System.Globalization;

namespace Zarnok.Live.Offers;

/// <summary>Limits how often a feature is shown in a day, and at which attempt it comes again.</summary>
public sealed class FrequencyConditions(LiveContext context, EntityType entityType) : BaseCondition(context, entityType)
{
    public const string DateFormat = "yyyy-MM-dd";

    const string TriedCountKey = "triedCountKey";
    const string TriggerCountKey = "TriggerCountKey";
    const string ShownOnceKey = "showOnceKey";
    const string LastResetDayKey = "lastResetDayKey";

    /// <summary>The most showings in a calendar day; 0 or less is no cap.</summary>
    public int capping;

    /// <summary>The attempts that it takes from one showing to the next; 0 or less is no limit.</summary>
    public int frequency;

    /// <summary>
    /// Until the first showing the frequency rule doesn't apply, so a new feature needn't wait.
    /// </summary>
    bool _shownOnce;
    string _lastResetDay = "";

    public int TriedCount { get; private set; }

    /// <summary>Today's showings.</summary>
    public int TriggerCount { get; private set; }

    /// <summary>
    /// With a frequency of 3, a TriedCount of 0, 1 or 2 is still too few and 3 is enough.
    /// </summary>
    public bool IsFrequencyReached => frequency >= 1 && TriedCount < frequency;
    public bool IsCappingReached => capping >= 1 && TriggerCount >= capping;

    /// <summary>
    /// The invariant culture keeps the Gregorian calendar, so a change of device language can't
    /// look like a new day.
    /// </summary>
    string Today => Now.ToString(DateFormat, CultureInfo.InvariantCulture);

    public override void LinkToId(string id)
    {
        base.LinkToId(id);
        TriedCount = Context.Stored.GetInt(KeyOf(TriedCountKey));
        TriggerCount = Context.Stored.GetInt(KeyOf(TriggerCountKey));
        _shownOnce = Context.Stored.GetInt(KeyOf(ShownOnceKey)) == 1;
        _lastResetDay = Context.Stored.GetString(KeyOf(LastResetDayKey));
    }

    public override bool CanUse()
    {
        // Must come before the cap test, or a cap met yesterday would refuse today.
        ResetTriggerIfNewDay();
        if (IsCappingReached) return Refuse($"Capping reached - triggers/max : {TriggerCount} / {capping}");
        if (_shownOnce && IsFrequencyReached) return Refuse($"Frequency reached - Attempt / frequency : {TriedCount} / {frequency - 1}");
        return Pass();
    }

    public override void OnStatusChanged(string status, IFeature? feature)
    {
        if (EntityType != EntityType.Feature) return;
        if (status == nameof(FeatureStatus.TryTrigger)) IncrementTries();
        if (status != nameof(FeatureStatus.Shown)) return;
        ResetTries();
        IncrementTrigger();
    }

    public override void Reset()
    {
        Context.Stored.SetBool(KeyOf(ShownOnceKey), _shownOnce = false);
        ResetTries();
        ResetTriggerCount(Today);
    }

    public void IncrementTries() => Context.Stored.SetInt(KeyOf(TriedCountKey), ++TriedCount);

    public void ResetTries() => Context.Stored.SetInt(KeyOf(TriedCountKey), TriedCount = 0);

    public void IncrementTrigger()
    {
        Context.Stored.SetInt(KeyOf(TriggerCountKey), ++TriggerCount);
        Context.Stored.SetBool(KeyOf(ShownOnceKey), _shownOnce = true);
    }

    public void ResetTriggerCount(string currentDay)
    {
        Context.Stored.SetString(KeyOf(LastResetDayKey), _lastResetDay = currentDay);
        Context.Stored.SetInt(KeyOf(TriggerCountKey), TriggerCount = 0);
    }

    public void ResetTriggerIfNewDay()
    {
        // Any other day counts as new, an earlier one too, as when the clock is set back.
        if (Today != _lastResetDay) ResetTriggerCount(Today);
    }
}
