/*
 * Fills a lane's container with the lane's own objects and the services that work on them. Scene
 * objects go in as instances, services as types, and two bindings merely forward to another one,
 * so that general battle code reaches the league's version.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.EnemySkills;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What a lane of the league has beyond any other lane.</summary>
public sealed class PantheonLaneBattleInstaller : ComponentInstaller
{
    PantheonLaneLevelBehaviour _level;
    PantheonPlayerSkills _playerSkills;
    PantheonEnemiesSpawner _enemiesSpawner;
    PantheonPurpleStarDropBehaviour _purpleStars;
    PantheonVictoryWavesGloryDropBehaviour? _gloryDrops;

    public override void InstallBindings()
    {
        Container.BindInstance<IPantheonLaneLevelBehaviour>(_level);
        Container.BindInstance(_playerSkills);
        Container.BindInstance(_enemiesSpawner);
        Container.BindInstance(_purpleStars);
        // Drops are optional for a lane; without them nothing is bound, and whoever wants them
        // must cope with their absence.
        if (_gloryDrops != null) Container.BindInstance(_gloryDrops);
        Container.Bind<IPantheonLaneBattleService>().To<PantheonLaneBattleService>();
        // Forwards to the binding above instead of naming the class again, so general code and
        // league code ask for the same service.
        Container.Bind<IMainChaptersBattleService>().FromMethod(services => services.Resolve<IPantheonLaneBattleService>()).AsTransient();
        Container.Bind<IPantheonBotCardPicker>().To<PantheonBotCardPicker>();
        Container.Bind<IExperienceBallsSidesProvider>().To<PantheonExperienceBallsSidesProvider>();
        if (Container.HasBinding<IBattleCheatsService>())
            Container.Bind<IPantheonBattleLaneCheatsService>().To<PantheonBattleLaneCheatsService>();
        Container.Bind<PantheonUnitCharms>();
        Container.Bind<PantheonUnitScaler>();
        // Replaces a scaler bound earlier, so units of this lane are scaled by the league's rules.
        Container.Rebind<IUnitScaler>().FromMethod(services => services.Resolve<PantheonUnitScaler>()).AsTransient();
    }
}
