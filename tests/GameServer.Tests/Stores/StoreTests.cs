/*
 * Tests the server's store from two sides: through a signed-in client, as a game would use it, and
 * by SQL run directly on the same data. One test lets a server start on an older database, one
 * fills a ranking by SQL and asks the server for places, and one writes through the server and
 * searches by SQL. SignIn gives each of them its player, and TestStore decides whether the data
 * lies in SQLite or PostgreSQL.
 */
using BackendHttp;
using Microsoft.Data.Sqlite;

namespace Brimvale.GameServer.Tests;

public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test, so no test meets the store of another.
    /// </summary>
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task AStoreFromBeforeThereWereVersionsIsBroughtUpToDate()
    {
        Assert.SkipWhen(TestStore.IsShared, "There were only files.");
        // Without pooling the file is really closed at the end of this block, before the first
        // server opens it.
        using (var old = new SqliteConnection($"Data Source={Path.Combine(_folder.Path, "server.db")};Pooling=False"))
        {
            old.Open();
            using var command = old.CreateCommand();
            command.CommandText = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Stores", "before-versions.sql"));
            command.ExecuteNonQuery();
            var badge = $"\"badge_ids\":[\"{new string('x', 60_000)}\"]";
            // Puts a badge list of some 60,000 characters in front of the display name. The name
            // and guild must survive the update, while BadgeIds is expected to come back null.
            command.CommandText = $"UPDATE accounts SET content = replace(content, '\"display_name\"', '{badge},\"display_name\"')";
            command.ExecuteNonQuery();
        }
        // The second start finds nothing left to do.
        for (var start = 1; start <= 2; start++)
        {
            // The host is disposed at the end of each round, so the second round reads what the
            // first one left on disk.
            await using var host = TestStore.Start(new(_folder.Path, "key"));
            using var ann = await SignIn(host, "the-device-of-ann");
            Assert.False(ann.Session!.Created);
            var document = new ReadStorageObjectId { Collection = "PlayerData", Key = "Gear" };
            var documents = (await ann.ReadStorageObjectsAsync(new() { ObjectIds = [document] })).Objects!;
            Assert.Equal("""{"n":1}""", Assert.Single(documents).Value);
            var profile = (await ann.GetPlayerProfileAsync(new())).PlayerProfile!;
            Assert.Equal(("Ann", "Oaks", null), (profile.DisplayName, profile.Guild!.Name, profile.BadgeIds));
            await ann.WriteLeaderboardRecordAsync(new() { LeaderboardId = "blue_stars_global", Score = 13 });
        }
    }

    [Fact]
    public async Task PlacesAreRightFarDownALongRanking()
    {
        await using var host = TestStore.Start(new(_folder.Path, "key"));
        using var ann = await SignIn(host, "the-device-of-ann");

        // Two of every score from 1 to 2,500
        TestStore.Run(_folder.Path, """
            WITH RECURSIVE s(i) AS (SELECT 2 UNION ALL SELECT i + 1 FROM s WHERE i < 5001)
            INSERT INTO scores (board, user_id, score, written) SELECT 'blue_stars_global', 'player ' || i, i / 2, i FROM s
            """);
        // The SQL halves i as an integer, so 2 and 3 give score 1, and 5000 and 5001 give 2500. A
        // score s therefore has 2 * (2500 - s) rows above it and rank 2 * (2500 - s) + 1: for 2000
        // that is 1001.
        foreach (var (score, rank) in new[] { (2500, 1), (2499, 3), (2000, 1001), (1999, 1003), (1500, 2001), (3, 4995) })
        {
            var found = (await ann.ListLeaderboardRecordsByScoreAsync(
                new() { LeaderboardId = "blue_stars_global", MinScore = score - 1, MaxScore = score, Limit = 3 })).Records!;
            // Four rows lie in the range and the limit cuts the last. Equal scores share a rank,
            // and the next score skips one, hence rank + 2.
            Assert.Equal([(score, rank), (score, rank), (score - 1, rank + 2)], found.Select(row => ((int)row.Score, (int)row.Rank)));
            var own = await ann.WriteLeaderboardRecordAsync(new() { LeaderboardId = "blue_stars_global", Score = score });
            Assert.Equal(rank, own.Rank);
            // Moves her below all the generated scores again; left where she was, she would push
            // the next, lower score down by one place.
            await ann.WriteLeaderboardRecordAsync(new() { LeaderboardId = "blue_stars_global", Score = 0 });
        }
    }

    [Fact]
    public async Task AnOperatorFindsAPlayerByAnyName()
    {
        await using var host = TestStore.Start(new(_folder.Path, "key"));
        using var ann = await SignIn(host, "the-device-of-ann");
        await ann.UpdatePlayerProfileAsync(new() { DisplayName = "Mal😀\"lory", AvatarId = "f\0ox", CountryCode = "nl" });

        // Each database has its own way into JSON. The cast to jsonb also fails on an escaped NUL,
        // so the avatar's must not be stored in that form.
        var name = TestStore.IsShared ? "content::jsonb #>> '{Profile,display_name}'" : "json_extract(content, '$.Profile.display_name')";
        Assert.Equal(ann.Session!.UserId, TestStore.Run(_folder.Path, $"SELECT user_id FROM accounts WHERE {name} = 'Mal😀\"lory'"));
    }

    static async Task<BackendHttpClient> SignIn(GameServerHost host, string device)
    {
        var client = host.NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = device } });
        return client;
    }
}
