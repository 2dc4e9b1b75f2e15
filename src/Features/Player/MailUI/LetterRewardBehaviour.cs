/*
 * Displays either a reward's preview or a counter, whichever LetterRewards asks for, and marks a
 * claimed reward.
 */
using System.Globalization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Mail;

/// <summary>One reward of a letter, or the count of those that have no room.</summary>
public sealed class LetterRewardBehaviour : Component
{
    UIRewardDisplay rewardDisplay;
    SceneObject claimedGroup;
    SceneObject _counter;
    Text rewardsCountLabel;
    string rewardsCountTemplate = "+{0}";

    IReward? _reward;

    /// <summary>
    /// Null turns the tile into the counter: with 7 rewards and room for 4, three are shown and the
    /// fourth tile reads "+4". The count is ignored otherwise.
    /// </summary>
    public void Show(IReward? reward, int rewardsCount)
    {
        _reward = reward;
        rewardDisplay.Object.SetActive(reward != null);
        _counter.SetActive(reward == null);
        if (reward == null) rewardsCountLabel.Value = string.Format(CultureInfo.InvariantCulture, rewardsCountTemplate, rewardsCount);
        else rewardDisplay.Display(reward.GetPreview());
    }

    /// <summary>
    /// The counter never gets the claimed mark.
    /// </summary>
    public void UpdateDisplay(bool claimed) => claimedGroup.SetActive(claimed && _reward != null);
}
