using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Offers;

/// <summary>Designs for one slot as a row of a popup, which says what they are for.</summary>
public sealed class UISpecificDesignsOfferRewardDisplay : UISpecificDesignsRewardDisplay
{
    Image _amountIcon;
    Text _descriptionText;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        _amountIcon.Sprite = _iconImage.Sprite;
        _descriptionText.Key = $"offer.designs.{((ISpecificDesignsRewardInfo)rewardInfo).GetGearSlotType().ToString().ToLowerInvariant()}";
    }
}
