/*
 * Shows an amount of designs for one gear slot: the base class writes the amount, the slot picks
 * one of six sprites, and the name comes from the designs service.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Designs, with the picture of their slot.</summary>
public class UISpecificDesignsRewardDisplay : UIAmountRewardDisplay
{
    protected Image _iconImage;
    string _weaponSprite, _ringSprite, _glovesSprite, _helmetSprite, _armorSprite, _bootsSprite;
    IDesignsService _designs;

    void Initialize(IDesignsService designs) => _designs = designs;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not ISpecificDesignsRewardInfo reward) return;
        var slot = reward.GetGearSlotType();
        _iconImage.Sprite = GetDesignSprite(slot);
        // The first design of the slot gives the name for all of them, and First throws if the
        // slot has none. Without a _nameText the lookup isn't run at all.
        _nameText?.Key = _designs.GetDesignDefinitions().First(design => design.GetGearSlotType() == slot).GetName().Key;
    }

    public string? GetDesignSprite(GearSlotType slot) => slot switch
    {
        GearSlotType.Weapon => _weaponSprite,
        GearSlotType.Ring => _ringSprite,
        GearSlotType.Gloves => _glovesSprite,
        GearSlotType.Helmet => _helmetSprite,
        GearSlotType.Armor => _armorSprite,
        GearSlotType.Boots => _bootsSprite,
        _ => null,
    };
}
