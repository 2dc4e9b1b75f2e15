using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>Whose forms are used for the characters that Chinese, Japanese and Korean share.</summary>
public enum HanScript { ChineseSimplified, ChineseTraditional, Japanese, Korean }

/// <summary>The game's two fonts, from the files that the build has fetched. Each is opened when it is first needed.</summary>
public sealed class FontLibrary(string folder)
{
    const string DisplayFile = "LilitaOne_400Regular.ttf";
    const string BodyFile = "Baloo2_700Bold.ttf";

    static readonly string[] HanFiles =
        ["NotoSansSC_700Bold.ttf", "NotoSansTC_700Bold.ttf", "NotoSansJP_700Bold.ttf", "NotoSansKR_700Bold.ttf"];

    /// <summary>No text of the game needs them, but players' names do.</summary>
    static readonly string[] NameFiles =
        ["NotoSansArabic_700Bold.ttf", "NotoSansHebrew_700Bold.ttf", "NotoSansThai_700Bold.ttf", "NotoEmoji_700Bold.ttf"];

    readonly Dictionary<string, Lazy<FontFace>> _faces = [];
    Font? _display;
    Font? _body;
    HanScript _script;

    /// <summary>Raised when texts must be shaped again.</summary>
    public event Action? Changed;

    /// <summary>For titles, numbers and buttons.</summary>
    public Font Display => _display ??= new Font(DisplayFaces());

    /// <summary>For sentences.</summary>
    public Font Body => _body ??= new Font(BodyFaces());

    public HanScript Script
    {
        get => _script;
        set
        {
            if (_script == value) return;
            _script = value;
            _display?.Use(DisplayFaces());
            _body?.Use(BodyFaces());
            Changed?.Invoke();
        }
    }

    Lazy<FontFace>[] DisplayFaces() => Faces(DisplayFile, "Roboto-Black.ttf");

    Lazy<FontFace>[] BodyFaces() => Faces(BodyFile, "Roboto-Bold.ttf");

    Lazy<FontFace>[] Faces(string first, string second)
    {
        string[] files = [first, second, HanFiles[(int)_script], .. HanFiles, .. NameFiles];
        Lazy<FontFace>[] faces = [.. files.Distinct().Select(file => Path.Combine(folder, file)).Where(File.Exists).Select(Face)];
        return faces.Length > 0 ? faces : throw new ContentException(folder, 0, "there are no fonts; building the engine fetches them");
    }

    Lazy<FontFace> Face(string path) =>
        _faces.TryGetValue(path, out var known) ? known : _faces[path] = new Lazy<FontFace>(() => new FontFace(path));
}
