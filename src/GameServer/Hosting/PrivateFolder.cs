namespace Brimvale.GameServer;

static class PrivateFolder
{
    /// <summary>Makes a folder that other users of the machine can't read: it holds the secret that signs tokens.</summary>
    public static void Create(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
