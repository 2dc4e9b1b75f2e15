namespace Brimvale.Features.Battle.HexCards;

/// <summary>What hex cards bring to a lane. It comes with the <c>hex-behaviours</c> template.</summary>
public sealed class HexLaneInstaller : ComponentInstaller
{
    HexCardWorldVfxSpawner _worldEffects;

    public override void InstallBindings() => Container.BindInstance<IHexCardWorldVfxSpawner>(_worldEffects);
}
