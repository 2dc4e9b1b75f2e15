using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Cards;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The flow's services and scene objects in the battle of a chapter.</summary>
public sealed class BattleInstaller : ComponentInstaller
{
    EnvironmentScrollAnimationConfig _environmentScrollAnimationConfig;
    LevelBehaviour _level;
    LevelCameraEffects _camera;
    PurpleStarDropBehaviour _purpleStars;
    PlayerSkills _playerSkills;

    public override void InstallBindings()
    {
        Container.BindAll<GameSpeedHandler>();
        Container.BindInstance<IEnvironmentScrollAnimationConfig>(_environmentScrollAnimationConfig);
        Container.BindInstance<ILevelBehaviour>(_level);
        Container.BindInstance(_camera);
        Container.BindInstance(_purpleStars);
        Container.BindInstance(_playerSkills);
        Container.Bind<SkillCardBehaviourHandler>().FromMethod(services =>
            new SkillCardBehaviourHandler(services.Resolve<IMainChaptersBattleService>(), services.Resolve<ILog>()));
        Container.Bind<IUnitScaler>().To<MainChaptersUnitScaler>();
        Container.Bind<BattleMusic>();
        Container.Bind<BattleCheckpoints>();
        Container.Bind<BattleInterstitials>().Eager();
    }
}
