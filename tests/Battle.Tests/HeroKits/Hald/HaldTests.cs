/*
 * Plays the Barbarian's kit and checks the cycle in which calm blows charge a rage, the rows that
 * display it, and his dance of axes. The Rows helper turns the display into a short text, so
 * charge and remaining rage can be compared in one assertion. The same cycle is followed through
 * changed stats, a cleared level and a resume in a second arena, where counters and bonuses must
 * agree.
 */
using Brimvale.Features.Battle.HeroKits.Hald;

namespace Brimvale.Battle.Tests;

public sealed class HaldTests : IDisposable
{
    /// <summary>
    /// Without the dance, the extra critical chance and further projectiles, a turn is one blow of
    /// predictable damage.
    /// </summary>
    const string Steady = "BarbarianDanceOfAxesChance 0, BarbarianRageAttackAddedCritChance 0, ProjectileCount 1";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("BarbarianRageAttackRequiredPointsCount 3, BarbarianRageAttackDuration 2", "10 10 10 15 15 10")]
    [InlineData("BarbarianRageAttackRequiredPointsCount 0, BarbarianRageAttackDuration 0", "10 15 10 15 10 15")]
    [InlineData("BarbarianRageAttack 0", "10 10 10 10 10 10")]
    [InlineData("BarbarianRageAttackRequiredPointsCount 2, BarbarianRageAttackDuration 1, BarabarianIncrementalAxeDamage 100",
        "10 20 60 10 20 60")]
    public void CalmBlowsChargeARageOfSoManyBlows(string stats, string blows)
    {
        // Three calm blows charge two at 15, half as much again as 10. Zero for both settings acts
        // like one, so calm and rage alternate. With the axe bonus at 100 the blows double in a
        // row, 10, 20, 40, and the third is also a rage blow: 40 × 1.5 = 60, after which the row
        // starts over.
        var hald = _arena.Kit("Barbarian", $"{Steady}, {stats}");
        _arena.Enemy("Health 9000");
        _arena.Turn(hald, times: 6);
        Assert.Equal(blows, string.Join(' ', _arena.Hits.Select(hit => hit.Damage.Rounded())));
    }

    [Fact]
    public void TheRowsFollowHisRageAndHisCards()
    {
        var hald = _arena.Kit("Barbarian", Steady);
        _arena.Enemy("Health 9000");
        _arena.Turn(hald, times: 3);
        Assert.Equal("xxx-|0", Rows(hald));

        // Three points are already lit, so lowering the need to three starts the rage at once,
        // without another blow.
        hald.SetStat(SA.BarbarianRageAttackRequiredPointsCount, 3);
        Assert.Equal("|4", Rows(hald));

        _arena.Turn(hald);
        // One of four rage blows is spent, leaving three; raising the duration from 4 to 6 adds
        // the difference, 3 + 2 = 5, instead of starting over.
        hald.SetStat(SA.BarbarianRageAttackDuration, 6);
        Assert.Equal("|5", Rows(hald));

        // Clearing the level ends the rage and takes its attack bonus back; the empty row now has
        // three pips, as the changed stat demands.
        _arena.Events.OnLevelCleared();
        Assert.Equal(("---|0", 10), (Rows(hald), hald.Value(SA.Attack)));
    }

    [Theory]
    [InlineData(2, "xx--|0", 10)]
    [InlineData(5, "|3", 15)]
    public void AResumedBattleGoesOnCounting(int blows, string rows, float attack)
    {
        // Four calm and four rage blows make a cycle of eight. After five, one rage blow is spent
        // and three remain, with attack at 15. The resumed hero plays the rest of the eight, after
        // which attack and life steal must be back at 10 and 0, so a bonus applied twice on
        // resuming would show.
        var hald = _arena.Kit("Barbarian", Steady);
        _arena.Enemy("Health 9000");
        _arena.Turn(hald, blows);

        using var later = new Arena();
        var resumed = later.Resume(hald);
        Assert.Equal((rows, attack), (Rows(resumed), resumed.Value(SA.Attack)));

        later.Enemy("Health 9000");
        later.Turn(resumed, 8 - blows);
        Assert.Equal(("----|0", 10, 0), (Rows(resumed), resumed.Value(SA.Attack), resumed.Value(SA.LifeSteal)));
    }

    [Theory]
    [InlineData(UnitType.Player, "")]
    [InlineData(UnitType.Enemy, "")]
    [InlineData(UnitType.Player, "ReturnDamage 5000")]
    public void TheDanceHitsEveryoneAndEndsAtHomeEvenIfThornsFellHim(UnitType side, string thorns)
    {
        // ProjectileCount 0 leaves only the dance, whose 12 damage takes both foes from 100 to 88.
        // In the third case the first foe's thorns kill him, yet the other must still be hit.
        var hald = _arena.Kit("Barbarian", "BarbarianDanceOfAxesChance 100, ProjectileCount 0", side);
        var (home, size) = (hald.Transform.Position, hald.Body.LocalScale);
        UnitBehaviour[] foes = [_arena.Foe(hald, new Vector2(3, 1), thorns), _arena.Foe(hald, new Vector2(5, 0))];
        _arena.Turn(hald);
        _arena.World.Run(2);

        Assert.All(foes, foe => Assert.Equal(88, foe.Health()));
        // Thorns are given only in the case where he dies, so the same text serves as the expected
        // outcome; place and size are compared with those noted before the turn.
        Assert.Equal((thorns != "", home, size), (hald.IsDead(), hald.Transform.Position, hald.Body.LocalScale));
        Assert.Empty(_arena.World.Effects.Playing);
    }

    /// <summary>
    /// Writes x for a lit pip and - for an unlit one, then a bar and the number of rage blows left.
    /// "xx--|0" is two of four points and no rage, "|3" a rage with three blows to go. Both display
    /// components must exist under the hero, or this throws.
    /// </summary>
    static string Rows(UnitBehaviour hald) =>
        string.Concat(hald.GetComponentInChildren<BarbarianRageTogglesBehaviour>()!.Items
            .Select(pip => pip.GetComponent<BarbarianRageToggleItem>()!.IsOn ? 'x' : '-'))
        + $"|{hald.GetComponentInChildren<BarbarianRageAttacksLeftBehaviour>()!.Items.Count}";
}
