/*
 * Pins down what the offers around a hero contain and when they exist at all. Upgrade offers are
 * generated on request, raid offers come from a service built here over an empty repository and a
 * stubbed raid, and comfort offers depend on the losses registered with the player's statistics.
 * In each case the room for a hero's cards limits how many are sold, and what doesn't fit comes as
 * diamonds.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Guild;
using Brimvale.Common.Offers;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.PonctualOffers;

namespace Brimvale.Shop.Tests;

public sealed class HeroOfferServiceTests
{
    /// <summary>
    /// An offer at level 1 is worth 70 cards. With room for 10, the other 60 are exchanged; with a
    /// room of -5, none fit and all 70 are.
    /// </summary>
    [Theory]
    [InlineData(1, 500, 70, 0)]
    [InlineData(8, 500, 240, 0)]
    [InlineData(1, 10, 10, 60)]
    [InlineData(1, -5, 0, 70)]
    public void CardsWithoutRoomComeAsDiamonds(int level, int room, int cards, int exchanged)
    {
        using var game = new TestGame().SavesLoaded();
        // The room is the difference between the last two arguments: 50 and 40 leave 10, while 35
        // and 40 leave -5.
        var offer = game.Get<IHeroUpgradeOffersService>().GenerateOffer(game.Hero().GetDefinitionId(), level, 40 + room, 40)!;

        var amounts = offer.GetRewards().Amounts().ToList();
        Assert.Equal((ERewardType.SpecificHeroCards, cards), amounts[0]);
        // Find gives a default pair when there are no diamonds, so its amount of 0 is compared
        // with the exchange of 0 cards.
        Assert.Equal(game.Get<ICurrencyConversionService>().GetDiamondsForHeroCardsAmount(exchanged),
            amounts.Find(amount => amount.Item1 == ERewardType.Diamonds).Item2);
    }

    [Fact]
    public void LessonsCanBeBoughtAgain()
    {
        using var game = OfferGame.Start();
        var (hero, service) = (game.Hero(), game.Get<IHeroUpgradeOffersService>());
        var before = hero.GetHeroCardsAmount();

        // Each round generates a new offer of 70 cards, which makes the 140 expected below.
        for (var bought = 0; bought < 2; bought++) game.Buy(service.GenerateOffer(hero.GetDefinitionId(), 1, 500, 0)!);

        Assert.Equal(before + 140, hero.GetHeroCardsAmount());
        Assert.Null(service.GenerateOffer(hero.GetDefinitionId(), hero.GetMaxLevel() + 1, 500, 0));
    }

    [Fact]
    public void OnlyTheRaidsHeroHasItsOffers()
    {
        // The stub below captures this variable, so giving it another value later changes which
        // hero the raid favours.
        var champion = "Eiva";
        var data = Answering.As<IGuildBossRaidData>((call, _) => call == "get_BoostedHeroID" ? champion : EGuildBossRaidState.OnGoing);
        var raid = Answering.As<IGuildBossRaidService>((_, _) => data);
        using var game = OfferGame.Start();
        var (repository, own) = (new PonctualOffersRepository(InMemoryDataHandler.Create(), new()), game.Hero());
        var config = game.Get<DefinitionLibrary>().Get<PonctualOffersConfig>();
        var service = game.Get<IInstantiator>().Create<PonctualOffersService>(repository, config, raid);
        service.Initialize();
        repository.OnDataNotFoundWhenLoading();
        Assert.Null(service.GetOfferWithHero("Felorc"));
        // This is the raid's own hero, but he has not joined yet, and his cards are not sold
        // before that.
        Assert.Null(service.GetCardsOfferWithHero("Eiva"));

        game.Buy(service.GetOfferWithHero("Eiva")!);
        Assert.Equal(9, game.Hero("Eiva").GetLevel());
        Assert.Null(service.GetOfferWithHero("Eiva"));

        // He has joined, so his cards are for sale, and one that comes from elsewhere is one less to buy.
        game.World.Run(1.1f);
        Assert.Equal(game.Hero("Eiva").GetCardRoom(), CardsFor("Eiva"));
        game.Hero("Eiva").AddHeroCards(1);
        game.World.Run(1.1f);
        Assert.Equal(game.Hero("Eiva").GetCardRoom(), CardsFor("Eiva"));

        // The raid now favours the equipped hero. The repository is told again that there is no
        // save, which makes the service start over with offers for him.
        champion = own.GetDefinitionId();
        // Leaves room for exactly 30 cards, so the offer must hold 30 and turn the rest into
        // diamonds; buying it then fills the room to 0.
        own.AddHeroCards(own.GetCardRoom() - 30);
        repository.OnDataNotFoundWhenLoading();
        var cards = service.GetCardsOfferWithHero(champion)!;
        Assert.Equal([(ERewardType.SpecificHeroCards, 30), (ERewardType.Diamonds, 1300)], cards.GetRewards().Amounts().Take(2));
        game.Buy(cards);
        Assert.Equal(0, own.GetCardRoom());

        // At the next start there is nothing left to sell him.
        repository.OnDataNotFoundWhenLoading();
        Assert.Null(service.GetCardsOfferWithHero(champion));
        game.ThrowOnErrors();

        long CardsFor(string hero) => service.GetCardsOfferWithHero(hero)!.GetRewards().Amounts().First().Item2;
    }

    [Fact]
    public void ComfortComesWithTheFourthLossInARowAndSeldomAfterIt()
    {
        using var game = OfferGame.Start();
        var fomo = game.Get<IFomoOffersService>();
        // Six losses in all, but the win between them starts the row again, so it stands at three
        // and there is no offer yet.
        game.Lose(3);
        game.Get<IPlayerStatisticService>().RegisterWin(12);
        game.Lose(3);
        Assert.Null(fomo.GetFomoOffer());

        game.Lose();
        var cards = (ISpecificHeroCardsRewardInfo)fomo.GetFomoOffer()!.GetRewards()[0].GetPreview();
        Assert.Equal(game.Hero().GetDefinitionId(), cards.GetHeroId());
        game.Get<IMainChapterService>().SetTopCompletedChapter(11);
        // The offer read above existed, yet at chapter 11 it is not to be shown.
        Assert.False(fomo.ShouldShowFomoOffer());
        game.Get<IMainChapterService>().SetTopCompletedChapter(12);
        // The chapter is high enough from here on, so it is the earlier showing that holds the
        // offer back.
        fomo.OnOfferShown();
        Assert.False(fomo.ShouldShowFomoOffer());

        // Chance decides after each loss, so a wide range is allowed: 35 to 85 out of 400 is
        // roughly 9 to 21 percent. OnOfferShown is not called in the loop, so no showing made in
        // it affects the next count.
        Assert.InRange(Enumerable.Range(0, 400).Count(_ =>
        {
            game.Lose();
            return fomo.ShouldShowFomoOffer();
        }), 35, 85);
    }

    [Fact]
    public void ComfortFitsTheHerosRoomAndNeedsAHeroWhoCanGrow()
    {
        using var game = OfferGame.Start();
        var (fomo, hero) = (game.Get<IFomoOffersService>(), game.Hero());
        hero.AddHeroCards(hero.GetCardRoom() - 30);
        game.Lose(4);

        var amounts = fomo.GetFomoOffer()!.GetRewards().Amounts().ToList();
        Assert.Equal(((ERewardType.SpecificHeroCards, 30L), ERewardType.Diamonds), (amounts[0], amounts[1].Item1));

        hero.SetLevel(hero.GetMaxLevel());
        // At the highest level there is nothing to grow towards, so no offer is made, although the
        // losses still stand.
        Assert.Null(fomo.GetFomoOffer());
    }
}
