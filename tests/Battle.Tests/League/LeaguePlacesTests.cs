/*
 * Checks where PantheonSpawnPlaces puts the units of a wave, on eight places in a row whose x is
 * their index. Waves are written as letters that KindOf turns into unit kinds, and positions are
 * turned back into indices in the order of the wave.
 */
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Battle.Tests.League;

public sealed class LeaguePlacesTests
{
    static readonly PantheonSpawnPlaces Places = new([.. Enumerable.Range(0, 8).Select(index => new Vector2(index, 0))]);

    // N is a soldier, E an elite and B the boss; small letters shoot. Right is 0 to 2, middle 3 and 4, left 5 to 7.
    [Theory]
    [InlineData("NNN", "0 2 1")]
    [InlineData("NNNeeb", "5 7 6 3 4 0")]
    [InlineData("NNnnEB", "5 7 0 2 3 1")]
    [InlineData("NNNNNNNN", "0 2 1 3 4 5 7 6")]
    public void EveryKindHasItsPlaces(string wave, string places)
    {
        // Melee soldiers alone begin on the right, at 0 2 1, but in "NNNeeb" they go left to 5 7
        // 6, the elites take 3 4 and the boss 0.
        var positions = Places.BuildWaveSpawnPositions([.. wave.Select(KindOf)]);
        Assert.Equal(places, string.Join(' ', positions.Select(Places.IndexOf)));
    }

    /// <summary>
    /// With indices 0 to 7 handed over as taken, the answer is (1, 0), halfway between places 0 and
    /// 2.
    /// </summary>
    [Fact]
    public void ANinthStandsBetweenTwoOthers() =>
        Assert.Equal(new Vector2(1, 0), Places.Allocate(KindOf('N'), [KindOf('N')], [.. Enumerable.Range(0, 8)]));

    static PantheonUnitKind KindOf(char letter) => new(
        char.ToUpperInvariant(letter) switch { 'B' => UnitGradeType.Boss, 'E' => UnitGradeType.Elite, _ => UnitGradeType.Normal },
        char.IsUpper(letter) ? UnitAttackType.Melee : UnitAttackType.Ranged);
}
