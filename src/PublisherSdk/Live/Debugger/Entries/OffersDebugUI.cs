/*
 * Builds the debug entry of one feature: facts, conditions, operators, blackboard and the extra
 * rows of a subclass, then the heading. Rows show values as they were when built, while the
 * buttons evaluate anew at each click and answer through Report. Input rows write straight into
 * the TimeConditions object that the feature returned, so a later check of that object sees the
 * edit.
 */
using System.Globalization;
using Newtonsoft.Json;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Debugger;

/// <summary>A feature with its conditions, operators and blackboard. An edit of its window holds until the next reload.</summary>
public class OffersDebugUI(IFeature feature) : KestrovaDebugUI
{
    const string DateForm = "yyyy-MM-dd HH:mm:ss";
    /// <summary>
    /// The backslashes are needed: a TimeSpan format rejects a bare colon.
    /// </summary>
    const string TimeForm = @"hh\:mm\:ss";

    protected virtual OfferType Kind => OfferType.OFFER;

    protected sealed override void Init()
    {
        CreateLabelAndDivider("Feature Info");
        CreateValuePair("ID", feature.id);
        CreateValuePair("Name", feature.name);
        CreateValuePair("Triggers", string.Join(',', feature.triggers));
        CreateValuePair("Tags", string.Join(", ", feature.Tags.Concat(feature.OptionalTags)));
        CreateConditions();
        CreateLabelAndDivider("Operators");
        foreach (var rule in feature.Operators)
        {
            CreateValuePair(rule.Key, rule.ErrorMessage);
            // The blackboard is read at the click, not now. Arguments run left to right, so
            // ErrorMessage is read after Evaluate and can reflect its outcome.
            CreateButtonPair($"Re-evaluate {rule.Key}", "Can use",
                () => Report(rule.Key, rule.Evaluate(feature.Blackboard), rule.ErrorMessage));
        }
        CreateLabelAndDivider("Blackboard entries");
        foreach (var (key, value) in feature.Blackboard.GetAll()) CreateValuePair(key, value);
        CreateExtraRows();
        // Must follow the rows: Init folds the entry at once, and folding reaches only the rows
        // already listed under the label. The JSON is a snapshot, so what the copy button gives
        // does not include later edits of the window.
        label.Init(feature.name, JsonConvert.SerializeObject(feature));
        label.SetupOfferUI(Kind);
    }

    /// <summary>
    /// Hook for the rows of a special kind; they land after the blackboard and before the heading
    /// folds them.
    /// </summary>
    protected virtual void CreateExtraRows() { }

    void CreateConditions()
    {
        CreateLabelAndDivider("Conditions");
        // Conditions that the feature lacks get no rows, so an empty block means that none of
        // these three kinds is set.
        if (feature.GetCondition<FrequencyConditions>() is { } frequency)
        {
            CreateValuePair("Frequency", frequency.frequency);
            CreateValuePair("Capping", frequency.capping);
            CreateCheck(frequency, nameof(FrequencyConditions));
        }
        if (feature.GetCondition<PurchaseConditions>() is { } purchases)
        {
            CreateValuePair("Cool Down in Hours", purchases.cooldownAfterPurchaseInHours);
            CreateCheck(purchases, nameof(PurchaseConditions));
        }
        if (feature.GetCondition<TimeConditions>() is { } window) CreateWindow(window);
    }

    void CreateWindow(TimeConditions window)
    {
        CreateEditor("Start Date", window.start, DateForm, start => window.start = start);
        CreateEditor("End Date", window.end, DateForm, end => window.end = end);
        CreateInputPair("Days", string.Join(',', window.activeDays), text =>
        {
            // Names must match DayOfWeek exactly, case included. "Monday, Friday, Monday" gives
            // Monday and Friday; "monday" or an empty text fails the test and leaves the days as
            // they were.
            var names = text.Split(',', StringSplitOptions.TrimEntries);
            if (names.All(Enum.GetNames<DayOfWeek>().Contains)) window.activeDays = [.. names.Distinct().Select(Enum.Parse<DayOfWeek>)];
        });
        CreateEditor("From", window.from, TimeForm, from => window.from = from);
        CreateEditor("To", window.to, TimeForm, to => window.to = to);
        // The type follows the minutes: 30 makes the window Relative, while 0 or less makes it
        // Absolute.
        CreateEditor("Duration", window.durationInMinutes, "D", minutes =>
            (window.durationInMinutes, window.type) = (minutes, minutes > 0 ? ActiveTimeType.Relative : ActiveTimeType.Absolute));
        CreateCheck(window, nameof(TimeConditions));
    }

    // Leaving a field untouched changes nothing, though its text may be rounded.
    void CreateEditor<T>(string key, T value, string form, Action<T> set) where T : IParsable<T>, IFormattable
    {
        var shown = value.ToString(form, CultureInfo.InvariantCulture);
        CreateInputPair(key, shown, text =>
        {
            // Text that does not parse is ignored, and the value stays. Parsing and showing share
            // the invariant culture, so the result does not depend on the device's language.
            if (text == shown || !T.TryParse(text, CultureInfo.InvariantCulture, out var edited)) return;
            // Keeps the last accepted text as the new baseline. Ending twice on the same text sets
            // once, and typing the first text again counts as an edit.
            shown = text;
            set(edited);
        });
    }

    /// <summary>
    /// CanUse runs before ErrorMessage is read, as in the operator buttons.
    /// </summary>
    void CreateCheck(ICondition condition, string name) =>
        CreateButtonPair("Re-evaluate", "Can use", () => Report(name, condition.CanUse(), condition.ErrorMessage));

    void Report(string name, bool passes, string reason) =>
        Screen.ShowTabMessage($"Operator {name}\nevaluated to {passes}\n with error message:\n{reason}");
}
