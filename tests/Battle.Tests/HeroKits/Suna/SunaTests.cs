/*
 * Checks Suna's burn, her fire wave with its beams, and the shield that swallows hits and may
 * burst. The constants switch off her spells or also her fireball, so that a test turns on one
 * thing at a time. Foes start with 100 health unless a case says otherwise, and damage is read
 * from what is left.
 */
namespace Brimvale.Battle.Tests;

public sealed class SunaTests : IDisposable
{
    const string NoSpells = "SunnaFireWaveChance 0, SunnaFireShieldChance 0";
    const string NoBall = NoSpells + ", ProjectileCount 0";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(0, 98)]
    [InlineData(1, 93.5f)]
    public void TheBurnTicksInItsCarriersTurnAndSpreadsOnlyIfLearned(int spreads, float neighbour)
    {
        // The ball does 10 and the burn 45 percent of it, 4.5, which gives 85.5. The neighbour
        // loses 2 to the splash, and another 4.5 if the burn spreads.
        var suna = _arena.Kit("Suna", $"{NoSpells}, SunnaBurnDamage 45, SplashDamage 20, SunnaBurnDamageAppliesOnAll {spreads}");
        UnitBehaviour[] foes = [_arena.Foe(suna, new Vector2(3, 0)), _arena.Foe(suna, new Vector2(4, 0))];
        _arena.Round();
        Assert.Equal([85.5f, neighbour], foes.Select(foe => foe.Health()));
    }

    [Fact]
    public void ABonusToAllSpellsTeachesHerNone()
    {
        // Her own chances are 0, so the general bonus of 100 must not make her cast a spell she
        // lacks.
        var suna = _arena.Kit("Suna", $"{NoBall}, SkillCastExtraChance 100");
        _arena.Enemy();
        _arena.Turn(suna);
        Assert.Equal((0, 0), (_arena.Hits.Count, suna.Stacks("fire-shield")));
    }

    [Theory]
    [InlineData(UnitType.Player)]
    [InlineData(UnitType.Enemy)]
    public void TheWaveCrossesTheFieldAndEachBeamFindsTheHealthiest(UnitType side)
    {
        // The wave takes 20 from each foe, even from the one with evasion 100. Two beams of 22
        // follow the highest health: the second foe drops from 80 to 58, and the third, now the
        // healthiest at 70, falls to 48.
        var suna = _arena.Kit("Suna",
            $"{NoBall}, SunnaFireWaveChance 100, SunnaSunBladeChance 100, SunnaSunBladeDamage 220, SunnaMulticastAmount 1.5", side);
        UnitBehaviour[] foes =
        [
            _arena.Foe(suna, new Vector2(2, 0), "Health 50"), _arena.Foe(suna, new Vector2(4, 0.7f), "Evasion 100"),
            _arena.Foe(suna, new Vector2(6, -0.4f), "Health 90"),
        ];
        _arena.Turn(suna);
        Assert.Equal([30, 58, 48], foes.Select(foe => foe.Health()));
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(200, 80)]
    public void TheShieldSwallowsSoManyHitsAndBurstsOnlyIfLearned(int burst, float near)
    {
        var suna = _arena.Kit("Suna",
            $"{NoBall}, SunnaFireShieldChance 100, SunnaMulticastAmount 2, SunnaFireShieldExplosionDamage {burst}");
        UnitBehaviour[] foes = [_arena.Foe(suna, new Vector2(2, 0)), _arena.Foe(suna, new Vector2(3, 0))];
        // The second turn must not add to a shield that is up: it still swallows four hits, and
        // the fifth lands for 30.
        _arena.Turn(suna, times: 2);
        for (var i = 0; i < 5; i++) _arena.Hit(foes[1], suna, 30);
        // The burst does 200 percent of 10 to the near foe at 2 and does not reach the attacker at
        // 3.
        Assert.Equal([70, near, 100], foes.Prepend(suna).Select(unit => unit.Health()));
    }

    [Fact]
    public void WhatThornsReturnOfTheBurstFindsNoShield()
    {
        var suna = _arena.Kit("Suna",
            $"{NoBall}, SunnaFireShieldChance 100, SunnaFireShieldHitAmount 1, SunnaFireShieldExplosionDamage 200");
        var thorny = _arena.Foe(suna, new Vector2(2, 0), "ReturnDamage 50");
        // Raises a shield good for a single hit, so the next blow is both swallowed and the cause
        // of the burst.
        _arena.Turn(suna);
        _arena.Hit(thorny, suna, 30);
        // The burst takes 20 from the thorny foe, and half of it returns. It costs her 10, which
        // shows that the shield is already gone when the burst lands.
        Assert.Equal((90, 80), (suna.Health(), thorny.Health()));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    public void AResumedBattleHasWhatWasLeftOfTheShield(int hits, int left)
    {
        UnitBehaviour suna;
        // The first arena is closed before the resume, so the remaining stacks must be read from
        // the unit itself. A shield starts with two: one hit leaves 1, two leave 0.
        using (var earlier = new Arena())
        {
            suna = earlier.Kit("Suna", $"{NoBall}, SunnaFireShieldChance 100");
            var foe = earlier.Enemy();
            earlier.Turn(suna);
            for (var i = 0; i < hits; i++) earlier.Hit(foe, suna, 30);
        }

        Assert.Equal(left, _arena.Resume(suna).Stacks("fire-shield"));
    }
}
