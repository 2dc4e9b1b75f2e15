namespace Brimvale.Features.Guilds;

/// <summary>Dates in saves, packed by <see cref="DateTime.ToBinary"/>.</summary>
static class StoredDate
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
}
