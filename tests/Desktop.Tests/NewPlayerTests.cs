/*
 * Lets an automatic player take a new game to a chosen state, then checks the balance of the first
 * board and what the display shows over a fight.
 */
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Flow;
using Brimvale.UI.BubblePopups;

namespace Brimvale.Desktop.Tests;

public sealed class NewPlayerTests
{
    const int PriceOfACommonCard = 50;

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8)]
    public void TheFirstBoardPaysForACardHoweverItIsAimed(int seed)
    {
        // The same seed feeds the game and the player, so each case can be repeated exactly.
        using var game = new TestGame(seed).Loaded();
        using var player = new AutoPlayer(game, seed);
        player.PlayUntil<SelectSkillState>();

        // The first board must yield 50 to 150 balls, enough for one card and at most three.
        Assert.InRange((int)game.Get<PlayerSkills>().ExperienceBalls, PriceOfACommonCard, 3 * PriceOfACommonCard);
    }

    [Fact]
    public void TheDisplayStaysUnderATooltipButGivesWayToThePause()
    {
        using var game = new TestGame().Loaded();
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>(wave: 1);
        game.World.Run(1);
        game.Player.Press("cards/card");
        game.World.Run(0.5f);

        Assert.True(game.Get<IPanelService>().IsTopPanelOfType(typeof(UIBubblePopupsPanel)));
        // Waves count from zero in code and from one on screen, so wave 1 reads "Wave 2/7".
        Assert.Contains("Wave 2/7", game.Player.VisibleTexts);

        game.Player.Press("pause");
        game.World.Run(0.5f);
        Assert.DoesNotContain("Wave 2/7", game.Player.VisibleTexts);
    }
}
