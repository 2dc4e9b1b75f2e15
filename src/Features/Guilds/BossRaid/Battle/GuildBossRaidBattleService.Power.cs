/*
 * Computes the figures about hero, gear, cards and pets that Track sends with a finished fight.
 * They are read from the services at that moment, and missing heroes or empty collections give 0
 * instead of an exception.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Guilds;

// How strong the player was, for the play log.
public sealed partial class GuildBossRaidBattleService
{
    Lazy<IHeroDecksService> _decks;
    Lazy<ICardUpgradeService> _cardUpgrades;
    Lazy<IPetsBuildService> _petsBuild;

    /// <summary>
    /// Null if the selected id has no hero; the level and perk count are then 0.
    /// </summary>
    IHeroServiceItem? FightingHero => _heroes.GetHeroServiceItem(_transition.GetSelectedHeroID());

    void Construct(Lazy<IHeroDecksService> decks, Lazy<ICardUpgradeService> cardUpgrades, Lazy<IPetsBuildService> petsBuild) =>
        (_decks, _cardUpgrades, _petsBuild) = (decks, cardUpgrades, petsBuild);

    public float ComputeGearRarityMean() => Mean(_gear.EquippedItems.Select(item => item.RarityDefinition.Rarity));

    /// <summary>
    /// Adds two kinds: 3 equipped perks and 4 acquired tree perks give 7.
    /// </summary>
    public int ComputeHeroPerksCount() => FightingHero is { } hero
        ? hero.GetPerks().Count(perk => perk.IsEquipped()) + hero.GetTreePerks().Count(perk => perk.Status == TreePerkStatus.Acquired)
        : 0;

    public int ComputeHeroLevel() => FightingHero?.GetLevel() ?? 0;

    /// <summary>
    /// OfType drops cards without an upgrade entry, so they do not lower the mean.
    /// </summary>
    public float ComputeCardUpgradeMean() => Mean(
        _decks.Value.GetSkillCardsForHeroDefinition(_transition.GetSelectedHeroID(), CardStatus.Equipped)
            .Select(card => _cardUpgrades.Value.GetServiceItem(card.GetDefinitionId())).OfType<ICardUpgradeServiceItem>()
            .Select(card => card.Level));

    /// <summary>
    /// Empty slots count as 0: levels 10 and 20 beside an empty slot give 10.
    /// </summary>
    public float ComputePetLevelMean() => Mean(_pets.Value.AllSlots.Select(slot => slot.EquippedPet?.Level ?? 0));
    public int ComputePetBuildLevel() => _petsBuild.Value.PetBuildLevel;

    /// <summary>
    /// Covers all heroes, and asks for acquired perks, not equipped ones.
    /// </summary>
    public int ComputeHeroesBonusPerkCount() => _heroes.GetHeroServiceItems().SelectMany(hero => hero.GetPerks())
        .Count(perk => perk.GetPerkDefinition().GetPerkType() == EHeroPerkType.HeroBonus && perk.IsAcquired());

    /// <summary>
    /// Average throws on an empty sequence of ints, hence the 0 put in.
    /// </summary>
    static float Mean(IEnumerable<int> values) => (float)values.DefaultIfEmpty(0).Average();
}
