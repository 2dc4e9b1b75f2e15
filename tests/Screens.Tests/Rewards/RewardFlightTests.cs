/*
 * Follows the stars of a battle to the main menu, where they fly to the row of daily packs, and
 * checks that the packs count them on landing and not before. It runs once undisturbed and once
 * with the flight cut short, and both runs must end with the same counts.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Core.Constants;
using Brimvale.UI.FightPanel.Features.PurpleStarsDailyPacks;

namespace Brimvale.Screens.Tests.Rewards;

public sealed class RewardFlightTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABattlesStarsFlyHomeOneByOneAndAreCountedAsTheyLand(bool isCutShort)
    {
        using var game = new TestGame().InChapter(2);
        game.Get<IPurpleStarsWalletService>().Add(7, RefreshMode.Instant);
        foreach (var reward in game.Get<IMainChapterRewardsService>().TakeWinRewards(1).Take(1)) reward.Claim(default, default);
        var flights = game.Get<IRewardFlyService>();
        flights.AddReward(new(game.Get<IRewardsService>().CreateCoinsReward(500).GetPreview(), StartPosition: new Vector2(200, 1300)));
        game.Get<IMainChapterService>().SetIsChapterLevelInProgress(false);
        game.Get<IGameFlowService>().GoToMainMenuFromBattle();
        // Waits until the menu has taken the pending rewards, so that the seconds below are
        // counted from the start of the flight.
        game.RunUntil(() => game.Scene == ScenesNames.MAIN_MENU && !flights.HasPendingRewards);

        var row = game.Player.Find("pack1").Object.Parent!.GetComponentsInChildren<PurpleStarsDailyPack>();
        game.World.Run(0.5f);
        game.World.Snap("stars-burst");
        // The wallet got its stars before the flight, yet the packs still show none.
        Assert.Equal([0, 0, 0], row.Select(pack => pack.Progress));
        game.World.Run(0.6f);
        game.World.Snap("stars-fly");
        if (isCutShort) flights.RequestCloseRewardFlyPanel();
        Assert.Equal(!isCutShort, game.Get<IPanelService>().IsOpen<IRewardFlyPanel>());

        game.World.Run(2.5f);
        game.World.Snap("stars-landed");
        // The seven stars added above fill the row in order: 3 + 3 + 1.
        Assert.Equal([3, 3, 1], row.Select(pack => pack.Progress));
        Assert.False(game.Get<IPanelService>().IsOpen<IRewardFlyPanel>());
        game.ThrowOnErrors();
    }
}
