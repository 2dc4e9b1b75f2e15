/*
 * Hands the league-wide parts of a battle to the container: the level, two configs and the camera
 * go in as objects that already exist, while the speed handler, glory bridge and tutorial service
 * are bound by type for the container to build.
 */
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What both lanes of a league match share.</summary>
public sealed class PantheonBattleInstaller : ComponentInstaller
{
    PantheonBattleLevelBehaviour _level;
    PantheonBattleConfig _config;
    EnvironmentScrollAnimationConfig _environmentScrollAnimationConfig;
    LevelCameraEffects _camera;

    public override void InstallBindings()
    {
        // Bound under its interface, so a class that asks for PantheonBattleLevelBehaviour itself
        // does not get it from this binding.
        Container.BindInstance<IPantheonBattleLevelBehaviour>(_level);
        Container.BindInstance<IPantheonBattleConfig>(_config);
        Container.BindInstance<IEnvironmentScrollAnimationConfig>(_environmentScrollAnimationConfig);
        Container.BindInstance(_camera);
        Container.BindAll<PantheonGameSpeedHandler>();
        Container.Bind<IPantheonVictoryWavesGloryUiBridge>().To<PantheonVictoryWavesGloryUiBridge>();
        Container.Bind<IPantheonBattleTutorialService>().To<PantheonBattleTutorialService>();
    }
}
