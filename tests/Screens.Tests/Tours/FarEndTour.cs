/*
 * Puts the player near the end of all progress to see how screens hold huge numbers and finished
 * upgrades. The first stop leaves one hero level open; the fourth grants everything and raises the
 * unlocked cards to their top level. Later stops visit cards, gear, shop, profile and the fund
 * with that state.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Funds;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Shop;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>A player at the far end: the longest numbers, and nothing left to want.</summary>
public sealed class FarEndTour : Tour
{
    public override Stop[] Stops =>
    [
        new("home", Before: OwnAlmostEverything, Seconds: 2),
        new("chapters", "sign"),
        new("last-hero-level", "Escape heroesTab"),
        new("everything", Before: GiveEverything),
        new("cards", "deckTab"),
        new("gear", "gearTab"),
        new("shop", "shopTab", game => game.Get<IBulkSaleService>().CreateNewBulkSaleItems()),
        new("jokers", Before: game => game.ScrollShopTo("heroJokers")),
        new("profile", "fightTab profile", Seconds: 2.5f),
        new("fund", "growth fund-road", ComeToTheLastFundStage),
    ];

    protected override int ChaptersWon => 1019;

    static void OwnAlmostEverything(TestGame game)
    {
        game.WithLevelOf(FeatureEnum.SGear);
        game.Get<IHeroTokensService>().SetAmount(1_234_567_890);
        game.Get<ICoinsService>().SetAmount(1_234_567_890);
        game.Get<IDiamondsService>().SetAmount(1_234_567);
        var hero = game.Get<IHeroesService>().GetHeroServiceItems()[0];
        // One level below the top, so that the "last-hero-level" stop still has an upgrade to
        // show.
        hero.SetLevel(hero.GetMaxLevel() - 1);
        hero.SetHeroCards(12_345);
    }

    static void GiveEverything(TestGame game)
    {
        game.GiveEverything();
        // Runs after the grant because only unlocked cards are raised, each to its own maximum.
        foreach (var card in game.Get<ICardUpgradeService>().GetUnlockedItems()) card.SetLevel(card.GetMaxLevel());
    }

    static void ComeToTheLastFundStage(TestGame game)
    {
        // Returns from the profile to the home screen first, since "growth" is pressed from there.
        // Claiming the passed stages then leaves only stages still ahead unclaimed, as far as the
        // claims succeed.
        GoTo(new Stop("home", "back"), game);
        var road = game.Get<IFundsService>().GetFund("road")!;
        foreach (var stage in road.AllStageItems.Where(stage => stage.IsPassed)) stage.TryClaimAllRewards();
    }
}
