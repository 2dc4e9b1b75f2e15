namespace Brimvale.GameServer;

static class PrivateFolder
{
    /// <summary>Makes a folder that other users of the machine can't read: it holds the secret that signs tokens.</summary>
    public static void Create(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>Makes an empty file that is as closed, since a folder that was there already keeps its rights.</summary>
    public static void CreateFileIfMissing(string path)
    {
        if (File.Exists(path)) return;

        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Open(path, options).Dispose();
    }
}
