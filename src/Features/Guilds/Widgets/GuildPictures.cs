/*
 * Maps guild deeds and perks to the names of their drawings. The two overloads of Of are told
 * apart by the enum passed in, and both are plain lookups without state. Each ends in a catch-all,
 * so a value without its own case gets a drawing instead of an exception.
 */
using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

/// <summary>The drawings of what guilds do and gain.</summary>
static class GuildPictures
{
    /// <summary>
    /// The ally drawing stands for its own deed and for any not listed. A new GuildTriggerType
    /// therefore shows it, without an error, until it gets a case here.
    /// </summary>
    public static string Of(GuildTriggerType deed) => deed switch
    {
        GuildTriggerType.OpenPack => "guild-deed-pack",
        GuildTriggerType.KillEnemy => "guild-deed-enemy",
        GuildTriggerType.UnlockChapter => "guild-deed-chapter",
        GuildTriggerType.KillRaidBossWaves => "guild-deed-raid",
        GuildTriggerType.WinRankedBattle => "guild-deed-ranked",
        GuildTriggerType.UnlockHero => "guild-deed-hero",
        GuildTriggerType.MakeCardUpgrade => "guild-deed-card-up",
        GuildTriggerType.BuyCharm => "guild-deed-charm",
        GuildTriggerType.DiscoverPet => "guild-deed-pet",
        GuildTriggerType.SpendSStone => "guild-deed-s-stone",
        GuildTriggerType.MakePurchase => "guild-deed-purchase",
        GuildTriggerType.UseEverStone => "guild-deed-ever-stone",
        GuildTriggerType.SpendDiamonds => "guild-deed-diamonds",
        GuildTriggerType.UnlockCharmSlot => "guild-deed-charm-slot",
        GuildTriggerType.MakeHeroUpgrade => "guild-deed-hero-up",
        GuildTriggerType.MakePetUpgrade => "guild-deed-pet-up",
        GuildTriggerType.MakeCrit => "guild-deed-crit",
        GuildTriggerType.CollectBalls => "guild-deed-balls",
        GuildTriggerType.CollectBattlePassReward => "guild-deed-pass",
        _ => "guild-deed-ally",
    };

    /// <summary>
    /// Here the mining drawing is the catch-all, so a new perk looks like mining until it is
    /// listed.
    /// </summary>
    public static string Of(GuildPerkType perk) => perk switch
    {
        GuildPerkType.AtkBonus => "guild-perk-attack",
        GuildPerkType.DefBonus => "guild-perk-defence",
        GuildPerkType.HpBonus => "guild-perk-health",
        GuildPerkType.GuildCoinsFromRaidBoss => "guild-perk-raid",
        GuildPerkType.GuildCoinsFromQuests => "guild-perk-quests",
        GuildPerkType.GoldFromPacks => "guild-perk-packs",
        _ => "guild-perk-mining",
    };
}
