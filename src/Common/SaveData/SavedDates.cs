/*
 * Walks a save record through its public instance fields, down into the records it holds, and
 * corrects dates marked with SavedDateAttribute. FieldsOf keeps, for each type, only the fields
 * that are dates or can lead to one, so other branches are not visited. The public PullBack
 * recurses through unmarked fields and rewrites marked ones in place, whether single, in a list or
 * in a dictionary; the private one converts a single value and keeps its stored form.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Brimvale.Common.Time;

namespace Brimvale.Common.Data;

/// <summary>Finds the dates in a save document that can't be, and pulls them back: see <see cref="SavedDateAttribute"/>.</summary>
static class SavedDates
{
    // It only caches what reflection has found.
    static readonly ConcurrentDictionary<Type, List<FieldInfo>> DatedFields = [];

    /// <param name="isServerTimeKnown">Without it, dates by the server's clock stay as they are.</param>
    /// <returns>Whether there were any.</returns>
    public static bool PullBack(object record, IDateTimeService time, bool isServerTimeKnown)
    {
        var found = false;
        foreach (var field in FieldsOf(record.GetType()))
        {
            if (field.GetValue(record) is not { } value) continue;
            if (field.GetCustomAttribute<SavedDateAttribute>() is not { } date)
            {
                // The |= operator does not short-circuit, so later records are still corrected
                // after a first hit.
                foreach (var inner in RecordsIn(value)) found |= PullBack(inner, time, isServerTimeKnown);
            }
            else if (isServerTimeKnown || date.Clock == EClock.Device)
            {
                if (value is IDictionary table)
                {
                    // Works on a copy of the keys, since entries are assigned during the loop.
                    foreach (var key in table.Keys.Cast<object>().ToList())
                        found |= TryPullBack(table[key]!, pulled => table[key] = pulled);
                }
                else if (value is IList list)
                {
                    for (var index = 0; index < list.Count; index++)
                        found |= TryPullBack(list[index]!, pulled => list[index] = pulled);
                }
                else found |= TryPullBack(value, pulled => field.SetValue(record, pulled));

                // The caller passes the way to write back: to the field, the list's slot or the
                // table's entry. An equal result is not written and does not count as found.
                bool TryPullBack(object written, Action<object> set)
                {
                    var pulled = PullBack(written, date, time);
                    if (pulled.Equals(written)) return false;
                    set(pulled);
                    return true;
                }
            }
        }
        return found;
    }

    /// <summary>
    /// Packed and text dates are re-encoded only if the moment has changed. Otherwise the stored
    /// value comes back untouched, so a mere difference in formatting is not reported as a
    /// correction.
    /// </summary>
    static object PullBack(object value, SavedDateAttribute date, IDateTimeService time) => value switch
    {
        DateTime moment => date.PullBack(moment, time),
        long packed when StoredDate.Unpack(packed) is var moment && date.PullBack(moment, time) is var pulled && pulled != moment =>
            pulled.ToBinary(),
        string text when StoredDate.Read(text) is var moment && date.PullBack(moment, time) is var pulled && pulled != moment =>
            StoredDate.Write(pulled),
        _ => value,
    };

    /// <summary>
    /// Each field starts with its own empty set of seen types, which ends the search in types that
    /// refer to themselves without hiding a type from the next field.
    /// </summary>
    static List<FieldInfo> FieldsOf(Type type) => DatedFields.GetOrAdd(type, _ => [.. type.GetFields().Where(field => IsDated(field, []))]);

    /// <summary>A date, or records that have some.</summary>
    static bool IsDated(FieldInfo field, HashSet<Type> seen) => !field.IsStatic && (field.IsDefined(typeof(SavedDateAttribute))
        || RecordTypesIn(field.FieldType).Any(type => seen.Add(type) && type.GetFields().Any(inner => IsDated(inner, seen))));

    /// <summary>
    /// Unwraps arrays and generic arguments at any depth: a Dictionary&lt;string,
    /// List&lt;Row&gt;&gt; yields Row, while string yields nothing.
    /// </summary>
    static IEnumerable<Type> RecordTypesIn(Type type) =>
        type.IsArray ? RecordTypesIn(type.GetElementType()!)
        : type.IsGenericType ? type.GetGenericArguments().SelectMany(RecordTypesIn)
        : type.IsClass && type != typeof(string) ? [type]
        : [];

    /// <summary>
    /// The runtime counterpart of RecordTypesIn. String must come first, being itself an enumerable
    /// of characters; null entries are dropped.
    /// </summary>
    static IEnumerable<object> RecordsIn(object value) => value switch
    {
        string => [],
        IDictionary table => table.Values.OfType<object>().SelectMany(RecordsIn),
        IEnumerable list => list.OfType<object>().SelectMany(RecordsIn),
        _ => [value],
    };
}
