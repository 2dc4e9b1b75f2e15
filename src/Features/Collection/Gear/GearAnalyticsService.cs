/*
 * Turns gear actions into named events with a dictionary of fields and hands them to the analytics
 * provider. The S-grade events build on CreateFunnelFields, the others list their fields directly,
 * and they all leave through Track. A click leaves its origin in _lastFunnelOrigin, and later
 * create and enhance events fall back on it when they are given none. The chapter service comes in
 * through RegisterMainChapterService; until then events still go out, but without hero fields and
 * without the chapter parameter.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using static Brimvale.Common.Gear.IGearAnalyticsService;

namespace Brimvale.Features.Gear;

public sealed class GearAnalyticsService(IAnalyticsService analytics, Lazy<IHeroesService> heroes) : IGearAnalyticsService
{
    IMainChapterService? _mainChapterService;
    SGearFunnelOrigin _lastFunnelOrigin;

    public void RegisterMainChapterService(IMainChapterService mainChapterService) => _mainChapterService = mainChapterService;

    public void TrackSGearClick(SGearFunnelOrigin origin, IGearServiceItem? gear = null)
    {
        // Leaving before the assignment keeps the earlier origin, so a click without one cannot
        // wipe what later events fall back on.
        if (origin == SGearFunnelOrigin.None) return;
        _lastFunnelOrigin = origin;
        var fields = CreateFunnelFields(origin);
        if (gear != null) AddGearFields(fields, gear, "gear_");
        Track("s_gear_click", fields);
    }

    public void TrackSGearCreate(IGearServiceItem resultingGear, long price, SGearFunnelOrigin origin = SGearFunnelOrigin.None)
    {
        // An origin passed in here serves this event alone; only clicks are remembered.
        var fields = CreateFunnelFields(origin);
        fields["gear_name"] = NameOf(resultingGear);
        fields["gear_rarity"] = RarityOf(resultingGear);
        fields["gear_level"] = resultingGear.Level;
        fields["s_gear_price"] = price;
        Track("s_gear_create", fields);
    }

    public void TrackSGearEnhance(IGearServiceItem firstGear, IGearServiceItem? secondGear, int finalEnhancementLevel, long price,
        SGearFunnelOrigin origin = SGearFunnelOrigin.None)
    {
        var fields = CreateFunnelFields(origin);
        AddGearFields(fields, firstGear, "first_gear_");
        if (secondGear != null) AddGearFields(fields, secondGear, "second_gear_");
        fields["final_gear_category"] = MapEnhancementLevelToString(finalEnhancementLevel);
        fields["s_gear_price"] = price;
        // Worked out from the missing second piece and not from the price, so a price of 0 without
        // a second piece still reports true.
        fields["is_currency_used"] = secondGear == null;
        Track("s_gear_enhance", fields);
    }

    public void TrackGearReceive(IGearServiceItem gear, int gearNumber, EAnalyticsPlacementType placement) => Track("gear_receive", new()
    {
        ["gear_number"] = gearNumber,
        ["gear_name"] = NameOf(gear),
        ["gear_category"] = ResolveGearCategory(gear),
        ["gear_rarity"] = RarityOf(gear),
        ["placement"] = placement.ToString(),
    });

    public void TrackGearUpgrade(IGearServiceItem gear) => TrackPiece("gear_upgrade", gear);

    public void TrackGearMerge(IGearServiceItem gear) => TrackPiece("gear_merge", gear);

    static string NameOf(IGearServiceItem gear) => FirstText(gear.Definition.Name, gear.Definition.GetDefinitionId());

    static string RarityOf(IGearServiceItem gear) =>
        FirstText(gear.RarityDefinition.Name.DefaultValue, gear.RarityDefinition.GetDefinitionId());

    /// <summary>
    /// Empty text counts as missing, just like null: ("", "abc") gives "abc". With nothing usable
    /// the field still gets a word, so callers never have to handle null.
    /// </summary>
    static string FirstText(params string?[] texts) => texts.FirstOrDefault(text => !string.IsNullOrEmpty(text)) ?? "Unknown";

    static void AddGearFields(Dictionary<string, object> fields, IGearServiceItem gear, string prefix)
    {
        // The prefix lets two pieces share one dictionary, as "first_gear_name" beside
        // "second_gear_name"; using one prefix twice would overwrite the first piece's values.
        fields[prefix + "name"] = NameOf(gear);
        fields[prefix + "level"] = gear.Level;
        fields[prefix + "rarity"] = RarityOf(gear);
        fields[prefix + "category"] = ResolveGearCategory(gear);
    }

    /// <summary>The hero, and the way by which the player last came to S-grade gear.</summary>
    Dictionary<string, object> CreateFunnelFields(SGearFunnelOrigin origin)
    {
        Dictionary<string, object> fields = [];
        // Without a chapter service or an equipped hero, both hero fields are left out instead of
        // being sent empty. A hero who has no service item yet is sent with an id but no level.
        if (_mainChapterService?.GetEquippedHeroDefinition() is { } hero)
        {
            fields["hero_id"] = FirstText(hero.GetName());
            if (heroes.Value.GetHeroServiceItem(hero.GetDefinitionId()) is { } item) fields["hero_level"] = item.GetLevel();
        }

        fields["gear_funnel"] = MapFunnelOriginToString(origin == SGearFunnelOrigin.None ? _lastFunnelOrigin : origin);
        return fields;
    }

    void TrackPiece(string eventName, IGearServiceItem gear) => Track(eventName, new()
    {
        ["gear_name"] = NameOf(gear),
        ["gear_category"] = ResolveGearCategory(gear),
        ["gear_rarity"] = RarityOf(gear),
        ["gear_level"] = gear.Level,
    });

    void Track(string eventName, Dictionary<string, object> fields)
    {
        // Refreshed ahead of each event, since the top chapter may have moved on since the last
        // one was sent.
        if (_mainChapterService is { } chapters)
            analytics.AddZKASessionContextParameter("max_chapter_completed", $"{chapters.GetTopCompletedChapter()}");
        analytics.TrackCustomEvent(eventName, "custom", EAnalyticaProviderType.ZarnokAnalytics, fields);
    }
}
