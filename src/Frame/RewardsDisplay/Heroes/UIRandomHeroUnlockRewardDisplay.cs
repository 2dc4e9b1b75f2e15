/*
 * Writes the reward's formatted amount, or clears the text when the reward has none, while the
 * base class cycles the hero pictures.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Unlock cards for whoever joins next.</summary>
public sealed class UIRandomHeroUnlockRewardDisplay : ACyclingHeroRewardDisplay
{
    Text _amountText;

    public override void Display(IRewardInfo rewardInfo) =>
        _amountText.Value = rewardInfo is IAmountRewardInfo cards ? NumberFormatter.Format(cards.GetAmount()) : "";
}
