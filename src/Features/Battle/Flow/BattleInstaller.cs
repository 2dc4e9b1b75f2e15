using Brimvale.Features.Battle.Cards;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The flow's services and scene objects in a battle of waves. It comes with the <c>wave-battle</c> template.</summary>
public sealed class BattleInstaller : ComponentInstaller
{
    EnvironmentScrollAnimationConfig _environmentScrollAnimationConfig;
    AWaveLevelBehaviour _level;
    LevelCameraEffects _camera;
    JourneyInProgress _journey;
    PlayerSkills _playerSkills;

    /// <summary>A mode without purple stars leaves it out.</summary>
    PurpleStarDropBehaviour? _purpleStars;

    public override void InstallBindings()
    {
        Container.Install<BattleSideInstaller>();
        Container.BindAll<GameSpeedHandler>();
        Container.BindInstance<IEnvironmentScrollAnimationConfig>(_environmentScrollAnimationConfig);
        Container.BindInstance<ILevelBehaviour>(_level);
        Container.BindInstance(_camera);
        Container.BindInstance(_journey);
        Container.BindInstance(_playerSkills);
        if (_purpleStars != null) Container.BindInstance(_purpleStars);
        Container.Bind<CheatsHandler>();
        Container.Bind<BattleMusic>();
        Container.Bind<BattleCheckpoints>();
        Container.Bind<TolvatRaceBallsCollector>();
        Container.Bind<BattleInterstitials>().Eager();
    }
}
