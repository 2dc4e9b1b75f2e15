/*
 * Declares the gear events to report, and holds the static mappings that turn gear and funnel
 * origins into text labels. ResolveGearCategory picks the label for a piece and passes S-grade
 * levels on to MapEnhancementLevelToString.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;

namespace Brimvale.Common.Gear;

public enum SGearFunnelOrigin { None, FromMainGearScreen, FromCreateGearButtonInDescription, FromEnhanceGearButtonInDescription }

/// <summary>Reports what the player does with gear.</summary>
public interface IGearAnalyticsService
{
    void RegisterMainChapterService(IMainChapterService mainChapterService);

    void TrackSGearClick(SGearFunnelOrigin origin, IGearServiceItem? gear = null);
    void TrackSGearCreate(IGearServiceItem resultingGear, long price, SGearFunnelOrigin origin = SGearFunnelOrigin.None);

    /// <summary>
    /// The second piece may be null, but has no default, so callers must say so outright.
    /// </summary>
    void TrackSGearEnhance(IGearServiceItem firstGear, IGearServiceItem? secondGear, int finalEnhancementLevel, long price,
        SGearFunnelOrigin origin = SGearFunnelOrigin.None);

    void TrackGearReceive(IGearServiceItem gear, int gearNumber, EAnalyticsPlacementType placement);
    void TrackGearUpgrade(IGearServiceItem gear);
    void TrackGearMerge(IGearServiceItem gear);

    static string ResolveGearCategory(IGearServiceItem gear) =>
        gear is ISGradeGearServiceItem sGrade ? MapEnhancementLevelToString(sGrade.SGradeEnchantmentLevel) : "Regular";

    /// <summary>
    /// The number in the label runs one ahead of the level: 0 gives "S-Gear", 1 gives "S2-Gear" and
    /// 3 gives "S4-Gear". Level 4 or -1 gets the last label.
    /// </summary>
    static string MapEnhancementLevelToString(int level) => level switch
    {
        0 => "S-Gear",
        1 or 2 or 3 => $"S{level + 1}-Gear",
        _ => "Regular Gear (not in 0-3 range)",
    };

    /// <summary>
    /// None, like a new member without its own arm, becomes "Unknown".
    /// </summary>
    static string MapFunnelOriginToString(SGearFunnelOrigin origin) => origin switch
    {
        SGearFunnelOrigin.FromMainGearScreen => "S-Grade-Panel",
        SGearFunnelOrigin.FromCreateGearButtonInDescription => "Create S-Gear",
        SGearFunnelOrigin.FromEnhanceGearButtonInDescription => "Enhance",
        _ => "Unknown",
    };
}
