/*
 * Fills the account with heroes, perks, gear and cards at the press of a button. The two smaller
 * collections go through TrainHeroes, which takes all perks away before granting some;
 * GetEverything unlocks the lot and adds S-grade pieces. Both dress the player through Wear. Cards
 * are a step of their own, which the first button leaves out, so they keep the levels they had.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Guilds;

/// <summary>Three collections, from modest to complete, to try the bosses with.</summary>
public sealed class GuildBossRaidPowerCheats(ICheatsService cheats, IHeroesService heroes, IMainChapterService chapters, IGearService gear,
    ICardUpgradeService cards) : ICheatPage
{
    const string AttackSet = "set-quarry", DefenceSet = "set-abbey";

    public string Title => "Raid";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote("All heroes at their top level, with"),
        new CheatButton("3 heroes' perks, gear of the fourth rarity", () => TrainHeroes(3, rarity: 3)),
        new CheatButton("8 heroes' perks, gear of the sixth rarity, cards half-way", () =>
        {
            TrainHeroes(8, rarity: 5);
            // Whole division rounds down: a card with 5 levels is set to 2.
            SetCards(card => card.GetMaxLevel() / 2);
        }),
        new CheatButton("Everything", GetEverything),
    ];

    void TrainHeroes(int trained, int rarity)
    {
        cheats.UnlockAllHeroes();
        cheats.SetAllHeroesMaxLevel();
        // Without this, perks from a larger collection would survive and the smaller one would be
        // no weaker.
        cheats.LockAllPerks();
        var roster = heroes.GetHeroServiceItems();
        // The equipped hero is trained too, wherever he stands in the roster. Union leaves out
        // repeats, so 3 means three heroes if he is among the first three, else four.
        foreach (var hero in roster.Take(trained).Union(roster.Where(hero => hero.GetDefinitionId() == chapters.GetEquippedHeroId())))
        {
            foreach (var perk in hero.GetPerks()) perk.AcquirePerk();
            foreach (var perk in hero.GetTreePerks()) perk.AcquirePerk();
        }
        // The rarity is an index from 0, so 3 picks the fourth.
        WearRegularGear(gear.AllRarityDefinitions[rarity]);
    }

    void GetEverything()
    {
        cheats.UnlockAllHeroes();
        cheats.SetAllHeroesMaxLevel();
        cheats.UnlockAllPerks();
        WearRegularGear(gear.AllRarityDefinitions[^1]);
        // Comes after the regular gear, so that these pieces are the last to be equipped.
        foreach (var piece in gear.SGradeGearDefinitions) Wear(gear.AddSGradeItem(piece), piece, DefenceSet);
        SetCards(card => card.GetMaxLevel());
    }

    void WearRegularGear(IGearRarityDefinition rarity)
    {
        foreach (var piece in gear.RegularGearDefinitions) Wear(gear.AddRegularItem(piece, rarity), piece, AttackSet);
    }

    void Wear(IGearServiceItem item, IGearDefinition piece, string set)
    {
        // Pieces of other sets are added but not worn. An owned item that is better than the new
        // one is preferred.
        if (piece.SetDefinition.GetDefinitionId() == set) gear.EquipItem(gear.GetBestItemForDefinition(piece) ?? item);
    }

    void SetCards(Func<ICardUpgradeServiceItem, int> levelOf)
    {
        foreach (var card in cards.GetAllItems(ECardUpgradePoolScope.CoreOnly)) card.SetLevel(levelOf(card));
    }
}
