/*
 * Brings a server to the end of some room and checks that it refuses only what it must: an
 * account's share of the store, the memory for requests and answers under way, a store that takes
 * no writes, and a database file with damaged pages. Each test starts a host on its own temporary
 * folder, signs players in and saves documents through Save, which gives back the status. Several
 * tests reach past the server into the store or the file to bring about a state that no call
 * could.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>Accounts, disks and files that have no more room, or were damaged.</summary>
public sealed class RoomTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task AnAccountIsFullButGoesOnSavingWhatIsSmall()
    {
        await using var host = TestStore.Start(new(_folder.Path, "key"));
        using var ann = await SignIn(host);
        // Side by side, too
        var large = await Task.WhenAll(Enumerable.Range(0, 12).Select(n => Save(ann, $"Large{n}", 1_000_000)));
        // Four documents of a million characters fit. Which four is left to chance, as the twelve
        // saves race, but their number must not depend on it.
        Assert.Equal((4, 8), (large.Count(status => status == 200), large.Count(status => status == ApiResponseException.AccountIsFull)));
        // The 252 small ones bring the account to 256 documents. The next is refused for their
        // number, however small it is.
        for (var n = 4; n < 256; n++) Assert.Equal(200, await Save(ann, $"Small{n}", 100));
        Assert.Equal(ApiResponseException.AccountIsFull, await Save(ann, "Small256", 100));
        // Replaces a document that exists, so the number stays the same and only the length
        // counts.
        Assert.Equal(200, await Save(ann, "Small4", 16_000));

        // Whoever had more before there was a limit may still make it less.
        TestStore.Run(_folder.Path, "UPDATE storage_objects SET content = content || content || content WHERE object_key LIKE 'Large%'");
        // Asks the store, because the race above decided which of the large ones exist.
        var stored = (string)TestStore.Run(_folder.Path, "SELECT object_key FROM storage_objects WHERE object_key LIKE 'Large%'")!;
        // The documents now hold about 3,000,000 characters each, far more than the limit in all.
        // 2,000,000 is less than before and passes; 2,100,000 is then more than what is stored and
        // does not.
        Assert.Equal(200, await Save(ann, stored, 2_000_000));
        Assert.Equal(ApiResponseException.AccountIsFull, await Save(ann, stored, 2_100_000));
    }

    [Fact]
    public async Task SlowLinesKeepNobodyElseWaiting()
    {
        await using var host = TestStore.Start(new(_folder.Path, "key"));
        using var slow = await SignIn(host, "the-device-of-eve");
        using var ann = await SignIn(host);
        var lines = new List<TcpClient>();
        for (var n = 0; n < 50; n++)
        {
            lines.Add(new TcpClient(host.Address.Host, host.Address.Port));
            // Promises 1,000,000 bytes but sends 200,000, so the server goes on waiting for the
            // rest on each of the 50 lines.
            var half = $"PUT /v2/storage HTTP/1.1\r\nHost: x\r\nAuthorization: Bearer {slow.Session!.Token}\r\n"
                + $"Content-Length: 1000000\r\n\r\n{new string(' ', 200_000)}";
            await lines[n].GetStream().WriteAsync(Encoding.ASCII.GetBytes(half));
        }
        // Must succeed while all the lines are still open, so they are closed only afterwards.
        Assert.Equal(200, await Save(ann, "Large", 1_000_000));
        lines.ForEach(line => line.Dispose());
    }

    [Fact]
    public async Task AnswersThatNobodyReadsKeepNobodyElseWaiting()
    {
        // So many fill all the room that there is for answers on their way.
        const int strangers = 18, answersOfEach = 2;
        await using var host = TestStore.Start(new(_folder.Path, "key"));
        using var ann = await SignIn(host);
        Assert.Equal(200, await Save(ann, "Large", 100_000));
        var lines = new List<TcpClient>();
        for (var n = 0; n < strangers; n++)
        {
            using var eve = await SignIn(host, $"the-device-of-eve-{n}");
            // Each stranger has two answers of 4 MB under way, which makes 36 answers and about
            // 144 MB.
            Assert.Equal(200, await Save(eve, "Large", 4_000_000));
            const string names = """{"object_ids":[{"collection":"PlayerData","key":"Large"}]}""";
            // The names are plain ASCII, so their length in characters is the length in bytes that
            // the header needs.
            var question = $"POST /v2/storage HTTP/1.1\r\nHost: x\r\nAuthorization: Bearer {eve.Session!.Token}\r\n"
                + $"Content-Length: {names.Length}\r\n\r\n{names}";
            for (var i = 0; i < answersOfEach; i++)
            {
                // With so small a buffer on this side, nearly all of an answer stays with the
                // server for as long as nobody reads it.
                lines.Add(new TcpClient { ReceiveBufferSize = 4096 });
                await lines[^1].ConnectAsync(host.Address.Host, host.Address.Port);
                await lines[^1].GetStream().WriteAsync(Encoding.ASCII.GetBytes(question));
                // The answer has begun.
                await lines[^1].GetStream().ReadExactlyAsync(new byte[12]);
            }
        }
        var answer = await ann.ReadStorageObjectsAsync(new() { ObjectIds = [new() { Collection = "PlayerData", Key = "Large" }] });
        Assert.Single(answer.Objects!);
        lines.ForEach(line => line.Dispose());
    }

    [Fact]
    public async Task AStoreThatCannotBeWrittenIsNotReady()
    {
        Assert.SkipWhen(TestStore.IsShared, "The database's disk is not the server's.");
        var log = new List<string>();
        await using var host = TestStore.Start(new(_folder.Path, "key") { Log = log.Add });
        using var ann = await SignIn(host);
        using var http = host.NewHttpClient();
        // Lets inserts into the settings fail as a full disk would, while reading still works. A
        // check that only reads would therefore call this store ready.
        TestStore.Run(_folder.Path, "CREATE TRIGGER full BEFORE INSERT ON settings BEGIN SELECT RAISE(FAIL, 'full'); END");
        Assert.Equal(HttpStatusCode.ServiceUnavailable, (await http.GetAsync("/readiness")).StatusCode);
        Assert.Contains("full", Assert.Single(log));
    }

    [Fact]
    public async Task WhatCanBeReadOfADamagedFileIsKept()
    {
        Assert.SkipWhen(TestStore.IsShared, "A database mends itself.");
        // The block ends the host before the file is read and changed, so that no open server
        // writes over the damage.
        await using (var host = TestStore.Start(new(_folder.Path, "key")))
        {
            using var ann = await SignIn(host);
            for (var n = 0; n < 100; n++) Assert.Equal(200, await Save(ann, $"Document{n:000}", 3000));
            Assert.Equal(200, await Save(ann, "Long", 20_000));
        }
        var file = Path.Combine(_folder.Path, "server.db");
        var pages = File.ReadAllBytes(file);
        // The pages in the middle of the documents, and the settings'
        foreach (var text in new[] { "Document049", "Document050", "token_secret" })
        {
            // Dividing and multiplying by 4096 rounds down to the start of a page: a text at
            // 10,000 lies in the page at 8192.
            var at = pages.AsSpan().IndexOf(Encoding.UTF8.GetBytes(text)) / 4096 * 4096;
            pages.AsSpan(at, 4096).Fill(0xFF);
        }
        // Another text in the middle of the long document, whose chain of pages still holds
        var middle = pages.AsSpan().IndexOf(Encoding.UTF8.GetBytes(new string('x', 4092))) / 4096 * 4096;
        // The first 4 bytes of such a page hold the number of the next and are kept. The database
        // finds nothing wrong with the chain; only the text, now full of quotation marks, is no
        // longer JSON.
        pages.AsSpan(middle + 4, 4092).Fill((byte)'"');
        File.WriteAllBytes(file, pages);

        var log = new List<string>();
        // The first start mends the file and the second must find nothing more to mend. That is
        // why there may be one line in the log and one damaged copy after both.
        for (var start = 1; start <= 2; start++)
        {
            await using var host = TestStore.Start(new(_folder.Path, "key") { Log = log.Add });
            using var ann = await SignIn(host);
            // The account outlives the loss of the settings' page, so the device finds it again
            // instead of getting a new one.
            Assert.False(ann.Session!.Created);
            var kept = (long)TestStore.Run(_folder.Path, "SELECT COUNT(*) FROM storage_objects")!;
            // Of the 101 documents, the long one and those on the two damaged pages are gone. The
            // range leaves open how many shared these pages.
            Assert.InRange(kept, 90, 99);
            // It could still be read, but with a wrong text, so it must go entirely.
            Assert.Equal(0L, TestStore.Run(_folder.Path, "SELECT COUNT(*) FROM storage_objects WHERE object_key = 'Long'"));
            Assert.Equal(200, await Save(ann, "Document099", 10));
        }
        Assert.Contains("could be read", Assert.Single(log));
        Assert.Single(Directory.GetFiles(_folder.Path, "server.db.damaged-*"), name => !name.EndsWith("-wal") && !name.EndsWith("-shm"));
    }

    /// <summary>
    /// Gives back the status instead of throwing, so that refusals can be counted and compared.
    /// Other failures still end the test. The value is 8 characters longer than the length given,
    /// for the JSON around it.
    /// </summary>
    static async Task<int> Save(BackendHttpClient client, string key, int length)
    {
        try
        {
            var save = new WriteStorageObject { Collection = "PlayerData", Key = key, Value = $$"""{"n":"{{new string('x', length)}}"}""" };
            await client.WriteStorageObjectsAsync(new() { Objects = [save] });
            return 200;
        }
        catch (ApiResponseException refusal)
        {
            return refusal.StatusCode;
        }
    }

    static async Task<BackendHttpClient> SignIn(GameServerHost host, string device = "the-device-of-ann")
    {
        var client = host.NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = device } });
        return client;
    }
}
