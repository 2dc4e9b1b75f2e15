/*
 * Presents one charm with its icon, a title and its bonus for a given slot level. Show fills
 * everything from the definition and the localization service and can be called again for another
 * charm.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pantheon;

/// <summary>A charm with its name and what it gives in a slot.</summary>
public sealed class UIPantheonCharmDisplay : Component
{
    Image _modifierIcon;
    Text _titleText, _bonusText;
    StringWithTranslation _titleTextLocKey = "league.charms.title";

    ILocalizationService _localization;

    void Construct(ILocalizationService localization) => _localization = localization;

    public void Show(IPantheonUnitModifierWithProgressionDefinition charm, int slotLevel)
    {
        _modifierIcon.Sprite = charm.ModifierDefinition.Icon;
        // The translated title is itself a format pattern, and the translated charm name goes in
        // as its first argument.
        _titleText.Value = string.Format(
            _localization.GetTranslation(_titleTextLocKey), _localization.GetTranslation(charm.ModifierDefinition.Name));
        // The value depends on the slot's level as well as the charm: a slot at level 0 shows the
        // same bonus as one at level 1.
        _bonusText.Value = charm.BonusText(slotLevel, TextPainter.PantheonUnitStatValueColor, _localization);
    }
}
