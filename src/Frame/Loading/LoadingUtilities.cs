using Brimvale.Core.Constants;
using Brimvale.Engine.Scenes;

namespace Brimvale.Features.Loading;

/// <summary>How code that lives above the "Bootstrap" scene reaches a game-wide service.</summary>
public sealed class LoadingUtilities(SceneLoader scenes)
{
    /// <summary>None while the scene is not loaded, or when nothing is bound there.</summary>
    public T? ResolveBootstrap<T>() where T : class => scenes.Find(ScenesNames.BOOTSTRAP)?.Container.TryResolve<T>();
}
