/*
 * Deletes accounts and then searches the store itself for what is left. The first test sends each
 * route in turn while the same player is being deleted on a second server, holding both back with
 * a table lock so that they truly overlap, and then looks for the player's id in the tables. The
 * second reads the store's files for the player's words, since deleted rows can leave their text
 * behind in them.
 */
using System.Data.Common;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>Nothing is left of an account that is deleted, whatever its player was just doing.</summary>
public sealed class DeletionTests
{
    /// <summary>
    /// Each row reads like "storage_objects WHERE user_id", which fits behind FROM and needs only a
    /// value. A new table with one of these column names is searched without a change here.
    /// </summary>
    const string PlayersColumns = """
        SELECT table_name || ' WHERE ' || column_name FROM information_schema.columns
        WHERE table_schema = current_schema() AND column_name IN ('user_id', 'admin_id', 'recipient') AND table_name <> 'accounts'
        """;

    // Of connections that use one of the store's tables, since other tests run beside this one, or wait for their turn.
    const string WaitingCalls = """
        SELECT COUNT(DISTINCT pid) FROM pg_locks w WHERE NOT granted AND (locktype = 'advisory' OR EXISTS (
            SELECT 1 FROM pg_locks l JOIN pg_class c ON c.oid = l.relation
            WHERE l.pid = w.pid AND c.relnamespace = current_schema()::regnamespace))
        """;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task ACallInTheMomentOfTheDeletionLeavesNothingBehind(bool isInGuild)
    {
        Assert.SkipUnless(TestStore.IsShared, "In a file, calls take turns.");
        await using var server = new GuildServer(allowsDebugCalls: true, servers: 2);
        server.Clock.Now += TimeSpan.FromDays(1);
        var (oak, _) = await server.Found("ann");
        using var http = server.Host.NewHttpClient();
        using var otherHttp = server.OtherHost.NewHttpClient();
        var columns = TestStore.Column(server.StoreFolder, PlayersColumns);
        var tables = string.Join(", ", columns.Select(column => column.Split(' ')[0]).Distinct());
        var left = new List<string>();
        var calls = AnyCall.ToAll(server.Host, new(RouteTests.Plausible) { ["GuildId"] = oak });
        var delete = calls.Find(call => call.Route == "POST /v2/account/delete")!;
        // Testers' calls come last, because they end the rounds that others are about.
        foreach (var (index, call) in calls.OrderBy(call => call.Route.Contains("debug")).Index())
        {
            using var bob = server.Host.NewClient();
            var id = (await bob.AuthenticateDeviceAsync(new() { Account = new() { Id = $"device-of-bob-{index}" } })).UserId;
            // The request to join gives the deletion traces in the guild to remove as well.
            if (isInGuild) await bob.GuildSendJoinRequestAsync(new() { GuildId = oak });
            Task answer, deletion;
            // Both have begun before either can finish.
            using (var held = TestStore.Hold(server.StoreFolder, $"LOCK TABLE {tables} IN SHARE MODE"))
            {
                // A SHARE lock lets others read but not write, so the call runs up to its first
                // write to one of these tables and stops there.
                answer = call.Send(http, $"Bearer {bob.Session!.Token}");
                await UntilWaiting(held, answer);
                deletion = delete.Send(otherHttp, $"Bearer {bob.Session!.Token}");
                // Returns once as many connections wait as calls are unfinished. A call that only
                // reads has its answer by now and is not counted.
                await UntilWaiting(held, answer, deletion);
            }
            // Only after the lock is released, or both would wait for ever.
            await Task.WhenAll(answer, deletion);
            // Asks for all columns in one query, in which each row that is left yields a sentence
            // such as "PUT /v2/storage leaves storage_objects WHERE user_id".
            left.AddRange(TestStore.Column(server.StoreFolder, string.Join(" UNION ALL ", columns.Select(
                column => $"SELECT '{call.Route} leaves {column}' FROM {column} = '{id}'"))));
        }
        Assert.True(left.Count == 0, string.Join('\n', left));

        // Those that have an answer wait for nothing.
        static async Task UntilWaiting(DbConnection held, params Task[] calls)
        {
            while ((long)TestStore.Run(held, WaitingCalls)! < calls.Count(call => !call.IsCompleted)) await Task.Delay(2);
        }
    }

    [Fact]
    public async Task NothingOfADeletedPlayerCanBeReadInTheFiles()
    {
        await using var server = new GuildServer();
        var (oak, members) = await server.Found("ann", "bob-the-gone");
        var bob = members[1];
        await bob.LinkEmailAsync(new() { Email = "bob-the-gone@example.org", Password = "correct horse" });
        for (var i = 0; i < 50; i++)
        {
            server.Clock.Now += TimeSpan.FromMinutes(1);
            await bob.GuildChatSendMessageAsync(new() { GuildId = oak, Content = $"bob-the-gone {i}" });
            // Only 20 keys for 50 saves, so 30 of them replace an older text. The texts grow from
            // 13 characters to 12,753, which makes the store move them and leave old copies in
            // places that no row points to.
            var save = new WriteStorageObject { Collection = "PlayerData", Key = $"Words{i % 20}", Value = LongWords(i) };
            await bob.WriteStorageObjectsAsync(new() { Objects = [save] });
        }
        // Shows that the words can be found in the files at all; otherwise the last assertion
        // would prove nothing.
        Assert.Contains("bob-the-gone", TestStore.Read(server.StoreFolder));
        await bob.DeleteAccountAsync(new());
        Assert.DoesNotContain("bob-the-gone", TestStore.Read(server.StoreFolder));

        static string LongWords(int i) => $$"""{"words":"{{string.Concat(Enumerable.Repeat("bob-the-gone ", 1 + i * 20))}}"}""";
    }
}
