/*
 * Fills the heading band of one rarity in the drop rates list. The name is set by its key and the
 * percentage goes into a localized phrase, so neither wording is fixed here.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.GearChests;

/// <summary>A rarity's name and share on its colour.</summary>
public sealed class UIGearChestDropRatesRarityBand : Component
{
    Text _rarityNameText, _rarityDropRateText;
    Graphic _accentImage;

    public void Show(StringWithTranslation name, Color color, float dropRate)
    {
        _rarityNameText.Key = name.Key;
        _rarityDropRateText.SetKey("gear.chest.rates.share", GearChestTexts.Percent(dropRate));
        _accentImage.Color = color;
    }
}
