using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

/// <summary>What a finished raid pays the player, once on all devices.</summary>
public sealed class FinishedRaidPay(IGuildBossRaidService raid, IGuildBossRaidRewardsService rewards,
    IGuildBossRaidLeaderboardService places, IGuildBossRaidVisualConfig looks, SharedRewards shared)
{
    /// <summary>Closes the raid, after the caller has paid what is owed.</summary>
    public async Task Settle(Action<List<IReward>> pay, Action? onClosed, bool displayErrors)
    {
        // The server may not have heard of a claim on another device, but of its saves.
        await raid.CatchUp();
        var isFirst = IsFinished() && await shared.Take($"raid-{raid.GetBossRaidData().EventID}");
        if (!IsFinished())
        {
            onClosed?.Invoke();
            return;
        }

        // The rewards come first: paid and closed are saved together, and the server may be told later.
        if (isFirst && places.HasLocalPlayerParticipated() && !raid.IsClaimedLocal()) pay(Collect());
        raid.Claim(onClosed, onClosed, displayErrors);

        bool IsFinished() => raid.GetBossRaidData().State == EGuildBossRaidState.Finished;
    }

    List<IReward> Collect()
    {
        var data = raid.GetBossRaidData();
        var defeated = Math.Max(1, data.GetDefeatedBossCount());
        var localRank = places.LocalLeaderboardItems.FindIndex(member => member.GuildMember.GetProfile().GetUserInfo().IsLocalPlayer);

        // The guild they fought for, which may not be theirs any more.
        var ranking = places.GlobalLeaderboardItems.FindIndex(guild => guild.GuildID == places.PlayerGuildLeaderboardItem?.GuildID);
        IEnumerable<IReward> all =
        [
            .. rewards.GetLocalRankingRewards(defeated, localRank),
            .. rewards.GetAvatarRewards(looks.GetBossConfig(data.BossID).AvatarRewardIconDefinition, ranking),
            .. rewards.GetBossDefeatedRewards(defeated),
        ];
        return [.. all.Where(reward => reward.IsAvailable())];
    }
}
