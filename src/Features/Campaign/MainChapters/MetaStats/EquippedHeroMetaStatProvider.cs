using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>The stats of whichever hero is equipped.</summary>
public sealed class EquippedHeroMetaStatProvider : IMetaStatsProvider, IDisposable
{
    readonly IMainChapterService _chapters;
    readonly IHeroesService _heroes;
    IMetaStatsProvider? _inner;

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
        if (_inner == null) Bind();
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
        var heroId = _chapters.GetEquippedHeroId();
        Unbind();
        if (heroId.Length == 0 || !_heroes.IsLoaded()) return;
        _inner = _heroes.GetHeroServiceItem(heroId)?.GetHeroMetaStatsProvider();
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
