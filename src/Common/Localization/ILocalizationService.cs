namespace Brimvale.Common.Localization;

/// <summary>Gives every text in the language that the player chose.</summary>
public interface ILocalizationService
{
    event Action? OnCurrentLanguageCodeChanged;

    /// <summary>The saved language; <see cref="LanguageCode.Undefined"/> until the save has loaded.</summary>
    LanguageCode GetCurrentLanguageCode();

    /// <summary>Saves another language and tells the listeners.</summary>
    void SetCurrentLanguageCode(LanguageCode code);

    /// <summary>The text in the given language, or in the current one.</summary>
    string GetTranslation(StringWithTranslation? text, LanguageCode language = LanguageCode.Undefined);

    /// <summary>The text in the current language with {0}, {1}, ... filled in.</summary>
    string GetTranslation(StringWithTranslation? text, params object?[]? values);
}
