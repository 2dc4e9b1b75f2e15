/*
 * Plays an owner and a stranger on one account and checks who keeps access when the password
 * changes, and how guessing is slowed. Typed clients from SignIn and NewClient carry sessions. Try
 * sends a raw sign-in instead, so that a test can choose the caller's address and compare status
 * and text. Time stands still unless a test moves _clock, so a lock can't run out by itself.
 */
using System.Net;
using BackendHttp;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer.Tests;

/// <summary>What somebody can do who has, or guesses, another player's password.</summary>
public sealed class PasswordTests : IAsyncLifetime
{
    const string Address = "ann@example.org", Password = "correct horse";

    readonly TemporaryFolder _folder = new();
    readonly Clock _clock = new();
    /// <summary>
    /// Tests hold several clients at once, and DisposeAsync closes them all at the end.
    /// </summary>
    readonly List<BackendHttpClient> _clients = [];
    GameServerHost _host = null!;

    public async ValueTask InitializeAsync()
    {
        _host = TestStore.Start(new GameServerSettings(_folder.Path, "key") { Time = _clock });
        await _host.Started;
    }

    public async ValueTask DisposeAsync()
    {
        _clients.ForEach(client => client.Dispose());
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    [Fact]
    public async Task ANewPasswordEndsAllOtherSessionsAndDevices()
    {
        // The tablet is a separate account that ann never links. It shows at the end that others
        // are not signed out.
        var (ann, thief, tablet) = (await SignIn("device-of-ann"), NewClient(), await SignIn("tablet-of-ann"));
        await ann.LinkEmailAsync(new() { Email = Address, Password = Password });
        await thief.AuthenticateEmailAsync(Email(Password));
        // With the password the thief ties a device to ann's account, a way in that would outlast
        // the password if devices were kept.
        await thief.LinkDeviceAsync(new() { Id = "device-of-thief" });
        var refresh = thief.Session!.RefreshToken;
        // The same password again is no new one.
        await ann.LinkEmailAsync(new() { Email = Address, Password = Password });
        await thief.GetAccountAsync();

        await ann.LinkEmailAsync(new() { Email = Address, Password = "battery staple" });
        // The open session, the refresh token, the old password and the linked device must all
        // stop working. The device then leads to another account than ann's.
        await Refused(thief.GetAccountAsync());
        await Refused(thief.WriteStorageObjectsAsync(new() { Objects = [] }));
        await Refused(thief.SessionRefreshAsync(new() { Token = refresh }));
        await Refused(thief.AuthenticateEmailAsync(Email(Password)));
        Assert.NotEqual(ann.Session!.UserId, (await SignIn("device-of-thief")).Session!.UserId);

        // The session that set the password goes on, and so does the device it signed in with.
        await ann.SessionRefreshAsync(new() { Token = ann.Session!.RefreshToken });
        Assert.Equal(Address, (await ann.GetAccountAsync()).Email);
        Assert.Equal(ann.Session.UserId, (await SignIn("device-of-ann")).Session!.UserId);
        var other = NewClient();
        await other.AuthenticateEmailAsync(Email("battery staple"));
        await other.GetAccountAsync();
        await tablet.GetAccountAsync();
    }

    [Fact]
    public async Task ADeviceThatHasJustJoinedTheAccountMaySetANewPassword()
    {
        var (ann, laptop, joined) = (await SignIn("device-of-ann"), await SignIn("laptop-of-ann"), NewClient());
        await ann.LinkEmailAsync(new() { Email = Address, Password = Password });
        await joined.AuthenticateEmailAsync(Email(Password));
        // The merge brings the laptop's device into ann's account, through the session that is
        // about to set the password.
        await joined.MergeAccountAsync(new() { FromAccountSessionToken = laptop.Session!.Token });

        await joined.LinkEmailAsync(new() { Email = Address, Password = "battery staple" });
        // The device that came with this session stays, and the one ann began with is dropped.
        // What counts is the session that changes the password, not which device was there first.
        Assert.Equal(ann.Session!.UserId, (await SignIn("laptop-of-ann")).Session!.UserId);
        Assert.NotEqual(ann.Session.UserId, (await SignIn("device-of-ann")).Session!.UserId);
    }

    [Fact]
    public async Task TheAccountTellsNoDeviceId()
    {
        var ann = await SignIn("device-of-ann");
        Assert.DoesNotContain("device-of-ann", ApiJson.Write(await ann.GetAccountAsync()));
        // The session token is checked too, as its claims can be read by whoever holds it.
        Assert.DoesNotContain("device-of-ann", ApiJson.Write(TokenClaims.Read(ann.Session!.Token)!));
    }

    [Fact]
    public async Task WhoGuessesLocksOutOnlyThemselves()
    {
        var ann = await SignIn("device-of-ann");
        await ann.LinkEmailAsync(new() { Email = Address, Password = Password });
        var (wrong, locked) = (HttpStatusCode.Unauthorized, HttpStatusCode.TooManyRequests);
        // An address that nobody has is answered alike.
        foreach (var address in new[] { Address, "bob@example.org" })
        {
            // Five wrong guesses are answered 401. The sixth attempt is locked even with the right
            // password. The second address gets five guesses again from the same caller, so the
            // count is kept per address and caller.
            for (var i = 0; i < 5; i++) Assert.Equal(wrong, (await Try(address, $"guess {i}", "1.2.3.4")).Status);
            Assert.Equal(locked, (await Try(address, Password, "1.2.3.4")).Status);
        }
        // The texts are compared as well, since a different wording would tell which address has
        // an account.
        Assert.Equal((await Try(Address, "guess", "1.2.3.5")).Text, (await Try("bob@example.org", "guess", "1.2.3.5")).Text);
        Assert.Equal(HttpStatusCode.OK, (await Try(Address, Password, "1.2.3.6")).Status);

        // Also when very many guess, and even from the same home
        await Task.WhenAll(Enumerable.Range(0, 50).Select(number => Try(Address, "guess", $"2.0.0.{number}")));
        Assert.Equal(locked, (await Try(Address, Password, "1.2.3.7")).Status);
        // A proof made from an earlier session of the account passes both locks. An altered proof,
        // or the bare token in its place, doesn't.
        var former = FormerSession.ProofOf(ann.Session!.Token);
        Assert.Equal(HttpStatusCode.OK, (await Try(Address, Password, "1.2.3.4", former)).Status);
        Assert.Equal(locked, (await Try(Address, Password, "1.2.3.4", former[..^1] + "x")).Status);
        Assert.Equal(locked, (await Try(Address, Password, "1.2.3.4", ann.Session.Token)).Status);

        _clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(HttpStatusCode.OK, (await Try(Address, Password, "1.2.3.4")).Status);
    }

    [Fact]
    public async Task NobodyLearnsWhichAddressesAreKnownByOfferingToTakeThem()
    {
        var ann = await SignIn("device-of-ann");
        await ann.LinkEmailAsync(new() { Email = Address, Password = Password });
        // Ten tries at different addresses use up the caller's allowance for creating accounts.
        // After that, a known and an unknown address are both answered 429.
        for (var i = 0; i < 10; i++) await Try($"{i}@example.org", "short", "1.2.3.4", mayCreate: true);
        foreach (var address in new[] { Address, "bob@example.org" })
            Assert.Equal(HttpStatusCode.TooManyRequests, (await Try(address, "short", "1.2.3.4", mayCreate: true)).Status);
    }

    static AuthenticateEmailRequest Email(string password) =>
        new() { Create = false, Account = new() { Email = Address, Password = password } };

    /// <summary>
    /// Takes a call that is already under way and expects it to fail with 401.
    /// </summary>
    static async Task Refused(Task call) => Assert.Equal(401, (await Assert.ThrowsAsync<ApiResponseException>(() => call)).StatusCode);

    async Task<(HttpStatusCode Status, string Text)> Try(
        string address, string password, string caller, string? formerSession = null, bool mayCreate = false)
    {
        using var http = _host.NewHttpClient();
        using var request = new HttpRequestMessage(
            HttpMethod.Post, $"/v2/account/authenticate/email?create={(mayCreate ? "true" : "false")}");
        request.Headers.Add("Authorization", "Basic a2V5Og==");
        request.Headers.Add("X-Forwarded-For", caller);
        // Without a former session the field is sent as a JSON null.
        request.Content = new StringContent(
            new JObject { ["email"] = address, ["password"] = password, ["former_session"] = formerSession }.ToString());
        using var answer = await http.SendAsync(request);
        return (answer.StatusCode, await answer.Content.ReadAsStringAsync());
    }

    BackendHttpClient NewClient()
    {
        _clients.Add(_host.NewClient());
        return _clients[^1];
    }

    /// <summary>
    /// The same device id leads back to the same account for as long as the device stays linked to
    /// it.
    /// </summary>
    async Task<BackendHttpClient> SignIn(string device)
    {
        var client = NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = device } });
        return client;
    }
}
