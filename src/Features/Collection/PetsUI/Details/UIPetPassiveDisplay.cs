/*
 * Shows the passive bonus that a pet gives at one level, plain when the pet has reached that level
 * and grey when it hasn't. Show sets the states, sprites, texts and looks anew on each call, so a
 * recycled row keeps nothing from the level it showed before.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

public sealed class UIPetPassiveDisplay : Component
{
    SceneObject _lockedState;
    SceneObject _unlockedState;
    Image _label;
    Image _statIcon;
    Text _descriptionText;
    Text _levelText;
    StringWithTranslation _levelString = "pets.level";
    Color _valueColor = TextPainter.DefaultStatValueColor;
    ILocalizationService _localization;

    void Construct(ILocalizationService localization) => _localization = localization;

    public void Show(IPetServiceItem pet, int level)
    {
        var isReached = pet.Level >= level;
        _unlockedState.SetActive(isReached);
        _lockedState.SetActive(!isReached);
        _label.Sprite = pet.Rarity.LabelIcon;
        _label.Look = _statIcon.Look = isReached ? Look.Plain : Look.Grey;
        // The first modifier alone gives the icon, so a bonus needs at least one. Without a bonus
        // at this level, or with a stat of another type, the sprite becomes null.
        _statIcon.Sprite = (pet.Rarity.GetPassiveBonusForLevel(level)?.Modifiers[0].StatAttribute as BaseStatAttribute)?.Icon;
        _levelText.SetKey(_levelString.Key, level);
        _descriptionText.Value = pet.GetPassiveDescriptionForLevel(_localization, level, _valueColor);
        _descriptionText.Color = isReached ? Palette.Ink : Palette.QuietDark;
    }
}
