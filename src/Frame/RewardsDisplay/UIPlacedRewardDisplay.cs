using Brimvale.Common.Rewards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Hands the reward on to a display within, so that a cell of another shape can hold the usual tiles.</summary>
public sealed class UIPlacedRewardDisplay : UIRewardDisplayItemBase
{
    UIRewardDisplay _display;

    public override void Display(IRewardInfo rewardInfo) => _display.Display(rewardInfo);
}
