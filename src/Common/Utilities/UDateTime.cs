/*
 * Wraps a DateTime to give it a text form, and converts to and from it implicitly.
 */
using System.Globalization;

namespace Brimvale.Common.Utilities;

/// <summary>A moment as designers write it: "2027-03-01T12:00:00Z".</summary>
public readonly record struct UDateTime(DateTime Value)
{
    /// <summary>
    /// RoundtripKind keeps a moment ending in Z as UTC instead of turning it into local time.
    /// </summary>
    public static UDateTime Parse(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
    public static implicit operator DateTime(UDateTime moment) => moment.Value;
    public static implicit operator UDateTime(DateTime moment) => new(moment);

    public override string ToString() => Value.ToString("o");
}
