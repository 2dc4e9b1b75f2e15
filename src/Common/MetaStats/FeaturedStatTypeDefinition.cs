/*
 * Holds the icon, name and value format with which a featured stat is shown. The definition keeps
 * them in private fields and gives them out read-only through the interface.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.MetaStats;

/// <summary>How a featured stat looks and reads.</summary>
public interface IFeaturedStatType
{
    string Icon { get; }
    StatValueFormatType ValueFormatType { get; }
    string GetStatName(ILocalizationService localizationService);
}

public sealed class FeaturedStatTypeDefinition : Definition, IFeaturedStatType
{
    string _icon = "";
    StringWithTranslation _statNameTemplate = StringWithTranslation.Empty;
    StatValueFormatType _valueFormatType = StatValueFormatType.PlusPercent;

    public string Icon => _icon;
    public StatValueFormatType ValueFormatType => _valueFormatType;

    /// <summary>
    /// Translates on every call and keeps no result, so a change of language shows at the next
    /// call.
    /// </summary>
    public string GetStatName(ILocalizationService localizationService) => localizationService.GetTranslation(_statNameTemplate);
}
