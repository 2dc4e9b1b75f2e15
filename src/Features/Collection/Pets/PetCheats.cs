/*
 * Builds the cheat page for pets: balances to type in, buttons that act on the services, and a pet
 * chooser for each open slot. The list is made anew on each GetCheats call, so a slot opened later
 * appears at the next call. Amounts and current choices are read at that moment, while the actions
 * run when an entry is used.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

public sealed class PetCheats(ICheatsService cheats, IPetsService pets, IPetsSummonService summons, IPetsBuildCheatsService builds,
    IPetEggsService eggs, IPetFoodService food, ISpiritStonesService spiritStones, IEverStonesService everStones) : ICheatPage
{
    public string Title => "Pets";

    public IEnumerable<Cheat> GetCheats() =>
    [
        Balance("Eggs", eggs),
        Balance("Food", food),
        Balance("Spirit stones", spiritStones),
        Balance("Ever stones", everStones),
        new CheatButton("Hatch 1,000 pets", () => summons.TrySummonPets(EPetsSummonType.Cheat1000Copies, _ => { })),
        new CheatButton("Own every pet", cheats.UnlockAllPets),
        new CheatButton("Every pet to its last level", cheats.LevelUpToMaxAllPets),
        new CheatButton("Best traits for every pet", cheats.LevelUpToMaxAllPetBuilds),
        new CheatButton("Highest summon level", cheats.LevelUpToMaxPetsSummonLevel),
        new CheatButton("Highest trait level", cheats.LevelUpToMaxPetsBuildLevel),
        new CheatButton("Summon level 1 from the next start", cheats.ResetPetsSummonLevel),
        new CheatButton("Trait level 1 from the next start", builds.ResetBuildLevel),
        .. pets.AllSlots.Where(slot => !slot.IsLocked).Select(ChoosePet),
    ];

    CheatChoice ChoosePet(IPetSlotServiceItem slot)
    {
        // The names, the preselected index and Equip share this one list, so an index means the
        // same pet in all three.
        var all = pets.AllPets.ToList();
        // Slot 0 is shown as Nest 1, and an empty slot preselects index -1.
        return new CheatChoice($"Nest {slot.SlotIndex + 1}", all.ConvertAll(pet => pet.PetDefinition.GetName()), Equip,
            all.IndexOf(slot.EquippedPet!));

        void Equip(int index)
        {
            // For a pet in state NotOwned, the one copy is used up by making it owned, so its copy
            // count stays as it was.
            if (all[index].State != EPetState.Owned) all[index].AddCopies(1);
            slot.EquipPet(all[index]);
        }
    }

    static CheatNumber Balance(string label, IPetCurrencyService wallet) =>
        CheatNumber.Whole(label, wallet.Amount, amount => wallet.SetAmount(amount));
}
