/*
 * Runs a load test from start to verdict. Run reads the options, starts the servers and prints the
 * results; Play takes the players through gathering, joining events, playing, earning and
 * claiming, and then has Books compare their records with the server. Each stage ends for all
 * players before the next begins, because later ones need guilds, open events or finished sums.
 * One Meter is shared by all players, and its figures are taken before the prizes, so they cover
 * the timed play only.
 */
using Microsoft.Extensions.Configuration;

namespace Brimvale.Crowd;

/// <summary>Lets a crowd play for a while, and then checks the books.</summary>
static class PlayCommand
{
    public const string Usage = """
        play [--players 2000] [--seconds 60] [--pace 1] [--database sqlite | postgres] [--servers 1] [--kill server | database]
            --pace 10 lets everybody do everything ten times as often as a player would
            --kill    kills a server process or the database in the middle of the play, and again while prizes are claimed
        """;

    // A server that has just started compiles for some seconds.
    const int WarmUpSeconds = 10, AtATime = 32, PlayersAGuild = 32;

    public static async Task<int> Run(IConfiguration options)
    {
        var (count, seconds, pace) = (options.GetValue("players", 2000), options.GetValue("seconds", 60), options.GetValue("pace", 1.0));
        // Any database other than postgres, or none given, starts the servers without it.
        await using var servers = await Servers.Start(options.GetValue("servers", 1), options["database"] == "postgres");
        var (figures, books) = await Play(servers, count, seconds, pace, options["kill"]);
        figures.Print();
        books.Print();
        foreach (var line in servers.Log.Take(20)) Console.WriteLine($"server: {line}");
        // The exit code is 1 as soon as one rule was broken, so a script can tell.
        return books.AddUp ? 0 : 1;
    }

    public static async Task<(Figures Figures, Books Books)> Play(Servers servers, int count, int seconds, double pace, string? kill = null)
    {
        var meter = new Meter();
        // Spreads players over the servers in turn: with three servers, player 4 gets the one at
        // index 1.
        var players = Enumerable.Range(0, count)
            .Select(number => new Player(number, servers.Addresses[number % servers.Addresses.Count], servers.Key, meter)).ToList();
        try
        {
            await Gather(players);
            // Joining has its time too, however slow the machine.
            var end = DateTimeOffset.UtcNow.AddSeconds(WarmUpSeconds + seconds + 5 + count / 200);
            // The defaults leave 10 + 60 + 5 + 10 = 85 seconds from here. The last part is a whole
            // division, so it grows by a second for each 200 players.
            servers.Tables.OpenEvents(end);
            await ForAll(players, player => player.JoinEvents());
            Console.WriteLine($"{players.Count:N0} players have come");

            using (var bell = new CancellationTokenSource(TimeSpan.FromSeconds(WarmUpSeconds + seconds)))
            {
                // All play at once, without the limit that ForAll sets.
                var play = players.ConvertAll(player => player.Play(pace, bell.Token));
                await Task.Delay(TimeSpan.FromSeconds(WarmUpSeconds));
                // Drops the calls of the warm-up, so that they do not weigh on the figures.
                meter.Restart();
                await Together(servers, kill, seconds / 2, play);
            }
            var figures = meter.Read();
            // Waits for the end given to OpenEvents, as prizes are claimed after it.
            if (end > DateTimeOffset.UtcNow) await Task.Delay(end - DateTimeOffset.UtcNow);

            // Everybody's share must be in before anyone claims, since a guild's prizes depend on
            // what its members add together.
            await ForAll(players, player => player.EarnPrizes());
            await Together(servers, kill, 1, [ForAll(players, player => player.ClaimPrizes())]);
            return (figures, await Books.Read(players));
        }
        finally
        {
            players.ForEach(player => player.Dispose());
        }
    }

    // There are fewer chairs than players, and everybody looks for one at once.
    static async Task Gather(List<Player> players)
    {
        await ForAll(players, player => player.SignIn());
        // Every 32nd player founds a guild: 2000 players make 63 guilds.
        var founders = players.Where((_, index) => index % PlayersAGuild == 0).ToList();
        await ForAll(founders, founder => founder.FoundGuild());
        var guilds = founders.ConvertAll(founder => founder.GuildId);
        await ForAll([.. players.Except(founders)], player => player.JoinGuild(guilds));
    }

    static Task ForAll(List<Player> players, Func<Player, Task> work) => Parallel.ForEachAsync(
        players, new ParallelOptions { MaxDegreeOfParallelism = AtATime }, async (player, _) => await work(player));

    /// <summary>
    /// The tasks are already running when they are passed in; this only times the kill beside them
    /// and then waits. Any value but "database" kills the first server.
    /// </summary>
    static async Task Together(Servers servers, string? kill, int after, List<Task> play)
    {
        if (kill != null)
        {
            await Task.Delay(TimeSpan.FromSeconds(after));
            if (kill == "database") servers.KillDatabase();
            else await servers.KillServer(0);
            Console.WriteLine($"The {kill} was killed");
        }
        await Task.WhenAll(play);
    }
}
