/*
 * Writes a chest's rarities and their chances into two texts, one line for each rarity. Both are
 * built from the same list in the same order, so that a name and its chance stand on the same
 * line.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.GearChests;

/// <summary>The chances of a chest's rarities at a glance.</summary>
public sealed class UIGearChestInfoBubble : BaseBubble
{
    Text _names, _chances;
    ILocalizationService _texts;

    void Construct(ILocalizationService texts) => _texts = texts;

    public void Initialize(IGearChestItemConfig chest)
    {
        var rarities = chest.GetSupportedRarities();
        _names.Value = string.Join('\n', rarities.Select(_texts.Paint));
        _chances.Value = string.Join('\n', rarities.Select(rarity => GearChestTexts.Percent(chest.GetProbabilityForRarity(rarity))));
    }
}
