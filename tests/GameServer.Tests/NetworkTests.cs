/*
 * Covers certificates, packed answers, limits by caller address and a database that can't be
 * reached. Each test derives its settings from Settings, starts a host of its own and mostly sends
 * plain HTTP requests, because it has to set headers or read statuses that the typed client hides.
 * Callers are told apart by X-Forwarded-For, since all requests really come from this machine.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>What a server needs beyond its own machine.</summary>
public sealed class NetworkTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task TheClientSpeaksOnlyToACertificateThatItCanCheck()
    {
        // The file must exist before the host starts with its path.
        var first = WriteCertificate();
        await using var host = TestStore.Start(Settings with { Certificate = Path.Combine(_folder.Path, "server.pem") });
        await host.Started;
        using var client = host.NewClient();
        // The certificate is self-signed, so the game's client has to break off during the
        // handshake.
        var failure = await Assert.ThrowsAsync<HttpRequestException>(client.VersionAsync);
        Assert.Equal(HttpRequestError.SecureConnectionError, failure.HttpRequestError);

        Assert.Equal(first, await ShownBy(host));
        // Arguments are evaluated from left to right: the new certificate is written first, then
        // the running host must show it without a restart.
        Assert.Equal(WriteCertificate(), await ShownBy(host));
        File.WriteAllText(Path.Combine(_folder.Path, "server.pem"), "half a fi");
        // ShownBy needs a finished handshake, so with a half-written file the host must still have
        // a certificate to show, and not the first one.
        Assert.NotEqual(first, await ShownBy(host));
    }

    [Fact]
    public async Task SavesComePackedButNothingOfAnAccount()
    {
        await using var host = TestStore.Start(Settings);
        using var client = host.NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = "device-of-ann" } });
        var save = $$"""{"x":"{{new string('x', 100_000)}}"}""";
        await client.WriteStorageObjectsAsync(new() { Objects = [new() { Collection = "PlayerData", Key = "GearData", Value = save }] });
        using var http = host.NewHttpClient();
        http.DefaultRequestHeaders.Authorization = new("Bearer", client.Session!.Token);
        // Both packings are offered, and the server is expected to pick gzip.
        http.DefaultRequestHeaders.AcceptEncoding.ParseAdd("gzip, br");

        const string ids = """{"object_ids":[{"collection":"PlayerData","key":"GearData"}]}""";
        var saves = await http.PostAsync("/v2/storage", new StringContent(ids));
        Assert.Equal(["gzip"], saves.Content.Headers.ContentEncoding);
        // 100,000 equal letters shrink to under 5,000 bytes, which shows that the body really is
        // packed and not just labelled.
        Assert.InRange(saves.Content.Headers.ContentLength!.Value, 1, 5_000);
        var read = await client.ReadStorageObjectsAsync(new() { ObjectIds = [new() { Collection = "PlayerData", Key = "GearData" }] });
        Assert.Equal(save, read.Objects![0].Value);

        var account = new HttpResponseMessage();
        // Forty linked ids of over 120 characters make the account answer about 5,000 bytes or
        // more. Such repetitive text would be far smaller if packed, so the lower bound below
        // proves it was sent plain.
        for (var i = 0; i < 40; i++) account = await http.PutAsync($"/v2/account/associate_zarnok_id/{i}{new string('x', 120)}", null);
        Assert.InRange(account.Content.Headers.ContentLength!.Value, 5_000, 50_000);
        Assert.Empty(account.Content.Headers.ContentEncoding);
    }

    [Fact]
    public async Task AnAddressSignsInOnlySoOften()
    {
        // The header is read from its end: the listed proxy is skipped and the entry before it is
        // the caller. Were the first entry counted, all seven requests would share one limit.
        await using var host = TestStore.Start(Settings with { SignInsAMinute = 2, Proxies = [IPAddress.Parse("10.0.0.1")] });
        using var http = host.NewHttpClient();
        http.DefaultRequestHeaders.Authorization = AuthenticationHeaderValue.Parse("Basic a2V5Og==");
        var statuses = new List<HttpStatusCode>();
        foreach (var caller in new[] { "1.2.3.4", "2001:db8::1", "1.2.3.4", "2001:db8::2", "1.2.3.4", "2001:db8::3", "1.2.3.5" })
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, "/v2/account/authenticate/device");
            request.Content = new StringContent("""{"id":"some-device"}""");
            request.Headers.Add("X-Forwarded-For", $"9.9.9.9, {caller}, 10.0.0.1");
            statuses.Add((await http.SendAsync(request)).StatusCode);
        }
        var (taken, refused) = (HttpStatusCode.OK, HttpStatusCode.TooManyRequests);
        // The IPv4 caller is refused at its third attempt. The three IPv6 addresses differ only at
        // the end and count as one caller, so their third is refused too. The last caller is new
        // and gets in.
        Assert.Equal([taken, taken, taken, taken, refused, refused, taken], statuses);
    }

    [Fact]
    public async Task AProxyThatTheOperatorForgotIsNamed()
    {
        var log = new List<string>();
        await using var host = TestStore.Start(Settings with { SignInsAMinute = 1, Log = log.Add });
        using var http = host.NewHttpClient();
        http.DefaultRequestHeaders.Authorization = AuthenticationHeaderValue.Parse("Basic a2V5Og==");
        // Three callers come through one proxy that is missing from Proxies. The log must name
        // that proxy, and only once for the three requests.
        for (var i = 1; i <= 3; i++)
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, "/v2/account/authenticate/device");
            request.Content = new StringContent($$"""{"id":"device-number-{{i}}"}""");
            request.Headers.Add("X-Forwarded-For", $"1.2.3.{i}, 10.0.0.9");
            await http.SendAsync(request);
        }
        Assert.Contains("10.0.0.9", Assert.Single(log));
    }

    [Fact]
    public async Task AnAddressBringsOnlySoManyNewPlayers()
    {
        await using var host = TestStore.Start(Settings with { AccountsADay = 2 });
        using var http = host.NewHttpClient();
        http.DefaultRequestHeaders.Authorization = AuthenticationHeaderValue.Parse("Basic a2V5Og==");
        var statuses = new List<HttpStatusCode>();
        foreach (var device in new[] { "device-of-ann", "device-of-bob", "device-of-eve", "device-of-ann" })
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, "/v2/account/authenticate/device");
            request.Content = new StringContent($$"""{"id":"{{device}}"}""");
            request.Headers.Add("X-Forwarded-For", "1.2.3.4");
            statuses.Add((await http.SendAsync(request)).StatusCode);
        }
        // The limit counts new accounts, not sign-ins: eve would be the third and is refused,
        // while ann, who already has an account, still gets in.
        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.OK, HttpStatusCode.TooManyRequests, HttpStatusCode.OK], statuses);
    }

    [Fact]
    public async Task AServerWhoseDatabaseIsAwaySaysSo()
    {
        var log = new List<string>();
        // Started without TestStore, as this test needs its own, unreachable database. The host
        // has to come up nevertheless.
        await using var host = GameServerHost.Start(Settings with { Database = "Host=127.0.0.1;Port=1", Log = log.Add });
        await host.Started;
        using var client = host.NewClient();
        var refusal = await Assert.ThrowsAsync<ApiResponseException>(
            () => client.AuthenticateDeviceAsync(new() { Account = new() { Id = "some-device" } }));
        using var http = host.NewHttpClient();
        Assert.Equal(ApiCode.Unavailable, refusal.GrpcStatusCode);
        Assert.Equal(HttpStatusCode.ServiceUnavailable, (await http.GetAsync("/readiness")).StatusCode);
        // The server time needs no database, so it is still answered.
        Assert.Equal(HttpStatusCode.OK, (await http.GetAsync("/v2/server_time")).StatusCode);
        // Sign-in and readiness both met the failure, yet it is logged once.
        Assert.Single(log);
    }

    /// <summary>
    /// Makes a new object at each use, with the same store folder, so a test's "with" changes
    /// nothing for others.
    /// </summary>
    GameServerSettings Settings => new(Path.Combine(_folder.Path, "store"), "key");

    /// <summary>
    /// Returns the thumbprint of the certificate the host presents. It accepts whichever one comes,
    /// and uses a new handler per call, because a kept connection would go on showing the old
    /// certificate.
    /// </summary>
    static async Task<string> ShownBy(GameServerHost host)
    {
        var shown = "";
        using var handler = new HttpClientHandler
        {
            ServerCertificateCustomValidationCallback = (_, certificate, _, _) => (shown = certificate!.Thumbprint) != "",
        };
        using var http = new HttpClient(handler);
        await http.GetAsync(new Uri(host.Address, "/readiness"));
        return shown;
    }

    /// <summary>
    /// Writes certificate and private key into one PEM file, replacing the former. The key is new
    /// each time, so the thumbprint differs too.
    /// </summary>
    string WriteCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var certificate = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        _folder.Write("server.pem", $"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}");
        return certificate.Thumbprint;
    }
}
