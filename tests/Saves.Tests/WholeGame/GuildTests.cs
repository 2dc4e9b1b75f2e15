/*
 * Lets one or two whole games found, search, join, lead and leave guilds on a real server, and
 * checks both what the server decides and what the game still knows without it. Calls go through
 * Asked, which turns a pair of callbacks into a bool by stepping the player's world until one of
 * them comes. News caused by another player arrives only when a game fetches, so tests call Synced
 * or poll the feed with Until before they look. The server and its folder are made for each test
 * and disposed of in that order.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Whole games whose players share guilds on the real server.</summary>
public sealed class GuildTests : IAsyncDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly GameServerHost _server;

    public GuildTests() => _server = GameServerHost.Start(new(_folder.Path, "key") { LiveFolder = ContentFolder.Locate().PathOf("live") });

    [Fact]
    public void AFounderIsRankedAndKnowsTheGuildAfterARestartBeforeAnyAnswer()
    {
        using var ann = new Machine(_server).Start(chaptersWon: 1);
        Assert.True(Found(ann, "Oak", GuildJoiningPolicy.OPEN));
        Assert.True(Asked(ann, ann.Get<IGuildExplorerService>().FetchGuildLeaderboard));
        var first = Assert.Single(ann.Get<IGuildExplorerService>().GetGuildLeaderboard());
        Assert.Equal(("Oak", 1), (first.GetGuildSummary().GetDetails().GetGuildInfo().GetName(), first.GetRank()));
        // Whoever has a guild can't found another: the call fails and the player stays in Oak.
        Assert.False(Found(ann, "Elm", GuildJoiningPolicy.OPEN));
        Assert.Equal("Oak", ann.Get<IGuildService>().GetUserGuildInfo().GetName());

        ann.Line.State = ELine.Gone;
        // Starts without a server, so name and icon can come only from what the game saved.
        // Nothing is stepped or awaited before they are read, and no complaint about the server
        // may be on screen.
        ann.Start();
        var known = ann.Get<IGuildService>().GetUserGuildInfo();
        Assert.Equal(("Oak", "owl"), (known.GetName(), known.GetMainIconID()));
        Assert.DoesNotContain("The server doesn't answer.", ann.Game.Player.VisibleTexts);
        ann.Game.ThrowOnErrors();
    }

    [Fact]
    public void TwoPlayersApplyTalkHandOverAndPart()
    {
        using var ann = new Machine(_server).Start(chaptersWon: 1);
        using var bob = new Machine(_server).Start(chaptersWon: 1);
        Assert.True(Found(ann, "Oak & Co", GuildJoiningPolicy.JOIN_REQUEST_ONLY));

        // Bob finds it, applies, takes that back, and applies again.
        var search = bob.Get<IGuildExplorerService>();
        // The search is in lower case and holds only part of the name, yet finds "Oak & Co".
        Assert.True(Asked(bob, (done, failed) => search.FetchGuildSearch("oak", done, failed)));
        var id = Assert.Single(search.GetSearchedGuilds()).GetID();
        Assert.True(Asked(bob, (done, failed) => bob.Get<IGuildService>().JoinGuild(id, false, done, failed)));
        Assert.True(Asked(bob, (done, failed) => search.CancelJoinRequest(id, done, failed)));
        Assert.Empty(search.GetJoinedRequests());
        Assert.True(Asked(bob, (done, failed) => bob.Get<IGuildService>().JoinGuild(id, false, done, failed)));
        // With JOIN_REQUEST_ONLY a successful JoinGuild only files an application; Bob has no
        // guild until Ann accepts.
        Assert.False(bob.Get<IGuildService>().HasGuild());

        var feed = ann.Get<IGuildFeedService>();
        // The request reaches Ann's game through her feed, and its profile gives the id that
        // accepting needs.
        Until(ann, () => feed.FetchFeed(false), () => feed.GetGuildJoinRequests().Count == 1);
        var bobsId = feed.GetGuildJoinRequests()[0].GetProfile().GetUserInfo().UserID;
        Assert.True(Asked(ann, (done, failed) => Own(ann).GetManagementHandler().AcceptJoinRequest(bobsId, done, failed)));
        Assert.Empty(feed.GetGuildJoinRequests());
        // Bob's game isn't told by Ann's call; it learns of its membership by fetching.
        Assert.True(Synced(bob));

        // Two messages in one second both arrive, in order.
        Assert.True(Asked(ann, (done, failed) => feed.SendChatMessage("<size=200>hello", done, failed)));
        Assert.True(Asked(ann, (done, failed) => feed.SendChatMessage("anyone?", done, failed)));
        var heard = bob.Get<IGuildFeedService>();
        Until(bob, () => heard.FetchFeed(false), () => Words(heard).Count == 2);
        Assert.Equal(["<size=200>hello", "anyone?"], Words(heard));

        // The lead goes over in two calls, the second of them by somebody who no longer leads.
        var annsId = ann.Get<IUserInfoService>().GetPlayerUserInfo().UserID;
        Assert.True(Asked(ann, (done, failed) => Own(ann).GetManagementHandler().GiveUpLeadTo(bobsId, annsId, done, failed)));
        // Handing over the lead makes Ann a co-leader rather than a plain member, which the
        // refused kick below relies on.
        Assert.True(Own(ann).PlayerIsCoLeader());
        Assert.True(Synced(bob));
        Assert.True(Own(bob).PlayerIsLeader());
        Assert.Equal(annsId, Own(bob).FindNextLeader()!.GetProfile().GetUserInfo().UserID);

        // What a co-leader may not do changes nothing.
        Assert.False(Asked(ann, (done, failed) => Own(ann).GetManagementHandler().KickUser(bobsId, done, failed)));
        Assert.True(ann.Get<IGuildService>().HasGuild());

        Assert.True(Asked(bob, (done, failed) => Own(bob).GetManagementHandler().KickUser(annsId, done, failed)));
        // Ann learns that she was removed from a feed fetch. Her handler and chat must go with the
        // guild.
        Until(ann, () => feed.FetchFeed(false), () => !ann.Get<IGuildService>().HasGuild());
        Assert.Null(ann.Get<IGuildService>().GetPlayerGuildHandler());
        Assert.Empty(feed.GetChatMessageDatas(includeJoinRequests: true));
        // The same application worked for Bob, but a player who was kicked is turned down.
        Assert.False(Asked(ann, (done, failed) => ann.Get<IGuildService>().JoinGuild(id, false, done, failed)));

        // Bob is the last member and the leader, and may still leave.
        Assert.True(Asked(bob, bob.Get<IGuildService>().LeaveGuild));
        Assert.False(bob.Get<IGuildService>().HasGuild());
        ann.Game.ThrowOnErrors();
        bob.Game.ThrowOnErrors();
    }

    [Fact]
    public void WithoutTheServerNothingIsLost()
    {
        using var ann = new Machine(_server).Start(chaptersWon: 1);
        Assert.True(Found(ann, "Oak", GuildJoiningPolicy.OPEN));

        ann.Line.State = ELine.Gone;
        Assert.False(Synced(ann));
        Assert.False(Asked(ann, ann.Get<IGuildService>().LeaveGuild));
        Assert.False(Asked(ann, (done, failed) => ann.Get<IGuildFeedService>().SendChatMessage("hello?", done, failed)));
        // Neither the failed fetch nor the failed leave may clear the guild that the game holds.
        Assert.Equal("Oak", Own(ann).GetGuildDetails().GetGuildInfo().GetName());
    }

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    /// <summary>
    /// Throws no helpful error without a guild: call it only when the player has one, and after a
    /// sync if another player caused it.
    /// </summary>
    static IPlayerGuildHandler Own(Machine player) => player.Get<IGuildService>().GetPlayerGuildHandler()!;

    /// <summary>
    /// Keeps the order of the feed and drops entries that aren't chat messages, such as join
    /// requests.
    /// </summary>
    static List<string> Words(IGuildFeedService feed) =>
        [.. feed.GetChatMessageDatas(includeJoinRequests: true).Select(entry => entry.GetMessageObject()).OfType<IGuildChatMessage>()
            .Select(message => message.GetContent())];

    static bool Found(Machine player, string name, GuildJoiningPolicy policy) =>
        Asked(player, (done, failed) => player.Get<IGuildService>().CreateGuild(name, "We try.", "teal", "owl", policy, 0, done, failed));

    /// <summary>
    /// Fetches the guild without showing an error, so a failure is seen only in the result.
    /// </summary>
    static bool Synced(Machine player) =>
        Asked(player, (done, failed) => player.Get<IGuildService>().FetchGuildData(done, failed, displayError: false));

    /// <summary>Makes a call and answers whether it succeeded.</summary>
    static bool Asked(Machine player, Action<Action, Action> call)
    {
        // Null means that no callback has come yet, which keeps waiting apart from failure: the
        // loop ends on true or false, and only true counts as success.
        bool? outcome = null;
        player.Game.World.MakeCurrent();
        call(() => outcome = true, () => outcome = false);
        player.Until(() => outcome != null, stepSeconds: 0.01f);
        return outcome == true;
    }

    /// <summary>
    /// Asks once and then only steps the world. The condition must come true from that one request
    /// or from what the game does by itself.
    /// </summary>
    static void Until(Machine player, Action ask, Func<bool> condition)
    {
        player.Game.World.MakeCurrent();
        ask();
        player.Until(condition, stepSeconds: 0.01f);
    }
}
