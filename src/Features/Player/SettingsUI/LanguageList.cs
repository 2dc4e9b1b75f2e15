using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Settings;

/// <summary>The languages on offer, in the order shown.</summary>
public sealed class LanguageList : Definition
{
    public List<LocalizationLanguageDescription> Descriptions = [];
}

/// <summary>A language as the list shows it.</summary>
public sealed class LocalizationLanguageDescription
{
    public LanguageCode LanguageCode;

    /// <summary>The drawing of its flag.</summary>
    public string Icon;

    /// <summary>Its name in its own words.</summary>
    public string Name;
}
