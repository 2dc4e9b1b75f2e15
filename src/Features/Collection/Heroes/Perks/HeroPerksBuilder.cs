/*
 * Turns a hero's definition into service items, one for each perk and each tree node, which share
 * the same record and hero. The perks need nothing more. The tree nodes are also brought in line
 * with the deck once that is loaded, which may be after BuildTreePerks has returned, so until then
 * the record and the deck may disagree.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Heroes;

/// <summary>Makes the items of a hero's perks and talent tree.</summary>
public sealed class HeroPerksBuilder(HeroRepositoryItem record, HeroServiceItem hero, GameConfig config, IInstantiator instantiator,
    IDeckBuildingService? decks = null)
{
    public IReadOnlyList<IHeroPerkServiceItem> BuildPerks()
    {
        var definition = hero.GetDefinition();
        IHeroPerkDefinition[] perks =
        [
            .. definition.GetTalents(), .. definition.GetSkills(), .. definition.GetPermaCards(config.NewDecksConfig.IsEnabled),
            .. definition.GetBonuses(), .. definition.GetUltimateSkills(),
        ];
        return [.. perks.Select(perk => instantiator.Create<HeroPerkServiceItem>(perk, record, hero))];
    }

    public IReadOnlyList<IHeroTreePerkServiceItem> BuildTreePerks()
    {
        IHeroTreePerkServiceItem[] nodes =
            [.. hero.GetDefinition().GetTreePerks().Select(node => instantiator.Create<HeroTreePerkServiceItem>(node, record, hero))];

        // Only once: in a merge the decks may come before the heroes, whose old tree would take their slots away.
        var hasAgreed = false;
        decks?.WhenLoaded(() =>
        {
            if (!hasAgreed) AgreeWithDeck(decks, nodes);
            hasAgreed = true;
        });
        return nodes;
    }

    void AgreeWithDeck(IDeckBuildingService deckBuilding, IHeroTreePerkServiceItem[] nodes)
    {
        var slots = nodes.Count(node => node is { Status: TreePerkStatus.Acquired, Definition.TreePerkType: TreePerkType.CardSlotUnlock });
        // The amount is set outright and not added to what the deck had, so it can't grow from one
        // load to the next: 4 initial cards and 2 acquired slot nodes give 6.
        deckBuilding.SetSlotsAmount(hero.GetDefinitionId(), deckBuilding.InitialEquippedCards + slots);
        foreach (var node in nodes) node.ValidateInitialStatus();
    }
}
