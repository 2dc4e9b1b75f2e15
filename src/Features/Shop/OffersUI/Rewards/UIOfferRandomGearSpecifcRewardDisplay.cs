/*
 * Draws a reward whose slot is known but whose piece is not: the rarity gives the frame and the
 * glow, the slot gives the icon and the text.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>Some piece for one slot, on a shop's card.</summary>
public sealed class UIOfferRandomGearSpecifcRewardDisplay : AOfferGearDisplay
{
    UITile _gearOulineImage;
    Text _gearSlotTypeText;
    OfferRewardGlowBehaviour _glowBehaviour;

    public override void Display(IRewardInfo rewardInfo)
    {
        // The cast throws for a reward of another kind, before anything is drawn.
        var reward = (IRandomGearSpecificSlotRewardInfo)rewardInfo;
        var rarity = RarityOf(reward);
        _glowBehaviour.SetColor(rarity.Color);
        (_gearOulineImage.Frame, _gearOulineImage.Icon) = (rarity.BackgroundIcon, GetSlotSprite(reward.GetSlotType()));
        _gearSlotTypeText.Value = NameOf(reward.GetSlotType());
    }
}
