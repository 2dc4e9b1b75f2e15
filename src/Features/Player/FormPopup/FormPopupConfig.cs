/*
 * Holds the sets of texts that a form popup can show. FormPopupService picks the set whose ID
 * matches the campaign and otherwise takes the first, so FormList needs at least one entry.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Popups;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.FormPopup;

public sealed class FormPopupConfig : Definition
{
    /// <summary>The first is shown for a number that none has.</summary>
    public List<FormPreconfigured> FormList = [];
}

public sealed class FormPreconfigured : IFormPreconfigured
{
    public int ID { get; init; }
    public StringWithTranslation TextTitlePopupConfig { get; init; } = StringWithTranslation.Empty;
    public StringWithTranslation TextBodyPopupConfig { get; init; } = StringWithTranslation.Empty;
    public StringWithTranslation TextButtonPopupConfig { get; init; } = StringWithTranslation.Empty;
}
