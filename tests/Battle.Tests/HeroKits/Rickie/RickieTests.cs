/*
 * Checks Rickie's turn and the sand he gathers and spends: the combo comes first, then the rite if
 * there is sand enough, then one throw for each stack that is left. Other tests cover his aim, the
 * jug that stands in the field during a wave, his shield, quicksand and storm. The hero is built
 * from Plain, which switches off chance effects, so a case names just what it wants to see.
 * Results are read from the arena's record of hits and from stats and positions afterwards.
 */
using Brimvale.Features.Battle.HeroKits.Rickie;

namespace Brimvale.Battle.Tests;

public sealed class RickieTests : IDisposable
{
    /// <summary>
    /// Attack 100 makes percentages readable as damage, and starting with no sand means that stacks
    /// come from the case itself.
    /// </summary>
    const string Plain = "Attack 100, RickieSableRiteTotalDamage 600, RickieSableRiteChance 0, RickieSandShieldChance 0, "
        + "RickieChargeSandStackChance 0, RickieSandStacksCurrentAmount 0";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("ProjectileCount 1", new[] { 55f, 55 })]
    [InlineData("RickieChargeSandStackChance 100", new[] { 55f, 55, 55, 100, 100, 100 })]
    [InlineData("RickieSandsOfFuryDamageMultiplierPercent 100", new[] { 55f, 55, 55 })]
    [InlineData("RickieSandsOfFuryDamageMultiplierPercent 100, RickieSandStacksCurrentAmount 2", new[] { 110f, 110, 110, 100, 100 })]
    [InlineData("RickieSableRiteChance 100, RickieSandStacksCurrentAmount 1", new[] { 55f, 55, 55, 100 })]
    [InlineData("RickieSableRiteChance 100, RickieSandStacksCurrentAmount 3", new[] { 55f, 55, 55, 300, 300, 100 })]
    public void TheComboIsFollowedByTheRiteAndAllThatIsLeftOfTheSand(string stats, float[] expected)
    {
        // With 3 stacks the rite uses two and splits its 600 into two cuts of 300, and the last
        // stack is thrown for 100. With 1 stack there is no rite, just the throw. The fury doubles
        // 55 to 110 only while there is sand, and the throws stay at 100.
        var (rickie, enemy) = (Rickie(stats), _arena.Post(2, stats: "Health 9000"));
        _arena.Turn(rickie);
        Assert.Equal(expected, _arena.DamageTo(enemy));
        Assert.Equal((0, rickie.SpawnPointPosition), (rickie.Value(SA.RickieSandStacksCurrentAmount), rickie.Transform.Position));
    }

    [Fact]
    public void OnlyTheDeflectedHitComesBack()
    {
        var (rickie, enemy) = (Rickie("Health 1000"), _arena.Post(2, stats: "ChanceToDeflectAutoAttack 100"));
        // Runs after the first resolved hit, so one strike of 55 comes back, leaving him 945, and
        // the other two land for 110.
        _arena.Events.OnAfterDamageInstanceResolved += _ => enemy.SetStat(SA.ChanceToDeflectAutoAttack, 0);
        _arena.Turn(rickie);
        Assert.Equal((945, 890), (rickie.Health(), enemy.Health()));
    }

    [Fact]
    public void DangerSenseAimsAtTheFiercestAndSandIsKeptWhenNobodyIsLeft()
    {
        var rickie = Rickie("RickieDangerSense 1, RickieSandStacksCurrentAmount 30");
        var (_, fierce) = (_arena.Post(1, stats: "Health 200"), _arena.Post(3, stats: "Attack 50, Health 300"));
        _arena.Turn(rickie);

        // The first three hits are the combo, so indexes 3 to 5 are throws, and three of 100 kill
        // the fierce enemy with its 300 health. If the combo took 165 of the other's 200, a fourth
        // throw ends the fight with 26 of 30 stacks kept, the top of the range below.
        Assert.All(_arena.Hits[3..6], hit => Assert.Equal(fierce.GetAttackable(), hit.Target));
        Assert.InRange(rickie.Value(SA.RickieSandStacksCurrentAmount), 10, 26);
    }

    [Fact]
    public void ThereIsAlwaysOneJugAndOneNumberEvenIfHeNeverWalks()
    {
        var rickie = Rickie("RickieSandSurge 1, RickieSandSurgeStacksAmount 2.6");
        var jug = rickie.GetComponent<RickieSandJugController>()!.CurrentSandJugBehaviour;
        var own = rickie.GetComponentInChildren<RickieSandJugUI>()!;
        // The differing pauses let the next event arrive at different moments after the last one,
        // so that a changeover still under way is covered too.
        foreach (var seconds in (float[])[0.1f, 0.3f, 0.55f, 2])
        {
            _arena.Events.OnWaveOrSubWaveStart();
            Watch(seconds);
            _arena.Events.OnWaveOrSubWaveEnd();
            Watch(seconds);
        }

        // Each start of a wave adds 2.6 stacks rounded to 3, so four waves make 12 and the fifth
        // 15. Between waves his own label shows the number, during a wave the jug's label does,
        // and the other one is empty.
        Assert.Equal((false, "12", ""), (jug.Object.ActiveInHierarchy, own.Shown, jug.SandJugUI.Shown));
        _arena.Events.OnWaveOrSubWaveStart();
        Watch(1);
        Assert.Equal((true, "", "15"), (jug.Object.ActiveInHierarchy, own.Shown, jug.SandJugUI.Shown));

        void Watch(float seconds)
        {
            // Checks before it lets time pass, so the moment right after the event counts as well.
            // The jug on his back must be hidden exactly while the one in the field is active.
            for (; seconds > 0; seconds -= 0.05f, _arena.World.Run(0.05f))
                Assert.Equal(jug.Object.ActiveInHierarchy, rickie.Animation.Character.HiddenParts.Contains("jug-back"));
        }
    }

    [Fact]
    public void TheShieldSwallowsHitsButNoHeals()
    {
        var (rickie, enemy) = (Rickie("RickieSandShieldChance 100"), _arena.Post(2));
        rickie.GetAttackable().AdjustCurrentHealthSilently(-50);
        _arena.Hit(enemy, rickie, 30);
        // A heal is sent as a hit with negative damage, so it takes the same road as the blow. 50
        // + 20 = 70 shows that the 30 was swallowed and the heal was not.
        _arena.Hit(null, rickie, -20, heal => heal.InitChangeHealthPreset());
        Assert.Equal(70, rickie.Health());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void TheFarthestSinksOnceAGroupUnlessItResistsAndEndsAtItsOldHeight(int resistance)
    {
        // Attack 1 keeps both enemies alive through two turns. The resistance has to be set before
        // his first turn, since that is when the farthest enemy sinks.
        var rickie = Rickie("Attack 1, RickieQuickSandStunTurns 1");
        var (_, far) = (_arena.Post(1), _arena.Post(3));
        far.UnitEffectsBehaviour.SetEffectResistance("stun", resistance);
        _arena.Turn(rickie);
        Assert.Equal(resistance == 0, far.Body.LocalPosition.Y < 0);

        // The far enemy's turn uses up the stun, and his second turn must not sink it again. The
        // body has to be back at height 0 with no quicksand showing.
        _arena.Turn(far);
        _arena.Turn(rickie);
        Assert.Equal((false, 0, false), (far.IsUnitStunned(), far.Body.LocalPosition.Y, _arena.IsShowing("ri-quicksand")));
    }

    [Fact]
    public void TheStormComesOnceAGroupWhenThereAreEnough()
    {
        var rickie = Rickie("Attack 1, RickieSandStorm 1");
        var (_, far) = (_arena.Post(1), _arena.Post(3));
        _arena.Turn(rickie);
        // The third enemy joins only after his first turn. Over three turns the far one is hit a
        // single time, and its accuracy is then 60.
        _arena.Post(2);
        _arena.Turn(rickie, times: 2);
        Assert.Equal((1, 60), (_arena.DamageTo(far).Length, far.Value(SA.Accuracy)));
    }

    UnitBehaviour Rickie(string stats) => _arena.Kit("Rickie", $"{Plain}, {stats}");
}
