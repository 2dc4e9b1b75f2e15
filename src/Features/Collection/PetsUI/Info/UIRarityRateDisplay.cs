/*
 * Fills one line of the table with a rarity's title, its label and two bars, one for the present
 * level and one for the next.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>One line of a table of chances.</summary>
public sealed class UIRarityRateDisplay : Component
{
    List<SceneObject> _toHideOnMaxed = [];
    Image _rarityBackgroundImage;
    Text _rarityTitleText;
    UIProgressBar _currentLevelSlider;
    UIProgressBar _nextLevelSlider;

    public void UpdateVisuals(
        StringWithTranslation rarityTitle, string rarityLabelIcon, float currentPercentage, float nextPercentage, bool isMaxed)
    {
        _rarityTitleText.Key = rarityTitle.Key;
        _rarityBackgroundImage.Sprite = rarityLabelIcon;
        Show(_currentLevelSlider, currentPercentage);
        // At the top level the second bar repeats the first, whatever next percentage was passed.
        Show(_nextLevelSlider, isMaxed ? currentPercentage : nextPercentage);
        _toHideOnMaxed.ForEach(part => part.SetActive(!isMaxed));

        void Show(UIProgressBar bar, float percentage)
        {
            // Percentages run from 0 to 100 and the bar from 0 to 1: 12.5 fills 0.125 of it. The
            // text keeps one or two decimals.
            bar.Value = $"{percentage:0.0#}%";
            bar.Amount = percentage / 100;
            bar.Ramp = PetLooks.RampOf(rarityLabelIcon);
        }
    }
}
