using Newtonsoft.Json;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Core;

/// <summary>Picks the document to go by: the answer, else the last answer that could be read, else the game's own.</summary>
public sealed class DocumentSources(LiveContext context, ContentFolder content, World world)
{
    /// <summary>The cache of an answer, emptied if it is from another version of the game.</summary>
    public CacheSystem OpenCache(string fileName)
    {
        var cache = new CacheSystem(context, fileName);
        var key = VersionKeyOf(cache);
        if (context.Stored.HasKey(key) && context.Stored.GetString(key) != world.Application.Version)
        {
            cache.DeleteCache();
            context.Stored.DeleteKey(key);
        }
        return cache;
    }

    /// <summary>The first that can be read, with its text; null if there is none.</summary>
    /// <param name="complaint">Logged, with the place, for each that can't.</param>
    public (T Document, string Text)? Read<T>(ConfigResponse response, CacheSystem cache, BuiltInDocument builtIn, string complaint)
    {
        if (string.IsNullOrEmpty(response.errorMessage) && Parse(response.json, response.Path) is { } answer)
        {
            cache.UpdateCacheIfNeeded(answer.Text);
            context.Stored.SetString(VersionKeyOf(cache), world.Application.Version);
            return answer;
        }
        if (cache.ReadCache() is { Length: > 0 } cached && Parse(cached, cache.FilePath) is { } lastAnswer) return lastAnswer;
        return TextOf(builtIn) is { Length: > 0 } own ? Parse(own, $"content/live/{builtIn.File}") : null;

        (T Document, string Text)? Parse(string text, string place)
        {
            try
            {
                return (LiveJson.Read<T>(text), text);
            }
            catch (JsonException failure)
            {
                var cause = failure.Message.ReplaceLineEndings(" ");
                context.Log.Error($"{complaint} ({place}: {(cause.Length > 400 ? $"{cause[..200]}...{cause[^200..]}" : cause)})");
                return null;
            }
        }
    }

    static string VersionKeyOf(CacheSystem cache) => $"Kestrova.VersionOf.{cache.FilePath}";

    string TextOf(BuiltInDocument builtIn)
    {
        if (builtIn.Text.Length > 0 || builtIn.File.Length == 0) return builtIn.Text;
        try
        {
            return File.ReadAllText(content.PathOf($"live/{builtIn.File}"));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            context.Log.Error($"Kestrova: {failure.Message}");
            return "";
        }
    }
}
