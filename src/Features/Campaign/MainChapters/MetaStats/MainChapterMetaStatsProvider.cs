using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterMetaStatsProvider(IMainChapterService chapters, IHeroesService heroes) : IMainChapterMetaStatsProvider, IDisposable
{
    EquippedHeroMetaStatProvider? _hero;
    MetaStatsContainer? _container;

    public IMetaStatsContainer GetMetaStatsContainer()
    {
        if (_container != null) return _container;
        _hero = new EquippedHeroMetaStatProvider(chapters, heroes);
        _container = new MetaStatsContainer();
        _container.RegisterProvider(_hero);
        return _container;
    }

    public void Dispose()
    {
        _container?.Dispose();
        _hero?.Dispose();
    }
}
