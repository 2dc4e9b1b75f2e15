/*
 * Lets the base fill the widget, then picks the picture from a list of thresholds by the reward's
 * amount; a reward without an amount counts as 0.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A reward whose picture grows with its amount: a coin, a few, a heap.</summary>
public sealed class UIAmountRewardDisplayWithDynamicIcon : UIAmountRewardDisplay
{
    Image _iconImage;
    string _defaultSprite = "";
    List<SpriteInfo> _spriteInfos = [];

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        var amount = (rewardInfo as IAmountRewardInfo)?.GetAmount() ?? 0;
        // With thresholds 1, 10 and 100, an amount of 25 takes the sprite of 10. Below them all,
        // the default sprite stands in.
        _iconImage.Sprite = _spriteInfos.Where(row => amount >= row.MinAmount).MaxBy(row => row.MinAmount)?.Sprite ?? _defaultSprite;
    }

    public sealed class SpriteInfo
    {
        public long MinAmount;
        public string Sprite = "";
    }
}
