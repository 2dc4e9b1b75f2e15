/*
 * Shows the perks of a hero with deck building switched on in the config.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Tours;

public sealed class HeroTreeTour : Tour
{
    public override Stop[] Stops => [new("tree", "heroesTab perks", Before: GiveTheMeans)];

    protected override void Bind(Container services) =>
        services.BindInstance(new GameConfig { DeckBuildingConfig = DeckBuildingConfig.SwitchedOn() });

    /// <summary>
    /// Raises the player level, adds 5000 hero tokens and sets the first hero to level 5 before the
    /// heroes tab is pressed.
    /// </summary>
    static void GiveTheMeans(TestGame game)
    {
        game.Get<IPlayerLevelService>().SetPlayerLevel(3);
        game.Get<IHeroTokensService>().SetAmount(5000);
        game.Get<IHeroesService>().GetHeroServiceItems()[0].SetLevel(5);
    }
}
