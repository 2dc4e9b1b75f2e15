/*
 * Builds the cheat page for heroes: a choice that unlocks and equips one, a level field for the
 * equipped hero, and buttons that leave bulk changes to the cheats service. The roster is read
 * once for each enumeration, and the names keep its order, so the index that the choice hands back
 * leads to the right hero in PlayAs.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;

namespace Brimvale.UI.MainMenuCheats;

public sealed class HeroCheats(ICheatsService cheats, IHeroesService heroes, IMainChapterService chapters, ILocalizationService texts)
    : ICheatPage
{
    public string Title => "Heroes";

    public IEnumerable<Cheat> GetCheats()
    {
        var roster = heroes.GetHeroServiceItems().ToList();
        // Gives -1 when the roster lacks the equipped hero; ElementAtOrDefault then finds nothing,
        // and the level field is left out.
        var equipped = roster.FindIndex(hero => hero.GetDefinitionId() == chapters.GetEquippedHeroId());
        var names = roster.ConvertAll(hero => texts.GetTranslation(hero.GetDefinition().GetNameKey()));
        yield return new CheatChoice("Unlock and play as", names, index => PlayAs(roster[index]), equipped);
        if (roster.ElementAtOrDefault(equipped) is { } playing)
        {
            // A level above the hero's maximum is cut to it: 50 typed where 40 is the top sets 40.
            yield return CheatNumber.Whole(
                "This hero's level", playing.GetLevel(), level => playing.SetLevel(Math.Min(level, playing.GetMaxLevel())), least: 1);
        }
        yield return new CheatButton("Unlock all heroes", cheats.UnlockAllHeroes);
        yield return new CheatButton("All to the top level", cheats.SetAllHeroesMaxLevel);
        yield return new CheatButton("Hero cards for every level", cheats.MaxHeroesCards);
        yield return new CheatButton("Unlock all perks", cheats.UnlockAllPerks);
        yield return new CheatButton("Lock all perks", cheats.LockAllPerks);
    }

    void PlayAs(IHeroServiceItem hero)
    {
        if (!hero.IsUnlocked()) hero.Unlock();

        // A battle that waits was fought with the cards of the hero before.
        if (hero.GetDefinitionId() != chapters.GetEquippedHeroId()) chapters.SetIsChapterLevelInProgress(false);
        // Equipping comes last, because the comparison above needs the hero who was equipped until
        // now.
        chapters.EquipHero(hero.GetDefinitionId());
    }
}
