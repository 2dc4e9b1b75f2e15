/*
 * Takes pictures of rewards on their way from the reveal to the flight home, of a level chest from
 * its call to its collection, and of a summary with a long list. Each test has a game of its own
 * and goes on by pressing buttons and letting time pass. SnapAfter does the checking: it runs the
 * game, takes the picture, and fails on an error or an overflowing text.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;

namespace Brimvale.Screens.Tests.Rewards;

public sealed class RewardPictureTests
{
    [Fact]
    public void RewardsAreRevealedSummedUpAndFlyHome()
    {
        using var game = new TestGame().AtHome();
        var rewards = game.Get<IRewardsService>();
        game.World.Run(1);
        // Eight rewards of different kinds. The loop below presses once for each, so its count
        // must change with this list.
        rewards.OpenRewards(
        [
            rewards.CreateCoinsReward(12_400), rewards.CreateDiamondsReward(100), rewards.CreateBlueStarsReward(14),
            rewards.CreatePurpleStarsReward(3), rewards.CreateHeroTokensReward(60), rewards.CreateSpecificHeroReward("Yasuhiro", 1),
            rewards.CreateSpeedBoostReward(),
            rewards.CreateSpecificPantheonUnitReward(game.Get<IPantheonUnitDefinitionsProvider>().GetPantheonUnitDefinitions()[0]),
        ], EAnalyticsPlacementType.battle);

        for (var reward = 0; reward < 8; reward++)
        {
            // Each reward is caught twice, 0.15 seconds after it was called up and 0.75 seconds
            // after.
            SnapAfter(game, 0.15f, $"reward-{reward}-arriving");
            SnapAfter(game, 0.6f, $"reward-{reward}-shown");
            game.Player.Press("next");
        }

        SnapAfter(game, 0.25f, "reward-summary-arriving");
        SnapAfter(game, 1, "reward-summary-shown");
        game.Player.Press("continue");
        // Ten pictures, 0.4 seconds apart, follow the flight for four seconds.
        for (var moment = 0; moment < 10; moment++) SnapAfter(game, 0.4f, $"reward-flight-{moment}");
    }

    [Fact]
    public void ALevelChestCallsAndOpens()
    {
        using var game = new TestGame().AtHome();
        // The stars must suffice for a new level, or there would be no chest to collect below.
        game.Get<IBlueStarsService>().AddAmount(12);
        SnapAfter(game, 3.1f, "level-chest-waits");
        game.Player.Press("profile");
        SnapAfter(game, 1, "level-chest-listed");
        game.Player.Press("collect");
        SnapAfter(game, 1, "level-chest-closed");
    }

    [Fact]
    public void ALongSummaryScrolls()
    {
        using var game = new TestGame().AtHome();
        var rewards = game.Get<IRewardsService>();
        // Seven different rewards and twenty equal ones make 27 entries. Only their previews are
        // used, so nothing is claimed.
        List<IRewardInfo> infos =
        [
            rewards.CreateYellowStarsReward(5).GetPreview(), rewards.CreateCharmKeysReward(2).GetPreview(),
            rewards.CreateSGearTokensReward(1).GetPreview(), rewards.CreateGuildTokensReward(999_999).GetPreview(),
            rewards.CreateSeasonPassExperienceReward(40).GetPreview(), rewards.CreateSeasonPassPremiumReward().GetPreview(),
            rewards.CreateDiamondPassReward().GetPreview(),
            .. Enumerable.Range(0, 20).Select(_ => rewards.CreateNoAdsReward().GetPreview()),
        ];
        game.Get<IPanelService>().Open<IRewardPanel>(new UIRewardPanelData(infos));
        game.World.Run(0.5f);
        // Jumps over the single reveals to the summary, which would otherwise take a press for
        // each entry.
        game.Player.Press("skip");
        SnapAfter(game, 2.5f, "reward-summary-long");
        game.World.Snap("reward-summary-wide", 1280, 720);
    }

    static void SnapAfter(TestGame game, float seconds, string name)
    {
        game.World.Run(seconds);
        game.World.Snap(name);
        game.ThrowOnErrors();
        Assert.Empty(game.Player.OverflowingTexts);
    }
}
