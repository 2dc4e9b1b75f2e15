/*
 * Shows the hero found among an offer's rewards on a unit display, and logs an error instead when
 * there is none.
 */
using Brimvale.Common.Rewards;
using Brimvale.UI.Units;

namespace Brimvale.UI.Offers;

/// <summary>The raid's hero, alive.</summary>
public sealed class UIHeroPonctualOfferVisual : AUIHeroOfferVisual
{
    UIUnitDisplay _unitDisplay;

    protected override void ShowHero(List<IReward> rewards)
    {
        if (_heroesService.FindOfferedHero(rewards) is { } hero) _unitDisplay.DisplayUnitAsync(hero).LogFailure();
        else Log.Error(OfferHeroes.NoHero);
    }
}
