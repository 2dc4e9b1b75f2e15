/*
 * Checks how stars won in a battle become season points, and when the season's button shows at
 * home. The first test puts stars in the battle's wallet, forces the result, compares the pass
 * with the flight that is still pending, and then follows the button's label at home. The second
 * sets a tutorial flag before home is reached and looks for the button.
 */
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Flow;
using Brimvale.Screens.Tests.Tours;

namespace Brimvale.Screens.Tests.Tracks;

/// <summary>A battle's purple stars on their way to the season pass.</summary>
public sealed class SeasonStarsTests
{
    [Theory]
    [InlineData(true, 0, 2)]
    [InlineData(false, 2, 2)]
    [InlineData(true, 3, 0)]
    public void TheResultShowsTheBonusThatWasPaidAndTheButtonCountsTheStarsAsTheyLand(bool isWon, int battlesBefore, int bonus)
    {
        using var game = new TestGame().InChapter(5);
        var (pass, packs) = (game.Get<ISeasonPassService>(), game.Get<IPurpleStarsDailyPacksService>());
        packs.SetTotalDailyPackOpened(packs.GetTrainingPackAmount);
        packs.TryToIncrementGamesSinceTrainingPacks();
        SeasonTour.Join(game, points: 0);
        // One AddXP per earlier battle counts towards the bonus: after two it is still paid, after
        // three it is not. SetXP(0) then wipes the points, so the total checked below comes from
        // this battle alone.
        for (var battle = 0; battle < battlesBefore; battle++) pass.AddXP(1);
        pass.SetXP(0);

        using var player = new AutoPlayer(game);
        player.PlayUntil<ThrowBallsState>(isWon ? 1 : 2);
        game.Get<IPurpleStarsWalletService>().Add(5, RefreshMode.NoRefresh);
        if (isWon) game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        else game.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        game.World.Run(5);
        game.World.Snap($"season-result-{battlesBefore}");
        // The flight's amount leaves out the bonus: 5 stars in flight with a bonus of 2 make 7
        // points.
        var stars = game.Get<IRewardFlyService>().GetPendingRewards()
            .Single(flight => flight.Destination == RewardFlyDestination.DailyPacks);
        Assert.Equal((stars.OverrideAmount + bonus, bonus > 0), (pass.GetCurrentTotalXP(), game.Player.VisibleTexts.Contains("+2")));

        game.RunUntil(() =>
        {
            player.MoveOn();
            return game.Scene == ScenesNames.MAIN_MENU && game.Player.CanPress("season");
        });
        var level = game.Player.Find<Text>("season/level");
        // The points are already in the pass here, but the label starts at 01 and has ten seconds
        // to catch up.
        Assert.Equal("01", level.Value);
        game.RunUntil(() => level.Value == pass.GetCurrentUnlockedLevel(clamped: true).ToString("00"), withinSeconds: 10);
        game.ThrowOnErrors();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheButtonStandsAtHomeAsSoonAsItsLessonIsOver(bool isTaught)
    {
        using var game = new TestGame().SavesLoaded();
        game.Get<ITutorialService>().SetIsSeasonPassCompleted(isTaught);
        game.AtHome(chaptersWon: 2);
        Assert.Equal(isTaught, game.Player.CanPress("season"));
    }
}
