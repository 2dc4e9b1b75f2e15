using Brimvale.Common.Rewards;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Guilds;

/// <summary>The shower of tokens that a new level of the boss brings.</summary>
public sealed class UIGuildBossRaidPoolIconSpawner : Component
{
    /// <summary>So many of each at least, for a level adds but a few.</summary>
    const int MAX_ICONS = 40;

    const int IconsPerBatch = 2;

    UIRewardsBurster _burster;

    public void PlayRewardsAnim(int guildToken, int heroToken)
    {
        var (guildTokens, heroTokens) = (Math.Max(guildToken, MAX_ICONS), Math.Max(heroToken, MAX_ICONS));
        var batches = new List<RewardInfo>();
        for (var i = 0; i < guildTokens; i += IconsPerBatch)
        {
            if (i < heroTokens) batches.Add(new RewardInfo(IconsPerBatch, ERewardType.HeroTokens));
            batches.Add(new RewardInfo(IconsPerBatch, ERewardType.GuildToken));
        }
        _burster.PlayRewardsAnim(delay: 0, playPopsSound: true, rewardInfo: null, [.. batches]);
    }
}
