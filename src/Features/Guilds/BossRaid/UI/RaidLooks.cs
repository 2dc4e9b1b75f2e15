using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.UI.Guilds;

static class RaidLooks
{
    /// <summary>The raid that rankings and rewards speak of: until a raid has begun, the one before.</summary>
    public static IGuildBossRaidData GetShownRaid(this IGuildBossRaidService raid) =>
        raid.GetBossRaidData() is { State: not (EGuildBossRaidState.OnGoing or EGuildBossRaidState.Finished) }
            && raid.GetPreviousBossRaidData() is { State: not EGuildBossRaidState.Disabled } previous
                ? previous
                : raid.GetBossRaidData();

    /// <summary>The portrait that the best guilds win.</summary>
    public static IPlayerAvatarIconDefinition GetPrizeOf(this IGuildBossRaidVisualConfig looks, IGuildBossRaidService raid) =>
        looks.GetBossConfig(raid.GetShownRaid().BossID).AvatarRewardIconDefinition;

    /// <summary>The levels at which a boss changes its look.</summary>
    public static List<int> GetLevelsOfLooks(this IGuildBossRaidCoreConfig core, int bossIndex) =>
        [.. core.GetBossUpgradeDefinitions(bossIndex).Skip(1).Select(look => look.MinChapter)];
}
