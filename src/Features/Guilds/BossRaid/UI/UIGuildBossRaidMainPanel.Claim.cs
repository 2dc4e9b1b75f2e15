using Brimvale.Common.Analytics;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;
using Brimvale.UI.Purchases;
using Zarnok.Backend.Server;

namespace Brimvale.UI.Guilds;

public sealed partial class UIGuildBossRaidMainPanel
{
    IGuildBossRaidRewardsService _rewards;
    IGuildBossRaidLeaderboardService _places;
    SharedRewards _shared;

    /// <summary>Covers the claim while the server is asked.</summary>
    WaitingSpinner? _spinner;

    bool _isClosingRaid;

    bool IsOverWithoutPlayer =>
        Raid.State == EGuildBossRaidState.Finished && !_places.HasLocalPlayerParticipated() && !_raid.IsClaimedLocal();

    void Construct(IGuildBossRaidRewardsService rewards, IGuildBossRaidLeaderboardService places, SharedRewards shared) =>
        (_rewards, _places, _shared) = (rewards, places, shared);

    /// <summary>
    /// Ends a raid that pays the player nothing. The server is asked first: it may know of a fight on another device or for another guild.
    /// </summary>
    void CloseRaid()
    {
        if (_isClosingRaid) return;
        _isClosingRaid = true;
        _raid.Fetch(() =>
        {
            _isClosingRaid = false;
            if (IsOverWithoutPlayer) _raid.Claim(onSuccess: null, onFailure: null, displayErrors: true);
        }, () => _isClosingRaid = false, displayErrors: true);
    }

    void BUTTON_Claim()
    {
        if (_spinner != null) return;
        _spinner = WaitingSpinner.Open(_panelService);
        _raid.Fetch(() => Claim().LogFailure(), HideSpinner, displayErrors: true);
    }

    async Task Claim()
    {
        // The server may not have heard of a claim on another device, but of its saves.
        await _raid.CatchUp();
        var isFirst = Raid.State == EGuildBossRaidState.Finished && await _shared.Take($"raid-{Raid.EventID}");
        if (Raid.State != EGuildBossRaidState.Finished)
        {
            HideSpinner();
            return;
        }

        // The rewards come first: paid and closed are saved together, and the server may be told later.
        if (isFirst && _places.HasLocalPlayerParticipated() && !_raid.IsClaimedLocal()) GiveRewards(CollectRewards());
        _raid.Claim(HideSpinner, HideSpinner, displayErrors: true);
    }

    List<IReward> CollectRewards()
    {
        var defeated = Math.Max(1, Raid.GetDefeatedBossCount());
        var localRank = _places.LocalLeaderboardItems.FindIndex(member => member.GuildMember.GetProfile().GetUserInfo().IsLocalPlayer);

        // The guild they fought for, which may not be theirs any more.
        var ranking = _places.GlobalLeaderboardItems.FindIndex(guild => guild.GuildID == _places.PlayerGuildLeaderboardItem?.GuildID);
        return
        [
            .. _rewards.GetLocalRankingRewards(defeated, localRank),
            .. _rewards.GetAvatarRewards(_looks.GetBossConfig(Raid.BossID).AvatarRewardIconDefinition, ranking),
            .. _rewards.GetBossDefeatedRewards(defeated),
        ];
    }

    void GiveRewards(List<IReward> rewards)
    {
        var previews = new List<IRewardInfo>();
        foreach (var reward in rewards.Where(reward => reward.IsAvailable()))
        {
            previews.Add(reward.GetPreview());
            reward.Claim(EAnalyticsPlacementType.guild_boss_raid_reward, EAnalyticsRewardSourceType.gameplay);
        }
        _panelService.Open<IRewardPanel>(new UIRewardPanelData(previews));
    }

    void HideSpinner()
    {
        _spinner?.Close();
        _spinner = null;
    }
}
