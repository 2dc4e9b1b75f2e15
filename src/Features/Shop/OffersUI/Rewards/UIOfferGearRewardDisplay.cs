using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>A piece of gear on a shop's card, named by its slot. An S-grade piece keeps the glow of its template.</summary>
public sealed class UIOfferGearRewardDisplay : AOfferGearDisplay
{
    UIGearItemVisual _gearImage;
    Text _gearNameText;
    OfferRewardGlowBehaviour _glowBehaviour;

    public override void Display(IRewardInfo rewardInfo)
    {
        var item = PreviewOf(rewardInfo);
        _gearImage.ShowItemPreview(item.Definition, item.RarityDefinition);
        _gearNameText.Value = NameOf(item.Definition.SlotType);
        if (rewardInfo is ISpecificGearRewardInfo) _glowBehaviour.SetColor(item.RarityDefinition.Color);
    }
}
