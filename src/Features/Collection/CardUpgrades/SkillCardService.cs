/*
 * Makes the items that describe a card at a given level, singly or for a whole deck. The main
 * chapter deck uses each card's upgraded level, while the pantheon deck shows every card at level
 * 0.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.CardUpgrades;

public sealed class SkillCardService(ICardUpgradeService upgrades, ILocalizationService localization, ILog log) : ISkillCardService
{
    /// <summary>
    /// The level is fixed in the item, so after an upgrade a new one must be asked for.
    /// </summary>
    public ISkillCardServiceItem GetServiceItem(ISkillCardDefinition skillCardDefinition, int level) =>
        new SkillCardServiceItem(skillCardDefinition, level, skillCardDefinition.GetConfigData(upgrades).StarLevels, localization, log);

    public Dictionary<string, ISkillCardServiceItem> GetMainChapterDeckSkillCardItemsDictionary(IEnumerable<ISkillCardDefinition> deck)
    {
        Dictionary<string, ISkillCardServiceItem> items = [];
        foreach (var card in deck)
        {
            var id = card.GetDefinitionId();
            // A card without an upgrade item is logged and left out, so the result can be smaller
            // than the deck. A repeated card just overwrites its entry.
            if (upgrades.GetServiceItem(id) is { } owned) items[id] = GetServiceItem(card, owned.Level);
            else log.Error($"No card upgrade service item found for {id}");
        }

        return items;
    }

    /// <summary>
    /// ToDictionary throws on a repeated key, so repeated cards are removed first.
    /// </summary>
    public Dictionary<string, ISkillCardServiceItem> GetPantheonDeckSkillCardItemsDictionary(IEnumerable<ISkillCardDefinition> deck) =>
        deck.Distinct().ToDictionary(card => card.GetDefinitionId(), card => GetServiceItem(card, 0));
}
