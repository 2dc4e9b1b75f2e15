/*
 * Holds the shop's tuning: the hours between rolls, which GuildShopService.EnsureShopState adds to
 * the current time, the chapter threshold and the multipliers for each kind of reward.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopServiceConfig : Definition
{
    /// <summary>From a roll to the next; below 1 it is 24.</summary>
    public int ResetIntervalHours = 24;

    /// <summary>The top completed chapter from which first-time quantities end and the multipliers count.</summary>
    public int FtueChapterThreshold = 29;

    public int MultiplierRareJokerRewards = 4;
    public int MultiplierEpicJokerRewards = 4;
    public int MultiplierHeroJokerRewards = 3;
    public int MultiplierRareCardRewards = 4;
    public int MultiplierEpicCardRewards = 4;
    public int MultiplierUltimateCardRewards = 3;

    /// <summary>
    /// Never below 1, so a multiplier set to 0 or less leaves a quantity as it is instead of wiping
    /// it out. Types without a case here get 1, so a new type needs its own line to be multiplied.
    /// </summary>
    public int GetMultiplier(EGuildShopRewardType type) => Math.Max(1, type switch
    {
        EGuildShopRewardType.RareJokerFTUE => MultiplierRareJokerRewards,
        EGuildShopRewardType.EpicJokerFTUE => MultiplierEpicJokerRewards,
        EGuildShopRewardType.HeroJokerFTUE => MultiplierHeroJokerRewards,
        EGuildShopRewardType.RareRandomCards => MultiplierRareCardRewards,
        EGuildShopRewardType.EpicRandomCards => MultiplierEpicCardRewards,
        EGuildShopRewardType.UltimateHeroCards => MultiplierUltimateCardRewards,
        _ => 1,
    });
}
