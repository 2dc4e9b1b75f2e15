/*
 * Checks the analytics events that are sent once when something has been reached: chapters,
 * amounts, counts of transactions and a loaded guild. Most tests build an event object from the
 * game's container with a name and a threshold, drive the real services, and then read the play
 * log for that name. The event objects listen from their creation until they are disposed, so the
 * order of creating, acting and disposing is part of what is tested.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Features.Analytics;
using Brimvale.Outside.Tests.Purchases;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class MilestoneTests
{
    [Fact]
    public void EachChapterOfTheFirstThreeDaysIsReportedOnce()
    {
        using var folder = new TemporaryFolder();
        // The first game is disposed before the second opens the same folder. Both write to one
        // play log, so a chapter reported again after the restart would show up twice below.
        using (var first = new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 3)) first.World.Run(1);
        using var game = new TestGame(dataFolder: folder.Path).Loaded();

        game.Get<IMainChapterService>().SetTopCompletedChapter(5);
        // 73 hours is just over the 72 of three days, so the chapters up to 8 that follow must add
        // no line.
        game.Get<IDateTimeService>().AddHours(73);
        game.World.Run(1);
        game.Get<IMainChapterService>().SetTopCompletedChapter(8);

        Assert.Equal(["chapter_completed_2", "chapter_completed_3", "chapter_completed_4"], game.Logged("chapter_completed").Each("name"));
    }

    [Fact]
    public void ACountGoesOnOverARestartAndIgnoresSpending()
    {
        using var game = new TestGame().AtHome();
        var (services, diamonds) = (game.Get<Container>(), game.Get<IDiamondsService>());
        ZarnokCustomEvent Create() => services.Create<DiamondsReceivedCustomEvent>("rich", 100, services.Create<MilestoneServices>());

        // 60 of the 100 arrive while the first object lives. The second has the same name and must
        // go on from there.
        using (Create()) diamonds.AddAmount(60);
        using var milestone = Create();
        // Were spending counted as income, 60 + 50 would already pass 100 and the event would be
        // sent here. The 40 that follow make 60 + 40 = 100, and the 400 after them must not log
        // the name again.
        diamonds.SubtractAmount(50);
        Assert.False(milestone.WasEventSent());
        diamonds.AddAmount(40);
        diamonds.AddAmount(400);

        Assert.Single(game.Logged("rich"));
    }

    [Fact]
    public void BreaksPurchasesAndTokensCountEachTimeAndTheOtherPhonesKindNever()
    {
        using var game = new TestGame().AtHome();
        var services = game.Get<Container>();
        // The threshold is 2 for all four, so one counted action of a kind must stay silent and
        // the second must report it.
        T Create<T>(string name) where T : class => services.Create<T>(name, 2, services.Create<MilestoneServices>());
        using var breaks = Create<AdsCountCustomEvent>("twice_breaks");
        using var purchases = Create<IAPCountCustomEvent>("twice_purchases");
        using var tokens = Create<HeroTokensInTransactionsCustomEvent>("twice_tokens");
        using var spending = Create<DiamondsOutTransactionsCustomEvent>("twice_spending");

        for (var round = 0; round < 2; round++)
        {
            // On the second round this proves that a cancelled purchase and the subtracted tokens
            // did not count. Either would have made two in the first round, beside the paid
            // purchase or the added tokens.
            Assert.Empty(game.Logged("twice"));
            game.Get<IAdsService>().ShowRewardedVideo(null, ERewardedVideoTag.Revive);
            game.World.Run(4);
            foreach (var choice in new[] { "cancel", "pay" })
            {
                game.Buy(Shopping.Diamonds, choice);
                game.World.Run(1);
            }
            game.Get<IHeroTokensService>().AddAmount(30);
            game.Get<IHeroTokensService>().SubtractAmount(10);
            game.Get<IDiamondsService>().SubtractAmount(10);
        }

        // The names stand in the order in which the second round completes them. The spending
        // event is absent although diamonds were spent twice.
        Assert.Equal(["twice_breaks", "twice_purchases", "twice_tokens"], game.Logged("twice").Each("name"));
    }

    [Fact]
    public void TheGuildIsReportedWhenItHasBeenLoaded()
    {
        using var game = new TestGame().AtHome(chaptersWon: 1);
        var member = Answering.As<IGuildMember>((_, _) => GuildRoleEnum.CoLeader);
        // The cast makes the whole conditional an object, so 18 stays an int. Without it 18 would
        // be widened to a long to match 900L.
        var details = Answering.As<IGuildDetails>((method, _) => method == "GetScore" ? 900L : (object)18);
        // The stub below captures the variable and not its value, so assigning it later is what
        // makes the guild appear loaded.
        IPlayerGuildHandler? handler = null;
        using var report = game.Get<Container>().Create<GuildSessionEvent>(
            Answering.As<ITutorialService>((_, _) => true),
            Answering.As<IGuildService>((method, _) => method switch { "HasGuild" => true, "GetPlayerGuildHandler" => handler, _ => null }),
            Answering.As<IGuildProgressionService>((method, _) =>
                method == "GetCurrentXp" ? 5L : new Dictionary<string, long> { ["me"] = 1200 }),
            Answering.As<IUserInfoService>((_, _) => Answering.As<IUserInfo>((_, _) => "me")));
        List<string> Reports() => game.Logged("guild_status_update").FindAll(line => line.At("context.guild_status") == "True")
            .Each("context.guild_rank", "context.guild_members", "context.player_xp_contributed");

        game.World.Run(1);
        // HasGuild is already true here, but with no handler there is nothing to report yet.
        Assert.Empty(Reports());
        handler = Answering.As<IPlayerGuildHandler>((method, _) => method == "GetPlayer" ? member : details);
        game.World.Run(1);

        Assert.Equal(["CoLeader 18 1200"], Reports());
    }
}
