/*
 * Opens training packs and a daily pack card by card, then shows the odds and the row once its
 * packs are opened. The helpers set the daily pack service directly, so the tour needn't earn its
 * stars or open dozens of packs by hand.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Tours;

public sealed class PacksTour : Tour
{
    public override Stop[] Stops =>
    [
        new("training-packs", "pack2", game => game.Get<IPurpleStarsDailyPacksService>().SetPendingPurpleStars(4), Seconds: 1.5f),
        new("closed-pack", "Escape pack1"),
        new("last-click", "next next"),
        new("first-card", "next", Seconds: 2.5f),
        new("pack-summary", "skip"),
        new("daily-odds", "continue odds", SkipTheFirstPacks),
        new("tomorrows-packs", "close", OpenTheRow, Seconds: 1.5f),
        new("one-packs-odds", Before: ShowTheOddsOfAGildedPack),
    ];

    /// <summary>
    /// The count of opened packs is set before the new packs are created, so that they are made for
    /// a player who has opened 20.
    /// </summary>
    static void SkipTheFirstPacks(TestGame game)
    {
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(20);
        game.Get<IPurpleStarsDailyPacksService>().CreateDailyPacks();
    }

    /// <summary>
    /// Opens the whole row by index while the odds are still on top; "close" then uncovers it. The
    /// 12 pending stars are set last, after the packs are opened.
    /// </summary>
    static void OpenTheRow(TestGame game)
    {
        var packs = game.Get<IPurpleStarsDailyPacksService>();
        for (var i = 0; i < packs.GetDailyPackAmount; i++) packs.OpenPack(i);
        packs.SetPendingPurpleStars(12);
    }

    /// <summary>
    /// `Single` demands that this pack give exactly one reward, and the cast that its preview be a
    /// card pack's; any other pack at index 3 fails the tour here.
    /// </summary>
    static void ShowTheOddsOfAGildedPack(TestGame game)
    {
        IReward pack = game.Get<IPurpleStarsDailyPacksService>().GetPackByIndex(3).GetReward(game.Get<Container>()).Single();
        game.Get<IPanelService>().Open<IPackCardDropRatesPanel>(new UIPackCardDropRatesPanelData((PackCardRewardData)pack.GetPreview()));
    }
}
