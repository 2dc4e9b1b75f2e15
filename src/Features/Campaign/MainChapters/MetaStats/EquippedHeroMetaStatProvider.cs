using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>The stats of whichever hero is equipped.</summary>
public sealed class EquippedHeroMetaStatProvider : IMetaStatsProvider, IDisposable
{
    readonly IMainChapterService _chapters;
    readonly IHeroesService _heroes;
    IMetaStatsProvider? _inner;
    string _heroId = "";

    public EquippedHeroMetaStatProvider(IMainChapterService chapters, IHeroesService heroes)
    {
        (_chapters, _heroes) = (chapters, heroes);

        // Before listening: the first look equips the default hero, and the container must not be refilled while it fills.
        Bind();
        chapters.OnEquippedHeroChanged += OnEquippedHeroChanged;
    }

    public event Action? OnStatsChanged;

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        // Another device's heroes may have unlocked the one who was chosen.
        if (_inner == null || _heroId != _chapters.GetEquippedHeroId()) Bind();
        return _inner?.GetMetaStatAttributeModifiers() ?? [];
    }

    public void Dispose()
    {
        _chapters.OnEquippedHeroChanged -= OnEquippedHeroChanged;
        Unbind();
    }

    void OnEquippedHeroChanged()
    {
        Bind();
        RaiseStatsChanged();
    }

    void Bind()
    {
        _heroId = _chapters.GetEquippedHeroId();
        Unbind();
        if (_heroId.Length == 0 || !_heroes.IsLoaded()) return;
        _inner = _heroes.GetHeroServiceItem(_heroId)?.GetHeroMetaStatsProvider();
        _inner?.OnStatsChanged += RaiseStatsChanged;
    }

    void Unbind()
    {
        _inner?.OnStatsChanged -= RaiseStatsChanged;
        (_inner as IDisposable)?.Dispose();
        _inner = null;
    }

    void RaiseStatsChanged() => OnStatsChanged?.Invoke();
}
