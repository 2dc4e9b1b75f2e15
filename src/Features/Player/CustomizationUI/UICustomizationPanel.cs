/*
 * Runs the wardrobe, with one tab, one list and one kind of preview in view at a time. OnShowStart
 * fills the three lists and opens a tab; the tab's list selects the worn item and calls
 * ShowSelectedItem, as a click does later, and that updates the name, the preview and the equip or
 * unlock widget. Tab buttons come back in through ShowTab. A change of avatar or frame is
 * remembered in _hasNewFace and sent to the server when the panel has been hidden.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Customization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Customization;

/// <summary>The wardrobe: a list for each kind of cosmetic, the chosen one large above it, and the way to wear or win it.</summary>
public sealed class UICustomizationPanel : UIPanel<CustomizationPanelData>, ICustomizationPanel
{
    const float SelectSeconds = 0.1f;

    List<UICustomizationPanelTabButton> tabButtons;
    Text skinNameText;
    SceneObject skinPreviewRoot;
    UISkinPreview skinSmallPreview;
    SceneObject avatarPreviewRoot;
    UIPlayerAvatarWithFrame avatarDisplay;
    List<UICustomizationTorch> avatarTorches;
    Transform avatarAnimationRoot;
    Transform frameAnimationRoot;
    float avatarSelectAnimationScale = 0.1f;
    UICustomizationBallsSkinsScroller skinsScroller;
    UICustomizationAvatarsScroller avatarsScroller;
    UICustomizationFramesScroller framesScroller;
    UICustomizationEquipOrUnlockWidget EquipOrUnlockWidget;
    string _torchSound;

    ICustomizationService _customizationService;
    IAudioService _audio;
    IUserInfoService _users;
    CustomizationPanelTab _currentTab;
    ICustomizationItem? _selectedItem;
    /// <summary>
    /// Set by a change of avatar or frame and cleared at the end of hiding, so several changes lead
    /// to one profile update.
    /// </summary>
    bool _hasNewFace;

    void Construct(ICustomizationService customizationService, IAudioService audio, IUserInfoService users) =>
        (_customizationService, _audio, _users) = (customizationService, audio, users);

    public override void OnShowStart()
    {
        World.Art.ParseAhead([
            .. _customizationService.Avatars.Select(avatar => avatar.Definition.Icon),
            .. _customizationService.BallsSkins.Select(skin => skin.Definition.AssetsContainer.UIPreviewItemSprite)]).LogFailure();
        // The lists must be filled before ShowTab, which selects the worn item in the list that it
        // shows.
        skinsScroller.Show(ShowSelectedItem);
        avatarsScroller.Show(ShowSelectedItem);
        framesScroller.Show(ShowSelectedItem);
        ShowTab(_panelData?.StartingTab ?? CustomizationPanelTab.Avatars);
    }

    public void ShowTab(CustomizationPanelTab tab)
    {
        _currentTab = tab;
        foreach (var button in tabButtons) button.SetSelected(button.TabType == tab);
        skinPreviewRoot.SetActive(tab == CustomizationPanelTab.Skins);
        avatarPreviewRoot.SetActive(tab != CustomizationPanelTab.Skins);
        // Leaving the skins tab destroys the playing board; coming back builds a new one through
        // ShowSelectedItem.
        if (tab != CustomizationPanelTab.Skins) skinSmallPreview.ReleasePreview();
        skinsScroller.SetShown(tab == CustomizationPanelTab.Skins);
        avatarsScroller.SetShown(tab == CustomizationPanelTab.Avatars);
        framesScroller.SetShown(tab == CustomizationPanelTab.Frames);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _customizationService.OnEquippedAvatarChanged += AnimateEquip;
        _customizationService.OnEquippedFrameChanged += AnimateEquip;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _customizationService.OnEquippedAvatarChanged -= AnimateEquip;
        _customizationService.OnEquippedFrameChanged -= AnimateEquip;
    }

    // Others see the new face at once, also if the player came here past the profile.
    protected override void OnHideEnd()
    {
        skinSmallPreview.ReleasePreview();
        if (_hasNewFace) _users.UpdateServerPlayerProfile();
        _hasNewFace = false;
    }

    void ShowSelectedItem(ICustomizationItem item)
    {
        _selectedItem = item;
        skinNameText.Key = item.BaseDefinition.Name.Key;
        EquipOrUnlockWidget.ShowItem(item);
        if (item is IBallsSkinItem skin)
        {
            skinSmallPreview.ShowSkin(skin.Definition);
            return;
        }
        // The kind that wasn't chosen is filled in with what is worn: a chosen frame appears
        // around the worn avatar, and a chosen avatar inside the worn frame.
        avatarDisplay.ShowAvatar((item as IPlayerAvatarItem ?? _customizationService.EquippedAvatar).Definition);
        avatarDisplay.ShowFrame((item as IPlayerFrameItem ?? _customizationService.EquippedFrame).Definition);
        AnimateSelect(item is IPlayerAvatarItem ? avatarAnimationRoot : frameAnimationRoot);
    }

    void AnimateSelect(Transform root)
    {
        // Ends a punch that is still running, so that quick clicks don't start the next one from a
        // half-grown scale.
        root.KillTweens(complete: true);
        root.PunchScale(new Vector2(avatarSelectAnimationScale), SelectSeconds, vibrato: 10, elasticity: 1).InRealTime();
    }

    void AnimateEquip()
    {
        // Comes before the tab check, so that a change made while the skins tab is open still
        // reaches the server, only without torches.
        _hasNewFace = true;
        if (_currentTab == CustomizationPanelTab.Skins) return;
        _audio.PlaySfx(_torchSound);
        foreach (var torch in avatarTorches) torch.Flare();
    }

    void BUTTON_OpenLargeSkinPreview()
    {
        if (_selectedItem is not IBallsSkinItem skin) return;
        _panelService.Open<IUISkinPreviewPanel>(new UISkinPreviewPanelData(skin, () =>
        {
            // Runs when the large preview has closed. The item is shown again because the small
            // board was released and the item may have been bought or equipped meanwhile; if the
            // wardrobe is no longer active, no board is built.
            if (IsActiveAndEnabled) ShowSelectedItem(_selectedItem);
        }));
        skinSmallPreview.ReleasePreview();
    }
}
