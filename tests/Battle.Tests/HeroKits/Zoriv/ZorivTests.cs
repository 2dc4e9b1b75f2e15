/*
 * Checks the summoner and his skeletons: rising, following his stats, merging, getting up again,
 * and surviving a saved battle, besides his own skills. A test calls Start first, since the army
 * is looked up through the hero it stores, and then Fell to kill enemies and let skeletons rise.
 * Dead skeletons may leave heaps, and several tests follow these across the end and start of a
 * wave, where they are raised or cleared.
 */
using Brimvale.Features.Battle.HeroKits.Zoriv;

namespace Brimvale.Battle.Tests;

public sealed class ZorivTests : IDisposable
{
    const string Wall = "Health 9000, Attack 0";

    readonly Arena _arena = new();
    UnitBehaviour _zoriv;

    /// <summary>
    /// Looked up anew at each use, so the first entry can be another skeleton after a death or a
    /// merge.
    /// </summary>
    List<UnitBehaviour> Army => _arena.CompanionsOf(_zoriv);

    int Heaps => _arena.Spawner.GetComponentsInChildren<ZorivFallenSkeletonBehaviour>().Count;

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// A single kill that asks for five skeletons still gives three, as many as there is room for.
    /// Heroes and victims marked as unfit give none.
    /// </summary>
    [Theory]
    [InlineData("", "", 1)]
    [InlineData("ZorivSpawnSkeletonFromOneTargetAmount 5", "", 3)]
    [InlineData("ZorivSummonSkeletonWarriors 0", "", 0)]
    [InlineData("", "IsHero 1", 0)]
    [InlineData("", "ZorivCanSummonSkeletonOnDeath 0", 0)]
    public void TheFallenRiseAsFarAsThereIsRoom(string stats, string victim, int risen)
    {
        Start(stats);
        Fell(1, victim);
        Assert.Equal(risen, Army.Count);
        // As many different places as skeletons means that no two share one.
        Assert.Equal(risen, Army.Select(skeleton => skeleton.SpawnPointIndex).Distinct().Count());
    }

    /// <summary>
    /// A stat that is set again replaces its earlier effect: the life steal ends at 30 and not at
    /// 10 + 20 + 30, and the speed at 1.5 times the base.
    /// </summary>
    [Fact]
    public void SkeletonsFollowHisStatsWithoutAddingThemUp()
    {
        Start("ZorivSkeletonWarriorsLifesteal 10, ZorivSkeletonWarriorsMoveSpeed 10");
        Fell(1);
        _zoriv.SetStat(SA.ZorivSkeletonWarriorsLifesteal, 20);
        _zoriv.SetStat(SA.ZorivSkeletonWarriorsLifesteal, 30);
        _zoriv.SetStat(SA.ZorivSkeletonWarriorsMoveSpeed, 50);
        _zoriv.SetStat(SA.ZorivSkeletonWarriorsDamage, 100);
        // The reading has to stay between the two settings around it, because the factor of 4
        // below is counted from here.
        var before = Army[0].GetAttack();
        _zoriv.SetStat(SA.Attack, 20);

        Assert.Equal(30, Army[0].GetStat(SA.LifeSteal));
        Assert.Equal(Army[0].Stats.GetStat(SA.MovementSpeed).BaseValue * 1.5f, Army[0].GetStat(SA.MovementSpeed));
        Assert.Equal(before * 4, Army[0].GetAttack());
    }

    /// <summary>
    /// Both blows carry the same 1.5; a boost added again each turn would make the second stronger.
    /// Afterwards the attack reads as it did before.
    /// </summary>
    [Fact]
    public void ABoostForTheWaveRaisesEachBlowAndLeavesNothing()
    {
        Start("AttackBoostNextRound 50");
        Fell(1);
        var (skeleton, attack) = (Army[0], Army[0].GetAttack());
        _arena.Enemy(Wall);
        _arena.Turn(_zoriv, times: 3);

        Assert.Equal([attack * 1.5f, attack * 1.5f], _arena.HitsBy(skeleton).Select(hit => hit.Damage));
        Assert.Equal(attack, skeleton.GetAttack());
    }

    /// <summary>
    /// Two skeletons are too few for a merge and five are enough, as judged at the end of the wave.
    /// The skeletons carry a mark that would let them rise again, yet the merge must leave neither
    /// them nor heaps beside the giant.
    /// </summary>
    [Fact]
    public void AMergeTakesAllSkeletonsAndLeavesNoHeaps()
    {
        Start("ZorivSummonSkeletonWarriors 5, ZorivSkeletonRevive 1");
        Fell(2);
        _arena.Events.OnEndWaveBattle();
        Assert.Equal(0, _zoriv.GetStat(SA.ZorivCanMergeBigSkeleton));
        Fell(3);
        _arena.Events.OnEndWaveBattle();
        Assert.Equal(1, _zoriv.GetStat(SA.ZorivCanMergeBigSkeleton));

        // This only orders the merge; the hero's turns carry it out.
        _zoriv.GetComponent<ZorivMergeSkeletonsToBig>()!.AddMergeToQueue();
        _arena.Turn(_zoriv, times: 2);
        Assert.Equal("zo_giant", Assert.Single(Army).UnitCardWithStats.UnitDefinitionId);
        Assert.Equal(0, Heaps);
    }

    /// <summary>
    /// Two marks allow two returns, so the skeleton stands after the first and second death and
    /// stays down after the third. Its heap then lasts until the next wave begins.
    /// </summary>
    [Fact]
    public void AMarkedSkeletonGetsUpOnceForEachMark()
    {
        Start();
        Fell(1);
        _zoriv.SetStat(SA.ZorivSkeletonRevive, 2);
        foreach (var expected in (int[])[1, 1, 0])
        {
            _arena.Hit(null, Army[0], 1000);
            _arena.Turn(_zoriv);
            Assert.Equal(expected, Army.Count);
        }

        Assert.Equal(1, Heaps);
        _arena.Events.OnWaveOrSubWaveEnd();
        _arena.Events.OnWaveOrSubWaveStart();
        _arena.World.Run(0.1f);
        Assert.Equal(0, Heaps);
    }

    /// <summary>
    /// Three skeletons die one after another and leave three heaps. The hero's revive between two
    /// waves raises two, the cap, and one heap remains.
    /// </summary>
    [Fact]
    public void HisReviveRaisesUnmarkedHeapsUpToTheCap()
    {
        Start("ZorivSummonSkeletonWarriors 2");
        for (var i = 0; i < 3; i++)
        {
            Fell(1);
            _arena.Hit(null, Army[0], 1000);
        }

        _arena.Hit(null, _zoriv, 1000);
        _arena.Events.OnWaveOrSubWaveEnd();
        // The revive must come after the end of one wave and before the start of the next, where
        // heaps are otherwise cleared.
        _zoriv.GetAttackable().ReviveWithMaxHealth();
        _arena.Events.OnWaveOrSubWaveStart();
        _arena.World.Run(4);
        Assert.Equal((2, 1), (Army.Count, Heaps));
    }

    /// <summary>
    /// The army is made uneven first, with one skeleton hurt and one struck down, so that a resume
    /// that merely made three new ones would be noticed. The merge is ordered but not yet carried
    /// out, and the resumed hero's first turn has to do it.
    /// </summary>
    [Fact]
    public void AResumedBattleHasTheSameArmyAndTheMergeThatWasBought()
    {
        Start("ZorivSkeletonRevive 1, ZorivSkeletonGrade 1");
        Fell(3);
        _arena.Hit(null, Army[1], 2);
        Army[0].GetAttackable().Die(true);
        _zoriv.SetStat(SA.ZorivSkeletonWarriorsDamage, 100);
        _zoriv.GetComponent<ZorivMergeSkeletonsToBig>()!.AddMergeToQueue();

        using var later = new Arena();
        var resumed = later.Resume(_zoriv);
        Assert.Equal(Army.Select(Describe), later.CompanionsOf(resumed).Select(Describe));
        later.Turn(resumed);
        Assert.Equal("zo_giant_iron", Assert.Single(later.CompanionsOf(resumed)).UnitCardWithStats.UnitDefinitionId);

        // Includes the place, the wounds and whether a mark is left, so none of these can be lost
        // or renewed unnoticed.
        static string Describe(UnitBehaviour unit) => $"{unit.UnitCardWithStats.UnitDefinitionId} {unit.SpawnPointIndex} {unit.GetAttack()}"
            + $" {unit.GetCurrentHealth()}/{unit.GetMaxHealth()} {unit.GetAttackable().HasStatusEffect("rise")}";
    }

    [Fact]
    public void TheArmyRunsAlongToItsPlaces()
    {
        Start();
        Fell(1);
        _zoriv.PlayRunAnimation(new Vector2(20, 0), 1, Ease.Linear);
        // A little longer than the run of one second, so that the skeleton has arrived 1.5 ahead
        // of the hero's 20 and stopped.
        _arena.World.Run(1.1f);
        Assert.Equal(21.5f, Army[0].Transform.Position.X, 0.01f);
        Assert.False(Army[0].Animation.isRunning);
    }

    /// <summary>
    /// The damage is 200 percent of 10 in all, however many meteors share it: one of 20 or four of
    /// 5, so the far enemy ends at 8980 both times. A count of zero still brings one meteor.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(4, 4)]
    public void MeteorsShareTheirDamageAndHitEverybody(int count, int landings)
    {
        Start($"RainOfDestructionChance 100, RainOfDestructionDamage 200, RainOfDestructionMeteorCount {count}");
        _arena.Enemy(Wall);
        var far = _arena.Enemy(Wall, at: new Vector2(3.5f, 1));
        _arena.Turn(_zoriv);
        Assert.Equal(landings, _arena.Hits.Count(hit => hit.Target == far.GetAttackable()));
        Assert.Equal(8980, far.Health(), 0.01f);
    }

    /// <summary>
    /// Each turn drains 150 percent of 10 and heals as much: 50 + 15 + 15 = 80. The curse takes 30
    /// percent from an attack of 10 once; cast again it would go below 7.
    /// </summary>
    [Fact]
    public void TheDrainHealsWhatItHurtsAndACurseIsCastOnce()
    {
        Start("SoulDrainChance 100, SoulDrainDamage 150, CurseChance 100, CurseReduceDamage 30");
        var enemy = _arena.Enemy("Health 9000");
        _arena.Hit(null, _zoriv, 50);
        _arena.Turn(_zoriv, times: 2);
        Assert.Equal(80, _zoriv.Health(), 0.01f);
        Assert.Equal(7, enemy.GetAttack());
    }

    /// <summary>
    /// Draining is off unless a test asks for it; a chance given in stats comes later in the string
    /// and replaces the zero.
    /// </summary>
    void Start(string stats = "") => _zoriv = _arena.Kit("Zoriv", $"SoulDrainChance 0,{stats}");

    /// <summary>
    /// Each enemy is made and killed by the hero in turn, and the second afterwards lets the
    /// skeletons get up.
    /// </summary>
    void Fell(int count, string stats = "")
    {
        for (var i = 0; i < count; i++) _arena.Hit(_zoriv, _arena.Enemy(stats), 1000);
        _arena.World.Run(1);
    }
}
