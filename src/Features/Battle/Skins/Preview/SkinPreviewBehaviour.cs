/*
 * Dresses the whole preview in one skin: it hands the skin to the spawner and the receiver,
 * replaces the background and colours the walls. Collected balls are passed on to whichever
 * background is current at that moment, so the one subscription made on creation serves every
 * later skin.
 */
using Brimvale.Common.Customization;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Skins;

/// <summary>The board of the wardrobe, only for the eye: it is silent, counts nothing and takes nothing from the game's chance.</summary>
public sealed class SkinPreviewBehaviour : Component, ISkinPreview
{
    PictureCamera camera;
    SkinPreviewBallsSpawner ballsSpawner;
    SkinPreviewBallsReceiver ballsReceiver;
    SceneObject backgroundSkinContainer;
    bool useSmallPreviewPositioning;

    IInstantiator _instantiator;
    ABallsLevelBackgroundSkin? _currentBackgroundSkin;

    public PictureCamera Camera => camera;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void ShowSkin(IBallsSkinDefinition skinDefinition)
    {
        var assets = skinDefinition.AssetsContainer;
        ballsSpawner.ShowSkin(skinDefinition);
        ballsReceiver.ShowSkin(skinDefinition);
        _currentBackgroundSkin = _instantiator.Replace(_currentBackgroundSkin, assets.BackgroundPrefab, backgroundSkinContainer);
        if (useSmallPreviewPositioning)
        {
            _currentBackgroundSkin.Transform.LocalPosition = new Vector2(0, assets.SmallPreviewOffsetY);
            // Multiplied, so that the prefab's own scale still counts. The background is a new
            // instance at each call, so the factor does not pile up.
            _currentBackgroundSkin.Transform.LocalScale *= assets.SmallPreviewScale;
        }
        // No battle announces a board here, so the ornaments must be set going by hand.
        _currentBackgroundSkin.AnimateEntry();
        foreach (var wall in GetComponentsInChildren<SkinPreviewWallColorSetter>()) wall.SetColor(assets.WallsColor);
    }

    protected override void OnCreated() => ballsReceiver.OnBallCollected += () => _currentBackgroundSkin?.AnimateBallCollected();
}
