/*
 * Makes lower-case keys from display text; capitals add no underscore, so "FooBar" becomes
 * "foobar".
 */
namespace Brimvale.Common.Utilities;

public static class StringFormatter
{
    /// <summary>"Don't Stop-Now." becomes "dont_stopnow".</summary>
    public static string ConvertToSnakeCase(string input) => string.IsNullOrEmpty(input)
        ? input
        : string.Concat(input.Where(letter => letter is not ('\'' or '"' or '-' or ',' or '.'))).Replace(' ', '_').ToLowerInvariant();
}
