using Brimvale.Common.Cheats;
using Brimvale.Common.Data;
using Brimvale.Common.Pets;
using Brimvale.Core.Constants;

namespace Brimvale.Testing;

public static class PetSetUp
{
    /// <summary>Opens all slots and puts these pets into them as soon as the saves have loaded; go on with AtHome or InChapter.</summary>
    /// <param name="team">Each a name, and a level unless it is 1: "Pip", "Huff 60".</param>
    public static TestGame WithTeam(this TestGame game, params string[] team)
    {
        game.RunUntil(() => game.Scene == ScenesNames.BOOTSTRAP);
        game.Get<IDataHandler>().WhenAllDataLoaded(() =>
        {
            game.Get<IPetsSummonCheatsService>().LevelUpToMaxPetsSummonLevel();
            foreach (var (slot, words) in game.Get<IPetsService>().AllSlots.Zip(team.Select(pet => pet.Split(' '))))
            {
                slot.EquipPet(game.OwnPet(words[0], words.Length > 1 ? int.Parse(words[1]) : 1));
            }
        });
        return game;
    }

    /// <summary>Gives the player the pet and feeds it up to the level, with just the copies and the food that this takes.</summary>
    public static IPetServiceItem OwnPet(this TestGame game, string id, int level = 1)
    {
        var pet = game.Get<IPetsService>().GetPetServiceItem(id)!;
        if (pet.State != EPetState.Owned) pet.AddCopies(1);
        while (pet.Level < level)
        {
            if (pet.GetCopiesAmountForLevelUp(pet.Level) is > 0 and var copies) pet.AddCopies(copies);
            game.Get<IPetFoodService>().AddAmount(pet.GetPetFoodAmountForLevelUp(pet.Level));
            pet.TryLevelUp(null);
        }

        return pet;
    }
}
