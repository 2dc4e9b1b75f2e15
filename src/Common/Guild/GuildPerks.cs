/*
 * Names the guild perks and sorts them into two categories. The perk type joins a level's value to
 * its description, and the category is worked out from the type, not stored.
 */
using Brimvale.Common.Localization;

namespace Brimvale.Common.Guild;

/// <summary>
/// An empty GuildPerkLevelData reads as AtkBonus, which is 0, so look at its Level first.
/// </summary>
public enum GuildPerkType { AtkBonus, DefBonus, HpBonus, GuildCoinsFromRaidBoss, GuildCoinsFromQuests, GoldFromPacks, MiningToolsRecharge }

public enum GuildPerkCategory { Main, Secondary }

/// <summary>The perk that a guild level brings.</summary>
public readonly record struct GuildPerkLevelData(int Level, GuildPerkType PerkType, float Value);

public readonly record struct GuildPerkDescription(GuildPerkType PerkType, StringWithTranslation Description);

public static class GuildPerkTypeExtensions
{
    /// <summary>
    /// A type that is added to the enum counts as Secondary until it is listed here.
    /// </summary>
    public static GuildPerkCategory GetCategory(this GuildPerkType perkType) =>
        perkType is GuildPerkType.AtkBonus or GuildPerkType.DefBonus or GuildPerkType.HpBonus
            ? GuildPerkCategory.Main
            : GuildPerkCategory.Secondary;
}
