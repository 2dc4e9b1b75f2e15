using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.CardPacks;

/// <summary>A piece of gear, as it is revealed anywhere else.</summary>
public sealed class UICardPackGearSpecificReward : UICardPackRewardWithAmount
{
    UISpecificGearRewardDisplay _gear;

    public override void Display(IRewardInfo rewardInfo) => _gear.Display(rewardInfo);
}
