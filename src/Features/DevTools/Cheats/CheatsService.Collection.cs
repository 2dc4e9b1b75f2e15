/*
 * Fills, raises or resets what the player collects: heroes, perks, gear and pets. The public
 * methods reach their services through Allowed, directly or by way of Heroes and Pets, and do
 * nothing when it gives null. That is why they hold no check of their own, and why a new cheat
 * should take the same way.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Cheats;

public sealed partial class CheatsService
{
    /// <summary>
    /// Asked for at each use and not kept, so a change in what is allowed counts at once.
    /// </summary>
    IReadOnlyList<IHeroServiceItem> Heroes => Allowed<IHeroesService>()?.GetHeroServiceItems() ?? [];
    IReadOnlyList<IPetServiceItem> Pets => Allowed<IPetsService>()?.AllPets ?? [];

    public void UnlockAllHeroes()
    {
        foreach (var hero in Heroes) hero.Unlock();
    }

    public void SetAllHeroesMaxLevel()
    {
        foreach (var hero in Heroes) hero.SetLevel(hero.GetMaxLevel());
    }

    public void MaxHeroesCards()
    {
        foreach (var hero in Heroes) hero.SetHeroCards(hero.GetMaxHeroCardsHeroCanHave());
    }

    public void UnlockAllPerks()
    {
        foreach (var hero in Heroes)
        {
            foreach (var perk in hero.GetPerks()) perk.AcquirePerk();
            // Perks of the tree need the hero's level, so SetAllHeroesMaxLevel has to run first if
            // all of them are wanted.
            foreach (var perk in hero.GetTreePerks().Where(perk => hero.GetLevel() >= perk.GetRequiredLevel())) perk.AcquirePerk();
        }
    }

    public void LockAllPerks()
    {
        foreach (var hero in Heroes)
        {
            foreach (var perk in hero.GetPerks()) perk.ForgetPerk();
            // Forgotten whatever the hero's level, unlike in UnlockAllPerks.
            foreach (var perk in hero.GetTreePerks()) perk.ForgetPerk();
            if (Allowed<IDeckBuildingService>() is { } decks) ResetDeck(decks, hero.GetDefinitionId());
        }
    }

    public void DuplicateGearItem(IGearServiceItem item)
    {
        // An S grade piece is added by its own definition alone, a regular one by its definition
        // and rarity.
        if (item is ISGradeGearServiceItem sGrade) Allowed<IGearService>()?.AddSGradeItem(sGrade.SGradeDefinition);
        else Allowed<IGearService>()?.AddRegularItem(item.Definition, item.RarityDefinition);
    }

    public void AddGearSGrade(IGearServiceItem currentItem)
    {
        if (Allowed<IGearService>() is not { } gear) return;
        var piece = currentItem.Definition;
        // A set without an S grade piece for this slot adds nothing.
        if (gear.GetSGradeDefinitionForSetAndSlot(piece.SetDefinition, piece.SlotType) is { } twin) gear.AddSGradeItem(twin);
    }

    public void MaxGearLevels()
    {
        if (Allowed<IGearService>() is not { } gear) return;
        foreach (var item in gear.AllItems.ToList())
        {
            // Levels belong to the slot, not to the item. A slot at 3 and a maximum of 10 take 7
            // steps; the next item for that slot reads the level again and adds only what its own
            // maximum allows beyond that, or nothing.
            var missing = item.GetMaxLevel() - gear.GetSlotLevel(item.Definition.SlotType);
            for (var step = 0; step < missing; step++) gear.LevelUpSlotForItem(item);
        }
    }

    public void SetGearLevel(int level)
    {
        // The level is handed on as it is, without a comparison with any maximum.
        foreach (var slot in Enum.GetValues<GearSlotType>()) Allowed<IGearService>()?.SetSlotLevel(slot, level);
    }

    public void UpdateGearDesign(int amount)
    {
        foreach (var slot in Enum.GetValues<GearSlotType>()) Allowed<IDesignsService>()?.AddDesigns(slot, amount);
    }

    public void ResetPetsSummonLevel() => Allowed<IPetsSummonCheatsService>()?.ResetSummonLevel();
    public void LevelUpToMaxPetsSummonLevel() => Allowed<IPetsSummonCheatsService>()?.LevelUpToMaxPetsSummonLevel();
    public void LevelUpToMaxPetsBuildLevel() => Allowed<IPetsBuildCheatsService>()?.LevelUpToMaxPetsBuildLevel();

    public void UnlockAllPets()
    {
        LevelUpToMaxPetsSummonLevel();
        // The list is fixed first, because adding a copy can change the very state by which the
        // pets are picked.
        foreach (var pet in Pets.Where(pet => pet.State != EPetState.Owned).ToList()) pet.AddCopies(1);
    }

    public void LevelUpToMaxAllPets()
    {
        // Pets that are not owned yet get their copy before any levels are raised.
        UnlockAllPets();
        foreach (var pet in Pets.ToList())
        {
            while (!pet.IsMaxLevel) pet.DEBUG_LevelUpToMax();
        }
    }

    public void LevelUpToMaxAllPetBuilds()
    {
        LevelUpToMaxPetsBuildLevel();
        foreach (var build in Allowed<IPetsBuildService>()?.AllPetBuilds ?? [])
        {
            // The new build counts only once it is applied, so the order matters.
            build.DEBUG_GenerateNewMaxedBuild();
            build.TryApplyNewBuild();
        }
    }

    static void ResetDeck(IDeckBuildingService decks, string heroId)
    {
        // The number of slots is set back before the deck is read, so the loop below works on the
        // starting size. Each slot is then emptied, since the last step fills only empty ones.
        decks.SetSlotsAmount(heroId, decks.InitialEquippedCards);
        decks.SetLastSlotShown(heroId, decks.InitialEquippedCards);
        var deck = decks.GetHeroServiceItem(heroId);
        for (var slot = 0; slot < deck.GetEquippedCards().Count; slot++) deck.EquipCard(null, slot);
        deck.AutoEquipEmptySlots(true);
    }
}
