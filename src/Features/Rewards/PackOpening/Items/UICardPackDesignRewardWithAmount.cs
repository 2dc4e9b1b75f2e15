using Brimvale.Engine.Interface;

namespace Brimvale.UI.CardPacks;

/// <summary>Designs, with the picture of their slot.</summary>
public sealed class UICardPackDesignRewardWithAmount : UICardPackRewardWithAmount
{
    Image _iconImage;

    /// <summary>In the order of the slots.</summary>
    List<string> _slotSprites = [];

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is ISpecificDesignsRewardInfo designs)
            _iconImage.Sprite = _slotSprites.ElementAtOrDefault((int)designs.GetGearSlotType());
    }
}
