namespace Brimvale.Engine;

/// <summary>The folder with the game's art, templates and data, and beside it the one with what the build makes (fonts, sounds).</summary>
public sealed record ContentFolder(string Root)
{
    /// <summary>The nearest "content" folder at or above the program: its own when published, the repository's otherwise.</summary>
    public static ContentFolder Locate()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var root = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(root, "art"))) return new ContentFolder(root);
        }
        throw new ContentException("content", 0, $"there is no such folder at or above {AppContext.BaseDirectory}");
    }

    public string Generated => Path.GetFullPath(Path.Combine(Root, "..", "generated"));

    public string PathOf(string relative) => Path.Combine(Root, relative);

    /// <summary>The full paths of all matching files in and below a folder, in the same order on every system.</summary>
    public string[] Files(string folder, string pattern) => Directory.Exists(PathOf(folder))
        ? [.. Directory.GetFiles(PathOf(folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)]
        : [];

    /// <summary>A file's name as error messages give it, such as "content/art/ui/drawer.svg".</summary>
    public string NameOf(string path) => "content/" + Path.GetRelativePath(Root, path).Replace('\\', '/');
}
