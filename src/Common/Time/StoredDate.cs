using System.Globalization;

namespace Brimvale.Common.Time;

/// <summary>Dates that a save holds as numbers of <see cref="DateTime.ToBinary"/>, or as texts.</summary>
public static class StoredDate
{
    /// <summary>The smallest date for 0 and for a number that is no date, because the save may be spoilt.</summary>
    public static DateTime Unpack(long packed)
    {
        try
        {
            return DateTime.FromBinary(packed);
        }
        catch (ArgumentException)
        {
            return DateTime.MinValue;
        }
    }

    /// <summary>The smallest date for a text that is none.</summary>
    public static DateTime Read(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date) ? date : default;

    public static string Write(DateTime date) => date.ToString("o", CultureInfo.InvariantCulture);
}
