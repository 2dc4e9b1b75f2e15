/*
 * Draws one charm slot from its service item and leaves the wording of the bonus to the subclass.
 * Subclasses call Show, which stores the item and draws it; RefreshSlotData can then be called
 * again whenever the item has changed, and reads everything anew. Show must come first, as the
 * refresh reads the stored item.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pantheon;

/// <summary>A troop's slot for a charm: its socket, level and charm, or the price that opens it.</summary>
public abstract class UIPantheonUnitModifierSlotViewBase : Component
{
    Image _socket;
    protected Image _modifierIcon;
    Text _bonusText, _levelText, _unlockCostText;
    string _levelTextTemplate = "league.charms.level";
    string _openSprite = "lg-socket", _lockedSprite = "lg-socket-locked";

    protected ILocalizationService _localizationService;

    public IPantheonUnitModifierSlotServiceItem SlotServiceItem { get; private set; }

    void Construct(ILocalizationService localization) => _localizationService = localization;

    public void RefreshSlotData()
    {
        var slot = SlotServiceItem;
        // A locked slot counts as empty, so its icon and bonus text stay away whatever is
        // equipped.
        var charm = slot.IsUnlocked ? slot.EquippedModifierServiceItem?.Definition : null;
        _socket.Sprite = slot.IsUnlocked ? _openSprite : _lockedSprite;
        _modifierIcon.Object.SetActive(charm != null);
        _modifierIcon.Sprite = charm?.ModifierDefinition.Icon;
        _bonusText.Value = charm == null ? "" : FormatBonusText(charm, slot.Level);
        // The price shows only on a locked slot; one without cost information gets an empty text.
        _unlockCostText.Value = slot.IsUnlocked ? "" : slot.UnlockCostInfo?.GetCostTextWithIcon() ?? "";
        _levelText.Object.SetActive(slot.IsUnlocked);
        _levelText.SetKey(_levelTextTemplate, slot.Level);
    }

    protected abstract string FormatBonusText(IPantheonUnitModifierWithProgressionDefinition charm, int slotLevel);

    protected void Show(IPantheonUnitModifierSlotServiceItem slot)
    {
        SlotServiceItem = slot;
        RefreshSlotData();
    }
}
