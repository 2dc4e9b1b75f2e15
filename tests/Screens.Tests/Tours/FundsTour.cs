/*
 * Visits the daily gift, the growth funds and the gift cards of a player with 27 chapters won.
 * Raising the player level between stops changes what the home screen and the funds offer. Near
 * the end the top chapter jumps to 410 so that the road fund shows a distant stage.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Screens.Tests.Tours;

public sealed class FundsTour : Tour
{
    public override Stop[] Stops =>
    [
        new("daily-gift", "gift", game => game.MoveClock(days: 1)),
        new("daily-gift-last", "lastGift"),
        new("home-shortcuts", "back", game => ReachLevel(game, 7)),
        new("fund-road", "growth"),
        new("fund-second-stage", "stage2"),
        new("fund-nest", "fund-nest", game => ReachLevel(game, 9)),
        new("fund-far-stage", "fund-road", ReachFarStage),
        new("gift-cards", Before: ShowGiftCards),
    ];

    protected override int ChaptersWon => 27;

    /// <summary>
    /// Passes level - 1 to the service, so 7 is stored as 6. The last level seen gets the same
    /// value, which leaves no gap between the level reached and the level seen.
    /// </summary>
    static void ReachLevel(TestGame game, int level)
    {
        var levels = game.Get<IPlayerLevelService>();
        SeasonTour.Join(game, points: 15);
        levels.SetLastLevelSeen(level - 1);
        levels.SetPlayerLevel(level - 1);
    }

    /// <summary>One that no table holds: a fund goes on by rule.</summary>
    static void ReachFarStage(TestGame game)
    {
        game.Get<IMainChapterService>().SetTopCompletedChapter(410);
        var road = game.Get<IFundsService>().GetFund("road")!;
        // Claims the stages already passed before the fund is opened.
        foreach (var stage in road.AllStageItems.Where(stage => stage.IsPassed)) stage.TryClaimAllRewards();
    }

    /// <summary>
    /// Activates the second card only, then lets two days pass, so the panel shows a card in use
    /// next to others that were not activated here.
    /// </summary>
    static void ShowGiftCards(TestGame game)
    {
        var cards = game.Get<IGiftCardsService>().AllGiftCards;
        cards[1].ActivateFromReward();
        game.MoveClock(days: 2);
        game.Get<IPanelService>().Open<IUIGiftCardsPanel>(new UIGiftCardsPanelData { GiftCardItems = cards });
    }
}
