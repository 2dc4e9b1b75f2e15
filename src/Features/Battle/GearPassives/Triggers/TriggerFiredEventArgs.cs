using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>What a trigger passes to its effect, found by exact type.</summary>
public sealed class TriggerFiredEventArgs(params object?[] args)
{
    public static readonly TriggerFiredEventArgs Empty = new();

    public bool TryGetArgumentByType<T>([NotNullWhen(true)] out T? result)
    {
        var found = Array.Find(args, static argument => argument?.GetType() == typeof(T));
        result = found is null ? default : (T)found;
        return found != null;
    }
}
