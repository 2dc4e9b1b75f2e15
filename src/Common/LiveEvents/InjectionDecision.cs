/*
 * Carries the outcome of the weekly prize choice as an immutable value, built through one factory
 * for each answer. Check Inject before reading the week or the event.
 */
namespace Brimvale.Common.LiveEvents;

/// <summary>Whether this week's S-gear token prize goes into a live event, and into which.</summary>
public readonly record struct InjectionDecision(bool Inject, DateTime WeekStart, TypedScheduleData Chosen, string Reason)
{
    public static InjectionDecision Yes(DateTime weekStart, TypedScheduleData chosen, string reason) =>
        new(true, weekStart, chosen, reason);

    /// <summary>
    /// Chosen stays at its default, whose Type reads as ChapterRace, the enum's zero value, and
    /// whose IsValid is false.
    /// </summary>
    public static InjectionDecision No(string reason) => new(false, default, default, reason);

    public override string ToString() => Inject
        ? $"Inject S-Gear Token for week starting {WeekStart:yyyy-MM-dd}, chosen event: {Chosen.Type}, "
            + $"event start: {Chosen.Data.StartTime:yyyy-MM-dd} reason: {Reason}"
        : $"Do NOT inject S-Gear Token, reason: {Reason}";
}
