namespace Zarnok.Live.Core;

public static class ConvertUtils
{
    /// <summary>Null for an empty text, and for one that is no such value. The platform keeps each type's converter.</summary>
    public static object? Convert(string? value, Type type, ILog log)
    {
        if (string.IsNullOrEmpty(value)) return null;
        try
        {
            return System.ComponentModel.TypeDescriptor.GetConverter(type).ConvertFromInvariantString(value);
        }
        catch (Exception failure) when (failure is ArgumentException or FormatException or OverflowException or NotSupportedException)
        {
            log.Error($"Failed to convert value '{value}' to type {type.FullName}: {failure.Message}");
            return null;
        }
    }
}
