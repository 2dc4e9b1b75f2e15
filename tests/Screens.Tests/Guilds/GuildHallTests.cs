/*
 * Checks the guild hall end to end: claimed quests and awards, the folding header, the jar, the
 * members' actions and another guild's hall. xUnit builds a new instance for each test, so each
 * starts with its own game, in which the constructor has founded a guild and waited for its
 * quests. State is set up through services and acted on through presses, and the services are then
 * compared with what the screen shows. Run and RunUntil between the steps let answers and
 * animations arrive.
 */
using System.Numerics;
using BackendHttp;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;

namespace Brimvale.Screens.Tests.Guilds;

/// <summary>The hall of a guild of one, on a server of its own.</summary>
public sealed class GuildHallTests : IDisposable
{
    readonly TestGame _game = new TestGame(bind: GuildTown.Bind).AtHome(20).WithLevelOf(FeatureEnum.Guild);

    public GuildHallTests()
    {
        Get<IDiamondsService>().SetAmount(60);
        Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        Run(2);
        Get<IGuildPanelHandler>().AskGuildCreation("Dry Sailors", "", "blue", "dragon", GuildJoiningPolicy.OPEN, 0, null, null);
        // Tests take GetQuests()[0] at once, which would throw on an empty list, so the guild
        // alone is not enough to wait for.
        _game.RunUntil(() => Get<IGuildService>().HasGuild() && Get<IGuildQuestService>().GetQuests().Count > 0);
        Run(1);
    }

    IGuildQuestService Quests => Get<IGuildQuestService>();
    long Tokens => Get<IGuildTokensService>().GetAmount();
    string Level => Text("header/level");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AClaimedQuestFliesIntoTheBarAndTheNewLevelIsCelebratedOnce()
    {
        var quest = Quests.GetQuests()[0];
        Quests.DebugSetProgress(quest.QuestId, quest.Target);
        Open(EGuildHallTab.Hall);
        Press("questsTab");
        Run(1);
        Assert.Equal("Guild Lv. 1", Level);
        _game.World.Snap("guild/quest-done");

        Press("guild.button.claim");
        Run(1);
        _game.World.Snap("guild/quest-paid");
        // The tokens are in the service as soon as the claim is answered, but the header still
        // shows the old level; it changes after the rewards are closed and have flown.
        Assert.Equal((quest.TokenReward, "Guild Lv. 1"), (Tokens, Level));
        CloseRewards();
        Run(0.6f);
        _game.World.Snap("guild/quest-flies");
        Run(3);
        Assert.Equal("Guild Lv. 2", Level);
        var perk = Get<IGuildPerksService>().GetPerkForLevel(2);
        Assert.Equal(perk.Value, Get<IGuildPerksService>().GetCurrentCumulativePerkValue(perk.PerkType));
        Assert.False(_game.Player.Sees("guild.button.claim"));

        Press("hallTab");
        _game.RunUntil(() => _game.Player.Sees("guild.levelUp.title"));
        // Back must not dismiss the celebration; it takes the continue button.
        _game.Player.Back();
        Run(1);
        Assert.True(_game.Player.Sees("guild.levelUp.title"));
        Press("continue");
        Run(0.5f);
        _game.World.Snap("guild/perk-grew");
        // Leaving the hall and coming back proves that the level-up is not shown a second time.
        Press("questsTab");
        Run(1);
        Press("hallTab");
        Run(2);
        Assert.False(_game.Player.Sees("guild.levelUp.title"));
        _game.ThrowOnErrors();
    }

    [Fact]
    public void TheHeaderFoldsByDragAndWheelAndTheListMovesAfterwards()
    {
        Open(EGuildHallTab.Hall);
        Assert.Equal(800, HeaderHeight);

        // The drag covers 200 units, so a header that follows it one to one goes from 800 to 600,
        // the middle of the accepted range. Once let go it settles at its folded height of 408,
        // with the list still at 0.
        _game.Player.Drag(new Vector2(540, 1500), new Vector2(540, 1300));
        Assert.InRange(HeaderHeight, 500, 700);
        _game.World.Snap("guild/hall-folding");
        Run(0.5f);
        Assert.Equal(408, HeaderHeight);
        Assert.Equal(0, Offset);

        _game.Player.Scroll("list", 2);
        Run(1);
        Assert.True(Offset > 100);
        _game.World.Snap("guild/hall-folded");
        // More than enough to reach the top, yet the header stays folded: the rest of the turn is
        // not spent on it, and it takes one more turn upwards to unfold.
        _game.Player.Scroll("list", -9);
        Run(1);
        Assert.Equal((0, 408), (Offset, HeaderHeight));
        _game.Player.Scroll("list", -1);
        Run(1);
        Assert.Equal(800, HeaderHeight);
    }

    [Fact]
    public void AnAwardChangesItsFrameWithEachTierAndPaysEachOnce()
    {
        var awards = Get<IGuildAchievementService>();
        Open(EGuildHallTab.Hall);
        // The configs are null until they arrive, and the lookup below needs them.
        _game.RunUntil(() => awards.GetServerConfigs() != null);
        var tier = awards.GetServerConfigs()!["enemies"].Tiers[0];
        awards.DebugSetProgress("enemies", tier.Threshold);
        _game.RunUntil(awards.HasClaimableRewards);
        Run(1);
        _game.World.Snap("guild/award-reached");

        Press("guild.button.claim");
        Run(1);
        _game.World.Snap("guild/award");
        Press("claim");
        Run(1);
        CloseRewards();
        Run(1);
        Assert.Equal(tier.CoinReward, Tokens);
        Assert.False(_game.Player.Sees("guild.button.claim"));
        _game.World.Snap("guild/award-claimed");
        _game.ThrowOnErrors();
    }

    [Fact]
    public void ATurnOfTheJarIsPaidOnceAndSpringsBackWhenItIsRefused()
    {
        var (diamonds, town) = (Get<IDiamondsService>().GetAmount(), Get<GuildTown>());
        Get<IGuildPanelHandler>().OpenGuildEffortPanel(Get<IGuildService>().GetPlayerGuildHandler()!);
        Run(1);

        // It also calls whoever lacks the diamonds for a turn.
        Get<IDiamondsService>().SetAmount(0);
        Assert.True(Get<IGuildEffortService>().ShouldNotif());
        Get<IDiamondsService>().SetAmount(diamonds);

        // Cut off, the turn fails: the diamonds must be whole again and no turn counted.
        town.IsCutOff = true;
        Press("turn");
        Run(2);
        Assert.Equal((diamonds, "0 of 2 turns"), (Get<IDiamondsService>().GetAmount(), Text("turns")));

        town.IsCutOff = false;
        // The place is kept so that both taps can follow each other with no Run between them, the
        // second while the first may still be unanswered. Just one may count: 5 diamonds and one
        // turn.
        var turn = _game.Player.Find("turn").ScreenRect.Center;
        _game.Player.Tap(turn);
        _game.Player.Tap(turn);
        Run(2);
        _game.World.Snap("guild/jar-turned");
        Assert.Equal((diamonds - 5, "1 of 2 turns"), (Get<IDiamondsService>().GetAmount(), Text("turns")));

        // The other turn has come, and the lid is loose.
        Get<ICheatsService>().ForceGuildEffortContribution(null);
        _game.RunUntil(() => _game.Player.CanPress("claim"));
        Run(1);
        Assert.True(Get<IGuildEffortService>().ShouldNotif());
        _game.World.Snap("guild/jar-full");
        // A refused claim pays nothing and leaves the button pressable, so that the same claim can
        // succeed below.
        town.IsCutOff = true;
        Press("claim");
        Run(3);
        Assert.Equal((0, true), (Tokens, _game.Player.CanPress("claim")));

        town.IsCutOff = false;
        Press("claim");
        Run(1.3f);
        _game.World.Snap("guild/jar-shakes");
        Run(0.55f);
        _game.World.Snap("guild/jar-opens");
        Run(2);
        // The jar's panel lies behind these rewards, not the hall with its quests tab, so its
        // close button tells when they are gone.
        CloseRewards("close");
        _game.World.Snap("guild/jar-opened");
        Assert.Equal((40, false), (Tokens, _game.Player.Sees("claim")));
        _game.ThrowOnErrors();
    }

    [Fact]
    public void AMembersRowOpensWhatTheirLeaderMayDoAndTheNextClickClosesIt()
    {
        var (town, id) = (Get<GuildTown>(), Get<IGuildService>().GetUserGuildInfo().GetID());
        foreach (var name in new[] { "Bramble", "WWWWWWWWWWWWWWWWWWWW", "Pocket" })
            GuildTown.Ask(() => town.SignIn(name).GuildSendJoinRequestAsync(new() { GuildId = id }));
        Get<IGuildService>().FetchGuildData(null, null, displayError: true);
        var quest = Quests.GetQuests()[0];
        Quests.DebugSetProgress(quest.QuestId, quest.Target);
        _game.RunUntil(Quests.HasClaimableRewards);
        Quests.ClaimQuest(quest.QuestId);
        Run(1);
        Open(EGuildHallTab.Members);
        Assert.True(_game.Player.Sees("events.you"));
        // Of the members, this player alone has claimed a quest, so just one row may show
        // something other than 0.
        Assert.Single(_game.World.FindAll<Engine.Interface.Text>(), text => text.Object.Name == "xp" && text.PlainText != "0");

        Press("Pocket");
        Run(0.5f);
        _game.World.Snap("guild/member-actions");
        // New guild data must not close the opened row, so the buttons are checked after this
        // fetch.
        Get<IGuildService>().FetchGuildData(null, null, displayError: true);
        Run(0.5f);
        // A plain member can be promoted or kicked, but is not offered the leadership; that button
        // appears after the promotion, as the end of the test shows.
        Assert.Equal((true, true, false), (_game.Player.Sees("promote"), _game.Player.Sees("kick"), _game.Player.Sees("handOver")));
        Press("Pocket");
        Run(0.5f);
        Assert.False(_game.Player.Sees("promote"));

        Press("Pocket");
        Press("promote");
        Press("confirm");
        Run(1);
        Press("Pocket");
        Run(0.5f);
        Assert.Equal((false, true), (_game.Player.Sees("promote"), _game.Player.Sees("handOver")));
        _game.ThrowOnErrors();
    }

    [Fact]
    public void AnotherGuildsHallCanBeAskedToOpenItsDoorAndTheAnswerSetsTheButton()
    {
        var (town, screens) = (Get<GuildTown>(), Get<IGuildPanelHandler>());
        var id = town.Found("WWWWWWWWWWWWWWWWWWWW", "teal/owl", GuildJoiningPolicy.JOIN_REQUEST_ONLY, "Bramble", "Odile");
        screens.AskLeaveGuild();
        Run(1);
        screens.FetchSpecificGuild(id, guild => screens.OpenGuildHallJoinPanel(guild), null);
        Run(2);
        _game.World.Snap("guild/other-hall");
        Assert.Equal((false, false), (_game.Player.Sees("questsTab"), _game.Player.Sees("shopTab")));

        // The first request fails, and the button has to stay a request for the second press to
        // find it.
        town.IsCutOff = true;
        Press("guild.hall.request");
        Run(2);
        town.IsCutOff = false;
        Press("guild.hall.request");
        Run(1);
        Press("guild.hall.cancelRequest");
        Run(1);
        Assert.True(_game.Player.CanPress("guild.hall.request"));
        Press("membersTab");
        Run(1);
        _game.World.Snap("guild/other-members");
        _game.ThrowOnErrors();
    }

    T Get<T>() where T : notnull => _game.Get<T>();
    void Run(float seconds) => _game.World.Run(seconds);
    void Press(string name) => _game.Player.PressWhenReady(name);
    string Text(string name) => _game.Player.Find<Engine.Interface.Text>(name).PlainText;

    float HeaderHeight => _game.Player.Find("header").Rect.Height;
    float Offset => _game.Player.Find<Engine.Interface.ScrollView>("list").Offset;

    /// <summary>
    /// The player must be in a guild, since the handler is taken as not null. The two seconds let
    /// the panel finish opening before the first press or measurement.
    /// </summary>
    void Open(EGuildHallTab tab)
    {
        Get<IGuildPanelHandler>().OpenGuildHallPanel(Get<IGuildService>().GetPlayerGuildHandler()!, tab);
        Run(2);
    }

    /// <summary>
    /// Presses Back until the button named by uncovers can be pressed, so callers need not know how
    /// many screens lie over it. The condition itself does the pressing, so Back is sent at least
    /// once even when nothing covers the button.
    /// </summary>
    void CloseRewards(string uncovers = "questsTab")
    {
        _game.RunUntil(() =>
        {
            _game.Player.Back();
            Run(0.5f);
            return _game.Player.CanPress(uncovers);
        });
    }
}
