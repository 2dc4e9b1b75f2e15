/*
 * Plays enemy skills in a small battle and compares stats, health, balls or the units left with
 * exact numbers. The constructor makes an arena with one hero of 1000 health, and xUnit creates a
 * new instance for each case, so no state carries over. Enemy turns short texts into a definition
 * with an optional skill and its parameters, and spawns the unit. A test then drives turns, hits,
 * deaths or time through the arena and reads the outcome. The order of spawning matters, since
 * some skills act when a unit comes or count units at a set moment.
 */
using Brimvale.Features.Battle.EnemySkills;

namespace Brimvale.Battle.Tests.EnemySkills;

/// <summary>The skills that no enemy of the campaign has, and the rules that the campaign's numbers do not reach.</summary>
public sealed class EnemySkillTests : IDisposable
{
    /// <summary>
    /// Two stacks at a time, so the tests expect poison in steps of two.
    /// </summary>
    const string Poison = "GenericPoisonStackCount Flat 2, GenericPoisonDamageRatio Flat 0.5";
    /// <summary>
    /// The shared start of two stat names, to which a test adds Amount and Chance.
    /// </summary>
    const string Balls = "PantheonUnitRuntimeSkillsStats.ExperienceBallsSteal";

    /// <summary>
    /// Exists before the constructor's body runs, as the arena's installer binds it there.
    /// </summary>
    readonly Purses _purses = new();
    readonly Arena _arena;
    readonly UnitBehaviour _hero;

    public EnemySkillTests()
    {
        _arena = new Arena(install: scene => scene.BindInstance<IExperienceBallsSidesProvider>(_purses));
        _hero = _arena.Hero("Health 1000", basedOn: "hero");
    }

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// Searched anew at each use. FindAll gives a list of its own, so units may die or split while
    /// a caller walks through it.
    /// </summary>
    List<UnitBehaviour> Living => _arena.Units.EnemyUnits.FindAll(unit => !unit.IsDead());

    [Theory]
    [InlineData("IsAll", true, "0 1 2")]
    [InlineData("IsAll", false, "1 2")]
    [InlineData("IsClose", true, "1 0")]
    [InlineData("IsRat", false, "2")]
    [InlineData("IsNonHumanoid", false, "2")]
    [InlineData("IsRanged", false, "")]
    public void AFilterKeyChoosesAllies(string key, bool includeSelf, string expected)
    {
        // The first unit is the owner. IsClose shows the reach: 1.5 away is in, 3 away is out.
        List<UnitBehaviour> side = [Enemy(x: 0), Enemy("IsHumanoid 1", x: 1.5f), Enemy("IsRat 1", x: 3)];

        var allies = _arena.Get<UnitActionAlliesFilter>().GetFilteredAllies(side[0], StatAttribute.Parse(key), includeSelf);

        // The filter gives attackables, so they are turned back into places in the list. Their
        // order counts too: IsClose gives the neighbour before the owner.
        Assert.Equal(expected, string.Join(' ', allies.Select(ally => side.FindIndex(unit => unit.GetAttackable() == ally))));
    }

    [Fact]
    public void AUnitThatSplitsByItsParametersStopsAfterItsGenerations()
    {
        // Half of 1000 health and 100 attack, raised by 10 percent, makes 550 and 55 for each of
        // two parts. The parent's stun is not handed on.
        Enemy("Health 1000, Attack 100, StunnedStatus 1", """<SplitOnDeath PassiveActionTurnOrder="OnUnitDeath" />""",
            "SplitUnitToParts Flat 2, SplitUnitPartsAmount Flat 2, SplitUnitPercentageGain Flat 10");

        KillAll();
        Assert.Equal([(550, 55, false), (550, 55, false)],
            Living.Select(part => (part.Health(), part.Value(SA.Attack), part.IsUnitStunned())));
        Assert.Equal(0.82f, Living[0].Transform.LocalScale.X);
        _arena.Hit(null, Living[0], 50);
        Assert.Equal(500, Living[0].Health());

        // Two parts become four, and those leave nothing behind when they die.
        KillAll();
        Assert.Equal(4, Living.Count);
        KillAll();
        Assert.Empty(Living);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void ACowardLeavesWithoutDyingUnlessStunned(int stun, bool leaves)
    {
        var coward = Enemy($"StunnedStatus {stun}", "<FleeingPassive />");

        _arena.Turn(coward);
        // Read before time runs on: the coward is already moved from 2 to 6 by its turn, while its
        // absence from the list is checked after the short run.
        var x = coward.Transform.Position.X;
        _arena.World.Run(0.1f);

        Assert.Equal((leaves, leaves, false), (x == 6, _arena.Units.EnemyUnits.Count == 0, coward.IsDead()));
    }

    [Theory]
    [InlineData(5, 17)]
    [InlineData(int.MaxValue - 1, int.MaxValue)]
    public void AFallenThiefGivesItsBallsBack(int before, int after)
    {
        // 5 and the stored 12 make 17. Near the largest int the sum must stop there instead of
        // turning negative.
        _arena.Battle.SetExperienceBalls(before);
        Enemy("EffectsStats.CurrencyStats.StoredCurrencyAmount 12", """<DropCurrencyPassive PassiveActionTurnOrder="OnUnitDeath" />""");

        KillAll();

        Assert.Equal(after, _arena.Battle.GetExperienceBalls());
    }

    [Fact]
    public void GrowthIsLostInATurnWithoutItsRequiredStat()
    {
        // Three turns add 15 to the attack of 10. The defence would be 3 below zero, but reads 0.
        var ox = Enemy("Fury 1", """<UnitTurnBasedStatGainBehaviour RequiredAttribute="Fury" />""", "Attack Flat 5, Defense Flat -1");
        _arena.Turn(ox, 3);
        Assert.Equal((25, 0), (ox.Value(SA.Attack), ox.Value(SA.Defense)));

        // One turn without Fury takes back the whole growth, from 25 to 10, rather than just
        // skipping a step.
        ox.SetStat(SA.Fury, 0);
        _arena.Turn(ox);

        Assert.Equal(10, ox.Value(SA.Attack));
    }

    [Fact]
    public void AlliesGrowAtTheOwnersTurnsAndWhenAUnitComesUntilTheOwnerIsGone()
    {
        var drummer = Enemy(skill: "<UnitTurnBasedAllyStatGainBehaviour />", parameters: "Defense Flat 10, IsAll Flat 1");
        // Coming after the drummer brings the ally 10 at once. The drummer's two turns add 20, and
        // the ally's own turn adds nothing.
        var ally = Enemy();

        _arena.Turn(drummer, 2);
        _arena.Turn(ally);
        Assert.Equal((30, 0), (ally.Value(SA.Defense), drummer.Value(SA.Defense)));

        _arena.Hit(null, drummer, 1000);
        _arena.World.Run(1);
        Assert.Equal(0, ally.Value(SA.Defense));
    }

    [Theory]
    [InlineData(1, 2.5f, 2)]
    [InlineData(1, 0.4f, 0)]
    [InlineData(0, 2, 0)]
    public void AUnitMayGiveItselfAnEffect(float chance, float stacks, float expected)
    {
        // The skill takes its chance and stacks from the parameters of a summon, so Roll serves
        // here too. Stacks count whole: 2.5 gives 2 and 0.4 gives none.
        var unit = Enemy(skill: """<UnitTurnBasedChanceStatusEffectBehaviour _effect="status-stun" />""", parameters: Roll(chance, stacks));

        _arena.Turn(unit);

        Assert.Equal(expected, unit.Value(SA.StunnedStatus));
    }

    [Theory]
    [InlineData("""<UnitTurnBasedSummonChanceBehaviour _summonUnitDefinition="en_gnawer" />""", "turn", 4)]
    [InlineData("""<SummonOnFirstTurn _unitToSpawn="en_gnawer" />""", "turn", 1)]
    [InlineData("""<UnitOnDamagedSummonChanceBehaviour _summonUnitDefinition="en_gnawer" />""", "hurt", 4)]
    [InlineData("""<UnitOnSuccessfulHitSummonChanceBehaviour _summonUnitDefinition="en_gnawer" />""", "hit", 4)]
    [InlineData("""<UnitAllyDeathSummonBehaviour _rangeSummonDefinition="en_gnawer" _spawnAtAllyPosition="true" />""", "loss", 4)]
    [InlineData("""<SummonUponDeath><summonDescription UnitDefinition="en_gnawer" SummonCount="3" /></SummonUponDeath>""", "death", 3)]
    public void ASummonComesAtItsOwnOccasionOnly(string skill, string occasion, int rats)
    {
        // Two rats at a time, without fail, make 4 over two occasions. SummonOnFirstTurn makes 1,
        // as the second turn brings none. SummonUponDeath has its own count of 3, and dying twice
        // does not double it.
        var summoner = Enemy(skill: skill, parameters: Roll(1, 2));
        // Death stands last, since the other occasions need the summoner alive. Blows of 1 do not
        // kill it, and the ally that is lost is a fresh enemy without the rat marker, so it does
        // not disturb the count.
        var occasions = new Dictionary<string, Action>
        {
            ["turn"] = () => _arena.Turn(summoner),
            ["hurt"] = () => _arena.Hit(_hero, summoner, 1),
            ["hit"] = () => _arena.Hit(summoner, _hero, 1),
            ["loss"] = () => _arena.Hit(_hero, Enemy(), 1000),
            ["death"] = () => summoner.GetAttackable().Die(true),
        };

        foreach (var (name, happen) in occasions)
        {
            // Rats of earlier occasions are still alive, so the difference is what counts.
            var before = Living.Count(IsRat);
            happen();
            happen();
            Assert.Equal(name == occasion ? rats : 0, Living.Count(IsRat) - before);
        }

        static bool IsRat(UnitBehaviour unit) => unit.GetStat(SA.IsRat) > 0;
    }

    [Theory]
    [InlineData(1, 2, 80, 60)]
    [InlineData(2, 1, 50, 70)]
    public void AHealerShootsItsHealsAndThenTheHero(int targets, int heals, float worse, float better)
    {
        var healer = _arena.Enemy($"Heal 200, HealTargetsAmount {targets}, MaxHealCount {heals}",
            """<HealUnitProjectileAutoAttack RequiredAttribute="Heal" ProjectilePrefab="shot-ember" />""", new(3, 0), basedOn: "enemy");
        var (first, second) = (Enemy("CurrentHealth 40", x: 1), Enemy("CurrentHealth 60", x: 2));

        // One turn more than there are heals, so the last is a shot at the hero for 10. A heal of
        // 20 is shared among its targets: two get 10 each, while a single one gets it all, twice,
        // from 40 to 60 to 80. At 60 each, the first is chosen again.
        _arena.Turn(healer, heals + 1);

        Assert.Equal((worse, better, 990), (first.Health(), second.Health(), _hero.Health()));
    }

    [Fact]
    public void AnAuraFollowsItsFilterAndEndsWithItsOwner()
    {
        var ally = Enemy(x: 1);
        var owner = Enemy("", "<UnitAuraPassiveActionBehaviour />", "IsAll Flat 1, Attack PercentAdd 10, IsClose Flat 1", x: 0);
        var far = Enemy(x: 3);
        _arena.Turn(_hero);
        Assert.Equal((11, 10), (ally.Value(SA.Attack), far.Value(SA.Attack)));

        (ally.Transform.Position, far.Transform.Position) = (far.Transform.Position, ally.Transform.Position);
        // The two have changed places, and the bonus goes to whoever is now near at the hero's
        // next turn.
        _arena.Turn(_hero);
        Assert.Equal((10, 11), (ally.Value(SA.Attack), far.Value(SA.Attack)));

        // No turn follows the death, so the bonus has to end at once.
        owner.GetAttackable().Die(true);
        Assert.Equal(10, far.Value(SA.Attack));
    }

    [Fact]
    public void TwoWhoShareTheirAttackDoNotFeedOnEachOther()
    {
        var pair = Enumerable.Range(0, 2)
            .Select(_ => Enemy("", "<UnitStatShareAuraBehaviour />", "Attack Flat 0.2, IsAll Flat 1")).ToList();

        // Each lends the other a fifth of 10, which makes 12. If the lent 2 were shared as well,
        // the next pass would give 12.4 and go on growing, which three turns would bring to light.
        _arena.Turn(_hero, 3);

        Assert.All(pair, unit => Assert.Equal(12, unit.Value(SA.Attack)));
    }

    [Theory]
    [InlineData("PercentPerExperienceBall Flat 10", 14)]
    [InlineData("PercentPerExperienceBall Flat 10, UseOpponentExperienceBalls Flat 1", 10)]
    [InlineData("FlatPerExperienceBallDivisor Flat 1, ExperienceBallsDivisor Flat 5", 20)]
    [InlineData("FlatPerExperienceBallDivisor Flat 1", 10)]
    public void ABallAuraFollowsItsPurseAtOnce(string mode, float attack)
    {
        // The unit comes before the purses are filled and no turn follows, so the change itself
        // must bring the bonus. Attack grows by 2 for each full step: 25 balls at 10 percent make
        // two steps, 9 make none, and a divisor of 5 makes five. With no divisor given, nothing is
        // added.
        var unit = Enemy("", """<UnitExperienceBallsBasedAuraBehaviour _includeSelf="true" />""", $"{mode}, Attack Flat 2, IsAll Flat 1");

        (_purses.Enemy.ExperienceBalls, _purses.Player.ExperienceBalls) = (25, 9);

        Assert.Equal(attack, unit.Value(SA.Attack));
    }

    [Fact]
    public void AlliesInAPoisonAuraPoisonAndAListenerAddsToIt()
    {
        var owner = Enemy("", """<UnitAuraAllyPoisonOnHitBehaviour _poison="status-poison" />""",
            $"IsRat Flat 1, GenericPoisonChance Flat 1, {Poison}");
        var (rat, other) = (Enemy("IsRat 1"), Enemy());
        // The owner is no rat, the other ally is none either, and the rat's hit is marked as
        // damage over time, so none of the three poisons.
        _arena.Hit(owner, _hero, 1);
        _arena.Hit(other, _hero, 1);
        _arena.Hit(rat, _hero, 1, hit => hit.DamageTags = [_arena.Tags.DotDamageTag]);
        Assert.Equal(0, PoisonOnHero());

        _arena.Hit(rat, _hero, 1);
        Assert.Equal(2, PoisonOnHero());

        // The rat's hit adds 2 and the listener 2 more, from 2 to 6. Stacks added by the listener
        // do not wake it again, or there would be more.
        Enemy("", """<UnitStatusApplicationListenerBehaviour _effect="status-poison" />""", Poison);
        _arena.Hit(rat, _hero, 1);
        Assert.Equal(6, PoisonOnHero());
    }

    [Fact]
    public void AWaveStartCountKeepsItsFirstNumber()
    {
        var unit = Enemy("", """<UnitWaveStartAllyCountStatModifierBehaviour _requiredStatMarkers="IsRat" />""", "Attack Flat 5");
        var rat = Enemy("IsRat 1");
        Assert.Equal(10, unit.Value(SA.Attack));

        // The count is taken here: one rat gives 5 attack, and its death afterwards changes
        // nothing.
        _arena.Events.OnWaveOrSubWaveStart();
        rat.GetAttackable().Die(true);

        Assert.Equal(15, unit.Value(SA.Attack));
    }

    [Fact]
    public void AHealIsSharedButNotPassedToAndFro()
    {
        var pair = Enumerable.Range(0, 2).Select(_ => Enemy("CurrentHealth 10", "<UnitHealSharingBehaviour />", "Heal Flat 50")).ToList();

        // The first goes from 10 to 30, the second gets half of that 20, and half of those 10
        // comes back, which makes 35. One more pass would lift the second above 20.
        pair[0].GetAttackable().AddHealth(20, false, true);

        Assert.Equal([35, 20], pair.Select(unit => unit.Health()));
    }

    [Theory]
    [InlineData(true, 30)]
    [InlineData(false, 10)]
    public void ADeathHealsTheSurvivorsUnlessItHasNoEffects(bool withEffects, float health)
    {
        var (priest, ally) = (Enemy("CurrentHealth 10", "<UnitAllyDeathHealBehaviour />", "Heal Flat 20"), Enemy("CurrentHealth 10"));

        Enemy().GetAttackable().Die(withEffects);

        Assert.Equal((health, health), (priest.Health(), ally.Health()));
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(2.1f, 0)]
    public void APoisonCloudReachesAsFarAsItsUnitDid(float distance, int stacks)
    {
        // The parameters name no reach, so it has to come from the unit, here a melee one.
        Enemy("", """<UnitOnDeathApplyPoisonBehaviour PassiveActionTurnOrder="OnUnitDeath" _poison="status-poison" />""", Poison,
            x: _hero.Transform.Position.X + distance, basedOn: "melee-enemy");

        KillAll();

        Assert.Equal(stacks, PoisonOnHero());
    }

    [Theory]
    [InlineData("<UnitFirstSuccessfulHitExperienceBallsStealBehaviour />", 0, 3, 3, 0)]
    [InlineData("<UnitFirstSuccessfulHitExperienceBallsStealBehaviour />", 0, 20, 5, 15)]
    [InlineData("<UnitFirstSuccessfulHitExperienceBallsStealBehaviour />", 28, 10, 30, 8)]
    [InlineData("<UnitOnSuccessfulHitExperienceBallsGainBehaviour />", 0, 10, 10, 10)]
    public void TwoHitsMoveBalls(string skill, int own, int theirs, int ownAfter, int theirsAfter)
    {
        (_purses.Enemy.ExperienceBalls, _purses.Player.ExperienceBalls) = (own, theirs);
        // The first hit steals up to 5, but no more than the hero has, nor than fits: at 28 of 30
        // it takes 2 and leaves 8. The second hit steals nothing. The gaining skill adds 5 at both
        // hits and takes none from the hero.
        var thief = Enemy("", skill, $"{Balls}Amount Flat 5, {Balls}Chance Flat 1");

        _arena.Hit(thief, _hero, 1);
        _arena.Hit(thief, _hero, 1);

        Assert.Equal((ownAfter, theirsAfter), (_purses.Enemy.ExperienceBalls, _purses.Player.ExperienceBalls));
    }

    /// <summary>
    /// Written without regard to the machine's language, as a decimal comma would split one
    /// parameter into two in List.
    /// </summary>
    static string Roll(float chance, float count) =>
        FormattableString.Invariant($"SummonUnitChance Flat {chance}, SummonUnitAmount Flat {count}");

    int PoisonOnHero() => _hero.UnitEffectsBehaviour.GetEffect("poison")?.StackCount ?? 0;

    void KillAll()
    {
        // Parts that appear meanwhile are not in the list walked here, so one call ends one
        // generation.
        foreach (var enemy in Living) enemy.GetAttackable().Die(true);
        _arena.Turn(_hero);
    }

    /// <summary>An enemy with 100 health and 10 attack unless told, whose definition gives it the skill.</summary>
    UnitBehaviour Enemy(string stats = "", string? skill = null, string parameters = "", float x = 2, string basedOn = "enemy")
    {
        var definition =
            new UnitDefinition { BaseStats = { Health = 100, Attack = 10, Stats = List(stats, BaseStatAttributeValue.Parse) } };
        var modifiers = List(parameters, SerializableMetaStatModifier.Parse);
        // Parameters belong to the skill; without one they have no effect.
        if (skill != null) definition.AddRuntimeSkill(new(new(Arena.Template($"<Object>{skill}</Object>")), modifiers));

        var template = Arena.Template($"""<Object basedOn="{basedOn}" drawing="mound" />""");
        var unit = _arena.Spawner.SpawnUnit(template, definition, UnitType.Enemy);
        // Set after the unit has come, so a skill that looks at distances while it comes does not
        // yet see x.
        unit.Transform.Position = new Vector2(x, 0);
        return unit;
    }

    static List<T> List<T>(string texts, Func<string, T> parse) =>
        [.. texts.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(parse)];
}
