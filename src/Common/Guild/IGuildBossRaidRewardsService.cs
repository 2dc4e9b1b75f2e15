using Brimvale.Common.Players;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Guild;

public interface IGuildBossRaidRewardsConfig
{
    /// <summary>For the first boss defeated, the second, and so on; the last counts for all further ones.</summary>
    List<int> GuildTokenPerBossKilled { get; }

    List<int> HeroTokenPerBossKilled { get; }
    int HeroTokenPerFight { get; }
}

/// <summary>What a raid pays. Whoever asks grants it.</summary>
public interface IGuildBossRaidRewardsService
{
    IGuildBossRaidRewardsConfig Config { get; }
    List<IReward> GetFightCompletedRewards();
    List<IReward> GetBossDefeatedRewards(int defeatedBosses);

    /// <param name="localRank">Changes nothing: all who fought get the same.</param>
    List<IReward> GetLocalRankingRewards(int defeatedBosses, int localRank);

    /// <param name="ranking">The guild's place in the global list, from 0; -1 if it isn't there.</param>
    List<IReward> GetAvatarRewards(IPlayerAvatarIconDefinition? avatarIconDefinition, int ranking);

    /// <summary>For all the bosses together, with the guild's perk.</summary>
    int GetGuildToken(int defeatedBosses);

    int GetHeroToken(int defeatedBosses);
}
