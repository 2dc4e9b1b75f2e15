namespace Brimvale.Common.Utilities;

/// <summary>A length of time as designers write it.</summary>
public struct UDuration
{
    public int Days;
    public int Hours;
    public int Minutes;
    public int Seconds;

    public readonly TimeSpan ToTimeSpan() => new(Days, Hours, Minutes, Seconds);
    public readonly bool IsPositive() => ToTimeSpan() > TimeSpan.Zero;
}
