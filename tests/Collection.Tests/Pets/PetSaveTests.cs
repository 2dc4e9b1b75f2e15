/*
 * Exercises the merging of two saves on plain data objects, without a game. MergeWith changes the
 * object it is called on, the own side, and reads the other from its argument. The rules differ by
 * kind of data: slots prefer the own pet, a pet takes the better values, free summons follow the
 * later date, and builds go with the larger spending.
 */
using Brimvale.Common.Pets;
using Brimvale.Features.Pets;

namespace Brimvale.Collection.Tests.Pets;

public sealed class PetSaveTests
{
    /// <summary>
    /// Commas separate slots, and nothing between them is an empty slot. In the second row slot 0
    /// could take the other side's Pip, but he already sits in slot 1, so it stays empty. In the
    /// third, the other side's additional slot arrives with Earl.
    /// </summary>
    [Theory]
    [InlineData("Pip,", ",Pip", "Pip,")]
    [InlineData(",Pip", "Pip,Nib", ",Pip")]
    [InlineData("Pip", "Nib,Earl", "Pip,Earl")]
    [InlineData("Pip", "Nib,Pip", "Pip,")]
    public void MergedSlotsKeepTheirOwnPetsAndNeverHoldOneTwice(string own, string other, string merged)
    {
        var data = Team(own);
        data.MergeWith(Team(other));

        Assert.Equal(merged, string.Join(',', data.Slots.Select(slot => slot.EquippedPetDefinitionId)));

        static PetsData Team(string ids) =>
            new() { Slots = [.. ids.Split(',').Select((id, index) => new PetSlotData(index) { EquippedPetDefinitionId = id })] };
    }

    [Fact]
    public void AMergedPetHasTheBestOfBoth()
    {
        var data = new PetsData { Pets = [new("Pip") { Level = 2, CopiesAmount = 7, ShowInHub = false }] };
        // Pets are matched by id, not by position: Nib comes first here but is added behind Pip.
        data.MergeWith(new PetsData { Pets = [new("Nib"), new("Pip") { Level = 5, HighestLevel = 9, State = EPetState.Owned }] });

        Assert.Equal(2, data.Pets.Count);
        Assert.True(data.Pets[0] is { Level: 5, HighestLevel: 9, CopiesAmount: 7, ShowInHub: true, State: EPetState.Owned });
    }

    [Fact]
    public void TheLaterDaysFreeSummonsComeWithTheirDate()
    {
        var today = new DateTime(2027, 3, 2);
        var data = new PetsSummonData { TotalSummonedCopiesCount = 50, LastDailyRvSummonsAvailableUpdated = today.AddDays(-1) };
        // Count and date must move together, or yesterday's count could end up under today's date
        // and give back summons already used.
        data.MergeWith(new PetsSummonData { DailyRvSummonsAvailable = 0, LastDailyRvSummonsAvailableUpdated = today });

        Assert.Equal((0, today), (data.DailyRvSummonsAvailable, data.LastDailyRvSummonsAvailableUpdated));
        Assert.Equal(50, data.TotalSummonedCopiesCount);
    }

    /// <summary>
    /// A tie at 60 keeps the own builds. A larger sum replaces the whole list, so Pip and Nib never
    /// end up side by side.
    /// </summary>
    [Theory]
    [InlineData(60, "Pip")]
    [InlineData(90, "Nib")]
    public void TheBuildsOfWhoeverHasSpentMoreStay(long spentElsewhere, string stays)
    {
        var data = new PetsBuildData { TotalSpiritStonesSpentBuilding = 60, PetBuilds = [new("Pip")] };
        data.MergeWith(new PetsBuildData { TotalSpiritStonesSpentBuilding = spentElsewhere, PetBuilds = [new("Nib")] });

        Assert.Equal(stays, data.PetBuilds.Single().PetDefinitionId);
    }
}
