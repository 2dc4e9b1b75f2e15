/*
 * Checks the card choice of a battle with the new decks panel, first in a scene of its own and
 * then in a played game. The first test opens and closes the deck over an offer and measures
 * whether the offer moves. The second lets AutoPlayer reach a choice and looks at the panel type
 * that the configuration selects.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Screens.Tests.Cards;

public sealed class NewDecksChoiceTests
{
    [Theory]
    [InlineData(500, false, false)]
    [InlineData(500, true, true)]
    [InlineData(0, false, true)]
    public void OnlyAnOfferWithAVideoMakesWayForTheDeck(int balls, bool takeAll, bool moves)
    {
        using var scene = new CardChoiceScene { OpensNewDecksPanel = true };
        scene.Give("cm_edge cm_blood");
        scene.Offer("cm_edge cm_guard ya_twin", balls, videos: true, takeAll);
        var offer = scene.Player.Find("offer").Transform;
        var atRest = offer.Position;

        scene.Player.Press("deck");
        scene.Run(0.6f);
        scene.Game.World.Snap($"deck-building/choice-{balls}-{takeAll}");
        // Moving means a Y more than 100 units smaller; a slighter shift counts as staying.
        Assert.Equal(moves, offer.Position.Y < atRest.Y - 100);

        scene.Player.Press("close");
        scene.Run(0.6f);
        Assert.Equal(atRest.Y, offer.Position.Y, tolerance: 1);
    }

    [Theory]
    [InlineData(true, true, typeof(NewDecksSelectSkillPanel))]
    [InlineData(false, true, typeof(RevampSelectSkillPanel))]
    public void ABattleOpensItOnlyWithBothSwitchesOn(bool cardGrid, bool newDecks, Type expected)
    {
        var config = new GameConfig { CardGridConfig = { IsEnabled = cardGrid }, NewDecksConfig = { IsEnabled = newDecks } };
        config.DeckBuildingConfig = DeckBuildingConfig.SwitchedOn();
        using var game = new TestGame(bind: services => services.BindInstance(config)).AtHome(chaptersWon: 3);
        using var player = new AutoPlayer(game);
        PlayUntil(() => game.World.Find<RevampSelectSkillPanel>() != null);
        // Find also returns derived panels, while IsType accepts only the exact type, which is
        // what tells the two apart.
        Assert.IsType(expected, game.World.Find<RevampSelectSkillPanel>());
        PlayUntil(() => player.State is FightState);

        // The condition is tested before each move, so the player does not act on the panel once
        // it has been found. The wait ends after 300 seconds.
        void PlayUntil(Func<bool> isThere) => game.RunUntil(() =>
        {
            if (isThere()) return true;
            player.MoveOn();
            return false;
        }, withinSeconds: 300);
    }
}
