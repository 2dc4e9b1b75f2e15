/*
 * Binds the transition service to its interface and hands it the overlays' canvas and templates in
 * one record.
 */
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.SceneTransition;

public sealed class SceneTransitionMonoInstaller : ComponentInstaller
{
    SceneObject _transitionsContainer;
    Template<ISceneTransitionOverlay> _defaultSceneTransitionReference;
    Template<ISceneTransitionOverlay> _guildBossRaidTransitionReference;
    Template<ISceneTransitionOverlay> _pantheonTransitionReference;

    /// <summary>
    /// The order must match that of the record: the three templates share a type, so a swap would
    /// compile and show the wrong overlay.
    /// </summary>
    public override void InstallBindings() => Container.Bind<ISceneTransitionService>().To<SceneTransitionService>().WithArguments(
        new SceneTransitionOverlays(
            _transitionsContainer, _defaultSceneTransitionReference, _guildBossRaidTransitionReference, _pantheonTransitionReference));
}
