using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Offers;

/// <summary>A hero of the day's offers, as a picture.</summary>
public sealed class UIRandomDefinedHeroUnlockOfferVisual : AUIHeroOfferVisual
{
    Image _heroImage;

    protected override void ShowHero(List<IReward> rewards) =>
        UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroImage, Required(_heroesService.FindOfferedHero(rewards))).LogFailure();
}
