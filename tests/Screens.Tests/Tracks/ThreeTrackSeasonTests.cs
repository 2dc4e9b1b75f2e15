/*
 * Puts a season with three reward tracks into the game's content and plays it from home. The test
 * joins the season, buys a level with diamonds, upgrades to the second paid tier and claims that
 * tier's first reward. The diamond balance shows both the price paid and the reward received.
 */
using System.Text.RegularExpressions;
using Brimvale.Common.Currencies;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Screens.Tests.Tours;
using static Brimvale.Common.SeasonPass.SeasonPassTier;

namespace Brimvale.Screens.Tests.Tracks;

/// <summary>The kind of season that no data of the game has: three tracks, and levels for diamonds.</summary>
public sealed class ThreeTrackSeasonTests
{
    const string Season = """
        [
          {
            "type": "SeasonPassConfig", "id": "season-pass", "premiumTier1IAPProduct": "buy-season-pass",
            "premiumTier2IAPProduct": "buy-season-pass-plus", "upgradeIAPProduct": "buy-season-pass-upgrade",
            "seasons": [{ "rewardsData": "three-tracks" }]
          },
          {
            "type": "SeasonPassSeasonRewardsData", "id": "three-tracks", "levelPurchaseDiamondsCost": 50,
            "source": "{ 'SeasonPassXP': [10, 20, 30], 'FreeRewardType': [0, 2, 5], 'FreeRewardAmount': [20, 20, 60], @
              'PremiumRewardType': [1, 8, 11], 'PremiumRewardAmount': [100, 100, 100], 'PlusRewardType': [1, 12, 1], @
              'PlusRewardAmount': [300, 100, 0], 'EndChestRewardType': [1], 'EndChestRewardAmount': [5] }"
          }
        ]
        """;

    [Fact]
    public void ALevelIsBoughtAndTheUpgradeOpensItsThirdReward()
    {
        // A JSON string can hold neither raw line breaks nor bare double quotes, so the source is
        // written with @ at a line's end and with single quotes. Here each @ goes together with
        // the white space after it, and each single quote becomes an escaped double quote. An
        // apostrophe elsewhere in the text would be turned as well.
        var data = Regex.Replace(Season, @"@\s+", "").Replace("'", "\\\"");
        var content = ContentCatalog.Of(ContentFolder.Locate()).With("data/tracks/season-pass.json", data);
        using var game = new TestGame(content: content).AtHome(chaptersWon: 3);
        var (pass, diamonds) = (game.Get<ISeasonPassService>(), game.Get<IDiamondsService>());
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(20);
        game.Get<IPurpleStarsDailyPacksService>().TryToIncrementGamesSinceTrainingPacks();
        SeasonTour.Join(game, points: 0);
        diamonds.SetAmount(60);

        Tour.GoTo(new Stop("bought", "season buyLevel"), game);
        // 60 diamonds less the level's cost of 50 leave 10.
        Assert.Equal((1, 10), (pass.GetCurrentUnlockedLevel(clamped: true), diamonds.GetAmount()));

        pass.ActivatePremium();
        pass.TryPurchaseTier(PremiumTier2, null, default);
        Tour.GoTo(new Stop("upgraded", "pay", Seconds: 5), game);
        game.World.Snap("season-three-tracks");
        pass.ClaimReward(PremiumTier2, 1);

        // The 10 left and the plus track's first 300 make 310. Its third amount is 0, so no reward
        // exists there.
        Assert.Equal((310, false), (diamonds.GetAmount(), pass.DoesRewardExists(PremiumTier2, 3)));
        game.ThrowOnErrors();
    }
}
