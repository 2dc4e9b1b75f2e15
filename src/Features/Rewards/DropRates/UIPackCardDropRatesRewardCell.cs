/*
 * Shows one row of odds: probability and amount range arrive as finished texts, and the bare
 * reward type is wrapped because UIRewardDisplay takes a reward info.
 */
using Brimvale.Engine.Interface;
using Brimvale.Features.RewardPacks;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.CardPacks;

public sealed class UIPackCardDropRatesRewardCell : Component
{
    Text _probabilityText;
    Text _amountRangeText;
    UIRewardDisplay _rewardDisplay;

    public void Display(PackCardDropRateItem row)
    {
        _probabilityText.Value = row.Probability;
        _amountRangeText.Value = row.AmountRange;
        _rewardDisplay.Display(new SimpleRewardTypeInfo(row.RewardType));
    }
}
