using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>The flying trails of hex cards, once for the whole match. It comes with the <c>hex-cards-overlay</c> template.</summary>
public sealed class HexCardsInstaller : ComponentInstaller
{
    /// <summary>Covers the window; trails fly in it.</summary>
    Box _overlay;

    HexCardAnimationConfig _animationConfig;
    HexCardVfxConfig _trailsConfig;

    public override void InstallBindings()
    {
        Container.Bind<IHexCardVfxOriginProvider>().To<HexCardVfxOriginProvider>();
        Container.BindInstance<IHexCardVfxConfig>(_trailsConfig);
        Container.Bind<IHexCardVfxService>().To<HexCardVfxService>().WithArguments(_overlay);
        Container.BindAll<HexCardAnimationOrchestrator>().WithArguments(_overlay, _animationConfig);
    }
}
