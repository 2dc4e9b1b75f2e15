/*
 * Opens the daily gifts, the season pass and a fund from home and checks what their buttons and
 * purchases do. Each test brings a game to home, sets up the services, lets a Tour press its way
 * through named buttons, and then compares the screen with the services' state. Several tests move
 * the game's clock while a screen is open, so the order of opening, moving and checking is what
 * they are about. The fund test brings its own content.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.Funds;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.Cheats;
using Brimvale.Screens.Tests.Tours;

namespace Brimvale.Screens.Tests.Tracks;

/// <summary>The long tracks, from their buttons at home.</summary>
public sealed class TrackScreenTests
{
    /// <summary>No fund of the game has a second paid track, or levels that cost more as they go.</summary>
    const string FundOfThreeTracks = """
        [
          { "type": "FundsConfig", "id": "funds", "FundDefinitions": ["fund-road"], "FundConfigs": ["table"] },
          { "type": "FundDefinition", "id": "fund-nest" },
          { "type": "FundDefinition", "id": "fund-den" },
          {
            "type": "FundDefinition", "id": "fund-road", "FundId": "road", "FundType": "Adventure", "ShortcutIcon": "growth-hub",
            "DisplayName": "growthHub.title", "Description": "fund.road.text", "StageDefinitions": ["stage"]
          },
          { "type": "FundStageDefinition", "id": "stage", "DisplayName": "fund.stage", "FundTrackDefinitions": ["t0", "t1", "t2"] },
          { "type": "FundTrackDefinition", "id": "t0", "FundTrackId": "t0", "TrackType": "Free" },
          { "type": "FundTrackDefinition", "id": "t1", "FundTrackId": "t1", "TrackType": "Tier1" },
          { "type": "FundTrackDefinition", "id": "t2", "FundTrackId": "t2", "TrackType": "Tier2" },
          {
            "type": "FundConfig", "id": "table", "FundDefinition": "fund-road",
            "StageConfigs": [
              {
                "StageDefinition": "stage", "StartLevel": 3, "EndLevel": 13, "IntervalBetweenLevels": 10, "PointsRequiredPerLevel": [1, 3],
                "TrackConfigs": [
                  { "FundTrackDefinition": "t0", "_rewardsPerLevel": REWARDS },
                  { "FundTrackDefinition": "t1", "_rewardsPerLevel": REWARDS, "IAPProductDefinition": "buy-road-fund-1" },
                  { "FundTrackDefinition": "t2", "_rewardsPerLevel": REWARDS, "IAPProductDefinition": "buy-road-fund-2" }
                ]
              }
            ]
          }
        ]
        """;

    [Fact]
    public void TheCalendarsButtonLeavesWithItsLastGift()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        var gifts = game.Get<IDailyGiftService>();
        // Every gift but the last is marked as claimed, so the day that passes next leaves just
        // the last one to take. With 7 gifts, days 0 to 5 are marked.
        for (var day = 0; day < gifts.GetGiftsCount() - 1; day++) gifts.SetRewardStatus(day, DailyGiftStatus.Claimed);
        game.MoveClock(days: 1);

        Tour.GoTo(new Stop("calendar", "gift lastGift"), game);
        Tour.GoTo(new Stop("hero", "daily-gift-last-day", Seconds: 3), game);
        Assert.Contains("Zoriv", game.Player.VisibleTexts);
        Tour.GoTo(new Stop("home", "Escape back"), game);

        Assert.Equal((true, false), (game.Player.CanPress("play"), game.Player.Sees("gift")));
        game.ThrowOnErrors();
    }

    [Fact]
    public void ThePassesButtonNoticesTheLastDaysWhileThePlayerIsAtHome()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        SeasonTour.Join(game, points: 0);
        Tour.GoTo(new Stop("home", "season back"), game);
        Assert.False(game.Player.Sees("season/frenzy"));

        // Nothing is pressed between moving the clock and the check, so the button has to notice
        // the last two days by itself.
        game.MoveClockTo(game.Get<ISeasonPassService>().GetSeasonEndTime().AddDays(-2));
        Assert.True(game.Player.Sees("season/frenzy"));
    }

    /// <summary>The new season's track is paid for, not that of the one that ended while the shop stood open.</summary>
    [Fact]
    public void WhoBuysThePassAfterASeasonEndedInTheOpenShopHasTheNewOne()
    {
        using var game = new TestGame().AtHome(ShopVisits.ChaptersToTheShop).WithLevelOf(FeatureEnum.Gear);
        var pass = game.Get<ISeasonPassService>();
        SeasonTour.Join(game, points: 40);
        Tour.GoTo(new Stop("shop", "shopTab"), game);
        // The season's number is read before the clock moves, since afterwards the service may
        // already be in the next one.
        var ended = pass.GetCurrentSeason();
        game.MoveClockTo(pass.GetSeasonEndTime().AddHours(1));
        game.ScrollShopTo("seasonPassOffer");

        // The offer was opened for the season that has just ended, so pressing it leads to a
        // notice first; the next stop continues from there to the new season's purchase.
        Tour.GoTo(new Stop("over", "seasonPassOffer/buy", Seconds: 3), game);
        game.World.Snap("season-over-in-shop");
        Tour.GoTo(new Stop("bought", "continue buy pay"), game);
        Tour.GoTo(new Stop("home", "fightTab"), game);

        // Both halves are needed: the season has moved on by one, and the paid tier is unlocked in
        // that season rather than in the old one.
        Assert.Equal((ended + 1, true), (pass.GetCurrentSeason(), pass.TierIsUnlocked(SeasonPassTier.PremiumTier1)));
        game.ThrowOnErrors();
    }

    [Fact]
    public void TheCheatsButtonSlidesTheTrackInAgain()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        // The stored permission and the switch are both set before the season's screen opens,
        // because the next stop presses its cheat button.
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        game.Get<ICheatsService>().SetCheatButtonsEnabled(true);
        SeasonTour.Join(game, points: 0);

        Tour.GoTo(new Stop("slid", "season cheat"), game);
        game.World.Snap("season-slid");

        Assert.True(game.Player.CanPress("get"));
        game.ThrowOnErrors();
    }

    [Fact]
    public void AFundsSecondPaidTrackIsSoldByItself()
    {
        // REWARDS is not JSON until this replacement, which gives the three tracks the same list:
        // nothing first, then 10 diamonds, then 5 coins.
        var data = FundOfThreeTracks.Replace("REWARDS", """[{}, { "Type": "Diamonds", "Amount": 10 }, { "Type": "Coins", "Amount": 5 }]""");
        using var game = new TestGame(content: ContentCatalog.Of(ContentFolder.Locate()).With("data/tracks/funds.json", data))
            .AtHome(chaptersWon: 3).WithLevelOf(FeatureEnum.Pets);
        var (stage, diamonds) = (game.Get<IFundsService>().AllFunds[0].AllStageItems[0], game.Get<IDiamondsService>());
        // The player may own diamonds already, so the purchase is judged by the difference.
        var before = diamonds.GetAmount();

        Tour.GoTo(new Stop("fund", "growth"), game);
        game.World.Snap("fund-three-tracks");
        // With three tracks in the list, the left edge of the claim button must still lie between
        // the screen's edge and the list's right end.
        Assert.InRange(game.Player.Find("claimAll").ScreenRect.X, 0, game.Player.Find("list").ScreenRect.Right);
        Tour.GoTo(new Stop("bought", "secondPatron pay claimAll"), game);

        // The free track and the second paid one give 10 diamonds each. A third 10 would mean that
        // the first paid track had been opened too.
        Assert.Equal((20, false), (diamonds.GetAmount() - before, stage.GetFundTrackIsPurchased(EFundTrackType.Tier1)));
        // The calls change the stage and run from left to right: 2 points are not enough, and 1
        // more makes the 3 that PointsRequiredPerLevel asks for in its second entry.
        Assert.Equal((false, true), (stage.TryAddProgressPoints(2), stage.TryAddProgressPoints(1)));
        game.ThrowOnErrors();
    }
}
