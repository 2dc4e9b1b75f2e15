/*
 * Looks up the hero from the card rewards and starts his display without waiting for it; if none
 * is found, the unit display is left untouched.
 */
using Brimvale.Common.Rewards;
using Brimvale.UI.Units;

namespace Brimvale.UI.Offers;

/// <summary>The hero whose cards are offered, alive.</summary>
public sealed class UIHeroCardsPonctualOfferVisual : AUIHeroOfferVisual
{
    UIUnitDisplay _unitDisplay;

    protected override void ShowHero(List<IReward> rewards)
    {
        if (_heroesService.FindHeroOfCards(rewards) is { } hero) _unitDisplay.DisplayUnitAsync(hero).LogFailure();
        else Log.Error("No specific hero card reward found");
    }
}
