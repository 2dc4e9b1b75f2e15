using Brimvale.Common.Customization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Customization;

/// <summary>Shows a board that plays by itself in a skin. The board exists only from the first skin until it is released.</summary>
public sealed class UISkinPreview : Component
{
    Template previewPrefab;
    CameraView targetImage;

    IInstantiator _instantiator;
    ISkinPreview? _previewBehaviour;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void ShowSkin(IBallsSkinDefinition skinDefinition)
    {
        _previewBehaviour ??= _instantiator.Instantiate<ISkinPreview>(previewPrefab);
        _previewBehaviour.ShowSkin(skinDefinition);
        targetImage.Camera = _previewBehaviour.Camera;
    }

    public void ReleasePreview()
    {
        _previewBehaviour?.Camera.Object.Destroy();
        (_previewBehaviour, targetImage.Camera) = (null, null);
    }

    protected override void OnDestroyed() => ReleasePreview();
}
