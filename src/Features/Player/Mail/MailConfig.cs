/*
 * Holds the title and description for each letter type, which MailService looks up whenever it
 * shows a letter.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Mail;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Mail;

public sealed class MailConfig : Definition
{
    List<LetterTemplate> letterTemplates = [];

    /// <summary>
    /// The first match wins; null if the type is not listed, which MailService logs.
    /// </summary>
    public LetterTemplate? Find(ELetterType type) => letterTemplates.Find(template => template.LetterType == type);
}

public sealed class LetterTemplate
{
    public ELetterType LetterType;
    public StringWithTranslation Title = StringWithTranslation.Empty;
    public StringWithTranslation Description = StringWithTranslation.Empty;
}
