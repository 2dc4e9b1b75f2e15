/*
 * Kills a saving process at random moments and checks that its files still hold one whole save.
 * SaveUntilKilled runs the Brimvale.EndlessSaver program and reads the numbers it reports as four
 * bytes each; KillAgainAndAgain then finishes the interrupted batch and reads the documents back.
 * The next saver goes on from the number found, in the same folder.
 */
using System.Diagnostics;
using System.Globalization;
using Brimvale.Features.Saves;

namespace Brimvale.Saves.Tests;

public sealed class KilledSaverTests
{
    const int Savers = 4;
    const int KillsEach = 75;

    [Fact]
    public async Task NoKillTearsAFileOrASetOfThemOrLosesAReportedSave() =>
        await Task.WhenAll(Enumerable.Range(0, Savers).Select(seed => Task.Factory.StartNew(
            () => KillAgainAndAgain(new Random(seed)), TaskCreationOptions.LongRunning)));

    static void KillAgainAndAgain(Random random)
    {
        using var folder = new TemporaryFolder();
        var files = new SaveFiles(folder.Path, Assert.Fail);
        var stored = 0;
        for (var kill = 0; kill < KillsEach; kill++)
        {
            var reported = SaveUntilKilled(folder.Path, stored + 1, TimeSpan.FromMicroseconds(random.Next(8000)));

            files.FinishInterruptedBatch();
            var documents = Array.ConvertAll(EndlessSaver.Keys, key => files.Read(key, _ => null, out var isLatest) is { } json && isLatest
                ? json : throw new InvalidDataException($"The last {key} is gone."));
            stored = int.Parse(documents[0].Split(':')[0], CultureInfo.InvariantCulture);
            // The saver may die after a save is complete but before its number is sent, so one
            // more than reported is right, and less is a lost save.
            Assert.InRange(stored, reported, reported + 1);
            Assert.All(documents, document => Assert.True(document == EndlessSaver.Document(stored), $"Save {stored} is torn."));
        }
    }

    /// <summary>Answers the last number that the saver reported as saved.</summary>
    static int SaveUntilKilled(string folder, int first, TimeSpan afterFirstSave)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Brimvale.EndlessSaver" + (OperatingSystem.IsWindows() ? ".exe" : ""));
        var start = new ProcessStartInfo(program, [folder, first.ToString(CultureInfo.InvariantCulture)]) { RedirectStandardOutput = true };
        // A killed runtime would leave its debugging pipes behind in the temporary folder.
        start.Environment["DOTNET_EnableDiagnostics"] = "0";
        using var saver = Process.Start(start)!;
        var output = saver.StandardOutput.BaseStream;
        var number = new byte[sizeof(int)];
        // Waiting for the first report keeps the program's start out of the delay and makes sure
        // that there is a number to answer.
        output.ReadExactly(number);
        // Sleeping would be too coarse for a delay below 8 milliseconds.
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < afterFirstSave;) Thread.Yield();
        saver.Kill();
        saver.WaitForExit();
        // Reports sent before the kill are still in the pipe; the last one read stays in the
        // buffer.
        while (output.ReadAtLeast(number, number.Length, throwOnEndOfStream: false) > 0) { }
        return BitConverter.ToInt32(number);
    }
}
