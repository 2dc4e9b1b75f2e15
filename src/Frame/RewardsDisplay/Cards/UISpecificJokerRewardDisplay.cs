/*
 * Shows the amount through the base class, then names the joker's kind.
 */
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Jokers, with the name of their kind.</summary>
public class UISpecificJokerRewardDisplay : UIAmountRewardDisplay
{
    IJokersService _jokers;

    void Construct(IJokersService jokers) => _jokers = jokers;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not ISpecificJokersRewardInfo reward) return;
        // The definition is looked up only if the template has a name text.
        _nameText?.Key = _jokers.GetJokerDefinition(reward.GetJokerType()).Name.Key;
    }
}
