/*
 * Looks up interface words in the language shown, and updates the number signs, the font script
 * and the listeners when it changes. Initialize starts from the language remembered on the device;
 * LocalizationInstaller later passes the saved one to Show, which remembers it for the next start.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Localization;

/// <summary>Gives every label its words and letter forms in the language shown.</summary>
/// <remarks>The loading screen speaks before any save is read, so the device remembers the language that it showed last.</remarks>
public sealed class InterfaceTexts(ILocalizationVocabulary vocabulary, SystemLanguage system, IStoredSettings settings, World world,
    NumberSigns? signs = null) : ITextSource, IInitializable
{
    const string ShownLanguageKey = "ShownLanguage";

    LanguageCode _language;

    public event Action? Changed;

    public void Initialize()
    {
        var remembered = (LanguageCode)settings.GetInt(ShownLanguageKey);
        // Skipped if Show has already set a language. A remembered value that the text table lacks
        // gives way to the system's language.
        if (_language == LanguageCode.Undefined) Apply(TextTable.Languages.Contains(remembered) ? remembered : system.Code);
        world.Interface.Texts = this;
    }

    /// <summary>
    /// Indexes run one below the enum's values, so value 1 reads index 0.
    /// </summary>
    public string Lookup(string key) => vocabulary.GetTranslationByIndex(key, (int)_language - 1);

    public void Show(LanguageCode language)
    {
        // Ignoring Undefined keeps an unset save from overwriting the remembered language.
        if (language == _language || language == LanguageCode.Undefined) return;
        settings.SetInt(ShownLanguageKey, (int)language);
        settings.Save();
        Apply(language);
    }

    void Apply(LanguageCode language)
    {
        _language = language;
        signs?.Follow(language);
        world.Fonts.Script = language switch
        {
            LanguageCode.Japanese => HanScript.Japanese,
            LanguageCode.Korean => HanScript.Korean,
            LanguageCode.ChineseTraditional => HanScript.ChineseTraditional,
            _ => HanScript.ChineseSimplified,
        };
        // Raised last, so that handlers already find the new language and script.
        Changed?.Invoke();
    }
}
