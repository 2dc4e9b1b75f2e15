using Brimvale.Common.Localization;
using Brimvale.Features.Localization;

namespace Brimvale.Screens.Tests;

/// <summary>What <c>scripts/look</c> asks of the tests that walk through screens. CI reads two languages, and draws nothing.</summary>
static class Looks
{
    /// <summary>As players have their windows: the usual one, a tall and a wide one.</summary>
    public static readonly (int Width, int Height)[] Windows = [(540, 960), (432, 960), (1280, 720)];

    /// <summary>English and the language with the longest words, or those that BRIMVALE_LANGUAGES names, or all for "all".</summary>
    public static LanguageCode[] Languages { get; } = Words("BRIMVALE_LANGUAGES") switch
    {
        [] => [LanguageCode.English, LanguageCode.German],
        ["all"] => [.. TextTable.Languages],
        var names => Array.ConvertAll(names, Enum.Parse<LanguageCode>),
    };

    /// <summary>All tours, or those that BRIMVALE_TOUR names.</summary>
    public static string[] Tours { get; } = Words("BRIMVALE_TOUR");

    public static bool AreDrawn { get; } = Words("BRIMVALE_DRAW") is not [];

    static string[] Words(string variable) =>
        Environment.GetEnvironmentVariable(variable)?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
}
