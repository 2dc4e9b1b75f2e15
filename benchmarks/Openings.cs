/*
 * Runs the game on a copy of a save and drives its interface with fed input, to find the longest
 * frame after each screen is opened. Measure makes the copy and Play starts the game on it; Visit
 * then goes through Screens while the host runs the frames. All waiting passes through Frame,
 * which also updates _longest, and Press clears that just before it releases. The rows of Screens
 * build on each other, because each starts from where the one before it ended.
 */
using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using Brimvale.Desktop;
using Brimvale.Engine;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>
/// Opens the hub's tabs and large screens in a real window, each for the first time, and prints the longest frame of each: what the main
/// thread worked in it, which other programs don't lengthen, how much of that went into compiling, and what passed by the clock.
/// </summary>
sealed class Openings
{
    const float SecondsToSettle = 5;
    const float SecondsToAnswer = 3;
    const float SecondsShown = 2;
    const int ThreadProcessorTime = 3;

    /// <summary>What is pressed, one after the other; the last press opens the screen.</summary>
    static readonly (string Screen, string Presses)[] Screens =
    [
        ("Heroes", "heroesTab"),
        ("Pets' tree house", "heroPets"),
        ("All pets", "allPets"),
        ("Mine", "home mine"),
        ("Looks", "back back skins"),
        ("Hero's perks", "back perks"),
        ("Hero's story", "back story"),
        ("Cards", "close deckTab"),
        ("Gear", "gearTab"),
        ("Merging gear", "merge"),
        ("Shop", "back shopTab"),
        ("Chapters", "fightTab sign"),
        ("Season", "Escape season"),
        ("Fund", "back growth"),
        ("Menu", "back menu"),
        ("Profile", "myProfile"),
        ("League", "Escape Escape leagueTab"),
        ("Guilds", "guildsTab"),
        ("Battle", "back fightTab play"),
    ];

    readonly World _world;
    readonly InterfaceDriver _player;
    (TimeSpan Work, TimeSpan Compiling, TimeSpan Clock) _longest;

    Openings(World world) => (_world, _player) = (world, new InterfaceDriver(world));

    /// <param name="save">A data folder of a player who has come far. It is copied.</param>
    public static void Measure(string save)
    {
        var folder = Directory.CreateTempSubdirectory("openings-");
        try
        {
            foreach (var file in Directory.EnumerateFiles(save, "*", SearchOption.AllDirectories))
            {
                // The relative path keeps the subfolders: a/b.json in the save becomes a/b.json in
                // the copy.
                var copy = Path.Combine(folder.FullName, Path.GetRelativePath(save, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }

            Play(new DataFolder(folder.FullName));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static void Play(DataFolder data)
    {
        var host = new GameHost(new HostOptions("Openings") { Size = (540, 960) });
        // These are disposed in reverse order, the game first and the world last, and before
        // Measure deletes the folder they work on.
        using var world = new World(new ConsoleLog(ELogLevel.Warning), seed: 1);
        using var server = ServerConnection.Open(data, world.Log);
        using var game = new Game(world, data);
        game.Services.BindInstance(server.Settings);
        LessonSetUp.SkipLessons(game.Services);
        game.WarmUp();
        host.Run(world, () =>
        {
            game.Start();
            // Isn't awaited: Visit returns at its first wait and goes on in later frames, until it
            // quits the application itself.
            new Openings(world).Visit().LogFailure();
        });
    }

    async Task Visit()
    {
        while (!_player.CanPress("heroesTab")) await Frame();
        await Wait(SecondsToSettle);
        Console.WriteLine($"{"longest frame",-20} {"work",8} {"compiling",10} {"clock",8}");
        foreach (var (screen, presses) in Screens)
        {
            var isThere = true;
            // Only the last press decides whether the screen is there. An earlier one that fails
            // costs its waiting time, and the rest are still tried.
            foreach (var press in presses.Split(' ')) isThere = await Press(press);
            var (work, compiling, clock) = _longest;
            Console.WriteLine(isThere
                ? $"{screen,-20} {work.TotalMilliseconds,5:0} ms {compiling.TotalMilliseconds,7:0} ms {clock.TotalMilliseconds,5:0} ms"
                : $"{screen,-20} not there");
        }

        _world.Application.Quit();
    }

    async Task<bool> Press(string name)
    {
        // Goes back without looking for a button and leaves _longest as it is, so a row of Screens
        // must not end with it.
        if (name == "Escape")
        {
            _world.Input.Feed(InputEvent.Back());
            await Wait(1);
            return true;
        }

        // Looks again each frame until the button can be pressed, and gives up after
        // SecondsToAnswer of real time.
        for (var limit = _world.Clock.RealTime + SecondsToAnswer; !_player.CanPress(name); await Frame())
            if (_world.Clock.RealTime > limit) return false;

        var middle = _player.Find(name).ScreenRect.Center;
        _world.Input.Feed(InputEvent.Down(middle));
        await Frame();
        // Cleared between touch and release, so that the frame of the touch doesn't count and that
        // of the release does.
        _longest = default;
        _world.Input.Feed(InputEvent.Up(middle));
        await Wait(SecondsShown);
        return true;
    }

    async Task Wait(float seconds)
    {
        for (var end = _world.Clock.RealTime + seconds; _world.Clock.RealTime < end;) await Frame();
    }

    /// <summary>From here to the same place in the next frame, so that what the measuring itself costs doesn't count.</summary>
    async Task Frame()
    {
        // Worked and the compile time are both read for the calling thread, so the differences
        // hold only if the wait ends on the thread where it began.
        var (began, worked, compiled) = (Stopwatch.GetTimestamp(), Worked(), JitInfo.GetCompilationTime(currentThread: true));
        await _world.Scheduler.NextFrame();
        var (clock, work) = (Stopwatch.GetElapsedTime(began), Worked() - worked);
        // Compiling belongs to the frame with the most work, but the clock is judged alone. Frames
        // of 40 ms work, 30 compiling, 45 clock and of 10, 0, 60 give 40, 30 and 60.
        if (work > _longest.Work)
            (_longest.Work, _longest.Compiling) = (work, JitInfo.GetCompilationTime(currentThread: true) - compiled);
        if (clock > _longest.Clock) _longest.Clock = clock;
    }

    static TimeSpan Worked()
    {
        // With zero here no frame has more work than another, so elsewhere only the clock column
        // fills.
        if (!OperatingSystem.IsLinux()) return TimeSpan.Zero;
        _ = clock_gettime(ThreadProcessorTime, out var time);
        // 2 seconds and 500,000,000 nanoseconds make 2.5 seconds.
        return TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000.0);
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Time time);

    /// <summary>
    /// Filled by the C library, so the order and size of the fields must stay as they are.
    /// </summary>
    struct Time
    {
        public long Seconds;
        public long Nanoseconds;
    }
}
