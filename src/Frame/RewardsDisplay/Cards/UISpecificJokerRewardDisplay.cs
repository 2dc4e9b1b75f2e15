using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Jokers, with the name and icon of their kind.</summary>
public class UISpecificJokerRewardDisplay : UIAmountRewardDisplay
{
    Image? _icon;
    IJokersService _jokers;

    void Construct(IJokersService jokers) => _jokers = jokers;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not ISpecificJokersRewardInfo reward) return;
        var joker = _jokers.GetJokerDefinition(reward.GetJokerType());
        _icon?.Sprite = joker.Icon;
        _nameText?.Key = joker.Name.Key;
    }
}
