/*
 * Shows the picture of the hero whose cards the offer holds, and words the value in a format of
 * its own.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Offers;

/// <summary>One hero's cards, with the hero's picture.</summary>
public sealed class UISpecifcHeroExpOfferVisual : AUIHeroOfferVisual
{
    Image _heroIcon;
    string valueTextFormat = "{0}";

    protected override void ShowHero(List<IReward> rewards) =>
        UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroIcon, Required(_heroesService.FindHeroOfCards(rewards))).LogFailure();

    protected override void UpdateValueText(float value)
    {
        // The base call is still needed for the sticker's visibility; the key set after it gets
        // the value unrounded.
        base.UpdateValueText(value);
        _valueText.SetKey(valueTextFormat, value);
    }
}
