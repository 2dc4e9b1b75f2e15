/*
 * Fixes an explicit number for each currency, with gaps at 12 and from 15 to 20, so adding a
 * member need not shift the others. The default value 0 is diamonds; not_tracked has to be set on
 * purpose.
 */
namespace Brimvale.Common.Analytics;

/// <summary>The currencies as reports name them.</summary>
public enum EAnalyticsCurrencyType
{
    not_tracked = -1,
    diamonds = 0,
    coins = 1,
    boots_design = 2,
    helmet_design = 3,
    armor_design = 4,
    gloves_design = 5,
    ring_design = 6,
    weapon_design = 7,
    experience = 8,
    epic_crate_key = 9,
    rare_crate_key = 10,
    hero_level_up_token = 11,
    season_pass_xp = 13,
    hero_unlock_card = 14,
    s_token = 21,
}
