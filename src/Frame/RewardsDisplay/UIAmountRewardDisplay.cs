using System.Numerics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A reward with its amount; one that has none shows no number.</summary>
public class UIAmountRewardDisplay : UIRewardDisplayItemBase
{
    protected Text? AmountText;

    /// <summary>What stands around the amount, which is {0}.</summary>
    string _format = "{0}";

    /// <summary>Amounts from this one on are shortened with a suffix.</summary>
    int _formatAmountAfterValue = NumberFormatter.DefaultThreshold;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is IAmountRewardInfo counted) SetAmountText(counted.GetAmount());
    }

    public void SetAmountText(BigInteger amount) => Write(NumberFormatter.Format(amount, _formatAmountAfterValue));

    public void SetAmountTextExact(BigInteger amount) => Write(NumberFormatter.FormatExact(amount));

    void Write(string amount) => AmountText?.Value = string.Format(_format, amount);
}
