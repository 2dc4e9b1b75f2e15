using Brimvale.Common.Customization;

namespace Brimvale.Features.Battle.Skins;

/// <summary>Makes one piece of the board in the skin that the player wears, once for the battle.</summary>
public abstract class ABallsSkinSetter<T> : Component where T : Component
{
    SceneObject rootSpawn;

    /// <summary>The look of a board that stands outside the game, where there are no cosmetics.</summary>
    Template _builtIn;

    IInstantiator _instantiator;
    ICustomizationService? _customizationService;
    T? _skin;

    /// <summary>Hand and tub are switched on by the board when their time comes.</summary>
    protected virtual bool StartsShown => true;

    void Construct(IInstantiator instantiator, ICustomizationService? customizationService = null) =>
        (_instantiator, _customizationService) = (instantiator, customizationService);

    public T ApplyEquippedSkin()
    {
        if (_skin != null) return _skin;
        var template = _customizationService?.EquippedBallsSkin.Definition is { } worn ? Choose(worn.AssetsContainer) : _builtIn;
        return _skin = _instantiator.Instantiate(template, rootSpawn, activate: StartsShown).GetComponent<T>()!;
    }

    protected abstract Template Choose(IBallsSkinAssetsContainer assets);

    protected override void OnCreated() => ApplyEquippedSkin();
}

public sealed class BallsLevelBallSkinSetter : ABallsSkinSetter<ABallSkin>
{
    public ABallSkin Skin => ApplyEquippedSkin();

    protected override Template Choose(IBallsSkinAssetsContainer assets) => assets.BallPrefab;
}

public sealed class BallsLevelBottomTolvatSkinSetter : ABallsSkinSetter<ABallsReceiverSkin>
{
    public ABallsReceiverSkin CurrentSkin => ApplyEquippedSkin();

    protected override bool StartsShown => false;

    protected override Template Choose(IBallsSkinAssetsContainer assets) => assets.BottomTolvatPrefab;
}

public sealed class BallsLevelTopTolvatSkinSetter : ABallsSkinSetter<ABallsSpawnerSkin>
{
    /// <summary>It is for the hand that gathers the balls after a fight.</summary>
    bool _isInInterface;

    public ABallsSpawnerSkin SpawnerSkin => ApplyEquippedSkin();

    protected override bool StartsShown => false;

    protected override Template Choose(IBallsSkinAssetsContainer assets) =>
        _isInInterface ? assets.TopTolvatUIPrefab : assets.TopTolvatPrefab;
}
