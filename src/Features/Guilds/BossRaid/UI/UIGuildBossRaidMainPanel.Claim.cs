/*
 * Settles a finished raid, either by paying the player on his click or by closing it without pay
 * when he took no part. Both ways fetch the raid first, so that the decision rests on fresh data.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;
using Brimvale.Features.Guilds;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Guilds;

public sealed partial class UIGuildBossRaidMainPanel
{
    IGuildBossRaidRewardsService _rewards;
    IGuildBossRaidLeaderboardService _places;
    FinishedRaidPay _pay;

    /// <summary>Covers the claim while the server is asked.</summary>
    WaitingSpinner? _spinner;

    /// <summary>
    /// Refresh calls CloseRaid whenever the raid is over without the player, so this keeps further
    /// calls from starting a second fetch while one is running.
    /// </summary>
    bool _isClosingRaid;

    /// <summary>
    /// Turns false once the raid is claimed, which ends the calls from Refresh.
    /// </summary>
    bool IsOverWithoutPlayer =>
        Raid.State == EGuildBossRaidState.Finished && !_places.HasLocalPlayerParticipated() && !_raid.IsClaimedLocal();

    void Construct(IGuildBossRaidRewardsService rewards, IGuildBossRaidLeaderboardService places, FinishedRaidPay pay) =>
        (_rewards, _places, _pay) = (rewards, places, pay);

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
            // Asked again, because the fetch may have shown that the player did fight; then the
            // raid is left for him to claim.
            if (IsOverWithoutPlayer) _raid.Claim(onSuccess: null, onFailure: null, displayErrors: true);
        }, () => _isClosingRaid = false, displayErrors: true);
    }

    void BUTTON_Claim()
    {
        // The open spinner is also the lock against a second claim.
        if (_spinner != null) return;
        _spinner = WaitingSpinner.Open(_panelService);
        _raid.Fetch(() => _pay.Settle(GiveRewards, HideSpinner, displayErrors: true).LogFailure(), HideSpinner, displayErrors: true);
    }

    void GiveRewards(List<IReward> rewards)
    {
        var previews = new List<IRewardInfo>();
        foreach (var reward in rewards)
        {
            // Taken before the claim, so the panel shows the reward as it was until then.
            previews.Add(reward.GetPreview());
            reward.Claim(EAnalyticsPlacementType.guild_boss_raid_reward, EAnalyticsRewardSourceType.gameplay);
        }
        _panelService.Open<IRewardPanel>(new UIRewardPanelData(previews));
    }

    void HideSpinner()
    {
        _spinner?.Close();
        // Cleared so that BUTTON_Claim accepts a click again.
        _spinner = null;
    }
}
