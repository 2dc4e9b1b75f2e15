namespace Brimvale.Crowd;

/// <summary>How many saves a second the servers take, when players send one after the other without a pause.</summary>
static class Writes
{
    // Until then, servers that have just started spend half of their time on compiling.
    const int Players = 64, WarmUpSeconds = 15;

    public static async Task<FigureRow> Measure(int processes, bool onPostgres, int seconds)
    {
        await using var servers = await Servers.Start(processes, onPostgres);
        var meter = new Meter();
        var players = Enumerable.Range(0, Players)
            .Select(number => new Player(number, servers.Addresses[number % processes], servers.Key, meter)).ToList();
        await Task.WhenAll(players.Select(player => player.SignIn()));

        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(WarmUpSeconds + seconds));
        var saving = Task.WhenAll(players.Select(async player =>
        {
            while (!end.IsCancellationRequested) await player.Save("MainChapterBattleData");
        }));
        await Task.Delay(TimeSpan.FromSeconds(WarmUpSeconds));
        meter.Restart();
        await saving;
        var figures = meter.Read();
        players.ForEach(player => player.Dispose());
        return figures.All;
    }
}
