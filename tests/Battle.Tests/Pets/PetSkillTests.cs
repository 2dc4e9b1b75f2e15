/*
 * Plays the game's own pet definitions beside a hero with 1000 health and 100 attack, and checks
 * exact results turn by turn. A test calls Bring to spawn a pet with its skill's modifiers and
 * hand it to the hero, then runs turns and reads health or stats, often through EachTurn. The
 * static Bring takes arena and stats from outside, which lets PetPromiseTests use it with numbers
 * of its own.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Definitions;

namespace Brimvale.Battle.Tests.Pets;

/// <summary>The game's own pets, beside a hero who does nothing himself.</summary>
public sealed class PetSkillTests : IDisposable
{
    readonly Arena _arena = new();
    readonly UnitBehaviour _hero;
    readonly UnitBehaviour _enemy;

    public PetSkillTests() => (_hero, _enemy) = (_arena.Hero("Health 1000, Attack 100", basedOn: "hero"), _arena.Enemy("Health 9000"));

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void PipRunsUpInEveryThirdTurnAndComesBack()
    {
        var pip = Bring("Pip");
        var home = pip.Transform.Position;

        // Each peck takes 45, in the third and the sixth turn, which makes the 90 in the
        // statistics below.
        Assert.Equal([9000, 9000, 8955, 8955, 8955, 8910], EachTurn(6, () => _enemy.Health()));
        Assert.Equal(home, pip.Transform.Position);
        Assert.Equal(90, (float)_arena.Statistics.GetDamageStatisticsData().PetDamageDealt);
        Assert.Contains("pet-peck", _arena.Services.Sounds);
    }

    [Fact]
    public void TumpsDrumStacksToThreeAndEndsWithTheSubwave()
    {
        Bring("Tump");
        // Each drumming adds 4 attack, and the fourth adds nothing because three stacks are the
        // limit.
        Assert.Equal([104, 108, 112, 112], EachTurn(4, () => (float)_hero.GetStat(SA.Attack)));

        _arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal(100, (float)_hero.GetStat(SA.Attack));
    }

    [Fact]
    public void CloversLuckLastsThroughTheNextTurn()
    {
        Bring("Clover");
        var before = _hero.GetStat(SA.CritChance);

        // The readings come after the hero's turn, so the bonus appears in the fourth and is gone
        // again in the fifth.
        Assert.Equal([0, 0, 0, 25, 0], EachTurn(5, () => (float)(_hero.GetStat(SA.CritChance) - before)));
    }

    [Fact]
    public void ABonusThatWasSavedWithTheHeroIsGoneWhenThePetReturns()
    {
        Bring("Tump");
        _arena.Turn(_hero, times: 2);

        // The hero still carries the bonus of two turns here, and bringing the pet again must
        // clear it.
        Bring("Tump");
        Assert.Equal(100, (float)_hero.GetStat(SA.Attack));
    }

    [Theory]
    [InlineData("Button", 7, 520, 0)]
    [InlineData("Dawdle", 8, 500, 20)]
    [InlineData("Earl", 12, 530, 0)]
    [InlineData("Fathom", 12, 530, 20)]
    public void HealsAndShieldsAreSharesOfTheHerosFullHealth(string pet, int turns, float health, float shield)
    {
        Bring(pet);
        // Health efficiency is left out so that exactly 500 of 1000 remain. Button's 520 is then a
        // gain of 20, or 2% of full health.
        _hero.GetAttackable().AddHealth(-500, showText: false, applyHealthEfficiency: false);

        _arena.Turn(_hero, turns);

        Assert.Equal((health, shield), (_hero.Health(), (float)_hero.GetAttackable().GetShield()));
    }

    [Theory]
    [InlineData(false, 9000 - 3 * 45)]
    [InlineData(true, 9000)]
    public void FoxfireBurnsForThreeTurnsUnlessTheHeroHasKilled(bool heroKills, float healthLeft)
    {
        Bring("Vesper");
        _enemy.SetStat(SA.Attack, 0);
        // Rules out critical hits, so that each burn takes the same 45.
        _hero.SetStat(SA.CritChance, -100);
        _arena.Turn(_hero, times: 2);
        // Subscribed after two turns, so the kill falls at the start of the third, before the pet
        // would set its fire.
        if (heroKills) _hero.OnTurnStarted += () => _arena.Hit(_hero, _arena.Enemy("Health 1"), 10);

        _arena.Turn(_hero);
        // One turn more than the fire lasts, which shows that it stops after three burns, at 8865.
        _arena.Turn(_enemy, times: 4);

        Assert.Equal(healthLeft, _enemy.Health());
    }

    /// <summary>
    /// The hero must get the pet after it has been spawned and placed, and the pet and its metadata
    /// go in as lists of equal length.
    /// </summary>
    public static PetBehaviour Bring(Arena arena, UnitBehaviour hero, string id, RuntimeStatsContainer stats)
    {
        var definition = arena.Get<DefinitionLibrary>().Get<PetDefinition>(id);
        var meta = new PetMetaData(definition, id, "", 0);
        var pet = arena.Spawner.SpawnPetUnit(definition.GetPetPrefabReference()!, meta, stats, hero, [])!;
        pet.Transform.Position = pet.SpawnPointPosition;
        hero.InitializePetsBehaviours([pet], [meta], isChapterLevelInProgress: false);
        return pet;
    }

    /// <summary>
    /// Gives the pet the modifiers its skill generates by itself, without a level being chosen.
    /// </summary>
    PetBehaviour Bring(string id)
    {
        var stats = new RuntimeStatsContainer();
        var skill = _arena.Get<DefinitionLibrary>().Get<PetDefinition>(id).GetSkill();
        foreach (var each in skill.GeneratePetSkillStatsModifiers()) stats.AddModifier(each.StatAttribute, each.Modifier);
        return Bring(_arena, _hero, id, stats);
    }

    /// <summary>
    /// Only the hero takes turns here, and the value is read after each of them.
    /// </summary>
    List<float> EachTurn(int turns, Func<float> read) =>
    [
        .. Enumerable.Range(0, turns).Select(_ =>
        {
            _arena.Turn(_hero);
            return read();
        }),
    ];
}
