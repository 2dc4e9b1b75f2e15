/*
 * Finds the S-grade definition that either of two reward kinds names, then the player's best item
 * for it, and fills the inherited tile from that item, rarity included.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>The player's best piece of one kind of S-grade gear.</summary>
public sealed class UIEnhancedSGradeGearRewardDisplay : AGearRewardDisplay
{
    public override void Display(IRewardInfo rewardInfo)
    {
        // The enhanced reward's id wins; the specific reward's id is read only when the first
        // gives null.
        var id = (rewardInfo as IEnhancedSGradeGearRewardInfo)?.DefinitionId ?? (rewardInfo as ISpecificSGradeGearRewardInfo)?.DefinitionId;
        if (id == null || FindSGrade(id) is not { } definition) return;
        if (_gear.GetBestItemForDefinition(definition) is not { } item)
        {
            Log.Error($"No acquired item found for definition {id}");
            return;
        }

        Show(definition, item.RarityDefinition);
        _tile.ShowItem(item);
    }
}
