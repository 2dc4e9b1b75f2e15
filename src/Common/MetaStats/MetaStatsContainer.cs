/*
 * Merges the modifiers of all registered providers into one live stats object. Registering adds a
 * provider's modifiers at once; after that, any change it announces rebuilds the stats from every
 * provider, and then the listeners are told.
 */
namespace Brimvale.Common.MetaStats;

/// <summary>Gathers the bonuses of its providers. They keep it alive until it is cleared or disposed.</summary>
public sealed class MetaStatsContainer : IMetaStatsContainer, IDisposable
{
    readonly List<IMetaStatsProvider> _metaStatsProviders = [];
    readonly RuntimeStatsContainer _runtimeStatsContainer = new();

    public event Action? OnStatsChanged;

    public void RegisterProvider(IMetaStatsProvider provider)
    {
        // A second registration would count the provider's bonuses twice.
        if (_metaStatsProviders.Contains(provider)) throw new InvalidOperationException("Provider already added");
        _metaStatsProviders.Add(provider);
        provider.OnStatsChanged += UpdateStatsContainer;
        // Dispose leaves the old stats in place, so the first provider after it must start from an
        // empty container.
        if (_metaStatsProviders.Count == 1) _runtimeStatsContainer.Clear();
        Add(provider, _runtimeStatsContainer);
        OnStatsChanged?.Invoke();
    }

    public void ClearProviders()
    {
        // The providers go first, so the rebuild finds none and leaves the stats empty before the
        // listeners hear of it.
        Dispose();
        UpdateStatsContainer();
    }

    /// <summary>Lets go of the providers without telling the listeners.</summary>
    public void Dispose()
    {
        foreach (var provider in _metaStatsProviders) provider.OnStatsChanged -= UpdateStatsContainer;
        _metaStatsProviders.Clear();
    }

    public int GetProviderCount() => _metaStatsProviders.Count;
    public RuntimeStatsContainer GetRuntimeStatsContainer() => _runtimeStatsContainer;
    public RuntimeStatsContainer CreateRuntimeStatsContainer() => Fill(new RuntimeStatsContainer());
    /// <summary>
    /// Looks the stat up without creating it, so that a mere read adds nothing to the container.
    /// </summary>
    public BigFloat GetStatValue(string statAttributeId) => _runtimeStatsContainer.GetStatDontCreate(statAttributeId)?.Value ?? 0;

    public void UpdateStatsContainer()
    {
        _runtimeStatsContainer.Clear();
        Fill(_runtimeStatsContainer);
        OnStatsChanged?.Invoke();
    }

    RuntimeStatsContainer Fill(RuntimeStatsContainer stats)
    {
        foreach (var provider in _metaStatsProviders) Add(provider, stats);
        return stats;
    }

    static void Add(IMetaStatsProvider provider, RuntimeStatsContainer stats)
    {
        foreach (var bonus in provider.GetMetaStatAttributeModifiers()) stats.AddModifier(bonus.StatAttribute, bonus.Modifier);
    }
}
