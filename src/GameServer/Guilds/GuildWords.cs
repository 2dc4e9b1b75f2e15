using System.Text.RegularExpressions;

namespace Brimvale.GameServer;

/// <summary>What members write for others to read. It is kept as typed, and the game never reads it as markup.</summary>
static partial class GuildWords
{
    /// <summary>Without outer blanks, and without characters that nobody sees or that turn the rest around.</summary>
    public static string Clean(string? typed) => Unseen().Replace(typed ?? "", "").Trim();

    /// <summary>A field and an icon, as the game names them.</summary>
    public static bool IsLogo(string? logo) => Logo().IsMatch(logo ?? "");

    /// <summary>Empty for what is no country's code.</summary>
    public static string Country(string? code) => code?.Length == 2 && code.All(char.IsAsciiLetter) ? code.ToUpperInvariant() : "";

    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}\u061C\u200B\u200E\u200F\u202A-\u202E\u2060\u2066-\u2069\uFEFF]")]
    private static partial Regex Unseen();

    [GeneratedRegex(@"^[a-z0-9-]{1,32}/[a-z0-9-]{1,32}\z")]
    private static partial Regex Logo();
}
