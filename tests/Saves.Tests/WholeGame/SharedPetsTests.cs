/*
 * Seats pets in the nests of two machines and checks how the teams are joined after they meet. One
 * test parts the machines by taking the server away, the other leaves both open while just one of
 * them has opened the further nests. Team and Seat read and fill the nests by their order.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pets;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>One collection on two machines, one of which is offline for a while, against the real server.</summary>
public sealed class SharedPetsTests(ServerFixture server) : IClassFixture<ServerFixture>
{
    [Fact]
    public void NestsThatOneMachineOpenedKeepTheirPetsOnTheOtherAndNobodySitsInTwo()
    {
        using var desk = new Machine(server.Host).Start(chaptersWon: 1);
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        laptop.Server = null;
        laptop.Start();
        // The same pet is put into a different nest on each machine, with the higher level here,
        // so the merge has to settle both its place and its level.
        Seat(laptop, 0, "Huff", level: 3);

        desk.Game.World.MakeCurrent();
        desk.Get<IPetsSummonCheatsService>().LevelUpToMaxPetsSummonLevel();
        Seat(desk, 0, "Pip", level: 5);
        Seat(desk, 1, "Huff", level: 2);
        Seat(desk, 2, "Tump", level: 1);
        desk.Sync();

        laptop.Server = server.Host;
        laptop.Start().Sync();
        desk.Start();

        Assert.All([desk, laptop], machine =>
        {
            var pets = machine.Get<IPetsService>();
            // Huff takes nest 0 from Pip, as on the laptop. He can't sit in nest 1 as well, so
            // that one is empty, and Tump keeps nest 2, which the laptop had not opened.
            Assert.Equal(["Huff", null, "Tump"], Team(machine));
            // The higher level of a pet counts: Huff has 3 from the laptop, not 2 from the desk.
            // Pip keeps 5 though he has lost his nest.
            Assert.Equal((5, 3), (pets.GetPetServiceItem("Pip")!.Level, pets.GetPetServiceItem("Huff")!.Level));
            machine.Game.ThrowOnErrors();
        });
    }

    [Fact]
    public void AMachineThatDoesntKnowOfANestYetLeavesItsPetThere()
    {
        using var desk = new Machine(server.Host).Start(chaptersWon: 1);
        Seat(desk, 0, "Pip", level: 1);
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        laptop.Sync();

        desk.Game.World.MakeCurrent();
        desk.Get<IPetsSummonCheatsService>().LevelUpToMaxPetsSummonLevel();
        Seat(desk, 1, "Huff", level: 1);
        desk.Sync();

        // It is still open, and learns of the pets by writing its own, but nothing of what has hatched.
        laptop.Game.World.MakeCurrent();
        laptop.Game.OwnPet("Pip", level: 2);
        laptop.Sync();
        Assert.Equal(["Pip", null, null], Team(laptop));

        // The laptop has written a team in which nest 1 looked empty to it. That must not take
        // Huff out of the nest on the desk.
        Assert.Equal(["Pip", "Huff", null], Team(desk.Start()));
        laptop.Game.World.MakeCurrent();
        laptop.Get<IPetsSummonCheatsService>().LevelUpToMaxPetsSummonLevel();
        // The pet was kept on the laptop although it could not be shown, and appears as soon as
        // the nest is opened there.
        Assert.Equal(["Pip", "Huff", null], Team(laptop));
    }

    /// <summary>
    /// Lists the pets in the order of the nests, with null for an empty one.
    /// </summary>
    static IEnumerable<string?> Team(Machine machine) =>
        machine.Get<IPetsService>().AllSlots.Select(slot => slot.EquippedPet?.PetDefinition.GetName());

    /// <summary>
    /// Gives the machine the pet at that level first and then puts it into the nest, which is
    /// counted from zero.
    /// </summary>
    static void Seat(Machine machine, int slot, string pet, int level) =>
        machine.Get<IPetsService>().AllSlots[slot].EquipPet(machine.Game.OwnPet(pet, level));
}
