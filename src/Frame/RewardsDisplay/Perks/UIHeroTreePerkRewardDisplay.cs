/*
 * Finds a talent tree node by hero id and node id, creates one display from each template, fills
 * those whose type matches the node's and switches the others off.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A node of a talent tree, in each of its templates that is made for the node's type.</summary>
public sealed class UIHeroTreePerkRewardDisplay : UIRewardDisplayItemBase
{
    List<Template<AUIHeroTreePerkDisplay>> PerkDisplayPrefabs = [];
    IHeroesService _heroes;
    IInstantiator _instantiator;

    void Initialize(IHeroesService heroes, IInstantiator instantiator) => (_heroes, _instantiator) = (heroes, instantiator);

    public override void Display(IRewardInfo rewardInfo)
    {
        var reward = (ISpecificHeroTreePerkRewardInfo)rewardInfo;
        var node = _heroes.GetHeroServiceItem(reward.GetHeroId())?.GetTreePerks()
            .FirstOrDefault(node => node.Definition.GetDefinitionId() == reward.GetHeroTreePerkDefinitionId());
        // Select runs as the loop advances, so each display is created and then filled or switched
        // off before the next one exists.
        foreach (var display in PerkDisplayPrefabs.Select(template => _instantiator.Instantiate(template, Object)))
        {
            // A missing node gives null, which matches no type, so nothing is filled.
            if (display.GetPerkType() == node?.Definition.TreePerkType) display.Display(node);
            else display.Object.SetActive(false);
        }
    }
}
