/*
 * Checks who may do what in a guild, and what becomes of its members, leader, name and chat,
 * through the calls a game client sends to a running server. xUnit builds the class anew for each
 * test, so each test has its own GuildServer, store and clock, and starts on the same Monday noon.
 * A test founds a guild with Found, acts through the clients it gets back, turns the clock where
 * time matters and compares the answers. Roles turns a member list into one line of text and Home
 * fetches a player's own guild, so rank order and leadership can be compared as strings.
 */
using BackendHttp;

namespace Brimvale.GameServer.Tests;

public sealed class GuildMembershipTests : IAsyncDisposable
{
    readonly GuildServer _server = new();

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    // For the leader, a co-leader, a member and a stranger.
    [Theory]
    [InlineData("update", "SUCCESS SUCCESS FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED")]
    [InlineData("applications", "SUCCESS SUCCESS FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED")]
    [InlineData("accept", "SUCCESS SUCCESS FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED")]
    [InlineData("reject", "SUCCESS SUCCESS FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED")]
    [InlineData("kick member", "SUCCESS SUCCESS FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED")]
    [InlineData("kick leader", "FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED")]
    [InlineData("promote", "SUCCESS FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED FAILURE_NOT_ALLOWED")]
    [InlineData("chat", "SUCCESS SUCCESS SUCCESS FAILURE_NOT_ALLOWED")]
    [InlineData("feed", "SUCCESS SUCCESS SUCCESS FAILURE_NOT_ALLOWED")]
    [InlineData("jar", "True True True False")]
    [InlineData("quest", "OK OK OK NOT_IN_GUILD")]
    [InlineData("award", "True True True False")]
    public async Task EachRoleMayDoWhatIsItsOwn(string call, string outcomes)
    {
        List<string> seen = [];
        for (var role = 0; role < 4; role++)
        {
            // Each role gets a fresh guild, since a call that succeeds changes it: once the leader
            // has kicked a member, the co-leader could not kick the same one. Four of the five
            // chairs are taken, which leaves one for the applicant to be accepted into.
            var (id, members) = await _server.Found($"lead{role}", $"co{role}", $"member{role}", $"other{role}");
            var ids = members.ConvertAll(member => member.Session!.UserId);
            // Found seats everyone after the founder as a plain member, so the co-leader has to be
            // raised first. The fourth player stays a member and is the target of the kick and the
            // promotion.
            await members[0].GuildUpdatePlayerRoleAsync(new() { GuildId = id, UserId = ids[1], Role = "CO-LEADER" });
            var update = new GuildUpdateReq
            {
                GuildId = id,
                Name = "Oak",
                Logo = "red/oak",
                JoiningSettings = new() { Policy = GuildJoiningPolicy.JOIN_REQUEST_ONLY },
            };
            // Guilds from Found are open to everybody. Only under JOIN_REQUEST_ONLY does the
            // applicant's request wait to be listed, accepted or rejected; otherwise it would seat
            // the applicant at once.
            await members[0].GuildUpdateAsync(update);
            var applicant = await _server.SignIn($"applicant{role}");
            await applicant.GuildSendJoinRequestAsync(new() { GuildId = id });
            // Rounds 0 to 2 act as the leader, the co-leader and the member; round 3 acts as a
            // player outside the guild.
            var (caller, asker) = (role < 3 ? members[role] : await _server.SignIn("stranger"), applicant.Session!.UserId);
            // Statuses, results and booleans all become text, so that one theory can compare them.
            // The last arm takes whatever is not named above it, which among the rows is only
            // "award", so a misspelt row would silently run that call.
            seen.Add(call switch
            {
                "update" => $"{(await caller.GuildUpdateAsync(update)).Status}",
                "applications" => $"{(await caller.GuildGetJoinRequestsAsync(new() { GuildId = id })).Status}",
                "accept" => $"{(await caller.GuildAcceptJoinRequestAsync(new() { GuildId = id, UserId = asker })).Status}",
                "reject" => $"{(await caller.GuildRejectJoinRequestAsync(new() { GuildId = id, UserId = asker })).Status}",
                "kick member" => $"{(await caller.GuildKickPlayerAsync(new() { GuildId = id, UserId = ids[3] })).Status}",
                "kick leader" => $"{(await caller.GuildKickPlayerAsync(new() { GuildId = id, UserId = ids[0] })).Status}",
                "promote" => $"{(await caller.GuildUpdatePlayerRoleAsync(
                    new() { GuildId = id, UserId = ids[3], Role = "CO-LEADER" })).Status}",
                "chat" => $"{(await caller.GuildChatSendMessageAsync(new() { GuildId = id, Content = "Hi" })).Status}",
                "feed" => $"{(await caller.GuildFeedGetAsync(new() { GuildId = id })).Status}",
                "jar" => $"{(await caller.GuildEffortContributeAsync(new() { GuildId = id })).Success}",
                "quest" => $"{(await caller.TolvatGuildQuestsContributeAsync(
                    new() { GuildId = id, InstanceId = GuildServer.Week, QuestId = "Kill", Amount = 1 })).Result}",
                _ => $"{(await caller.TolvatGuildAchievementsContributeAsync(
                    new() { GuildId = id, ContainerId = GuildServer.Awards, AchievementId = "kills", Amount = 1 })).Success}",
            });
        }
        Assert.Equal(outcomes, string.Join(' ', seen));
    }

    [Fact]
    public async Task OfThoseWhoRaceForTheLastChairOneSits()
    {
        // Four of the five chairs are taken, and the six requests are sent without waiting for one
        // another. One must win and five must find the guild full, whatever their order.
        var (id, _) = await _server.Found("ann", "bob", "cid", "dot");
        var late = await Task.WhenAll(Enumerable.Range(0, 6).Select(number => _server.SignIn($"late{number}")));
        var answers = await Task.WhenAll(late.Select(player => player.GuildSendJoinRequestAsync(new() { GuildId = id })));
        Assert.Equal(1, answers.Count(answer => answer.Status == GuildSendJoinRequestStatus.SUCCESS));
        Assert.Equal(5, answers.Count(answer => answer.Status == GuildSendJoinRequestStatus.FAILURE_GUILD_FULL));
        // A refusal carries the guild as well, and none of the six answers may show a sixth
        // member.
        Assert.All(answers, answer => Assert.Equal(5, answer.Guild!.Members!.Count));
    }

    [Fact]
    public async Task TheLeadIsHandedOverInOneStepWhateverTheGameAsksNext()
    {
        var (id, members) = await _server.Found("ann", "bob");
        var (ann, bob) = (members[0].Session!.UserId, members[1].Session!.UserId);
        // Give speaks for ann throughout. As leader she cannot just step down; she has to name a
        // successor.
        Assert.Equal(GuildUpdatePlayerRoleStatus.FAILURE_NOT_ALLOWED, await Give(ann, "MEMBER"));
        Assert.Equal(GuildUpdatePlayerRoleStatus.SUCCESS, await Give(bob, "LEADER"));
        // Ann no longer leads here, yet asking for the role she now holds is answered with
        // SUCCESS. A game that sends the handover as two calls therefore sees no error, and the
        // feed below still holds a single ROLE_CHANGE.
        Assert.Equal(GuildUpdatePlayerRoleStatus.SUCCESS, await Give(ann, "CO-LEADER"));
        Assert.Equal(GuildUpdatePlayerRoleStatus.FAILURE_NOT_ALLOWED, await Give(ann, "LEADER"));
        Assert.Equal("1 bob LEADER, 2 ann CO-LEADER", Roles(await Home(members[0])));
        var feed = await members[0].GuildFeedGetAsync(new() { GuildId = id });
        Assert.Single(feed.Events!.Events!, line => line.Type == GuildSystemEventType.ROLE_CHANGE);

        async Task<GuildUpdatePlayerRoleStatus> Give(string userId, string role) =>
            (await members[0].GuildUpdatePlayerRoleAsync(new() { GuildId = id, UserId = userId, Role = role })).Status;
    }

    [Fact]
    public async Task ADeletedLeaderLeavesTheGuildToTheHighestInRankAndNoNameBehind()
    {
        var (id, members) = await _server.Found("ann", "bob");
        // Level 30 against bob's 20 puts cid ahead of him, although bob joined first.
        var cid = await _server.SignIn("cid", level: 30);
        await cid.GuildSendJoinRequestAsync(new() { GuildId = id });
        await members[0].GuildChatSendMessageAsync(new() { GuildId = id, Content = "Hi" });
        await members[0].DeleteAccountAsync(new());

        Assert.Equal("1 cid LEADER, 2 bob MEMBER", Roles(await Home(cid)));
        var feed = await cid.GuildFeedGetAsync(new() { GuildId = id });
        // Ann's message goes with her account, whereas the feed's events stay and only lose her
        // name.
        Assert.Empty(feed.ChatMessages!.Messages!);
        Assert.Equal(["", "bob", "cid", "", "cid"], feed.Events!.Events!.Select(line => line.DisplayName));

        // Merging bob's account into cid's takes bob out of the guild, so one person does not hold
        // two chairs.
        await cid.MergeAccountAsync(new() { FromAccountSessionToken = members[1].Session!.Token });
        Assert.Equal("1 cid LEADER", Roles(await Home(cid)));
        await cid.GuildLeaveAsync(new() { GuildId = id });
        // Cid was the last member, and a guild that nobody is left in can no longer be fetched.
        Assert.Null((await cid.GuildGetAsync(new() { GuildId = id })).Guild);
    }

    [Fact]
    public async Task WhomTheLeaderWasToldOfLeadsNextThoughAnotherHasBeenActiveSince()
    {
        var (id, members) = await _server.Found("ann", "bob", "cid");
        // All are level 20, so the one seen last comes first: cid signed in a second after bob.
        // This is also the list that ann, the leader, is shown.
        Assert.Equal("1 ann LEADER, 2 cid MEMBER, 3 bob MEMBER", Roles(await Home(members[0])));
        // Without this second bob's sync would not be later than cid's last one by much or at all,
        // and the order might not turn.
        _server.Clock.Now += TimeSpan.FromSeconds(1);
        Assert.Equal("1 ann LEADER, 2 bob MEMBER, 3 cid MEMBER", Roles(await Home(members[1])));
        await members[0].GuildLeaveAsync(new() { GuildId = id });
        // Cid leads although bob now ranks higher, because cid was second in the list ann last
        // received. Fetching the guild for ann again before she leaves would change the outcome.
        Assert.Equal("1 cid LEADER, 2 bob MEMBER", Roles(await Home(members[1])));
    }

    [Fact]
    public async Task WhoLeavesOrIsRemovedLosesTheGuildEverywhere()
    {
        var (id, members) = await _server.Found("ann", "bob");
        // Found names a guild after its founder, hence "ann".
        Assert.Equal("ann", await GuildShownOf(members[1]));
        await members[0].GuildKickPlayerAsync(new() { GuildId = id, UserId = members[1].Session!.UserId });
        Assert.Equal("", await GuildShownOf(members[1]));
        Assert.Null(await Home(members[1]));

        var barred = await members[1].GuildSendJoinRequestAsync(new() { GuildId = id });
        Assert.Equal(GuildSendJoinRequestStatus.FAILURE_PLAYER_BANNED, barred.Status);
        // The three days of kick_temp_ban_secs, in full, since the clock has not moved since the
        // kick.
        Assert.Equal(259_200, barred.Guild!.Details!.BanData!.SecsUntilBanEnd);
        // Exactly 259,200 seconds, so the ban must already be over at its last second. Bob signs
        // in again because his token has expired by then.
        _server.Clock.Now += TimeSpan.FromDays(3);
        var bob = await _server.SignIn("bob");
        Assert.Equal(GuildSendJoinRequestStatus.SUCCESS, (await bob.GuildSendJoinRequestAsync(new() { GuildId = id })).Status);

        async Task<string> GuildShownOf(BackendHttpClient player)
        {
            var answer = await members[0].GetPlayerProfilesAsync(new() { UserIds = [player.Session!.UserId] });
            return answer.PlayerProfiles!.Values.Single().GetGuildName();
        }
    }

    [Fact]
    public async Task ALeaderWhoStaysAwayIsReplacedByWhoIsAwake()
    {
        await _server.Found("ann", "bob", "cid");
        // Cid comes on day 8 and day 15. By then ann has been away longer than the 14
        // LeaderAbsentDays, while cid has just been seen. Bob stands above ann because Found let
        // him in a second after her.
        _server.Clock.Now += TimeSpan.FromDays(8);
        var cid = await _server.SignIn("cid");
        _server.Clock.Now += TimeSpan.FromDays(7);
        cid = await _server.SignIn("cid");
        Assert.Equal("1 cid LEADER, 2 bob MEMBER, 3 ann MEMBER", Roles(await Home(cid)));
    }

    /// <summary>
    /// The first name has six characters but only two letters, and min_name_length is 3. The logo
    /// with a newline at its end is there because a .NET pattern closed with $ would accept it.
    /// "Toadstool" shows that a bad word counts inside a longer word and in any case. Markup is not
    /// refused, and the name must come back as it was sent.
    /// </summary>
    [Theory]
    [InlineData("  ab\u202E ", "", "red/oak", GuildCreateStatus.FAILURE)]
    [InlineData("Oak", "", "../oak", GuildCreateStatus.FAILURE)]
    [InlineData("Oak", "", "red/oak\n", GuildCreateStatus.FAILURE)]
    [InlineData("Toadstool", "", "red/oak", GuildCreateStatus.FAILURE_CONTAINS_PROFANITY)]
    [InlineData("Oak", "A toad", "red/oak", GuildCreateStatus.FAILURE_CONTAINS_PROFANITY)]
    [InlineData("<b>Oak", "", "red/oak", GuildCreateStatus.SUCCESS)]
    public async Task AGuildIsFoundedUnderADecentName(string name, string motto, string logo, GuildCreateStatus status)
    {
        var ann = await _server.SignIn("ann");
        var answer = await ann.GuildCreateAsync(new() { Name = name, Description = motto, Logo = logo });
        Assert.Equal((status, status == GuildCreateStatus.SUCCESS ? name : null), (answer.Status, answer.Guild?.Details?.Info?.Name));
    }

    [Fact]
    public async Task GuildsAreFoundByIdThenByTheBeginningOfTheirName()
    {
        List<string> ids = [];
        foreach (var name in new[] { "Big%Oak", "Oakheart", "Elm" }) ids.Add((await _server.Found(name)).Id);
        var ann = await _server.SignIn("ann");
        // Both names contain the word, but the one that begins with it comes first.
        Assert.Equal("Oakheart, Big%Oak", await Search("oak"));
        // The percent sign is taken literally. As a wildcard it would match all three guilds.
        Assert.Equal("Big%Oak", await Search("%"));
        // An id is found in lower case too.
        Assert.Equal("Elm", await Search(ids[2].ToLowerInvariant()));
        Assert.Equal("", await Search(" "));

        var first = await ann.GuildGetSuggestionsAsync(new() { Limit = 2 });
        // The second page takes up the cursor of the first: two guilds, then the one that is left.
        var second = await ann.GuildGetSuggestionsAsync(new() { Limit = 2, Cursor = first.NextCursor });
        Assert.Equal((2, 1, ""), (first.Guilds!.Count, second.Guilds!.Count, second.NextCursor));
        var ranking = await ann.GuildLeaderboardGetAsync(new() { Pagination = new() { MaxRank = 100 } });
        Assert.Equal((3, 1), (ranking.GuildsCount, ranking.Guilds![0].Rank));

        async Task<string> Search(string words) => string.Join(
            ", ", (await ann.GuildSearchAsync(new() { Search = words, Limit = 25 })).Guilds!.Select(guild => guild.Details!.Info!.Name));
    }

    [Fact]
    public async Task TheFeedCountsPlacesFromTheNewestAndHoldsBackWhoHurries()
    {
        var (id, members) = await _server.Found("ann");
        foreach (var words in new[] { "one", "two", "a TOAD", "four" })
        {
            await members[0].GuildChatSendMessageAsync(new() { GuildId = id, Content = words });
            // Six seconds keep the loop inside the limit of two messages in ten seconds: when one
            // is sent, only the message before it is still that recent.
            _server.Clock.Now += TimeSpan.FromSeconds(6);
        }
        // KeptMessages is 3, so the first of the four is gone, but the others keep their numbers.
        Assert.Equal("2 two, 3 a ****, 4 four", await Read(0, 20));
        // The bounds are places counted from the newest, with the end left out, and not message
        // numbers. Place 0 is "four", so 1 to 2 gives only number 3.
        Assert.Equal("3 a ****", await Read(1, 2));

        await members[0].GuildChatSendMessageAsync(new() { GuildId = id, Content = "five" });
        var refused = await members[0].GuildChatSendMessageAsync(new() { GuildId = id, Content = "six" });
        // "four" was sent at second 18 and "five" at 24, which fills the burst. "four" falls out
        // of the ten seconds at 28, and 28 - 24 = 4.
        Assert.Equal((GuildChatSendMessageStatus.FAILURE_TOO_MANY_MESSAGES, 4), (refused.Status, refused.Messages!.SecsUntilChatAllowed));

        async Task<string> Read(int first, int end)
        {
            var page = await members[0].GuildFeedGetAsync(new() { GuildId = id, ChatPagination = new() { MinId = first, MaxId = end } });
            return string.Join(", ", page.ChatMessages!.Messages!.Select(message => $"{message.Id} {message.Content}"));
        }
    }

    static string Roles(Guild? guild) =>
        string.Join(", ", guild!.Members!.Select(member => $"{member.Rank} {member.Profile!.DisplayName} {member.Role}"));

    /// <summary>
    /// The sync counts as a sign of life and can move the caller up among members of equal level,
    /// so calling this is not a mere look.
    /// </summary>
    static async Task<Guild?> Home(BackendHttpClient player) => (await player.GuildSyncAsync(new())).Guild;
}
