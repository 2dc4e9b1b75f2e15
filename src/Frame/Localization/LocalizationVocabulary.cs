using Brimvale.Common.Localization;

namespace Brimvale.Features.Localization;

/// <summary>One text in all its languages; position 0 is English, and the rest follow <see cref="LanguageCode"/>.</summary>
public sealed record KeyTranslations(string Key, IReadOnlyList<string> Translations, string File = "", int Line = 0);

/// <summary>All texts of the game.</summary>
public interface ILocalizationVocabulary
{
    /// <summary>The text at a position of its translations, found by its key or else by its English wording.</summary>
    string GetTranslationByIndex(StringWithTranslation text, int index);

    /// <summary>The same for a bare key, which shows itself when no table has it.</summary>
    string GetTranslationByIndex(string key, int index);
}

public sealed class LocalizationVocabulary : ILocalizationVocabulary
{
    readonly Dictionary<string, KeyTranslations> _byKey = [];
    readonly Dictionary<string, KeyTranslations> _byEnglish = [];

    public LocalizationVocabulary(IEnumerable<KeyTranslations> entries, ILog log)
    {
        foreach (var entry in entries.Where(entry => entry.Translations.Count > 0))
        {
            var english = entry.Translations[0];
            if (!_byEnglish.TryAdd(english, entry) && entry.Key == "") ReportDuplicate(log, "DefaultValue", english, entry);
            if (entry.Key != "" && !_byKey.TryAdd(entry.Key, entry)) ReportDuplicate(log, "Key", entry.Key, entry);
        }
    }

    public string GetTranslationByIndex(StringWithTranslation text, int index) => Translate(text.Key, text.DefaultValue, index);

    public string GetTranslationByIndex(string key, int index) => Translate(key, key, index);

    string Translate(string key, string fallback, int index)
    {
        var translation = Find(_byKey, key, index) ?? Find(_byEnglish, fallback, index) ?? Find(_byEnglish, fallback.Trim(), index);
        // A text that was written as its bare key has its English wording in the table.
        if (fallback == "" || fallback == key) translation ??= Find(_byKey, key, 0);
        return translation ?? fallback;
    }

    static string? Find(Dictionary<string, KeyTranslations> entries, string name, int index) =>
        name != "" && entries.TryGetValue(name, out var entry) && entry.Translations.ElementAtOrDefault(index) is { Length: > 0 } text
            ? text
            : null;

    static void ReportDuplicate(ILog log, string kind, string value, KeyTranslations entry) =>
        log.Error($"[LocalizationVocabulary] Duplicate {kind} found: '{value}'. Skipping duplicate entry. {entry.File}({entry.Line})");
}
