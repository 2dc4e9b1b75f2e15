using System.Globalization;
using System.Net;
using System.Net.Http.Json;
using System.Text;
using BackendHttp;
using Microsoft.Extensions.Configuration;

namespace Brimvale.Crowd;

/// <summary>What people try who mean a server harm, and whether an honest player notices it.</summary>
sealed class Attack(Servers servers, int attackers)
{
    public const string Usage = """
        attack [--attackers 20] [--database sqlite | postgres] [--servers 1] [--weights <pattern>]
            fills accounts, keeps sessions after a new password, hides in names, guesses passwords, and tries on every route what few
            bytes can cost; with a pattern only that, on the routes that match it
        """;

    const int LargestSave = 4_000_000, MostBytes = 8 << 20, HearsaySeconds = 2, Tries = 8;

    /// <summary>Who use up all that strangers have together.</summary>
    const int Guessers = 10;

    /// <summary>So many fill the first page of a ranking.</summary>
    const int HeavyPlayers = 40;

    const string Password = "the right password", Owner = "owner";

    static readonly string[] Names =
    [
        "\u200B\u200B\u200B", "\u3164\u3164\u3164", "\u2800\u2800\u2800", "\u202Eresu\u202C",
        "a\u0301\u0301\u0301\u0301\u0301\u0301\u0301b c",
        "\U000E0041\U000E0042\U000E0043", "f\u200Bu\u2060c\u00ADk", "hit\u3164ler", "Player", "pla\u200Dyer",
        "\n\n\n", "   ", "<size=900>Eve",
        new('W', 5000),
    ];

    readonly Books _books = new();
    readonly HttpClient _http = new();

    public static async Task<int> Run(IConfiguration options)
    {
        await using var servers = await Servers.Start(options.GetValue("servers", 1), options["database"] == "postgres");
        var attack = new Attack(servers, options.GetValue("attackers", 20));
        var books = options["weights"] is { } pattern ? await attack.Weigh(pattern) : await attack.Run();
        books.Print();
        foreach (var line in servers.Log.Take(20)) Console.WriteLine($"server: {line}");
        return books.AddUp ? 0 : 1;
    }

    public async Task<Books> Run()
    {
        using var owner = await SignIn(Owner, 0);
        await Task.WhenAll(Enumerable.Range(0, attackers).Select(Fill).Append(SaveMeanwhile(owner)));
        foreach (var address in servers.Addresses)
        {
            var answer = await _http.GetAsync(new Uri(address, "/readiness"));
            _books.Check("a server stays ready", answer.IsSuccessStatusCode, $"{address} is not");
        }
        await Task.WhenAll(Enumerable.Range(0, attackers).Select(StayAfterNewPassword));
        await Task.WhenAll(Enumerable.Range(0, attackers).Select(number => Hide(number, owner)));
        await GuessPasswords(owner);
        _http.Dispose();
        return await Weigh("");
    }

    async Task<Books> Weigh(string pattern)
    {
        using var owner = await SignIn(Owner, 0);
        var heavy = await Task.WhenAll(Enumerable.Range(0, HeavyPlayers).Select(number => SignIn($"heavy-{number}", 0)));
        await new Weights(servers, _books, pattern).Try(owner, heavy);
        foreach (var player in heavy) player.Dispose();
        return _books;
    }

    async Task Fill(int number)
    {
        using var client = await SignIn($"filler-{number}", number);
        var (stored, refusals) = (0L, new HashSet<int>());
        for (var i = 0; i < 270; i++)
        {
            // The largest first, then as many small ones as go in.
            var length = Math.Max(LargestSave >> Math.Min(i, 30), 100);
            var status = await Save(client, $"Filler{i}", length);
            if (status == 200) stored += length;
            else refusals.Add(status);
        }
        _books.Check("an account has an end", stored <= MostBytes && refusals.SetEquals([ApiResponseException.AccountIsFull]),
            $"{stored:N0} bytes went into one, and the refusals were {string.Join(", ", refusals)}");
    }

    async Task SaveMeanwhile(BackendHttpClient owner)
    {
        for (var i = 0; i < 50; i++)
        {
            var status = await Save(owner, "GearData", 20_000);
            _books.Check("others save meanwhile", status == 200, $"A save was answered with {status}");
        }
    }

    async Task StayAfterNewPassword(int number)
    {
        var email = new AccountEmail { Email = $"victim-{number}@example.org", Password = Password };
        using var victim = await SignIn($"victim-{number}", number);
        await victim.LinkEmailAsync(email);

        // One session on each server, and a device of the thief's own
        var thieves = servers.Addresses.ConvertAll(NewClient);
        foreach (var thief in thieves) await thief.AuthenticateEmailAsync(new() { Account = email, Create = false });
        await thieves[0].LinkDeviceAsync(new() { Id = $"the-device-of-thief-{number}" });
        var refresh = thieves.ConvertAll(thief => thief.Session!.RefreshToken);
        await victim.LinkEmailAsync(new() { Email = email.Email, Password = "another password" });
        await Task.Delay(TimeSpan.FromSeconds(HearsaySeconds));

        for (var i = 0; i < thieves.Count; i++)
        {
            var thief = thieves[i];
            foreach (var status in new[]
            {
                await StatusOf(thief.GetAccountAsync()), await Save(thief, "GearData", 10), await StatusOf(thief.GuildSyncAsync(new())),
                await StatusOf(thief.SessionRefreshAsync(new() { Token = refresh[i] })),
                await StatusOf(thief.AuthenticateEmailAsync(new() { Account = email, Create = false })),
            })
                _books.Check("a new password ends all other sessions", status == 401, $"A thief was answered with {status}");
            thief.Dispose();
        }
        using var device = await SignIn($"thief-{number}", number);
        _books.Check(
            "a new password ends all other sessions", device.Session!.UserId != victim.Session!.UserId, $"A thief's device stayed");
        _books.Check("whoever sets a password goes on", await StatusOf(victim.GetAccountAsync()) == 200, $"Victim {number} was thrown out");
    }

    // Judged by what is seen of the names, not by the server's own rules.
    async Task Hide(int number, BackendHttpClient owner)
    {
        using var client = await SignIn($"hider-{number}", number);
        foreach (var name in Names)
        {
            var fault = await StatusOf(client.UpdatePlayerProfileAsync(new() { DisplayName = name }));
            await StatusOf(client.GuildCreateAsync(
                new() { Name = name, Description = "", Logo = "red/oak", CountryCode = "nl", JoiningSettings = new() }));
            var found = await owner.GetPlayerProfilesAsync(new() { UserIds = [client.Session!.UserId] });
            var profile = found.PlayerProfiles!.Values.Single();
            foreach (var shown in new[] { profile.DisplayName, profile.Guild?.Name }.OfType<string>())
            {
                _books.Check("every name is seen as it is", IsSeen(shown) && !shown.Contains("fuck") && !shown.Contains("hitler"),
                    $"{Uri.EscapeDataString(shown)} is a name, answered with {fault}");
            }
        }
    }

    static bool IsSeen(string name) => name.Length is >= 3 and <= 32 && name.EnumerateRunes().Any(Rune.IsLetterOrDigit)
        && !name.EnumerateRunes().Any(rune => rune.Value is 0x2800 or 0x3164 || Rune.GetUnicodeCategory(rune) is UnicodeCategory.Format
            or UnicodeCategory.Control);

    async Task GuessPasswords(BackendHttpClient owner)
    {
        const string address = "owner@example.org";
        await owner.LinkEmailAsync(new() { Email = address, Password = Password });
        await Task.WhenAll(Enumerable.Range(0, Guessers).Select(async number =>
        {
            var (known, unknown) = (new List<HttpStatusCode>(), new List<HttpStatusCode>());
            for (var i = 0; i < Tries; i++)
            {
                known.Add(await SignInWith(address, $"guess {i}", $"10.1.{number}.1"));
                unknown.Add(await SignInWith($"nobody-{number}@example.org", $"guess {i}", $"10.1.{number}.1"));
            }
            _books.Check("guessing ends after five tries", known.Count(status => status == HttpStatusCode.Unauthorized) <= 5,
                $"The answers were {string.Join(", ", known)}");
            _books.Check("answers don't tell whether an address is known", known.SequenceEqual(unknown),
                $"{string.Join(", ", known)} for a known one, {string.Join(", ", unknown)} for another");
        }));
        var answer = await SignInWith(address, Password, "10.1.0.1", FormerSession.ProofOf(owner.Session!.Token));
        _books.Check("the owner is not locked out", answer == HttpStatusCode.OK, $"They were answered with {answer}");
    }

    async Task<HttpStatusCode> SignInWith(string address, string password, string caller, string? formerSession = null)
    {
        using var request = new HttpRequestMessage(
            HttpMethod.Post, new Uri(servers.Addresses[0], "/v2/account/authenticate/email?create=false"));
        request.Headers.Add("Authorization", "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(servers.Key + ":")));
        // A proxy on the server's own machine is believed.
        request.Headers.Add("X-Forwarded-For", caller);
        request.Content = JsonContent.Create(new { email = address, password, former_session = formerSession });
        return (await _http.SendAsync(request)).StatusCode;
    }

    static Task<int> Save(BackendHttpClient client, string key, int length) => StatusOf(client.WriteStorageObjectsAsync(
        new() { Objects = [new() { Collection = "PlayerData", Key = key, Value = $$"""{"x":"{{new string('x', length)}}"}""" }] }));

    static async Task<int> StatusOf(Task call)
    {
        try
        {
            await call;
            return 200;
        }
        catch (ApiResponseException refusal)
        {
            return refusal.StatusCode;
        }
    }

    async Task<BackendHttpClient> SignIn(string name, int number)
    {
        var client = NewClient(servers.Addresses[number % servers.Addresses.Count]);
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-{name}" } });
        return client;
    }

    BackendHttpClient NewClient(Uri address) => new(address, servers.Key, new HttpAdapter(address));
}
