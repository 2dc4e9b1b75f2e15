using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.SeasonPass;

/// <summary>Marks the upper or lower edge of the track while a reward waits beyond it.</summary>
public sealed class UISeasonPassRewardsScrollerNotifications : Component
{
    SceneObject topNotification;
    SceneObject bottomNotification;
    RecycledList scroller;
    ISeasonPassService _pass;

    void Construct(ISeasonPassService pass) => _pass = pass;

    protected override void OnLateUpdate()
    {
        var (first, end) = scroller.RowsInView;
        topNotification.SetActive(IsAvailable(1, first));
        bottomNotification.SetActive(end > 0 && IsAvailable(end, _pass.GetLevelsCount() + 2));
    }

    // A level's row has the level's number, and the end chest the next.
    bool IsAvailable(int from, int end)
    {
        for (var level = from; level < end; level++)
        {
            if (level > _pass.GetLevelsCount()) return _pass.GetEndChestUnclaimedCount() > 0;
            for (var tier = SeasonPassTier.Free; tier <= SeasonPassTier.PremiumTier2; tier++)
                if (_pass.CanClaimReward(tier, level)) return true;
        }

        return false;
    }
}
