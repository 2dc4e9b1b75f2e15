/*
 * Works out what the raid pays for fights, defeated bosses and ranking, and wraps the amounts as
 * rewards. The config holds one amount of guild tokens and one of hero tokens for each boss, in
 * the order they are fought. The service adds these up for the number of defeated bosses, then
 * applies the guild's perk or the hero token prizes. An amount of zero gives an empty list instead
 * of an empty reward.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidRewardsConfig : Definition, IGuildBossRaidRewardsConfig
{
    List<int> _guildTokenPerBossKilled = [];
    List<int> _heroTokenPerBossKilled = [];
    int _heroTokenPerFight;

    public List<int> GuildTokenPerBossKilled => _guildTokenPerBossKilled;
    public List<int> HeroTokenPerBossKilled => _heroTokenPerBossKilled;
    public int HeroTokenPerFight => _heroTokenPerFight;

    /// <summary>Takes both lists from a designer's sheet, which has a row for each boss; rows that lack a number are left out.</summary>
    public void ParseBossRaidRewardsCsv(ParsedCsv parsedCsv)
    {
        // A sheet without rows leaves the present lists as they are.
        if (parsedCsv.Rows is not { Length: > 0 } rows) return;
        _guildTokenPerBossKilled.Clear();
        _heroTokenPerBossKilled.Clear();
        foreach (var row in rows)
        {
            // Both numbers are read before either is added, so the two lists stay equally long and
            // an index means the same boss in both.
            if (!int.TryParse(row?.GetValueOrDefault("GuildCoins"), out var guildTokens)
                || !int.TryParse(row?.GetValueOrDefault("HeroTokens"), out var heroTokens)) continue;
            _guildTokenPerBossKilled.Add(guildTokens);
            _heroTokenPerBossKilled.Add(heroTokens);
        }
    }

    protected override void OnLoaded()
    {
        // ForEach falls back on the last entry, so an empty list would make it fail at the first
        // defeated boss.
        if (_guildTokenPerBossKilled.Count == 0 || _heroTokenPerBossKilled.Count == 0)
            throw new InvalidDataException("The raid must say what the first boss is worth.");
    }
}

public sealed class GuildBossRaidRewardsService(IGuildBossRaidRewardsConfig config, IRewardsService rewardsService,
    IGuildPerksService guildPerksService, IHeroTokenPrizes prizes) : IGuildBossRaidRewardsService
{
    const int LastRankWithAvatar = 50;

    public IGuildBossRaidRewardsConfig Config => config;

    public List<IReward> GetFightCompletedRewards() => HeroTokens(prizes.GetAmount(config.HeroTokenPerFight));

    public List<IReward> GetBossDefeatedRewards(int defeatedBosses) =>
        GetGuildToken(defeatedBosses) is > 0 and var tokens ? [rewardsService.CreateGuildTokensReward(tokens)] : [];

    public List<IReward> GetLocalRankingRewards(int defeatedBosses, int localRank) => HeroTokens(GetHeroToken(defeatedBosses));

    /// <summary>
    /// Both ends count: rankings 0 and 50 get the avatar, -1 and 51 don't.
    /// </summary>
    public List<IReward> GetAvatarRewards(IPlayerAvatarIconDefinition? avatarIconDefinition, int ranking) =>
        avatarIconDefinition != null && ranking is >= 0 and <= LastRankWithAvatar
            ? [rewardsService.CreateSpecificAvatarReward(avatarIconDefinition)]
            : [];

    public int GetGuildToken(int defeatedBosses)
    {
        var tokens = ForEach(config.GuildTokenPerBossKilled, defeatedBosses).Sum();
        var bonus = guildPerksService.GetCurrentCumulativePerkValue(GuildPerkType.GuildCoinsFromRaidBoss);
        // The bonus is in percent and applies to the sum, so rounding happens once: 150 tokens
        // with a bonus of 100 become 300.
        return bonus > 0 ? (int)MathF.Round(tokens * (1 + bonus / 100)) : tokens;
    }

    /// <summary>
    /// Here each boss's amount passes through the prizes before the sum, not the total after it.
    /// </summary>
    public int GetHeroToken(int defeatedBosses) => ForEach(config.HeroTokenPerBossKilled, defeatedBosses).Sum(prizes.GetAmount);

    /// <summary>
    /// Bosses beyond the end of the list are worth as much as its last: with 10, 20, 30 and five
    /// defeated bosses it yields 10, 20, 30, 30, 30. A negative count yields nothing.
    /// </summary>
    static IEnumerable<int> ForEach(List<int> perBoss, int defeatedBosses) =>
        Enumerable.Range(0, Math.Max(defeatedBosses, 0)).Select(boss => perBoss[Math.Min(boss, perBoss.Count - 1)]);

    List<IReward> HeroTokens(int amount) => amount > 0 ? [rewardsService.CreateHeroTokensReward(amount)] : [];
}
