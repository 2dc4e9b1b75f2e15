/*
 * Tests Nova's ice shards, blizzard, deep freeze, freeze aura and frost armour in an arena of
 * their own for each case. Plain switches off her spells and the chill bonus, OnlySpells her
 * shards and ordinary projectiles too, and a test then names again the one thing it wants. Spells
 * are judged by the health and effect stacks of the foes, shards by the skill hits of single
 * turns.
 */
using Brimvale.Features.Battle.HeroKits.Nova;

namespace Brimvale.Battle.Tests;

public sealed class NovaTests : IDisposable
{
    const string Plain = "NovaDeepFreezeChance 0, NovaBlizzardChance 0, NovaFrostArmorChance 0, NovaChillDamageMultiplier 0";
    const string OnlySpells = Plain + ", NovaIceShardsMaxAmount 0, ProjectileCount 0";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("", "4 0 4 0 4")]
    [InlineData("NovaIceShardsMaxAmount 0", "0 0 0 0 0")]
    [InlineData("NovaIceShardsMaxAmount 30, NovaIceShardsSpawnAmount 5, NovaIceShardsSpawnAmountOnWaveStart 30", "10 0 10 0 10")]
    public void TheShardsFlyWhenAllHaveFormed(string stats, string volleys)
    {
        var nova = _arena.Kit("Nova", $"{Plain}, {stats}");
        _arena.Enemy("Health 9000");
        _arena.Events.OnWaveOrSubWaveStart();
        // The five turns are played one after another while the string is joined. A full set flies
        // in the first turn, the second only forms new ones, the third fires again. A most of 30
        // still gives volleys of ten.
        Assert.Equal(volleys, string.Join(' ', Enumerable.Range(0, 5).Select(_ => ShardsOfATurn(nova))));
    }

    [Fact]
    public void MoreShardsThanSheMayHoldStillFly()
    {
        var nova = _arena.Kit("Nova", Plain);
        _arena.Enemy("Health 9000");
        _arena.Events.OnWaveOrSubWaveStart();
        // The most drops to 3 while four shards are already out. They must all fly, so being ready
        // cannot depend on holding exactly the most.
        nova.SetStat(SA.NovaIceShardsMaxAmount, 3);
        Assert.Equal(4, ShardsOfATurn(nova));
    }

    [Theory]
    [InlineData(UnitType.Player)]
    [InlineData(UnitType.Enemy)]
    public void EveryCastOfTheBlizzardDealsItsShareToAll(UnitType side)
    {
        var nova = _arena.Kit("Nova", $"{OnlySpells}, NovaBlizzardChance 100, SkillMulticastAmount 2.5", side);
        UnitBehaviour[] foes = [_arena.Foe(nova, new Vector2(1.5f, 0), "Evasion 100"), _arena.Foe(nova, new Vector2(6, 2))];
        _arena.Turn(nova);

        // Both foes lose 24 of 100 health, the one far off and the one with full evasion included.
        Assert.All(foes, foe => Assert.Equal(76, foe.Health()));
        _arena.AssertNothingFlies();
    }

    [Fact]
    public void TheDeepFreezeLooksForThoseWhoCanStillMoveAndCostsThemATurn()
    {
        var nova = _arena.Kit("Nova", $"{OnlySpells}, NovaDeepFreezeChance 100, SkillMulticastAmount 2");
        UnitBehaviour[] foes = [.. Enumerable.Range(0, 3).Select(_ => _arena.Enemy(basedOn: "ranged-enemy"))];
        _arena.Turn(nova);
        // Two casts must choose two different foes; a second freeze on the same one would leave
        // two free.
        Assert.Equal([true, true, false], foes.Select(foe => foe.Animation.Character.IsFrozen));

        foreach (var foe in foes) _arena.Turn(foe);
        // Only the third foe can shoot, and its one hit takes 10 of 100. The lost turn also thaws
        // the other two.
        Assert.Equal(90, nova.Health());
        Assert.DoesNotContain(foes, foe => foe.Animation.Character.IsFrozen);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 1)]
    public void TheAuraHurtsAllAndFreezesByChance(int chance, int stacks)
    {
        var nova = _arena.Kit("Nova",
            $"{OnlySpells}, Attack 100, NovaFreezeAuraBaseDamage 50, NovaFreezeAuraDamage 20, NovaFreezeAuraChance {chance}");
        UnitBehaviour[] foes = [_arena.Enemy("Evasion 100"), _arena.Enemy()];
        _arena.Turn(nova);
        // Both foes fall from 100 to 40: 60 is 50 raised by 20 per cent. The damage needs no luck,
        // while the chance decides on freeze and chill together.
        Assert.All(foes, foe => Assert.Equal((40, stacks, stacks), (foe.Health(), foe.Stacks("freeze"), foe.Stacks("chill"))));
    }

    [Fact]
    public void ArmourAndShardsAreTheSameAfterAResumeAndWearOffAsBefore()
    {
        var nova = _arena.Kit("Nova", $"{Plain}, NovaFrostArmorChance 100, NovaFrostArmorArmor 10");
        var foe = _arena.Enemy();
        _arena.Turn(nova);
        Assert.Equal(30, nova.Value(SA.Defense));
        _arena.Hit(foe, nova, 1);

        using var later = new Arena();
        var resumed = later.Resume(nova);
        // Three layers of 10 make 30 defense, and the hit taken before the resume has used up one,
        // so 20 must come across.
        Assert.Equal((20, 2), (resumed.Value(SA.Defense), resumed.GetComponent<IceShardsAttackAction>()!.ShardCount));

        foe = later.Enemy();
        for (var i = 0; i < 3; i++) later.Hit(foe, resumed, 1);
        // Three hits meet two remaining layers. Each layer chills the foe as it goes, and the
        // third hit finds none, so the chill stays at 2 and defense stops at 0.
        Assert.Equal((0, 0, 2), (resumed.Value(SA.Defense), resumed.Stacks("frost-armour"), foe.Stacks("chill")));
    }

    int ShardsOfATurn(UnitBehaviour nova)
    {
        // Emptied first, so that only this turn's hits are counted; the skill tag then keeps her
        // ordinary projectiles out.
        _arena.Hits.Clear();
        _arena.Turn(nova);
        return _arena.Hits.Count(hit => hit.ContainsDamageTag(_arena.Tags.SkillDamageTag));
    }
}
