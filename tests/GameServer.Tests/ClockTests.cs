using System.Text.RegularExpressions;

namespace Brimvale.GameServer.Tests;

/// <summary>The server's clock was weeks ahead for a while, and is right again.</summary>
public sealed class ClockTests
{
    const string ServerKey = "Basic a2V5Og==";
    const int Times = 6;

    /// <summary>Who has left has nothing more to be refused.</summary>
    static readonly string[] Farewells = ["POST /v2/account/delete", "POST /v2/guild/leave", "POST /v2/account/unlink/email"];

    /// <summary>Holds for every route: each may count, or remember when.</summary>
    [Fact]
    public async Task NothingDoneMeanwhileIsRefusedAfterwards()
    {
        await using var server = new GuildServer();
        var right = server.Clock.Now + TimeSpan.FromDays(1);
        using var http = server.Host.NewHttpClient();

        // One does everything several times by the right clock, one by that which is ahead; what counts for a day still does after that.
        // Two days later, a third has done nothing yet.
        (server.Clock.Now, var usual) = (right, await Arrive("usual"));
        await PlayOften(usual);
        (server.Clock.Now, var early) = (right.AddDays(20), await Arrive("early"));
        await PlayOften(early);
        server.Clock.Now = right;
        await Play(early);
        server.Clock.Now = right.AddDays(2);
        var (expected, fresh, found) = (await Play(usual), await Play(await Arrive("fresh")), await Play(early));

        var refused = found.Where(answer => answer.Value != expected[answer.Key] && answer.Value != fresh[answer.Key])
            .Select(answer => $"{answer.Key} answers {answer.Value}, not {expected[answer.Key]} or {fresh[answer.Key]}").ToList();
        Assert.True(refused.Count == 0, string.Join('\n', refused));

        async Task<string> Arrive(string name)
        {
            // Somebody else's address, whose password is guessed
            var victim = await server.SignIn($"victim of {name}");
            await victim.LinkEmailAsync(new() { Email = $"{name}@example.org", Password = "correct horse" });
            await server.Found(name);
            return name;
        }

        async Task PlayOften(string name)
        {
            for (var i = 0; i < Times; i++) await Play(name);
        }

        async Task<Dictionary<string, string>> Play(string name)
        {
            var player = await server.SignIn(name);
            var guild = (await player.GuildSyncAsync(new())).Guild!.Id!;
            var words = new Dictionary<string, string>(RouteTests.Plausible)
            {
                ["GuildId"] = guild,
                ["UserId"] = player.Session!.UserId!,
                ["Email"] = $"{name}@example.org",
            };
            var answers = new Dictionary<string, string>();
            foreach (var call in AnyCall.ToAll(server.Host, words).Where(call => !Farewells.Contains(call.Route)))
            {
                var isSignIn = call.Route.StartsWith("POST /v2/account/authenticate", StringComparison.Ordinal);
                var (status, text) = await call.Send(http, isSignIn ? ServerKey : $"Bearer {player.Session.Token}");
                answers[call.Route] = $"{status} {WordOf(text)}";
            }
            return answers;
        }
    }

    /// <summary>What an answer says of its success, if anything.</summary>
    static string WordOf(string text) => Regex.Match(text, "\"(status|result|success|granted)\":\"?(\\w+)").Value;
}
