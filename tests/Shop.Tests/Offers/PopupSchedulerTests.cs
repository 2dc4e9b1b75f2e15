/*
 * Tests which offer pops up when the player enters the main menu. The tests look through Arrive,
 * which reports the entry to the popup service and then reads the chosen kind and offer. A choice
 * stays until it is marked as shown, so the order is battle, arrival, mark. LoseAndLook packs that
 * order into one step and also registers the offer, which starts the calm stretch that the
 * battle-counting test measures.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Offers;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;
using Brimvale.Features.PopupOffers;

namespace Brimvale.Shop.Tests;

public sealed class PopupSchedulerTests
{
    static readonly (EPopupOfferType, EOfferType) s_starter = (EPopupOfferType.OneTimeOffer, EOfferType.StarterPack_OneTime);

    [Fact]
    public void NothingPopsUpAtTheStartOrBeforeChapterSix()
    {
        using var game = OfferGame.Start(chaptersWon: 4);
        var popups = game.Get<IPopupOfferService>();
        Assert.Equal(0, popups.GetStartupOffersCountRevamp());
        Assert.Equal(EPopupOfferType.None, Arrive(popups).Kind);

        game.Lose();
        Assert.Equal(EPopupOfferType.None, Arrive(popups).Kind);

        // Five completed chapters put the player in the sixth, and the popup still needs another
        // battle before the arrival.
        game.Get<IMainChapterService>().SetTopCompletedChapter(5);
        game.Lose();
        Assert.Equal(s_starter, Arrive(popups));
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
    public void AfterAnOfferFourBattlesBringNoneAndTheFifthAnotherOne()
    {
        // The four games share one folder, so the count of battles since the last offer has to
        // survive a restart. Twelve looks are made: number 5 is the third battle of the second
        // evening, as 5 = 1 * 3 + 2.
        using var folder = new TemporaryFolder();
        List<(EPopupOfferType Kind, EOfferType)> seen = [];
        for (var evening = 0; evening < 4; evening++)
        {
            using var game = OfferGame.Start(folder.Path);
            var popups = game.Get<IPopupOfferService>();
            for (var battle = 0; battle < 3; battle++) seen.Add(LoseAndLook(game, popups));
        }

        // An offer at battle 0 leaves battles 1 to 4 without one, and the fifth after it, battle
        // 5, brings the next. The same gap leads to battle 10, where the starter has its turn
        // again.
        Assert.Equal([0, 5, 10], Enumerable.Range(0, seen.Count).Where(battle => seen[battle].Kind != EPopupOfferType.None));
        Assert.Equal(s_starter, seen[0]);
        Assert.NotEqual(s_starter, seen[5]);
        Assert.Equal(s_starter, seen[10]);
    }

    [Fact]
    public void WithoutACalmRateEachLossBringsTheStarter()
    {
        using var game = OfferGame.Start();
        // This service is built apart from the game's own one, with an unchanged config, so the
        // test has to initialize and dispose it itself.
        using var popups = game.Get<IInstantiator>().Create<PopupOfferService>(new PopupOfferConfig());
        popups.Initialize();
        Assert.All(Enumerable.Range(0, 3), _ => Assert.Equal(s_starter, LoseAndLook(game, popups)));
    }

    [Fact]
    public void AStartWithPopupsBeginsWithTheStarterAndRepeatsNone()
    {
        using var game = OfferGame.Start();
        var popups = game.Get<IInstantiator>().Create<PopupOfferService>(new PopupOfferConfig());

        var series = Enumerable.Range(0, 4).Select(_ => Arrive(popups)).ToList();

        Assert.Equal(EOfferType.StarterPack_OneTime, series[0].Offer);
        // DistinctBy drops a repeated offer before the count, so 3 is reached only by three
        // different offers that did pop up.
        Assert.Equal(3, series[..3].DistinctBy(popup => popup.Offer).Count(popup => popup.Kind != EPopupOfferType.None));
        Assert.Equal(EPopupOfferType.None, series[3].Kind);
        Assert.True(popups.HasShownStartupOffersRevamp());
    }

    static (EPopupOfferType, EOfferType) LoseAndLook(TestGame game, IPopupOfferService popups)
    {
        game.Lose();
        var popup = Arrive(popups);
        // Only a real popup is registered, while the mark is set after empty arrivals too, so that
        // the next battle gets a fresh choice.
        if (popup.Kind != EPopupOfferType.None) popups.RegisterOfferShown();
        popups.MarkNonStartupOffersAsShown();
        return popup;
    }

    static (EPopupOfferType Kind, EOfferType Offer) Arrive(IPopupOfferService popups)
    {
        popups.NotifyMainMenuEntered();
        return (popups.GetPopupOfferTypeToShow(), popups.GetOfferTypeToShow());
    }
}
