/*
 * Checks how status effects stack, tick, change stats and end on one enemy. The constructor puts a
 * hero and an enemy of 1000 health into a fresh arena for each test. Apply adds an effect to the
 * enemy with the hero as its source, turns or the end of a subwave wear it off, and the tests then
 * read hits, stats and health. A null from Apply means that the effect was refused.
 */
namespace Brimvale.Battle.Tests.Units;

public sealed class StatusEffectTests : IDisposable
{
    readonly Arena _arena = new();
    readonly UnitBehaviour _hero;
    readonly UnitBehaviour _enemy;

    public StatusEffectTests()
    {
        _hero = _arena.Hero("NovaChillDamageMultiplier 10, NovaChillMaxStackCount 4", basedOn: "hero");
        _enemy = _arena.Enemy("Health 1000", basedOn: "enemy");
    }

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void BurnStacksHurtsByItsStacksAndRunsOut()
    {
        var burn = Apply("status-burn", new DamageStatusEffectParameters(1, 10));
        Assert.Same(burn, Apply("status-burn", new DamageStatusEffectParameters(2, 10)));
        Assert.Equal("3", burn!.HUD!.ValueText);

        _arena.Turn(_enemy, times: 4);

        // The stacks add up to 1 + 2 = 3 and each turn takes one away, so the hits are 3, 2 and 1
        // times 10. The fourth turn finds nothing left to burn.
        Assert.Equal([30, 20, 10], _arena.Hits.Select(hit => hit.Damage.Rounded()));
        Assert.Empty(_enemy.UnitEffectsBehaviour.Effects);
        Assert.Null(_enemy.GetComponentInChildren<HUDStatusEffectBehaviour>());
    }

    [Fact]
    public void PoisonKeepsTheStrongerDamageAndItsSideEffectsEndWithTheSubwave()
    {
        Apply("status-poison", new PoisonStatusEffectParameters(1, 50) { MovementSpeedReduction = 80 });
        Apply("status-poison", new PoisonStatusEffectParameters(2, 20) { DamageReduction = 40, BlindChance = 100 });
        // A reduction of 80 from 100 would leave 20, yet the speed is held at 30.
        Assert.Equal(30, _enemy.Value(SA.MovementSpeed));
        Assert.Equal(6, _arena.Hit(_enemy, _hero, 10).Damage.Rounded());
        // Starts at -1 so that an action that never ran can't pass for an accuracy of 0.
        var accuracyInTurn = -1f;
        _arena.Add(_enemy, new ScriptedAction(() => accuracyInTurn = _enemy.Value(SA.Accuracy)));

        _arena.Turn(_enemy);
        // Poison took 1 + 2 stacks times 50, the stronger of the two damages, so 1000 - 150 = 850
        // is left.
        Assert.Equal((850, 0), (_enemy.Health(), accuracyInTurn));

        _arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal((100, 100), (_enemy.Value(SA.MovementSpeed), _enemy.Value(SA.Accuracy)));
        Assert.Equal(10, _arena.Hit(_enemy, _hero, 10).Damage.Rounded());
    }

    [Fact]
    public void AStunCostsAsManyTurnsAsItHasStacks()
    {
        var acted = 0;
        _arena.Add(_enemy, new ScriptedAction(() => acted++));
        Apply("status-stun", Flat(2, 1));
        Assert.Equal((2, "stun"), (_enemy.Value(SA.StunnedStatus), _enemy.Animation.Character.ClipName));

        // Two turns go to the two stacks, so the action runs only in the third.
        _arena.Turn(_enemy, times: 3);

        Assert.Equal((1, "idle"), (acted, _enemy.Animation.Character.ClipName));
    }

    [Fact]
    public void ChillMakesHitsStrongerUpToItsAppliersCapAndLeavesWithItsCarrier()
    {
        Apply("status-chill", new StatusEffectParameters(3));
        var chill = Apply("status-chill", new StatusEffectParameters(3))!;
        // 3 + 3 stacks are capped at the hero's 4, each worth 10 percent, so 100 becomes 140.
        Assert.Equal(140, _arena.Hit(_hero, _enemy, 100).Damage.Rounded());

        _enemy.GetAttackable().Die(true);
        _arena.World.Run(1);

        Assert.True(chill.IsStopped);
        Assert.Null(Apply("status-chill", new StatusEffectParameters(1)));
    }

    [Fact]
    public void WhatAUnitGivesItselfIsNotShortenedInThatTurn()
    {
        // Half the health goes first, so that healing has room to show.
        _enemy.GetAttackable().AdjustCurrentHealthSilently(-500);
        // Doesn't go through Apply, because here the enemy itself must be the source, not the
        // hero.
        _enemy.UnitEffectsBehaviour.AddStatusEffect(Arena.Template("status-regeneration"), new HealRegenStatusEffectParameters(2, 10),
            _enemy.GetAttackable());

        _arena.Turn(_enemy, times: 5);

        Assert.Equal(530, _enemy.Health());
        Assert.Contains("heal", _arena.Services.Sounds);
    }

    [Fact]
    public void ResistancesAndWavePermanentEffectsLastUntilTheSubwaveEnds()
    {
        var rust = """<Object><StatChangeEffectBehaviour EffectType="rust" Attribute="Attack" /></Object>""";
        _enemy.UnitEffectsBehaviour.SetEffectResistance("stun", 101);
        Apply(rust, new StatChangeEffectParameters(1, new StatModifier(-50, StatModType.PercentAdd)) { WavePermanentEffect = true });
        // The effect has a single stack, so it outlasts three turns only because of
        // WavePermanentEffect.
        _arena.Turn(_enemy, times: 3);
        Assert.Null(Apply("status-stun", Flat(1, 1)));
        Assert.Equal(5, _enemy.Value(SA.Attack));

        _arena.Events.OnWaveOrSubWaveEnd();

        Assert.NotNull(Apply("status-stun", Flat(1, 1)));
        Assert.Equal(10, _enemy.Value(SA.Attack));
    }

    [Fact]
    public void AnEffectWhoseDurationIsAStatFollowsItAndEndsOnce()
    {
        var rage = Apply("""
            <Object>
              <StatChangeStatDurationEffectBehaviour EffectType="rage" Attribute="Attack"
                _durationAttribute="BarbarianRageAttackDuration" />
            </Object>
            """, Flat(3, 5))!;
        var removals = 0;
        rage.OnEffectRemoved += _ => removals++;

        // The stat takes the place of the three stacks: a duration of 1 gives 10 + 1 * 5 = 15, and
        // the next turn ends the effect.
        _enemy.SetStat(SA.BarbarianRageAttackDuration, 1);
        Assert.Equal(15, _enemy.Value(SA.Attack));
        _arena.Turn(_enemy);

        Assert.Equal((10, 1), (_enemy.Value(SA.Attack), removals));
    }

    static StatChangeEffectParameters Flat(int stacks, float value) => new(stacks, new StatModifier(value, StatModType.Flat));

    StatusEffectBehaviour? Apply(string template, StatusEffectParameters parameters) =>
        _enemy.UnitEffectsBehaviour.AddStatusEffect(Arena.Template(template), parameters, _hero.GetAttackable());
}
