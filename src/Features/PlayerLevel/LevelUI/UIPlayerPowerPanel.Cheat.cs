/*
 * Sets the star total from a typed number, ignoring text that is no whole number and a total that
 * is already held. A higher total is claimed as a reward and animated, a lower one is set
 * directly, and then the list and the top are refreshed.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

public sealed partial class UIPlayerPowerPanel
{
    TextField _cheatInput;
    IRewardsService _rewards;

    void Construct(IRewardsService rewards) => _rewards = rewards;

    void BUTTON_DebugAddStars()
    {
        if (!long.TryParse(_cheatInput.Value, out var total) || total == _blueStars.GetAmount()) return;

        // With 120 stars, typing 150 claims 30, while typing 100 gives -20 and goes to the other
        // branch.
        if (total - _blueStars.GetAmount() is > 0 and var gain)
        {
            _rewards.CreateBlueStarsReward(gain).Claim(EAnalyticsPlacementType.card_upgrade_upgrade, EAnalyticsRewardSourceType.gameplay);
            _blueStars.AnimateStarsGain(gain, Vector2.Zero, displayLevelDisplay: true, null);
        }
        else _blueStars.SetAmount(total);

        RefreshScroll();
        RefreshTop();
    }
}
