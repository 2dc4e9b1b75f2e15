/*
 * Changes the level and shards of the core pool's cards, or logs their texts, straight through the
 * services and without redrawing the list.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.SkillCards;
using static Brimvale.Common.SkillCards.ISkillCardServiceItem;

namespace Brimvale.UI.CardUpgrades;

/// <summary>The developers' buttons under a list of cards.</summary>
public sealed class CardListCheats : Component
{
    ICardUpgradeService _cards;
    ISkillCardService _skillCards;

    List<ICardUpgradeServiceItem> CoreCards => _cards.GetAllItems(ECardUpgradePoolScope.CoreOnly);

    void Construct(ICardUpgradeService cards, ISkillCardService skillCards) => (_cards, _skillCards) = (cards, skillCards);

    void DEBUG_ResetAll()
    {
        foreach (var card in CoreCards)
        {
            card.SubtractShards(card.ShardsAmount);
            card.SetLevel(0);
        }
    }

    void DEBUG_MaxAll()
    {
        // Goes by each card's own top level and leaves its shards alone.
        foreach (var card in CoreCards) card.SetLevel(card.GetMaxLevel());
    }

    /// <summary>
    /// For both kinds of description, writes one warning that lists the cards' texts at top level
    /// from shortest to longest, so the longest stand at its end.
    /// </summary>
    void DEBUG_LongText()
    {
        foreach (var kind in new[] { DescriptionType.Main, DescriptionType.Secondary })
        {
            var lines = from card in CoreCards
                        let text = _skillCards.GetServiceItem(card.CardDefinition, card.GetMaxLevel()).GetDescription(kind, [], 1)
                        orderby text.Length
                        select $"\n{text.Length} {card.DefinitionId} / {text}";
            Log.Warning(string.Concat(lines));
        }
    }
}
