/*
 * Binds the generic list cell to ball skins, avatars and frames. The base class decides when a
 * cell subscribes, redraws and lets go; each subclass answers with the matching service event, the
 * worn item of its kind and the way its picture is drawn. A further kind of cosmetic needs the
 * same four overrides.
 */
using Brimvale.Common.Customization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Customization;

public sealed class UICustomizationBallsSkinItem : UIBaseCustomizationItem<IBallsSkinItem>
{
    Image skinImage;

    /// <summary>
    /// Compares references, not ids, so the lists and the service must hand out the same item
    /// object.
    /// </summary>
    public override bool IsEquipped() => CurrentItem == _customizationService.EquippedBallsSkin;

    /// <summary>
    /// The base class passes the same method here and to the removal below, which is how the
    /// delegate is found again.
    /// </summary>
    protected override void SubscribeToEquippedChanged(Action action) => _customizationService.OnEquippedBallsSkinChanged += action;
    protected override void UnsubscribeFromEquippedChanged(Action action) => _customizationService.OnEquippedBallsSkinChanged -= action;
    protected override void ShowImpl(IBallsSkinItem item) => skinImage.Sprite = item.Definition.AssetsContainer.UIPreviewItemSprite;
}

public sealed class UICustomizationAvatarItem : UIBaseCustomizationItem<IPlayerAvatarItem>
{
    UIPlayerAvatarWithFrame _avatar;

    public override bool IsEquipped() => CurrentItem == _customizationService.EquippedAvatar;

    protected override void SubscribeToEquippedChanged(Action action) => _customizationService.OnEquippedAvatarChanged += action;
    protected override void UnsubscribeFromEquippedChanged(Action action) => _customizationService.OnEquippedAvatarChanged -= action;
    protected override void ShowImpl(IPlayerAvatarItem item) => _avatar.ShowAvatar(item.Definition);
}

public sealed class UICustomizationFrameItem : UIBaseCustomizationItem<IPlayerFrameItem>
{
    Image frameImage;
    Image frameBG;

    public override bool IsEquipped() => CurrentItem == _customizationService.EquippedFrame;

    protected override void SubscribeToEquippedChanged(Action action) => _customizationService.OnEquippedFrameChanged += action;
    protected override void UnsubscribeFromEquippedChanged(Action action) => _customizationService.OnEquippedFrameChanged -= action;

    protected override void ShowImpl(IPlayerFrameItem item) =>
        (frameImage.Sprite, frameBG.Sprite) = (item.Definition.Frame, item.Definition.Background);
}
