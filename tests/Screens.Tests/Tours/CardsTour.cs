/*
 * Shows the card library and three upgrades: one at a milestone, one that lacks shards and one of
 * an ordinary card. Each helper sets level, money and shards before Open puts the panel on screen,
 * so the pictures do not depend on earlier play. The short waits catch the upgrade shows while
 * they are still running.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Screens.Tests.Tours;

public sealed class CardsTour : Tour
{
    public override Stop[] Stops =>
    [
        new("library", "deckTab"),
        new("card", Before: OpenACardBeforeItsMilestone),
        new("gains", "gains"),
        new("question", "upgrade"),
        new("upgraded", "confirm", Seconds: 0.6f),
        new("jokers", "useJokers", Before: OpenACardThatLacksShards, Seconds: 0.3f),
        new("small-upgrade", "upgrade", OpenAnOrdinaryCard, Seconds: 0.3f),
        new("small-show", "confirm", Seconds: 0.2f),
        new("hero-cards", Before: OpenTheDeckOfAHeroToCome),
    ];

    static void OpenACardBeforeItsMilestone(TestGame game)
    {
        game.Get<IPlayerLevelService>().SetPlayerLevel(8);
        game.Get<ICoinsService>().SetAmount(1000);
        var card = game.Get<ICardUpgradeService>().GetServiceItem("ya_parry")!;
        card.SetLevel(2);
        card.AddShards(4);
        game.World.Run(0.2f);
        Open(card, game);
    }

    static void OpenACardThatLacksShards(TestGame game)
    {
        // The show of the previous upgrade is skipped first, and jokers are then supplied to stand
        // in for the missing shards.
        game.Player.Press("skip");
        game.World.Run(0.5f);
        game.Get<IJokersService>().SetAmount(JokerType.Hero, 20);
        Open(game.Get<ICardUpgradeService>().GetServiceItem("ya_parry")!, game);
    }

    static void OpenAnOrdinaryCard(TestGame game)
    {
        game.Player.Back();
        game.World.Run(2);
        game.Get<IPlayerLevelService>().SetPlayerLevel(20);
        game.Get<ICoinsService>().SetAmount(100_000);
        // A card at level 2 is passed over if its StarsRequiredLevels contain 3, so the next
        // upgrade is a small one. First throws if no card fits.
        var card = game.Get<ICardUpgradeService>().GetLootableSharedItems()
            .First(card => !card.IsHeroCard && !card.StarsRequiredLevels.Contains(card.Level + 1));
        card.AddShards(1000);
        Open(card, game);
    }

    static void Open(ICardUpgradeServiceItem card, TestGame game) =>
        game.Get<IPanelService>().Open<IUIHeroSkillCardUpgradePanel>(new UIHeroSkillCardUpgradePanelData(card, null, default));

    static void OpenTheDeckOfAHeroToCome(TestGame game)
    {
        // The last hero in the service's list is taken, which leaves the choice to the game's
        // content.
        var hero = game.Get<IHeroesService>().GetHeroServiceItems().Last().GetDefinition();
        game.Get<IPanelService>().Open<IUIHeroSkillCardsPanel>(new UIHeroSkillCardsPanelData(hero));
    }
}
