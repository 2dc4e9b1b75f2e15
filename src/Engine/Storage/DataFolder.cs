namespace Brimvale.Engine.Storage;

/// <summary>Where this device keeps saves, stored settings and the server's store.</summary>
public sealed record DataFolder(string Path)
{
    public const string Variable = "BRIMVALE_DATA";

    /// <summary>The folder that the environment names, or the game's own among the user's application data.</summary>
    public static DataFolder Locate()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named) return new DataFolder(System.IO.Path.GetFullPath(named));
        var userData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return new DataFolder(System.IO.Path.Combine(userData, "Brimvale"));
    }

    /// <summary>Makes the folder, closed to the machine's other users: the device id and the token in it sign the player in.</summary>
    public void Create()
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(Path);
        else Directory.CreateDirectory(Path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    public string PathOf(string name) => System.IO.Path.Combine(Path, name);
}
