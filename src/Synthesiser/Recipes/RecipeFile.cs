/*
 * Loads a recipe's text, parses it strictly and turns mistakes into errors that name file and
 * line. Read handles faults in the JSON itself, where the parser knows the line. Within handles
 * values refused later: it catches the RecipeException from the work and searches the text for its
 * word.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Brimvale.Synthesiser;

/// <summary>The text of a recipe, which knows where its mistakes stand.</summary>
public sealed class RecipeFile(string path)
{
    /// <summary>
    /// Unknown or repeated names throw a JsonException, so a misspelt setting can't quietly fall
    /// back to its default.
    /// </summary>
    static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        AllowDuplicateProperties = false,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    public string Text { get; } = File.ReadAllText(path);
    public string Name => Path.GetFileNameWithoutExtension(path);

    public T Read<T>()
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Text, Options) ?? throw new RecipeFileException(path, 1, "it holds nothing");
        }
        catch (JsonException error)
        {
            throw new RecipeFileException(path, (int)(error.LineNumber ?? 0) + 1, error.Message);
        }
    }

    /// <summary>Works on the entry of this name, or on the whole file, and gives a mistake its line.</summary>
    public void Within(string? entry, Action work)
    {
        try
        {
            work();
        }
        catch (RecipeException error)
        {
            var start = entry == null ? 0 : Find($@"""{Regex.Escape(entry)}""\s*:", 0);
            // Neighbouring letters, digits and # rule out a match, so 'low' isn't found inside
            // 'slow', nor C in C#4. A word that doesn't turn up gives the line where the search
            // began.
            var at = Find($@"(?<![\w#]){Regex.Escape(error.Word)}(?![\w#])", start);
            var line = Text.AsSpan(0, at).Count('\n') + 1;
            throw new RecipeFileException(path, line, entry == null ? error.Message : $"{entry}: {error.Message}");
        }
    }

    int Find(string pattern, int start) => new Regex(pattern).Match(Text, start) is { Success: true } match ? match.Index : start;
}
