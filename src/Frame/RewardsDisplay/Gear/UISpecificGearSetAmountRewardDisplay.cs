/*
 * Shows a gear set with its amount: the base class writes the amount, then the set id gives the
 * icon and the rarity id gives the frame.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A whole set: its emblem on the ground of its rarity.</summary>
public sealed class UISpecificGearSetAmountRewardDisplay : UIAmountRewardDisplay
{
    IGearService _gear;
    UITile _ground;

    void Initialize(IGearService gear) => _gear = gear;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not ISpecificGearSetRewardInfo reward) return;
        // Icon and frame are looked up apart, so an unknown id leaves only its own half of the
        // tile unchanged.
        if (_gear.AllSetDefinitions.FirstOrDefault(set => set.GetDefinitionId() == reward.GetSetDefinitionId()) is { } found)
            _ground.Icon = found.GetIcon();
        if (_gear.AllRarityDefinitions.FirstOrDefault(rarity => rarity.GetDefinitionId() == reward.GetGearRarityDefinitionId()) is { } of)
            _ground.Frame = of.BackgroundIcon;
    }
}
