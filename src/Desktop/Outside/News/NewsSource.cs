/*
 * Loads the releases from the game's server, else from the copy of its last readable answer, else
 * from the content folder. Ask and Read return null to mean "try the next one", while an empty
 * list is a valid answer and ends the search. All three sources are parsed by Read, so the same
 * checks hold for each.
 */
using Brimvale.Engine;
using Brimvale.Engine.Platform;
using Newtonsoft.Json;
using Zarnok;
using Zarnok.Dialwise.Core;

namespace Brimvale.Desktop.Outside;

/// <summary>Texts are keys or plain words.</summary>
public sealed record NewsRelease(string? Version, string? Title, List<NewsLine?>? Lines);

public sealed record NewsLine(string? Icon, string? Text);

/// <summary>The news: the server's, else the last that could be read, else the game's own.</summary>
public sealed class NewsSource(
    WebRequest web, PublisherHosts hosts, PublisherFiles files, ContentFolder content, Application application, ILog log)
{
    const int TimeoutSeconds = 3;

    /// <summary>
    /// Named after the game's version, so a copy kept under one version is not read by another.
    /// </summary>
    string CacheFile => $"news-{PublisherFiles.SafeName(application.Version.Replace('.', '-'))}.json";

    /// <summary>Newest first; none if the address is not a path on the game's server.</summary>
    public async Task<List<NewsRelease>> Load(string path)
    {
        // An empty path fails the first test. Double slashes are refused because a relative
        // address such as "//other/news" names another host instead of a path.
        if (path is not ['/', ..] || !path.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '/' or '-' or '_')
            || path.Contains("//"))
        {
            log.Warning("[News] The address is no path on the game's server.");
            return [];
        }
        return await Ask(path)
            ?? Read(() => files.Read(CacheFile), CacheFile)
            ?? Read(() => File.ReadAllText(content.PathOf("live/live-news.json")), "content/live/live-news.json")
            ?? [];
    }

    async Task<List<NewsRelease>?> Ask(string path)
    {
        if (!web.IsWorthAsking) return null;

        var answer = await web.GetAsync(new Uri(hosts.Address!, path).AbsoluteUri, timeoutInSeconds: TimeoutSeconds);
        if (WebRequest.HadErrors(answer)) log.Warning($"[News] {answer.Path}: {answer.Error}");
        if (WebRequest.HadErrors(answer) || Read(() => answer.Text, answer.Path) is not { } releases) return null;

        // Written only after Read has accepted the text, so a broken answer cannot replace the
        // last good copy. Nobody waits for it; a failure is only logged.
        files.WriteInBackground(CacheFile, answer.Text).LogFailure();
        return releases;
    }

    /// <summary>
    /// Takes a function instead of the text, so that a file that cannot be read is caught here as
    /// well.
    /// </summary>
    List<NewsRelease>? Read(Func<string?> text, string source)
    {
        try
        {
            if (text() is not { } json) return null;
            // A document of "{}" has no list and ends in the warning below, while an empty list
            // passes.
            var releases = JsonConvert.DeserializeObject<Document>(json)?.Releases ?? throw new JsonException("It lists no releases.");
            return [.. releases.OfType<NewsRelease>()];
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Warning($"[News] {source} is not used: {failure.Message}");
            return null;
        }
    }

    sealed record Document(List<NewsRelease?>? Releases);
}
