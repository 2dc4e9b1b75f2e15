/*
 * Checks text against a word list that is read once, when the service is made; later changes to
 * the file have no effect on it. `ProfanityFilterConfig` supplies the text, and `BadWordList` does
 * the matching.
 */
using BackendHttp;
using Brimvale.Common.ProfanityFilter;

namespace Brimvale.Features.ProfanityFilter;

public interface IProfanityFilterConfig
{
    /// <summary>The word list, one to a line; null when there is none.</summary>
    string? GetBadWordsFile();
}

public sealed class ProfanityFilterConfig(ContentFolder content) : IProfanityFilterConfig
{
    readonly string _badWordsFile = content.PathOf("texts/bad-words.txt");

    public string? GetBadWordsFile() => File.Exists(_badWordsFile) ? File.ReadAllText(_badWordsFile) : null;
}

public sealed class ProfanityFilterService : IProfanityFilterService
{
    readonly BadWordList _badWords;
    readonly ILog _log;

    public ProfanityFilterService(IProfanityFilterConfig config, ILog log)
    {
        _log = log;
        var text = config.GetBadWordsFile();
        // A missing list is logged and not thrown, so the service can still be made.
        if (text == null) log.Error("IProfanityFilterConfig or bad words TextAsset is not assigned!");
        _badWords = new BadWordList(text ?? "");
    }

    public bool ContainsBadWord(string input)
    {
        // Logged on each call while the list is empty; the answer still comes from the list.
        if (_badWords.IsEmpty) _log.Error("Bad words list is not loaded!");
        return _badWords.OccursIn(input);
    }
}
