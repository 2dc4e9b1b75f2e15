/*
 * Exercises pet builds through a running TestGame: rolling stats, locking one, saving a roll that
 * isn't applied yet and turning equipped stats into modifiers. A roll fills only NewBuildSlots,
 * and TryApplyNewBuild brings it into CurrentBuildSlots, so a test fills the current row either by
 * applying a roll or with Equip, which goes around rolling. The game gets a temporary data folder,
 * and a second game on the same folder plays the part of a restart.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Collection.Tests.Pets;

public sealed class PetBuildTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Not readonly, because the restart test replaces it. Build and Stones look up their services
    /// on each use and so follow the new game.
    /// </summary>
    TestGame _game;

    public PetBuildTests() => _game = new TestGame(dataFolder: _folder.Path).WithTeam("Pip").SavesLoaded();

    IPetBuildServiceItem Build => _game.Get<IPetsBuildService>().GetPetBuildServiceItem("Pip")!;
    ISpiritStonesService Stones => _game.Get<ISpiritStonesService>();

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void ARollFillsTheOpenSlotsWithDifferentStatsAndTheThirdOpensAnother()
    {
        // A plain roll costs 30, so 119 pays for three and leaves 29, one short of a fourth.
        // ToList runs the rolls in order, and the third count includes the slot that roll opened.
        Stones.SetAmount(119);
        Assert.Equal([2, 2, 3], Enumerable.Range(0, 3).Select(_ => Roll() ? Describe(Build.NewBuildSlots).Count : 0).ToList());
        Assert.Distinct(Build.NewBuildSlots.Take(3).Select(slot => slot.EquippedBuildStatId));

        Assert.False(Roll());
        Assert.Equal((29, 90), (Stones.Amount, _game.Get<IPetsBuildService>().TotalSpiritStonesSpentBuilding));
        Assert.Empty(Describe(Build.CurrentBuildSlots));
    }

    [Fact]
    public void ALockedStatCostsAnEverStoneAndARollWaitsThroughARestart()
    {
        Stones.SetAmount(60);
        Roll();
        Build.TryApplyNewBuild();
        var kept = Describe(Build.CurrentBuildSlots)[1];
        Build.CurrentBuildSlots[1].SetLockBuildingState(true);
        // The 30 stones left would pay for a plain roll, but the locked slot also asks for an ever
        // stone. The refusal must take nothing, or the next roll couldn't be paid.
        Assert.False(Roll());
        _game.Get<IEverStonesService>().SetAmount(1);
        Assert.True(Roll());
        var rolled = Describe(Build.NewBuildSlots);

        _game.Dispose();
        // Without WithTeam here, Pip can only be in the team because the save put him there.
        _game = new TestGame(dataFolder: _folder.Path).SavesLoaded();
        Assert.Equal("Pip", _game.Get<IPetsService>().EquippedPets.Single().PetDefinition.GetName());
        Build.TryApplyNewBuild();

        Assert.Equal(rolled, Describe(Build.CurrentBuildSlots));
        Assert.Equal(kept, rolled[1]);
        Assert.True(Build.CurrentBuildSlots[1].IsLockedForRebuilding && !Build.ExistsNewBuildGenerated);
        Assert.Equal((0, 0), (Stones.Amount, _game.Get<IEverStonesService>().Amount));
    }

    [Fact]
    public void ARolledBasicStatRaisesWhatThePetsGiveAndAnyOtherGoesToTheHero()
    {
        Equip(0, "trait-attack", "grade-a", 0.5f);
        Equip(1, "trait-dodge", "grade-ss", 0.5f);
        var attack = Build.CurrentBuildSlots[0].EquippedPetStatDefinition!;

        // ToDictionary throws on a repeated key, so this also demands a single modifier per
        // attribute.
        var given = _game.Get<IPetsService>().MetaStatsProvider.GetMetaStatAttributeModifiers()
            .ToDictionary(each => each.StatAttribute, each => (float)each.Modifier.Value);

        Assert.Equal(0.15f * (1 + attack.GetValueForPercentile("grade-a", 0.5f) / 100), given[SA.Attack], 0.0001f);
        Assert.Equal(2.5f, given[SA.Evasion]);
    }

    [Theory]
    [InlineData("trait-healing", "grade-d", 0.22f, "+1.22%")]
    [InlineData("trait-dodge", "grade-d", 0.25f, "+0.25%")]
    [InlineData("trait-attack", "grade-c", 0.47f, "+15%")]
    public void ASmallValueIsWrittenWithItsDecimals(string stat, string grade, float percentile, string written)
    {
        Equip(0, stat, grade, percentile);

        Assert.Contains($">{written}<", Build.CurrentBuildSlots[0].GetEquippedStatDescription());
    }

    void Equip(int slot, string stat, string grade, float percentile)
    {
        var builds = _game.Get<IPetsBuildService>();
        Build.CurrentBuildSlots[slot].EquipStat(
            builds.GetPetBuildStatDefinition(stat)!, builds.GetPetBuildStatGradeDefinition(grade)!, percentile);
    }

    bool Roll()
    {
        // Stays false unless the callback comes before TryGenerateNewBuild returns.
        var isPaid = false;
        Build.TryGenerateNewBuild(result => isPaid = result.HasSucceeded);
        return isPaid;
    }

    static List<string> Describe(IEnumerable<IPetBuildSlotServiceItem> row) =>
        [.. row.Where(slot => slot.HasEquippedStat).Select(slot => slot.GetEquippedStatDescription())];
}
