/*
 * Draws gear known only by its rarity, on top of the amount that the base class writes: the rarity
 * picks the tile's frame, and a reward that also names a slot picks the icon.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Gear of which only the rarity is known, and perhaps the slot.</summary>
public sealed class UIRandomGearWithRarityDisplay : UIAmountRewardDisplay
{
    IGearService _gear;
    UITile _ground;

    void Initialize(IGearService gear) => _gear = gear;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not IRandomGearWithRarityRewardInfo reward) return;
        _ground.Frame = _gear.AllRarityDefinitions.First(rarity => rarity.Rarity == reward.GetRarity()).BackgroundIcon;
        // The icon name ends in the slot's enum name in lower case, so Ring gives gear-slot-ring.
        if (reward is IRandomGearSpecificSlotRewardInfo one) _ground.Icon = $"gear-slot-{one.GetSlotType().ToString().ToLowerInvariant()}";
    }
}
