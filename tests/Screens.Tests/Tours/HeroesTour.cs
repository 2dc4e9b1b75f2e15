/*
 * Goes through the heroes screen, a hero's story, perks and cards, and ends on a neighbouring
 * hero.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Screens.Tests.Tours;

public sealed class HeroesTour : Tour
{
    public override Stop[] Stops =>
    [
        new("heroes", "heroesTab", Before: GiveTheMeans),
        new("story", "story"),
        new("perks", "close perks"),
        new("opening-card", "permaCard"),
        new("ultimate", "ultimate"),
        new("locked-hero", "back previousHero"),
    ];

    /// <summary>
    /// Gives level, tokens, diamonds and hero cards up front, so that the first hero stands at
    /// level 7 with means to go on.
    /// </summary>
    static void GiveTheMeans(TestGame game)
    {
        game.Get<IPlayerLevelService>().SetPlayerLevel(3);
        game.Get<IHeroTokensService>().SetAmount(3000);
        game.Get<IDiamondsService>().SetAmount(600);
        var hero = game.Get<IHeroesService>().GetHeroServiceItems()[0];
        hero.SetLevel(7);
        hero.SetHeroCards(200);
    }
}
