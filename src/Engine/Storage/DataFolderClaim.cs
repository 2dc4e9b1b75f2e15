using System.Diagnostics;

namespace Brimvale.Engine.Storage;

/// <summary>Keeps a second copy of the program from writing over this one's saves. The system ends the claim with the process.</summary>
public sealed class DataFolderClaim : IDisposable
{
    // What "another process holds this file" is called on Linux, macOS and Windows.
    static readonly int[] HeldElsewhere = [11, 35, unchecked((int)0x80070020)];

    readonly FileStream? _lock;

    public DataFolderClaim(DataFolder folder)
    {
        Folder = folder;
        try
        {
            folder.Create();
            _lock = new FileStream(folder.PathOf("running.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);

            // The lock may be an old file in a folder that takes no new ones, or on a disk that is full.
            using var probe = File.Create(folder.PathOf("running.probe"), bufferSize: 0, FileOptions.DeleteOnClose);
            probe.WriteByte(0);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            IsTaken = _lock == null && HeldElsewhere.Contains(failure.HResult);
            Problem = IsTaken ? $"Another copy of the game is using {folder.Path}." : failure.Message;
        }
    }

    public DataFolder Folder { get; }

    /// <summary>Why nothing can be saved there, or null.</summary>
    public string? Problem { get; }

    /// <summary>Whether another copy holds the folder, which must then be left alone.</summary>
    public bool IsTaken { get; }

    /// <summary>Gives a copy that has just been closed the time to send its saves.</summary>
    public static DataFolderClaim Await(DataFolder folder, TimeSpan patience)
    {
        for (var watch = Stopwatch.StartNew(); ; Thread.Sleep(20))
        {
            var claim = new DataFolderClaim(folder);
            if (!claim.IsTaken || watch.Elapsed > patience) return claim;
        }
    }

    public void Dispose() => _lock?.Dispose();
}
