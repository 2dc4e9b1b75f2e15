/*
 * Follows S-grade pieces through the screen where tokens make and enhance them. The tests set the
 * token balance, press through the making or the burning, and then compare the balance with the
 * pieces in the bag. Together they check that a token is spent when something is made or raised,
 * and that nothing is lost when the balance is too low.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Shop;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.GearScreens;

public sealed class SGradeScreenTests : GearScreenTest
{
    ISGearTokensService Tokens => Game.Get<ISGearTokensService>();

    [Fact]
    public void ATokenOpensTheHearthAndMakesATwinThatRisesWithItsOrdinaryPiece()
    {
        Add("hive-weapon");
        Press("gearTab gear-hive-weapon sAction", thenWait: 0.4f);
        Assert.Contains("Opens at level 20", Player.VisibleTexts);

        // The player is still at level 5: holding a token is enough to open what otherwise waits
        // for level 20.
        Tokens.SetAmount(1);
        Run(2);
        Press("sAction");
        Snap("s-to-make");
        Press("make", thenWait: 0.45f);
        Snap("s-making");
        Run(1);
        Snap("s-made");
        Press("close back");

        var made = Assert.Single(Bag.SGradeItems);
        Assert.Equal(("gear-hive-weapon-s", 0), (made.Definition.GetDefinitionId(), Tokens.Amount));
        Add("hive-weapon", Epic);
        Run(2);
        Snap("s-in-the-bag");
        // The S-grade twin takes on the rarity of the epic ordinary weapon added after it was
        // made.
        Assert.Equal(Epic, Player.Find<UIGearItemVisual>("gear-hive-weapon-s").CurrentItem!.RarityDefinition.Rarity);
    }

    [Fact]
    public void TheRunningTokenOfferComesBeforeThePacks()
    {
        // Counted from zero, so 19 is level 20.
        Game.Get<IPlayerLevelService>().SetLastLevelSeen(19);
        Game.Get<IPlayerLevelService>().SetPlayerLevel(19);
        Game.Get<ITutorialService>().SetIsSGearEnhancementIntroCompleted(true);
        // Comes after the level and the lesson are set, so that the offers are made anew with both
        // in place.
        Game.Get<ILimitedOneTimeOffersService>().RecreateOffers();
        Tokens.ShowOfferToGetMoreCurrency(Tokens.CreateCost(3));
        Run(1);
        Snap("s-offer");
        Press("buyTokens pay");
        Game.RunUntil(() => Tokens.Amount > 0);

        // Three tokens were wanted and one came, which is what the offer holds. Once bought, it
        // must be gone.
        Assert.Equal(1, Tokens.Amount);
        Assert.Null(Game.Get<ISGearTokensShopService>().TryGetSGearTokensOneTimeOfferServiceItem());
    }

    [Fact]
    public void ExactlyTheClickedCopyIsBurnt()
    {
        Tokens.SetAmount(5);
        var (target, first, second, worn, higher) =
            (AddS("quarry-ring"), AddS("heron-ring"), AddS("heron-ring"), AddS("heron-ring"), AddS("abbey-ring"));
        AddS("quarry-boots");
        Bag.EquipItem(worn);
        Bag.IncreaseSGradeItemEnchantmentLevel(higher);
        Press("gearTab sGrade");
        Snap("s-waiting");
        Press("gear-quarry-ring-s");
        Snap("s-chosen");
        Press("enhance");
        Snap("s-what-to-burn");
        // Besides the target there are five S-grade pieces, but no more than three may be offered
        // as fuel.
        Assert.False(Player.Sees("spare3"));

        Press("spare1");
        Snap("s-ready");
        Press("enhance", thenWait: 0.55f);
        Snap("s-burning");
        Run(1.6f);
        Snap("s-enhanced");

        Assert.Equal((1, 4), (target.SGradeEnchantmentLevel, Tokens.Amount));
        // The heron rings look alike, so the check goes by object: spare1 was the second, and both
        // its twins must remain.
        Assert.Equal([true, false, true], [.. new[] { first, second, worn }.Select(Bag.SGradeItems.Contains)]);
    }

    [Fact]
    public void ShortOfTokensNothingIsLostAndWithEnoughThePieceReachesItsTop()
    {
        Tokens.SetAmount(1);
        var piece = AddS("quarry-weapon");
        Press("gearTab sGrade gear-quarry-weapon-s enhance back");
        Assert.True(Player.Sees("sets"));
        Press("enhance useToken");
        Snap("s-token");
        Press("enhance");
        Snap("s-short");
        // One token doesn't pay for this way of enhancing, so both the level and the token stay.
        Assert.Equal((0, 1), (piece.SGradeEnchantmentLevel, Tokens.Amount));
        // Whatever the failed press has opened may cover the button; it is closed first in that
        // case.
        if (!Player.CanPress("enhance")) Player.Back();

        Tokens.SetAmount(9);
        // Three rounds. The first still has the token chosen from before; the others open the
        // choice, take the token and confirm. Together they use up all nine.
        Press("enhance close enhance useToken enhance close enhance useToken enhance close");
        Run(2);
        Snap("s-top");
        Assert.Equal((3, 0), (piece.SGradeEnchantmentLevel, Tokens.Amount));
        Assert.False(Player.Sees("enhance"));
    }
}
