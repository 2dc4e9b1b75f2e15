/*
 * Leads the player through the chests until no reached level with a forced reward is left
 * unopened. HighlightCollectButton points a hand at the collect button, waits for the pack to
 * open, then for it to close and its rewards to land, and looks again. An interruption ends the
 * loop as well; in both cases onComplete is called before the panel closes.
 */
using System.Collections;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.PlayerLevel;

public sealed partial class UIPlayerPowerPanel
{
    /// <summary>Holds the badge of the way to the profile.</summary>
    SceneObject _skinNotification;

    CollectLevelUpRewardsSequenceTriggerRevamp? _lesson;
    ITutorialPanelUtility _overlay;
    IRewardIconsService _icons;

    void Construct(ITutorialPanelUtility overlay, IRewardIconsService icons, CollectLevelUpRewardsSequenceTriggerRevamp? lesson = null) =>
        (_overlay, _icons, _lesson) = (overlay, icons, lesson);

    /// <summary>
    /// With three rewards opened and a player level of 5, this looks at levels 3, 4 and 5.
    /// </summary>
    bool HasComingForcedReward() =>
        _levels.GetAllLevel().Take(_levels.GetPlayerLevel() + 1).Skip(_levels.GetOpenedRewards()).Any(level => level.ForceOpen);

    IEnumerator HighlightCollectButton(Action? onComplete)
    {
        var isInterrupted = false;
        _skinNotification.SetActive(false);
        _overlay.OnInterrupted += Interrupt;
        try
        {
            yield return Wait.Until(IsOpened);
            while (HasComingForcedReward() && !isInterrupted)
            {
                _overlay.ShowHand(_chestCollectButton.Object, () => _rewardPanelOpened);
                yield return Wait.Until(() => _rewardPanelOpened || isInterrupted);
                // An interruption while a pack is open takes effect only after this wait, so the
                // panel does not close underneath the rewards.
                yield return Wait.While(() => _rewardPanelOpened || _icons.InRewardFlow());
            }
        }
        finally
        {
            _overlay.OnInterrupted -= Interrupt;
        }

        onComplete?.Invoke();
        Close();

        void Interrupt(ELessonInterruption _) => isInterrupted = true;
    }
}
