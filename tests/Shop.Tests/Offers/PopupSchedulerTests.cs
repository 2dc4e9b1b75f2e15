using Brimvale.Common.Campaign;
using Brimvale.Common.Offers;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;
using Brimvale.Features.PopupOffers;

namespace Brimvale.Shop.Tests;

public sealed class PopupSchedulerTests
{
    [Fact]
    public void NothingPopsUpAtTheStartOrBeforeChapterSix()
    {
        using var game = OfferGame.Start(chaptersWon: 4);
        var popups = game.Get<IPopupOfferService>();
        Assert.Equal(0, popups.GetStartupOffersCountRevamp());
        Assert.Equal(EPopupOfferType.None, Arrive(popups).Kind);

        game.Lose();
        Assert.Equal(EPopupOfferType.None, Arrive(popups).Kind);

        game.Get<IMainChapterService>().SetTopCompletedChapter(5);
        game.Lose();
        Assert.Equal((EPopupOfferType.OneTimeOffer, EOfferType.StarterPack_OneTime), Arrive(popups));
        popups.MarkNonStartupOffersAsShown();
        Assert.Equal(EPopupOfferType.None, Arrive(popups).Kind);
    }

    [Fact]
    public void AWinBringsAHeroAndALossTheDrillOnceTheStarterIsBought()
    {
        using var game = OfferGame.Start();
        var popups = game.Get<IPopupOfferService>();
        game.Skip(24 * 3);
        game.AddDaily("offer-training");
        game.AddDaily("offer-hero-9");
        game.Buy(game.Once()[0]);

        game.Get<IPlayerStatisticService>().RegisterWin(12);
        Assert.Equal((EPopupOfferType.LimitedTimeOffer, EOfferType.RandomDefinedHeroUnlockLevel9), Arrive(popups));

        // A choice holds until it has been shown.
        game.Lose();
        Assert.Equal(EOfferType.RandomDefinedHeroUnlockLevel9, Arrive(popups).Offer);

        popups.MarkNonStartupOffersAsShown();
        game.Lose();
        Assert.Equal((EPopupOfferType.LimitedTimeOffer, EOfferType.HeroUpgradeBundle), Arrive(popups));
    }

    [Fact]
    public void AStartWithPopupsBeginsWithTheStarterAndRepeatsNone()
    {
        using var game = OfferGame.Start();
        var popups = game.Get<IInstantiator>().Create<PopupOfferService>(new PopupOfferConfig());

        var series = Enumerable.Range(0, 4).Select(_ => Arrive(popups)).ToList();

        Assert.Equal(EOfferType.StarterPack_OneTime, series[0].Offer);
        Assert.Equal(3, series[..3].DistinctBy(popup => popup.Offer).Count(popup => popup.Kind != EPopupOfferType.None));
        Assert.Equal(EPopupOfferType.None, series[3].Kind);
        Assert.True(popups.HasShownStartupOffersRevamp());
    }

    static (EPopupOfferType Kind, EOfferType Offer) Arrive(IPopupOfferService popups)
    {
        popups.NotifyMainMenuEntered();
        return (popups.GetPopupOfferTypeToShow(), popups.GetOfferTypeToShow());
    }
}
