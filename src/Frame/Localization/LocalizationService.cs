/*
 * Keeps the player's language and translates texts into it. The repository stores the language,
 * while this class adds the first choice from the system, the change event and the formatting.
 * Both SetCurrentLanguageCode and the load callback end in Announce when the language has changed.
 */
using Brimvale.Common.Localization;

namespace Brimvale.Features.Localization;

public sealed class LocalizationService : ILocalizationService
{
    readonly ILocalizationRepository _repository;
    readonly ILocalizationVocabulary _vocabulary;
    readonly ILog _log;
    /// <summary>
    /// The language last sent to listeners; the load callback compares against it to skip a
    /// needless event.
    /// </summary>
    LanguageCode _announced;

    public LocalizationService(ILocalizationRepository repository, ILocalizationVocabulary vocabulary, SystemLanguage system, ILog log)
    {
        _repository = repository;
        _vocabulary = vocabulary;
        _log = log;
        repository.WhenLoaded(() => TrySetInitialLanguageCode(system.Code));
    }

    public event Action? OnCurrentLanguageCodeChanged;

    public LanguageCode GetCurrentLanguageCode() => _repository.GetCurrentLanguageCode();

    public void SetCurrentLanguageCode(LanguageCode code)
    {
        if (code == GetCurrentLanguageCode()) return;
        // Stored before the event, because handlers read it back through GetCurrentLanguageCode.
        _repository.SetCurrentLanguageCode(code);
        Announce();
    }

    public string GetTranslation(StringWithTranslation? text, LanguageCode language = LanguageCode.Undefined)
    {
        if (language == LanguageCode.Undefined) language = GetCurrentLanguageCode();
        // A null text gives an empty string; the index is the code less one, as in InterfaceTexts.
        return text == null ? "" : _vocabulary.GetTranslationByIndex(text, (int)language - 1);
    }

    public string GetTranslation(StringWithTranslation? text, params object?[]? values)
    {
        var format = GetTranslation(text);
        // Without values the text skips formatting, so any braces in it stay as they are.
        if (values is null or []) return format;
        try
        {
            // A text with "{1}" and only one value throws here, and is then logged and returned
            // unformatted.
            return string.Format(format, values);
        }
        catch (FormatException error)
        {
            _log.Error($"[Localization] Format error for key '{text?.Key}' : {format}\n{error}");
            return format;
        }
    }

    void TrySetInitialLanguageCode(LanguageCode systemLanguage)
    {
        // Only a save with no language yet takes the system's; a player's choice is kept.
        if (GetCurrentLanguageCode() == LanguageCode.Undefined) _repository.SetCurrentLanguageCode(systemLanguage);
        // Loading a save, or merging another device's, changes the language as much as the settings do.
        if (GetCurrentLanguageCode() != _announced) Announce();
    }

    void Announce()
    {
        _announced = GetCurrentLanguageCode();
        OnCurrentLanguageCodeChanged?.Invoke();
    }
}
