/*
 * Finds a perk by hero id and perk id, creates one display from each template, fills those whose
 * type matches the perk's and switches the others off.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A hero's perk, in each of its templates that is made for the perk's type.</summary>
public sealed class UIHeroPerkRewardDisplay : UIRewardDisplayItemBase
{
    List<Template<AUIHeroPerkDisplay>> PerkDisplayPrefabs = [];
    IHeroesService _heroes;
    IInstantiator _instantiator;

    void Initialize(IHeroesService heroes, IInstantiator instantiator) => (_heroes, _instantiator) = (heroes, instantiator);

    public override void Display(IRewardInfo rewardInfo)
    {
        // The cast makes a reward of another kind throw here instead of being passed over.
        var reward = (ISpecificHeroPerkRewardInfo)rewardInfo;
        var perk = _heroes.GetHeroServiceItem(reward.GetHeroId())?.GetPerks()
            .FirstOrDefault(perk => perk.GetPerkDefinition().GetDefinitionId() == reward.GetHeroPerkDefinitionId());
        foreach (var display in PerkDisplayPrefabs.Select(template => _instantiator.Instantiate(template, Object)))
        {
            // If the hero or the perk isn't found, the right side is null, which no type equals,
            // so each display is switched off.
            if (display.GetPerkType() == perk?.GetPerkDefinition().GetPerkType()) display.Display(perk);
            else display.Object.SetActive(false);
        }
    }
}
