/*
 * Drives one tab of the wardrobe: its lock, its style and the test for new items. A click goes to
 * ShowTab of the panel above it, which answers by calling SetSelected on its buttons, so the
 * button must sit below a UICustomizationPanel. A click on the locked tab only opens a bubble with
 * the level needed.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Customization;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Customization;

/// <summary>A tab of the wardrobe, with a badge for what is new. The boards' opens by level, or with the first board won.</summary>
public sealed class UICustomizationPanelTabButton : UICustomizationNotification
{
    public CustomizationPanelTab TabType;

    StringWithTranslation _lockedTextTemplateRevamp = StringWithTranslation.Empty;

    IPlayerLevelService _playerLevelService;
    IBubblePopupsService _bubblePopupsService;
    ILocalizationService _localizationService;

    UIButton Button => field ??= GetComponent<UIButton>()!;

    protected override bool HasNews => !Button.Locked && Items.Any(item => item.IsNew);

    /// <summary>
    /// A tab without a case throws, so a new kind of tab needs one here.
    /// </summary>
    IEnumerable<ICustomizationItem> Items => TabType switch
    {
        CustomizationPanelTab.Skins => _customizationService.BallsSkins,
        CustomizationPanelTab.Avatars => _customizationService.Avatars,
        CustomizationPanelTab.Frames => _customizationService.Frames,
        _ => throw new ArgumentOutOfRangeException(nameof(TabType), TabType, null),
    };

    void Initialize(IPlayerLevelService playerLevelService, IBubblePopupsService bubblePopupsService, ILocalizationService localization) =>
        (_playerLevelService, _bubblePopupsService, _localizationService) = (playerLevelService, bubblePopupsService, localization);

    public void SetSelected(bool selected) => Button.Style = selected ? ButtonStyle.Primary : ButtonStyle.Secondary;

    /// <summary>
    /// Worked out once, on creation. With an unlock level of 10, a player level of 8 gives 9, which
    /// is below 10 and stays locked, while 9 gives 10 and is open. An unlocked skin besides the
    /// default opens the tab at a lower level too.
    /// </summary>
    protected override void OnCreated() => Button.Locked = TabType == CustomizationPanelTab.Skins
        && _playerLevelService.GetPlayerLevel() + 1 < _customizationService.GetSkinsUnlockLevel()
        && !Items.Any(skin => skin is { IsUnlocked: true, BaseDefinition.IsDefaultEquipped: false });

    void BUTTON_Click() => GetComponentInParent<UICustomizationPanel>()!.ShowTab(TabType);

    void BUTTON_ClickLocked() => _bubblePopupsService.ShowTextBubble(
        _localizationService.GetTranslation(_lockedTextTemplateRevamp, _customizationService.GetSkinsUnlockLevel()),
        Button.ScreenRect.Center with { Y = Button.ScreenRect.Top });
}
