/*
 * Plays the Druid's kit and checks her ents, the roots that they bring and what remains of both
 * after a fight, a death or a resume. Start builds her, places sturdy enemies that deal no damage
 * and plays the first turns; the Ents and Rooted properties then look the state up afresh at each
 * use. Stored lists of them would go stale, since ents are eaten and roots move between enemies.
 * The arena keeps its hits until a test clears them, which several do before the step that they
 * measure.
 */
using Brimvale.Features.Battle.HeroKits.Fenna;

namespace Brimvale.Battle.Tests;

public sealed class FennaTests : IDisposable
{
    const string Wall = "Health 9000, Attack 0";

    readonly Arena _arena = new();
    UnitBehaviour _fenna;
    List<UnitBehaviour> _enemies = [];

    List<UnitBehaviour> Ents => _arena.CompanionsOf(_fenna);

    /// <summary>
    /// Only enemies placed by Start are searched; one that a test adds by itself is not in this
    /// list.
    /// </summary>
    List<UnitBehaviour> Rooted => _enemies.FindAll(enemy => !enemy.IsDead() && enemy.GetStat(SA.IsRooted) > 0);

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(0, 3, 0)]
    [InlineData(4, 2, 2)]
    [InlineData(2, 5, 2)]
    [InlineData(8, 1, 1)]
    public void HerFirstAttackBringsTheEntsAndARootForEach(int ents, int enemies, int rooted)
    {
        // The number rooted is the smaller of ents and enemies: 4 ents and 2 enemies give 2, 8 and
        // 1 give 1. The second turn must add neither ents nor roots.
        Start($"DruidEntAmount {ents}, DruidTreesTrapDuration 2", enemies, turns: 2);
        Assert.Equal((ents, rooted), (Ents.Count, Rooted.Count));
        Assert.All(Rooted, enemy => Assert.True(enemy.IsUnitStunned()));
        Assert.DoesNotContain(Ents, ent => ent.TurnInProgress);
    }

    [Fact]
    public void RootsSqueezeForTheirTurnsAndThenLetGo()
    {
        // 30 percent of attack 10 is 3, dealt once for each of the two turns that the roots last.
        // Four turns are played so that a third squeeze would show.
        Start("DruidTreesTrapDuration 2, DruidRootsDamagePercent 30", enemies: 1, turns: 4);
        Assert.Equal(2, _arena.HitsBy(_fenna).Count(hit => hit.Damage == 3));
        Assert.False(_enemies[0].IsUnitStunned());
    }

    [Fact]
    public void TheEndOfAFightLeavesNothingAndTheNextBeginsAnew()
    {
        // By the second turn she has eaten her ents and gained attack from them. The end of the
        // wave must undo that gain, free the enemies and remove the root objects, and her next
        // turn must count as a first attack again.
        Start("DruidConsumeTreesWithAdditionalPercent 50", enemies: 2, turns: 2);
        Assert.Empty(Ents);
        Assert.True(_fenna.GetAttack() > 10);

        _arena.Events.OnWaveOrSubWaveEnd();
        _arena.World.Run(1);
        Assert.Equal((10, 100), (_fenna.Value(SA.Attack), _fenna.Value(SA.Health)));
        Assert.Empty(Rooted);
        // Inactive objects are searched too, so a root that was merely hidden would fail the test.
        Assert.Empty(_arena.Spawner.GetComponentsInChildren<DruidRootsPrefabBehaviour>(includeInactive: true));
        _arena.Turn(_fenna);
        Assert.Equal(2, Ents.Count);
    }

    [Fact]
    public void WhenSheGetsUpHerNewEntsAreNoStrongerForTheMealBefore()
    {
        // At 500 percent the meal raises her attack greatly. Ents made from that raised attack
        // would make the second meal larger still, so an equal figure proves that death cleared
        // the gain first.
        Start("DruidConsumeTreesWithAdditionalPercent 500", enemies: 2, turns: 2);
        var fed = _fenna.Value(SA.Attack);

        _fenna.GetAttackable().Die(shouldApplyDeathEffects: false);
        _fenna.GetAttackable().ReviveWithHealth(50);
        _arena.Turn(_fenna, times: 2);

        Assert.Equal(fed, _fenna.Value(SA.Attack));
    }

    [Fact]
    public void AnEnemyRootedASecondTimeSharesAHitOnce()
    {
        // The end of the wave frees the enemies and the next turn roots them again, so a link left
        // from the first rooting would share the hit twice. Expected are 100 for the one struck
        // and 20 percent for each of the two others.
        Start("DruidEntAmount 3, DruidRootsLinkDamagePercent 20", enemies: 3, turns: 1);
        _arena.Events.OnWaveOrSubWaveEnd();
        _arena.Turn(_fenna);
        _arena.World.Run(1);
        _arena.Hits.Clear();

        _arena.Hit(_fenna, _enemies[0], 100);
        _arena.World.Run(1);
        Assert.Equal([100, 20, 20], _arena.Hits.Select(hit => hit.Damage.Rounded()));
    }

    [Fact]
    public void ARootCreepsOnWithTheTurnsThatItHasLeft()
    {
        // Two of the three turns are used up when the victim dies. The survivor takes over what is
        // left and is free after the fourth turn; a fresh count of three would still hold it then.
        Start("DruidEntAmount 1, DruidShareRootsAfterDeath 1, DruidTreesTrapDuration 3", enemies: 2, turns: 2);
        Rooted[0].GetAttackable().Die(true);
        // The root needs this time to creep over to the other enemy before the next turn is
        // played.
        _arena.World.Run(0.5f);
        _arena.Turn(_fenna);
        Assert.Single(Rooted);
        Assert.Single(_arena.Spawner.GetComponentsInChildren<DruidRootsPrefabBehaviour>(includeInactive: true));
        _arena.Turn(_fenna);
        Assert.Empty(Rooted);
    }

    [Fact]
    public void WhoeverFellsAnEntIsSeizedAndTheEntBursts()
    {
        Start("DruidEntAmount 1, DruidTreeEntThrowsRootsAtTheEnemy 1, DruidEntExplodeDamagePercent 200, DruidEntExplodeRadius 9", 2, 1);
        // One ent roots one of two enemies, so Single finds the free one and throws if the setup
        // ever leaves more or fewer.
        var (ent, killer) = (Ents[0], _enemies.Except(Rooted).Single());
        _arena.Hits.Clear();
        _arena.Hit(killer, ent, 1000);
        Assert.Equal(2, Rooted.Count);
        // 200 percent is twice the ent's attack, and a radius of 9 takes in both enemies, hence
        // two equal hits credited to the ent itself.
        Assert.Equal([ent.GetAttack() * 2, ent.GetAttack() * 2], _arena.HitsBy(ent).Select(hit => hit.Damage));
    }

    [Fact]
    public void RootsThatAnswerAnAttackHoldTheAttackerThroughItsNextTurn()
    {
        // No enemies and no turns, so the only root comes from her counterattack. It lands outside
        // her turn, and a duration of 1 must survive her next turn and end with the one after it.
        Start("CounterAttackChance 100, DruidTreesTrapDuration 1", enemies: 0, turns: 0);
        var attacker = _arena.Enemy("Health 9000, Attack 1", basedOn: "ranged-enemy");
        _arena.Turn(attacker);
        _arena.Turn(_fenna);
        Assert.True(attacker.IsUnitStunned());

        _arena.Turn(_fenna);
        Assert.False(attacker.IsUnitStunned());
    }

    [Fact]
    public void EntsGetOnlyTheCriticalChanceOfHerCardsAlsoInAResumedBattle()
    {
        // The 15 is her own base chance and the 10 comes from a modifier, as a card would add it.
        // Ents take over only the 10, not 25, and the two must still be told apart after a resume.
        Start("CritChance 15", enemies: 0, turns: 0);
        _fenna.Stats.AddModifier(SA.CritChance, 10, StatModType.Flat);

        using var later = new Arena();
        var resumed = later.Resume(_fenna);
        later.Enemy(Wall);
        later.Turn(resumed);
        Assert.Equal(10, later.CompanionsOf(resumed)[0].Value(SA.CritChance));
    }

    [Fact]
    public void OnTheEnemysSideTheDewIsForHerOwn()
    {
        var hero = _arena.Hero(basedOn: "hero");
        // Here she fights as an enemy, so healing tied to the player's side would reach the wrong
        // unit. Five percent of 100 takes her from 50 to 55; Attack 0 keeps her own blows from
        // changing the hero's 50.
        _fenna = _arena.Kit("Druid", "DruidNaturesBlessingRegenPercent 5, Attack 0", UnitType.Enemy);
        _arena.Hit(null, hero, 50);
        _arena.Hit(null, _fenna, 50);
        _arena.Turn(_fenna);
        Assert.Equal((50, 55), (hero.Health(), _fenna.Health()));
    }

    /// <summary>
    /// Enemies are placed before the first turn because that is when the roots are handed out; zero
    /// turns leaves the first attack to the test.
    /// </summary>
    void Start(string stats, int enemies, int turns)
    {
        _fenna = _arena.Kit("Druid", stats);
        _enemies = [.. Enumerable.Range(0, enemies).Select(_ => _arena.Enemy(Wall))];
        _arena.Turn(_fenna, turns);
    }
}
