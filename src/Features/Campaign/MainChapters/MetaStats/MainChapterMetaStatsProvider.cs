/*
 * Gathers the stat providers that count in a main chapter: the equipped hero, blue stars, gear,
 * pets and, if there is one, a planned bonus. The container is built on the first request and
 * shared by later ones until Dispose.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterMetaStatsProvider(
    IMainChapterService chapters, IHeroesService heroes, IBlueStarsPowerService blueStarsPower, IGearService gear,
    IPetsService pets, IPlannedBonusProvider? plan = null, IChapterStatsCheatsService? cheats = null)
    : IMainChapterMetaStatsProvider, IDisposable
{
    EquippedHeroMetaStatProvider? _hero;
    MetaStatsContainer? _container;

    public IMetaStatsContainer GetMetaStatsContainer()
    {
        // Checked on each call and before the shared container, so a cheat takes effect at the
        // next request and leaves the real stats untouched for when it is switched off.
        if (cheats is { OverridePower: true } or { OverrideStats: true })
        {
            var madeUp = new MetaStatsContainer();
            madeUp.RegisterProvider(cheats.GetMetaStatsProvider());
            return madeUp;
        }
        if (_container != null) return _container;
        _hero = new EquippedHeroMetaStatProvider(chapters, heroes);
        _container = new MetaStatsContainer();
        _container.RegisterProvider(_hero);
        _container.RegisterProvider(blueStarsPower.GetMetaStatsProvider());
        _container.RegisterProvider(gear.GetMetaStatsProvider());
        _container.RegisterProvider(pets.MetaStatsProvider);
        if (plan != null) _container.RegisterProvider(plan);
        return _container;
    }

    public void Dispose()
    {
        // The container goes before the hero provider registered in it. Both are null if no real
        // stats were requested.
        _container?.Dispose();
        _hero?.Dispose();
    }
}
