/*
 * Shows a pet's unit with its name and the colours and sprites of its rarity, and passes two
 * animations on to the unit display. The nullable parts may be missing from a layout and are then
 * skipped.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Effects;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Pets;

/// <summary>A pet alive before the ground of its rarity, with its name.</summary>
public sealed class UIFeaturedPet : Component
{
    UIUnitDisplay _display;
    Text _nameText;
    Text _rarityNameText;
    Image? _rarityLabel;
    Image? _backgroundPortrait;
    List<Graphic> _graphicsForRarityColor = [];
    EffectSource? _glints;

    public void Show(IPetServiceItem pet)
    {
        var rarity = pet.Rarity;
        // Not awaited, so the texts and colours below are set without waiting for the unit.
        _display.DisplayUnitAsync(pet.PetDefinition).LogFailure();
        _nameText.Key = pet.PetDefinition.GetNameKey();
        _rarityNameText.Key = rarity.Name.Key;
        // A label already carries the rarity, so the text on it is white; without one the text
        // takes the colour itself.
        _rarityNameText.Color = _rarityLabel == null ? rarity.TextColor : Color.White;
        _rarityLabel?.Sprite = rarity.LabelIcon;
        _backgroundPortrait?.Sprite = rarity.BackgroundPortraitMaterial;
        // Each graphic keeps its own alpha and takes only the hue.
        _graphicsForRarityColor.ForEach(graphic => graphic.Color = rarity.TextColor.WithAlpha(graphic.Color.A));
        _glints?.Tint = rarity.TextColor;
    }

    public void Land() => _display.PlayUnlockAnimation();

    public void Cheer() => _display.PlayEvolveAnimation();
}
