using System.Text.RegularExpressions;

namespace Brimvale.GameServer;

/// <summary>What a guild shows of itself beside its name and motto.</summary>
static partial class GuildWords
{
    /// <summary>A field and an icon, as the game names them.</summary>
    public static bool IsLogo(string? logo) => Logo().IsMatch(logo ?? "");

    /// <summary>Empty for what is no country's code.</summary>
    public static string Country(string? code) => code?.Length == 2 && code.All(char.IsAsciiLetter) ? code.ToUpperInvariant() : "";

    [GeneratedRegex(@"^[a-z0-9-]{1,32}/[a-z0-9-]{1,32}\z")]
    private static partial Regex Logo();
}
