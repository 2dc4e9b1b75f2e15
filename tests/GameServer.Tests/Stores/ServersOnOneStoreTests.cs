/*
 * Sends calls at the same moment through two servers that share one database, so that only the
 * store can keep them in order. The first tests check limits and sums that go wrong when two
 * servers both read before either writes. The last two check that a save which fails or has to
 * wait doesn't hold up the saves of others. All of them need a shared database and are skipped
 * where the store is a file.
 */
using BackendHttp;
using static Brimvale.GameServer.Tests.GuildServer;

namespace Brimvale.GameServer.Tests;

/// <summary>Two servers that know nothing of each other, with the players spread over both.</summary>
public sealed class ServersOnOneStoreTests : IAsyncDisposable
{
    const string OnlyShared = "A file is for one server.";

    readonly GuildServer _servers = new(servers: 2);

    public ValueTask DisposeAsync() => _servers.DisposeAsync();

    [Fact(Skip = OnlyShared, SkipUnless = nameof(TestStore.IsShared), SkipType = typeof(TestStore))]
    public async Task AGuildTakesNoMoreThanItHasChairsFor()
    {
        var (oak, _) = await _servers.Found("ann");
        var others = await SignIn(8);
        // Ann has one of five chairs, so four of the eight get in, whichever they are. Servers
        // that counted the members each for themselves could let in more.
        var answers = await Task.WhenAll(others.Select(player => player.GuildSendJoinRequestAsync(new() { GuildId = oak })));
        Assert.Equal(4, answers.Count(answer => answer.Status == GuildSendJoinRequestStatus.SUCCESS));
        Assert.Equal(5, (await others[0].GuildGetAsync(new() { GuildId = oak })).Guild!.Members!.Count);
    }

    [Fact(Skip = OnlyShared, SkipUnless = nameof(TestStore.IsShared), SkipType = typeof(TestStore))]
    public async Task WhatMembersAddAtOnceAllCounts()
    {
        var (oak, members) = await _servers.Found("ann", "bob", "cid");
        // Thirty contributions of 3 make 90. If two servers read the same sum and each wrote its
        // own back, some would be lost.
        await Task.WhenAll(Enumerable.Range(0, 30).Select(number => members[number % 3].TolvatGuildQuestsContributeAsync(
            new() { InstanceId = Week, GuildId = oak, QuestId = "Kill", Amount = 3 })));
        var quests = (await members[0].TolvatGuildQuestsSyncAsync(new() { InstanceId = Week })).Data!.PlayerData!.Quests!;
        Assert.Equal(90, quests[0].Progress);
    }

    [Fact(Skip = OnlyShared, SkipUnless = nameof(TestStore.IsShared), SkipType = typeof(TestStore))]
    public async Task ADeviceThatSignsInEverywhereAtOnceHasOneAccount()
    {
        // Eight times the same device, of which all may find no account yet but only one may make
        // it.
        var sessions = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => _servers.SignIn("ann")));
        Assert.Single(sessions.Select(client => client.Session!.UserId).Distinct());
    }

    [Fact(Skip = OnlyShared, SkipUnless = nameof(TestStore.IsShared), SkipType = typeof(TestStore))]
    public async Task ASaveThatTheStoreRefusesHoldsBackNoOther()
    {
        var players = await SignIn(8);
        await Task.WhenAll(players.Select(player => Save(player, "first")));
        var last = players.ToDictionary(player => player, _ => "");
        for (var turn = 0; turn < 10; turn++)
        {
            // ConvertAll starts all eight saves before any is awaited, so the refused one is under
            // way together with the others. The assignment notes for each player what should be
            // found in the end.
            var saves = players.ConvertAll(player => Save(player, last[player] = player == players[3] ? "\0" : $"{turn}"));
            var refused = await Assert.ThrowsAsync<ApiResponseException>(() => saves[3]);
            Assert.Contains("can't be stored", refused.Message);
            // These must succeed although a save beside them was refused.
            await Task.WhenAll(saves.Where(save => save != saves[3]));
        }
        // None of the refused saves may have touched what was stored before them.
        last[players[3]] = "first";
        foreach (var player in players)
        {
            var found = await player.ReadStorageObjectsAsync(new() { ObjectIds = [new() { Collection = "PlayerData", Key = "Words" }] });
            Assert.Equal($$"""{"words":"{{last[player]}}"}""", found.Objects![0].Value);
        }
    }

    [Fact(Skip = OnlyShared, SkipUnless = nameof(TestStore.IsShared), SkipType = typeof(TestStore))]
    public async Task ASaveThatWaitsForItsRowHoldsBackNoOther()
    {
        var players = await SignIn(8);
        await Task.WhenAll(players.Select(player => Save(player, "first")));

        Task stuck;
        // Locks the one row that the stuck save has to change, from a connection that belongs to
        // neither server.
        using (TestStore.Hold(_servers.StoreFolder,
            $"SELECT 1 FROM storage_objects WHERE user_id = '{players[3].Session!.UserId}' FOR UPDATE"))
        {
            stuck = Save(players[3], "second");
            // Ten rounds of the seven others must finish while the lock is held. If a save had to
            // wait for the stuck one, this would never end.
            for (var turn = 0; turn < 10; turn++)
                await Task.WhenAll(players.Where(player => player != players[3]).Select(player => Save(player, $"{turn}")));
            // Shows that the save really was waiting all the while; otherwise the rounds would
            // prove nothing.
            Assert.False(stuck.IsCompleted);
        }
        // Only now that the lock is gone can the save finish, and it must then succeed.
        await stuck;
    }

    static Task Save(BackendHttpClient player, string words) => player.WriteStorageObjectsAsync(
        new() { Objects = [new() { Collection = "PlayerData", Key = "Words", Value = $$"""{"words":"{{words}}"}""" }] });

    /// <summary>
    /// Signs all in at once, each with a name of its own. WhenAll keeps their order, so an index
    /// means the same player throughout a test.
    /// </summary>
    async Task<List<BackendHttpClient>> SignIn(int count) =>
        [.. await Task.WhenAll(Enumerable.Range(0, count).Select(number => _servers.SignIn($"player {number}")))];
}
