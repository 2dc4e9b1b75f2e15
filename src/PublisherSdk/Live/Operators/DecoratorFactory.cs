using Zarnok.Live.Offers;

namespace Zarnok.Live.Core;

/// <summary>Lets the host attach something of its own to every feature of a type.</summary>
public interface IDecoratorFactory
{
    /// <summary>The first action for a feature type is the one that holds.</summary>
    void Register(string key, Action<IFeature>? action);

    void AttachDecorators(IEnumerable<IFeature?>? features);
    void AttachDecorators(IFeature? feature);
}

public sealed class DecoratorFactory : IDecoratorFactory
{
    readonly Dictionary<string, Action<IFeature>> _personas = [];

    public void Register(string key, Action<IFeature>? action)
    {
        if (action != null) _personas.TryAdd(key, action);
    }

    public void AttachDecorators(IEnumerable<IFeature?>? features)
    {
        foreach (var feature in features ?? []) AttachDecorators(feature);
    }

    public void AttachDecorators(IFeature? feature)
    {
        if (feature != null) _personas.GetValueOrDefault(feature.type)?.Invoke(feature);
    }
}
