using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Common.RewardsDisplay;

public class UISpecificGearRewardDisplay : AGearRewardDisplay
{
    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificGearRewardInfo reward) Log.Error("rewardInfo is not ISpecificGearRewardInfo");
        else if (GetGearDefinition(reward.GetGearDefinitionId()) is { } gear && GetDisplayRarity(reward, gear) is { } rarity)
            Show(gear, rarity);
    }

    protected virtual IGearRarityDefinition? GetDisplayRarity(ISpecificGearRewardInfo reward, IGearDefinition gear) =>
        GetRarityDefinition(reward.GetGearRarityDefinitionId());

    protected IGearDefinition? GetGearDefinition(string id) =>
        _gear.RegularGearDefinitions.FirstOrDefault(gear => gear.GetDefinitionId() == id);

    protected IGearRarityDefinition? GetRarityDefinition(string id) =>
        _gear.AllRarityDefinitions.FirstOrDefault(rarity => rarity.GetDefinitionId() == id);
}
