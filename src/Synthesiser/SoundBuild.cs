/*
 * Compares each recipe with its receipt and has Studio make the sounds of those that differ. Run
 * takes the lock, lists the jobs, updates them on up to two threads and, if no recipe failed,
 * deletes sounds that no receipt lists. The threads share the two bags, which are complete once
 * Run is back. A mistake in a recipe is collected while the other jobs go on; other exceptions end
 * the build.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Brimvale.Synthesiser;

/// <summary>Keeps a folder of sound files in step with the recipes, making only what has changed.</summary>
/// <remarks>
/// Sounds lie in a folder named after their group. For each recipe a receipt notes what it was made from and which files came of it.
/// </remarks>
public sealed class SoundBuild(string recipes, string output)
{
    // A song needs about 200 MB while it is made.
    const int AtOnce = 2;
    const string Instruments = "instruments";
    static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(10);

    sealed record Job(string Name, string Group, string Text, Action<Action<string, Sound>> Make);

    readonly ConcurrentBag<string> _made = [];
    readonly ConcurrentBag<string> _errors = [];

    /// <summary>The recipes that had to be played.</summary>
    public IReadOnlyCollection<string> Made => _made;

    public IReadOnlyCollection<string> Errors => _errors;

    string Receipts => Path.Combine(output, ".receipts");

    public void Run()
    {
        // Comes before the lock, whose file lies in the output folder and needs it to exist.
        Directory.CreateDirectory(Receipts);
        using var turn = WaitForOtherBuilds();
        var jobs = FindJobs().ToList();
        // Hands out one job at a time, so a thread busy with a long song holds no others back.
        var oneByOne = Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneByOne, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, Update);
        // A failed job leaves no receipt, and RemoveLeftovers reads one for every job.
        if (_errors.IsEmpty) RemoveLeftovers(jobs);
    }

    IEnumerable<Job> FindJobs()
    {
        var music = Files("music");
        var band = music.Find(file => file.Name == Instruments);
        foreach (var song in music.Where(file => file != band))
        {
            if (band == null) throw new FileNotFoundException($"the songs need {Path.Combine(recipes, "music", Instruments)}.json");
            // The instruments are part of the text that is hashed, so a change to them remakes
            // every song.
            yield return new Job($"music-{song.Name}", "music", song.Text + band.Text, save => Studio.MakeSong(song, band, save));
        }
        // The group ends at the first dot: 'birds.night' puts its sounds in the folder 'birds'.
        foreach (var file in Files("effects"))
            yield return new Job($"effects-{file.Name}", file.Name.Split('.')[0], file.Text, save => Studio.MakeEffects(file, save));
    }

    List<RecipeFile> Files(string kind)
    {
        var folder = Path.Combine(recipes, kind);
        return Directory.Exists(folder) ? [.. Directory.GetFiles(folder, "*.json").Order().Select(path => new RecipeFile(path))] : [];
    }

    void Update(Job job)
    {
        // A changed synthesiser makes everything anew.
        var origin = typeof(SoundBuild).Module.ModuleVersionId + job.Text;
        // The first line is the hash; sound paths relative to the output folder follow.
        List<string> receipt = [Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(origin)))];
        var receiptPath = Path.Combine(Receipts, job.Name);
        var old = File.Exists(receiptPath) ? File.ReadAllLines(receiptPath) : [];
        if (old.FirstOrDefault() == receipt[0] && old.Skip(1).All(file => File.Exists(Path.Combine(output, file)))) return;

        // Gone before work starts and written again last, so a job that breaks off midway is made
        // anew next time.
        File.Delete(receiptPath);
        Directory.CreateDirectory(Path.Combine(output, job.Group));
        try
        {
            job.Make((name, sound) =>
            {
                receipt.Add(Path.Combine(job.Group, name + ".flac"));
                Replace(Path.Combine(output, receipt[^1]), sound.Save);
            });
            Replace(receiptPath, path => File.WriteAllLines(path, receipt));
            _made.Add(job.Name);
        }
        catch (RecipeFileException error)
        {
            _errors.Add(error.Message);
        }
    }

    void RemoveLeftovers(List<Job> jobs)
    {
        var wanted = jobs
            .SelectMany(job => File.ReadLines(Path.Combine(Receipts, job.Name)).Skip(1))
            .Select(file => Path.Combine(output, file));
        var groups = Directory.GetDirectories(output).Where(folder => folder != Receipts);
        // Files ending in .new are what an interrupted Replace left behind.
        var sounds = groups.SelectMany(Directory.GetFiles).Where(file => Path.GetExtension(file) is ".flac" or ".wav" or ".new");
        foreach (var file in sounds.Except(wanted)) File.Delete(file);
    }

    // A running game or an interrupted build never sees half a file.
    static void Replace(string path, Action<string> write)
    {
        write(path + ".new");
        File.Move(path + ".new", path, overwrite: true);
    }

    FileStream WaitForOtherBuilds()
    {
        var deadline = DateTime.UtcNow + LongestWait;
        while (true)
        {
            try
            {
                // FileShare.None makes a second build fail here with an IOException; it tries
                // again every 0.1 seconds, and after ten minutes the exception goes through.
                return new FileStream(Path.Combine(output, ".lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (DateTime.UtcNow < deadline)
            {
                Thread.Sleep(100);
            }
        }
    }
}
