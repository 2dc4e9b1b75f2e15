using Brimvale.Common.Localization;

namespace Brimvale.Common.Gear;

/// <summary>The three letters under which gear shows a main stat, in the player's language.</summary>
public sealed class StatsShortNameService(ILocalizationService localizationService, ILog log)
{
    public string GetStatShortName(StatAttribute attribute)
    {
        if (attribute is BaseStatAttribute mainStat) return localizationService.GetTranslation(mainStat.ShortName);
        log.Warning($"Stat short name not found for stat attribute: {attribute.GetDefinitionId()}. Using full name as fallback.");
        return attribute.GetDefinitionId();
    }
}
