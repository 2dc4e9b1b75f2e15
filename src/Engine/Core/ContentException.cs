namespace Brimvale.Engine;

/// <summary>A file that somebody wrote by hand is wrong. The message says where and why; line 0 means the file as a whole.</summary>
public sealed class ContentException(string file, int line, string cause, Exception? inner = null)
    : Exception(line > 0 ? $"{file}({line}): {cause}" : $"{file}: {cause}", inner)
{
    public string File => file;
    public int Line => line;
    public string Cause => cause;

    /// <summary>The message of such an exception in a logged failure, or null.</summary>
    public static string? FindIn(string logged) =>
        logged.Split($"{nameof(ContentException)}: ", 2) is [_, var rest] ? rest.Split('\n')[0].TrimEnd() : null;
}
