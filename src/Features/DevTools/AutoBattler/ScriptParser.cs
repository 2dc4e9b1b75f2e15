using System.Text.RegularExpressions;

namespace Brimvale.Features.AutoBattler;

/// <summary>Reads a script: a command on each line with its arguments behind it, and lines that begin with # to be skipped.</summary>
public sealed partial class ScriptParser
{
    public List<Command> Parse(string text) =>
    [
        .. text.Split('\n').Select((line, index) => (Text: line.Trim(), Number: index + 1))
            .Where(line => line.Text != "" && line.Text[0] != '#')
            .Select(line => Read(Tokenize(line.Text), line.Number)),
    ];

    /// <summary>Words, and texts in quotes, in which a backslash keeps a quote from ending them.</summary>
    public List<string> Tokenize(string line) => [.. Token().Matches(line).Select(Unquote)];

    static Command Read(List<string> tokens, int line)
    {
        var named = tokens.Skip(1).ToLookup(token => token.IndexOf('=') > 0);
        var values = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var token in named[true]) values[token[..token.IndexOf('=')]] = token[(token.IndexOf('=') + 1)..];
        return new Command(tokens[0], [.. named[false]], values, line);
    }

    static string Unquote(Match token)
    {
        if (token.Groups["double"].Success) return token.Groups["double"].Value.Replace("\\\"", "\"");
        return token.Groups["single"].Success ? token.Groups["single"].Value.Replace("\\'", "'") : token.Value;
    }

    [GeneratedRegex("""
        "(?<double>(?>\\"|[^"])*)"|'(?<single>(?>\\'|[^'])*)'|[^\s#]+
        """)]
    private static partial Regex Token();

    /// <param name="Name">As it was written.</param>
    /// <param name="Args">Those without a name, in their order.</param>
    /// <param name="Kv">Those that are written as name=value.</param>
    /// <param name="Line">Counted from 1.</param>
    public sealed record Command(string Name, IReadOnlyList<string> Args, IReadOnlyDictionary<string, string> Kv, int Line);
}
