/*
 * Plays Eiva's kit and checks her wisps, heals, block and skills by the hits recorded and the
 * health left. Start sets the hero for the test and turns the misty step off unless the test's
 * stats turn it on. Two of the tests look beyond a single fight or life: one resumes her in a
 * second arena, the other lets her die in the middle of a skill.
 */
using Brimvale.Features.Battle.HeroKits.Eiva;

namespace Brimvale.Battle.Tests;

public sealed class EivaTests : IDisposable
{
    const string Wall = "Health 9000, Attack 0";

    readonly Arena _arena = new();
    UnitBehaviour _eiva;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void EachWispIsStrongerByThoseBeforeItAndByTheNurses()
    {
        // Attack 10 doubled is 20, and the expected figures are 20 × 1.2 × 1.2 = 28.8 and 20 × 1.2
        // × 1.3 = 31.2, at 10 percent a wisp. They are sorted, so the order of landing does not
        // matter.
        Start("WispHealAmount 2, WispDamageAmount 2, WispDamageMultiplier 2, EivaDamageBonusPerWisp 10");
        _arena.Enemy(Wall);
        _arena.Turn(_eiva);
        Assert.Equal([28.8f, 31.2f], _arena.HitsBy(_eiva).Select(hit => hit.Damage.Rounded()).Order());

        // Taking the stat away must also take back what it had added to her attack, which returns
        // to 10.
        _eiva.SetStat(SA.EivaDamageBonusPerWisp, 0);
        Assert.Equal(10, _eiva.Value(SA.Attack));
    }

    [Fact]
    public void HealsGoToHerAloneAndDoNotUseUpHerBlock()
    {
        // The chain, split and diagonal stats would spread an ordinary shot, so an enemy still at
        // 50 shows that the heal did not travel on.
        Start("WispDamageAmount 0, WispHealMultiplier 1, EivaBlockDamageInstance 1, EivaSecondExtraTargetChance 100, DiagonalShot 1,"
            + "ChainCount 2, SplitShotDamage 50");
        var enemy = _arena.Enemy();
        _arena.Hit(null, enemy, 50);
        // Three hits of 20 take her from 100 to 40, and a heal of 10 brings her to 50. The block
        // comes with her turn, and the miss at the end shows that the heal left it unspent.
        for (var i = 0; i < 3; i++) _arena.Hit(enemy, _eiva, 20);
        _arena.Turn(_eiva);
        _arena.World.Run(1);

        Assert.Equal((50, 50), (_eiva.Health(), enemy.Health()));
        Assert.True(_arena.Hit(enemy, _eiva, 20).IsMissed);
    }

    [Fact]
    public void WithTheWindowOpenEachNewWispBringsOneButAResumeBringsNone()
    {
        // One healer and three attackers gain one each, and both gains bring another attacker: 1 +
        // 1 = 2 and 3 + 1 + 2 = 6. Resuming rebuilds the wisps, which must not count as new ones,
        // so the figures stay.
        Start("WispHealAmount 1, WispDamageAmount 3");
        _eiva.SetStat(SA.EivaAdditionalWispAmount, 1);
        _eiva.Stats.AddModifier(SA.WispHealAmount, 1, StatModType.Flat);
        _eiva.Stats.AddModifier(SA.WispDamageAmount, 1, StatModType.Flat);
        _arena.World.Run(2);

        using var later = new Arena();
        Assert.Equal((2, 6), Count(_eiva));
        Assert.Equal((2, 6), Count(later.Resume(_eiva)));

        static (int, int) Count(UnitBehaviour eiva)
        {
            var wisps = eiva.GetComponentsInChildren<EivaWispUnitProjectileAutoAttack>();
            return (wisps.Count(wisp => !wisp.AttackingWisp), wisps.Count(wisp => wisp.AttackingWisp));
        }
    }

    [Theory]
    [InlineData("EivaMistyStepChance 100, EivaMistyStepDamage 150")]
    [InlineData("EivaSpiritBombChance 100, EivaSpiritBombDamage 150")]
    public void HerSkillsStrikeEveryEnemy(string skill)
    {
        // 150 percent of attack 10 is 15, leaving 85 of 100; the first enemy has only 10 health
        // and ends at 0 without sparing the others.
        Start($"WispDamageAmount 0, {skill}");
        var enemies = new[] { _arena.Enemy("Health 10"), _arena.Enemy(), _arena.Enemy() };
        _arena.Turn(_eiva);
        Assert.Equal([0, 85, 85], enemies.Select(enemy => enemy.Health()));
    }

    [Fact]
    public void FallingInTheMistLeavesHerSeenAndAtHome()
    {
        Start("EivaMistyStepChance 100");
        var home = _eiva.Transform.Position;
        // Thorns this strong kill her on her own hit, while the step has her away from home;
        // position and alpha must be restored all the same.
        _arena.Enemy(Wall + ", ReturnDamage 10000");
        _arena.Turn(_eiva);
        _arena.World.Run(1);
        Assert.True(_eiva.IsDead());
        Assert.Equal((home, 1), (_eiva.Transform.Position, _eiva.Animation.Character.Alpha));
    }

    void Start(string stats) => _eiva = _arena.Kit("Eiva", $"EivaMistyStepChance 0, {stats}");
}
