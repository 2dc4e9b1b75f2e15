/*
 * Spawns enemies by id from the game's content into an Arena and checks what they do there. Tests
 * drive the units with Hit, Turn, Round or Fight and then read stats, recorded hits, shown texts
 * or the units that are left. Expected numbers come from the content files, so changing an enemy's
 * values there can break a test here. The campaign test reads the wave tables itself and uses the
 * helpers at the end to measure how far units cover each other's faces.
 */
using Brimvale.Features.Battle.EnemySkills;
using Newtonsoft.Json.Linq;

namespace Brimvale.Battle.Tests.EnemySkills;

/// <summary>The game's own enemies, as their definitions and templates make them.</summary>
public sealed class EnemyRosterTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for every test case, so no units or hits are shared between
    /// cases.
    /// </summary>
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    // From the files, because listing definitions by type would load those of features that this project does not refer to.
    public static TheoryData<string> Enemies() => [.. ContentFolder.Locate().Files("data/enemies", "*.json")
        .SelectMany(file => JObject.Parse(File.ReadAllText(file))["definitions"]!).Select(definition => (string)definition["id"]!)];

    [Theory]
    [MemberData(nameof(Enemies))]
    public void EveryEnemyHasANameStrikesDiesAndLeavesNothingOnTheHero(string id)
    {
        // With this much health and no attack, neither side dies while the enemies show their
        // strikes. Four rounds are enough even for those that first strike in their third turn.
        var hero = _arena.Hero("Health 100000, Defense 2, Attack 0");
        var enemies = (UnitBehaviour[])[_arena.Spawn(id), _arena.Spawn(id)];
        for (var round = 0; round < 4; round++) _arena.Round();
        Assert.All(enemies, enemy => Assert.Contains(_arena.HitsBy(enemy), hit => hit.Damage > 0));

        hero.SetStat(SA.Attack, 60);
        Assert.True(_arena.Fight());
        // Some effects, such as rust, last until the wave ends, so this must come before the hero
        // is checked for leftovers.
        _arena.Events.OnEndWaveBattle();
        _arena.World.Run(3);

        Assert.Empty(_arena.Units.EnemyUnits);
        // Exactly the enemies with a bo_ id must explode when they die.
        Assert.Equal(id.StartsWith("bo_", StringComparison.Ordinal), _arena.Services.Sounds.Contains("explosion"));
        Assert.Equal((2, 100), (hero.Value(SA.Defense), hero.Value(SA.Accuracy)));
        Assert.Empty(hero.GetComponentsInChildren<HUDStatusEffectBehaviour>());
        // The newline and the tab make the key match as the whole first column of a row, not as
        // part of a longer key.
        Assert.Contains($"\n{enemies[0].Definition!.NameKey}\t", File.ReadAllText(ContentFile("texts/enemies.tsv")));
    }

    [Theory]
    [InlineData("en_belcrow", 2)]
    [InlineData("en_packhound", 2)]
    [InlineData("en_gnawer", 2)]
    [InlineData("en_mound", 3)]
    [InlineData("en_husk", 3)]
    [InlineData("en_saltcrab", 3)]
    public void TheFastStrikeInTheirSecondTurnAndTheSlowInTheirThirdWhereverTheyStand(string id, int turn)
    {
        _arena.Hero("Health 100000", basedOn: "hero");
        var crowd = Enumerable.Range(0, 7).Select(_ => _arena.Spawn(id)).ToList();

        // Runs one round fewer than the given turn: one quiet round for 2, two for 3. Then three
        // rounds must bring exactly three hits from each of the seven, wherever it stands in the
        // crowd.
        for (var round = 1; round < turn; round++) _arena.Round();
        Assert.Empty(_arena.Hits);
        for (var round = 0; round < 3; round++) _arena.Round();

        Assert.All(crowd, enemy => Assert.Equal(3, _arena.HitsBy(enemy).Count));
    }

    [Fact]
    public void NoSubwaveOfTheCampaignHidesAFaceWhenItHasComeOrClosedIn()
    {
        var faults = new List<string>();
        // The header row is skipped. Units are in the fourth column here, but in the fourth and
        // all later columns of the other table.
        var usual = File.ReadLines(ContentFile("data/chapters/waves.csv")).Skip(1).Select(row => row.Split(',')[3]);
        var surprises = File.ReadLines(ContentFile("data/chapters/late-chapters.csv")).Skip(1).SelectMany(row => row.Split(',')[3..]);
        foreach (var units in usual.Concat(surprises).Where(units => units != "").Distinct())
        {
            // An entry is an id and a count: "en_gnawer*3;en_mound*2" becomes five ids. Every
            // entry needs its count.
            var ids = units.Split(';').Select(entry => entry.Split('*')).SelectMany(each => Enumerable.Repeat(each[0], int.Parse(each[1])));
            // Only crowds of seven or more, and groups that begin with a bo_ enemy, are laid out
            // and measured.
            if (ids.Count() < 7 && !units.StartsWith("bo_")) continue;

            using var arena = new Arena();
            arena.Hero("Health 100000", basedOn: "hero");
            // The stage is told the size of the crowd before the first unit is spawned.
            arena.Get<CrowdStage>().Expect(ids.Count());
            foreach (var id in ids) arena.Spawn(id);
            arena.World.Run(0.6f);
            // Measured once after arrival and again after four rounds, when those that move have
            // closed in.
            var atFirst = MostHiddenFace(arena);
            for (var round = 0; round < 4; round++) arena.Round();
            arena.World.Run(0.6f);
            // Faults are collected instead of asserted at once, so one run names every bad subwave
            // with both of its shares.
            if (MathF.Max(atFirst, MostHiddenFace(arena)) > 0.3f) faults.Add($"{units}: {atFirst:P0}, then {MostHiddenFace(arena):P0}");
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Growth is 12% of the original attack per turn and does not compound: two turns give 1.24,
    /// not 1.2544, and the tolerance of 0.01 tells these apart.
    /// </summary>
    [Theory]
    [InlineData("en_broodox", 7 * 1.24f)]
    [InlineData("bo_miller", 10 * 1.24f)]
    [InlineData("bo_stag", 11 * 1.24f)]
    public void BroodersGrowWithEveryTurn(string id, float attack)
    {
        var enemy = _arena.Spawn(id);

        _arena.Turn(enemy, 2);

        Assert.Equal(attack, enemy.Value(SA.Attack), 0.01f);
        Assert.Equal("2", enemy.GetComponentInChildren<HUDStatusEffectBehaviour>()!.ValueText);
    }

    /// <summary>
    /// Each landed hit adds 6% of the original attack, so three give 1.18. The fourth is missed and
    /// must add nothing.
    /// </summary>
    [Theory]
    [InlineData("en_soreboar", 6 * 1.18f)]
    [InlineData("bo_forgemaster", 12 * 1.18f)]
    public void TheSoreGrowWithEveryHitThatLandsAndSaySoOnceACombo(string id, float attack)
    {
        var enemy = _arena.Spawn(id);

        for (var i = 0; i < 3; i++) _arena.Hit(null, enemy, 1);
        _arena.Hit(null, enemy, 1, hit => hit.IsMissed = true);

        Assert.Equal(attack, enemy.Value(SA.Attack), 0.01f);
        // Three hits in a row may show the text only once.
        Assert.Single(_arena.Services.Texts, "enemy-skill.enraged");
    }

    [Theory]
    [InlineData("en_hivekeeper")]
    [InlineData("bo_toadking")]
    public void SummonersCallTwoRatsOfTheirStrengthFromTheSecondTurnOnAndFourInAll(string id)
    {
        _arena.Hero("Health 100000");
        var summoner = _arena.Spawn(id);
        // Must come before the turns, because the rats take over the summoner's scalers.
        summoner.ScaleUnitAccordingToStatScalers(new StatScalers { HealthScaler = 3, AttackScaler = 2, ArmorScaler = 1 });

        var rats = Enumerable.Range(0, 4).Select(_ =>
        {
            _arena.Turn(summoner);
            // The summoner itself is in the list, hence the minus one.
            return _arena.Units.EnemyUnits.Count - 1;
        });

        Assert.Equal([0, 2, 4, 4], rats);
        // A rat's own 20 health and 4 attack, times 3 and 2.
        Assert.Equal((60, 8), (_arena.Units.EnemyUnits[^1].Health(), _arena.Units.EnemyUnits[^1].Value(SA.Attack)));
    }

    /// <summary>
    /// Poisoning is a matter of chance, so the test hits until it happens and then has the hero
    /// take a turn to feel it. Two stacks of a quarter of the attack make half of it.
    /// </summary>
    [Theory]
    [InlineData("en_newt", 3)]
    [InlineData("bo_abbess", 10)]
    public void SpittersPoisonAboutOneHitInThreeWithTwoStacksOfAQuarter(string id, float attack)
    {
        var (hero, spitter) = (_arena.Hero("Health 1000", basedOn: "hero"), _arena.Spawn(id));
        while (!hero.GetAttackable().HasStatusEffect("poison")) _arena.Hit(spitter, hero, 1);
        _arena.Turn(hero);
        Assert.Equal(attack / 2, _arena.Hits[^1].Damage.Rounded());

        for (var i = 0; i < 200; i++) _arena.Hit(spitter, hero, 1);

        // Each poisoning adds two stacks, so half the count is the number of poisonings. One in
        // three of 200 hits is about 67, and the range leaves room for luck.
        Assert.InRange(hero.UnitEffectsBehaviour.GetEffect("poison")!.StackCount / 2, 50, 90);
    }

    [Fact]
    public void AMoundFallsIntoTwoHalvesThatDoNotSplit()
    {
        var (hero, mound) = (_arena.Hero("Attack 100"), _arena.Spawn("en_mound"));
        // Blinds the mound before it dies, to show that its halves start with full accuracy and do
        // not inherit the effect.
        var blindness = new StatChangeEffectParameters(1, new StatModifier(-100, StatModType.Flat));
        mound.UnitEffectsBehaviour.AddStatusEffect(Arena.Template("status-blind"), blindness, hero.GetAttackable());

        _arena.Turn(hero);

        // The fallen mound may still be in the list, so it is left out by reference.
        var halves = _arena.Units.EnemyUnits.FindAll(unit => unit != mound);
        Assert.Equal([(20, 2.5f), (20, 2.5f)], halves.Select(Strength));
        Assert.All(halves, half => Assert.Equal(100, half.Value(SA.Accuracy)));
        // The hero fells one half per round. If they split again, two rounds would not be enough.
        Assert.True(_arena.Fight(mostRounds: 2));
    }

    [Fact]
    public void ALamplingHealsTheOthersButNotItself()
    {
        var (lampling, hurt, whole) = (_arena.Spawn("en_lampling"), _arena.Enemy("CurrentHealth 50"), _arena.Enemy());
        _arena.Hit(null, lampling, 6);

        _arena.Turn(lampling);

        // The lampling keeps the 10 health it has after the hit. The unhurt enemy gains nothing,
        // and the single heal number shows that no empty heal is announced for it.
        Assert.Equal((10, 58, 100), (lampling.Health(), hurt.Health(), whole.Health()));
        Assert.Single(_arena.Services.Numbers, number => number.IsHeal);
    }

    [Fact]
    public void OneDoorBearerTakesAShareOfHitsOnThoseNearIt()
    {
        var (first, second) = (_arena.Spawn("en_doorman", new(1, 0)), _arena.Spawn("en_doorman", new(1, 1)));
        var (near, far) = (_arena.Enemy(at: new(2, 0)), _arena.Enemy(at: new(3, 0)));

        _arena.Hit(null, near, 10);
        _arena.Hit(null, far, 10);

        // Of the 10 damage to the near one, 3 go to the first bearer. The second pays nothing, so
        // the share is not taken twice, and the far one bears its hit alone.
        Assert.Equal((93, 90, 87, 90), (near.Health(), far.Health(), first.Health(), second.Health()));
    }

    [Fact]
    public void AGuardWhoFallsToItsShareCountsAsAKill()
    {
        var (hero, kills) = (_arena.Hero(), new List<AttackableBehaviour>());
        var (guard, near) = (_arena.Spawn("en_doorman", new(1, 0)), _arena.Enemy("Health 1000", at: new(2, 0)));
        hero.GetAttackable().OnTargetKilled += kills.Add;

        // The guard's share of 900 is 270, more than its 90 health, while the target survives with
        // 630. The only kill reported to the hero is therefore the guard.
        _arena.Hit(hero, near, 900);

        Assert.Equal([guard.GetAttackable()], kills);
    }

    /// <summary>
    /// The hound loses 0.24 attack with one companion gone, which fits 4 attack plus 6% for each
    /// enemy present, itself included. The mourner gains 1 for the rat, and the hit on the hero
    /// must not count as a loss.
    /// </summary>
    [Fact]
    public void AHoundIsAsStrongAsItsPackAndAMournerAsHerLosses()
    {
        var (hound, mourner, rat) = (_arena.Spawn("en_packhound"), _arena.Spawn("en_mourner"), _arena.Spawn("en_gnawer"));
        Assert.Equal((4.72f, 5), (hound.Value(SA.Attack), mourner.Value(SA.Attack)));

        _arena.Hit(null, rat, 100);
        _arena.Hit(null, _arena.Hero(), 100);

        Assert.Equal((4.48f, 6), (hound.Value(SA.Attack), mourner.Value(SA.Attack)));
    }

    /// <summary>
    /// Each imp lands one hit and dies. Their rust stays and adds up, 0.8 defence from each, under
    /// one icon that counts 2, until the wave ends.
    /// </summary>
    [Fact]
    public void RustOutlastsTheImpsUnderOneIconButNotTheWave()
    {
        var hero = _arena.Hero("Defense 10");
        foreach (var imp in (UnitBehaviour[])[_arena.Spawn("en_rustimp"), _arena.Spawn("en_rustimp")])
        {
            _arena.Hit(imp, hero, 1);
            _arena.Hit(hero, imp, 100);
        }

        _arena.World.Run(2);
        Assert.Equal(8.4f, hero.Value(SA.Defense));
        Assert.Equal("2", Assert.Single(hero.GetComponentsInChildren<HUDStatusEffectBehaviour>()).ValueText);

        _arena.Events.OnEndWaveBattle();
        Assert.Equal(10, hero.Value(SA.Defense));
    }

    /// <summary>
    /// The hero carries a card's bonus, a moth's dazzle and an imp's rust at once. The clean-up
    /// must take only what came from enemies: defence returns to 10 + 5, and accuracy to 100.
    /// </summary>
    [Fact]
    public void StatsThatWereSavedAmidEnemiesCanBeRidOfThem()
    {
        var hero = _arena.Hero("Defense 10");
        hero.Stats.AddModifier(SA.Defense, 5, StatModType.Flat, "cm_guard");
        _arena.Spawn("en_frostmoth");
        _arena.Hit(_arena.Spawn("en_rustimp"), hero, 1);

        EnemyTraces.RemoveFrom(hero.Stats);

        Assert.Equal((15, 100), (hero.Value(SA.Defense), hero.Value(SA.Accuracy)));
    }

    /// <summary>
    /// At a strength of 1e9, neighbouring floats are dozens apart, so a goat saved by small
    /// additions or subtractions could end up with no health. The shield must not use up the rescue
    /// or stop the second hit from killing.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1e9f)]
    public void AGoatSurvivesOneDeadlyHitAtAnyStrength(float strength)
    {
        var goat = _arena.Spawn("en_goat");
        goat.ScaleUnitAccordingToStatScalers(new StatScalers { HealthScaler = strength, AttackScaler = 1, ArmorScaler = 1 });
        goat.GetAttackable().AddShield(20);

        _arena.Hit(null, goat, 100 * strength);
        Assert.InRange(goat.Health(), 1, strength);

        _arena.Hit(null, goat, 100 * strength);
        Assert.True(goat.IsDead());
    }

    [Fact]
    public void EachMothDazzlesTheHeroWhileItLives()
    {
        var (hero, moth) = (_arena.Hero(), _arena.Spawn("en_frostmoth"));
        _arena.Turn(_arena.Spawn("en_frostmoth"));
        // Two moths at 6 each. The turn taken by the second adds nothing more, and killing one
        // gives back just its own 6.
        Assert.Equal(88, hero.Value(SA.Accuracy));

        _arena.Hit(null, moth, 100);

        Assert.Equal(94, hero.Value(SA.Accuracy));
    }

    [Theory]
    [InlineData("en_thornknight")]
    [InlineData("bo_thornlord")]
    public void ThornsPrickBack(string id)
    {
        var hero = _arena.Hero();

        _arena.Hit(hero, _arena.Spawn(id), 50);

        // The thorns cost the attacker 2 of his 100 health.
        Assert.Equal(98, hero.Health());
        Assert.Contains("enemy-skill.thorns", _arena.Services.Texts);
    }

    /// <summary>
    /// Two hits steal 2 balls each, 10 down to 6. Killing the thief returns them, while a thief
    /// left alone must be gone from the field within five rounds.
    /// </summary>
    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 6)]
    public void ACutpurseGivesBackWhatItTookUnlessItGetsAway(bool isCaught, int balls)
    {
        var (hero, thief) = (_arena.Hero(), _arena.Spawn("en_cutpurse"));
        _arena.Battle.SetExperienceBalls(10);
        for (var i = 0; i < 2; i++) _arena.Hit(thief, hero, 1);
        Assert.Equal(6, _arena.Battle.GetExperienceBalls());

        if (isCaught) _arena.Hit(hero, thief, 100);
        // Keeps the hero from killing the thief during the rounds, which would turn the escape
        // into a catch.
        hero.SetStat(SA.Attack, 0);
        for (var round = 0; round < 5; round++) _arena.Round();
        _arena.World.Run(2);

        Assert.Empty(_arena.Units.EnemyUnits);
        // A thief that is still there may steal more before it leaves, so anything below 6 counts
        // as 6.
        Assert.Equal(balls, Math.Max(_arena.Battle.GetExperienceBalls(), 6));
    }

    /// <summary>
    /// The elder's own 50 hits must never poison. Once the newt does, the elder's presence makes it
    /// 3 stacks instead of the usual 2.
    /// </summary>
    [Fact]
    public void AnElderWorsensThePoisonOfOthersOnly()
    {
        var (hero, newt, elder) = (_arena.Hero("Health 1000"), _arena.Spawn("en_newt"), _arena.Spawn("en_swampelder"));

        for (var i = 0; i < 50; i++) _arena.Hit(elder, hero, 1);
        Assert.False(hero.GetAttackable().HasStatusEffect("poison"));
        while (!hero.GetAttackable().HasStatusEffect("poison")) _arena.Hit(newt, hero, 1);

        Assert.Equal(3, hero.UnitEffectsBehaviour.GetEffect("poison")!.StackCount);
    }

    /// <summary>
    /// A rat has 4 attack on its own, and the leader raises it to 4.68. The drummer's two turns
    /// must lift it further.
    /// </summary>
    [Fact]
    public void APackLeaderLendsItsStrengthAndADrummerAddsToItWithEveryTurn()
    {
        var rat = _arena.Spawn("en_gnawer");
        _arena.Spawn("en_packleader");
        Assert.Equal(4.68f, rat.Value(SA.Attack), 0.01f);

        _arena.Turn(_arena.Spawn("en_drumimp"), 2);

        Assert.InRange(rat.Value(SA.Attack), 5.2f, 5.6f);
    }

    [Fact]
    public void ANurseShootsAtTheHeroWhenNobodyNeedsItAnyMore()
    {
        var (hero, nurse, hound) = (_arena.Hero(), _arena.Spawn("en_lampnurse"), _arena.Spawn("en_packhound"));
        // Leaves the hound wounded, so the nurse's first turn goes to healing and the hero stays
        // at 100. Once nobody is hurt, her next turns go to shooting.
        _arena.Hit(null, hound, 12);

        _arena.Turn(nurse);
        Assert.Equal((18.25f, 100), (hound.Health(), hero.Health()));

        _arena.Turn(nurse, 2);
        Assert.True(hero.Health() < 100);
    }

    [Fact]
    public void ARottenHuskPoisonsItsSlayerAndANestingHuskLeavesTwoRats()
    {
        var (hero, rotten) = (_arena.Hero("Health 1000"), _arena.Spawn("en_rothusk", new(-2, 0)));
        _arena.Hit(hero, rotten, 100);
        _arena.Hit(hero, _arena.Spawn("en_nesthusk"), 100);
        // Without attack, the hero's turn lets the poison act but cannot kill one of the two rats.
        hero.SetStat(SA.Attack, 0);

        _arena.Turn(hero);

        Assert.Equal(2, hero.UnitEffectsBehaviour.GetEffect("poison")!.StackCount);
        // Fallen husks can still be in the list, so only the living are compared.
        Assert.Equal(["en_gnawer", "en_gnawer"],
            _arena.Units.EnemyUnits.Where(unit => !unit.IsDead()).Select(unit => unit.Definition!.GetDefinitionId()));
    }

    [Fact]
    public void ADartingCrowDodgesEveryOtherBlowAndAGreedyGoatSharesItsMeals()
    {
        var (hero, crow, goat) = (_arena.Hero(), _arena.Spawn("en_dartcrow"), _arena.Spawn("en_greedygoat"));
        for (var i = 0; i < 5; i++) _arena.Hit(hero, crow, 1);
        // The first two blows land, and from then on every second one is dodged. This is read
        // before the next hits are added to the same list.
        Assert.Equal([false, false, true, false, true], _arena.Hits.Select(hit => hit.IsMissed));

        _arena.Hit(null, goat, 20);
        _arena.Hit(null, _arena.Spawn("en_packhound"), 100);

        Assert.Equal((14, 18), (crow.Health(), goat.Health()));
    }

    /// <summary>
    /// The ranks are counted when the subwave starts, so both must be spawned before that event.
    /// The spear's later death leaves the bonus of 12% in place.
    /// </summary>
    [Fact]
    public void ASergeantIsAsStrongAsTheRanksWereWhenTheFightBegan()
    {
        var (sergeant, spear) = (_arena.Spawn("en_reedsergeant"), _arena.Spawn("en_reedspear"));
        _arena.Events.OnWaveOrSubWaveStart();

        _arena.Hit(null, spear, 100);

        Assert.Equal(4.6f * 1.12f, sergeant.Value(SA.Attack), 0.01f);
    }

    /// <summary>
    /// Takes turns until the state changes instead of counting them, so the test holds whichever
    /// turn the crab withdraws in. The same hit of 20 does nothing to it inside and hurts it
    /// outside.
    /// </summary>
    [Fact]
    public void AHermitCrabIsOutForOneRoundAtATime()
    {
        var (hero, crab) = (_arena.Hero("Attack 1, Health 100000"), _arena.Spawn("en_hermitcrab"));
        while (!crab.GetAttackable().HasStatusEffect("withdrawn")) _arena.Turn(crab);

        _arena.Hit(hero, crab, 20);
        Assert.Equal(28, crab.Health());

        while (crab.GetAttackable().HasStatusEffect("withdrawn")) _arena.Turn(crab);
        _arena.Hit(hero, crab, 20);
        Assert.True(crab.Health() < 28);
    }

    [Fact]
    public void ASlipperyNewtDodgesOnceItIsHurtAndASpongeHandsOnItsHealing()
    {
        var (newt, sponge, rat) = (_arena.Spawn("en_slipnewt"), _arena.Spawn("en_sponge"), _arena.Spawn("en_gnawer"));
        _arena.Hit(null, newt, 8);
        // After 8 damage the newt does not dodge yet. The further 7 take it past its limit, and
        // its evasion becomes 40.
        Assert.Equal(0, newt.Value(SA.Evasion));
        foreach (var unit in (UnitBehaviour[])[newt, sponge, rat]) _arena.Hit(null, unit, 7);

        // The rat is at 20 - 7 = 13 and ends at 16, so 3 of the sponge's 5 healing reach it.
        sponge.GetAttackable().AddHealth(5, showText: false, applyHealthEfficiency: true);

        Assert.Equal((40, 16), (newt.Value(SA.Evasion), rat.Health()));
    }

    [Fact]
    public void AVenomImpPoisonsThroughItsFriends()
    {
        var (hero, rat) = (_arena.Hero("Health 1000"), _arena.Spawn("en_gnawer"));
        _arena.Spawn("en_venomimp");

        // The rat poisons only because the imp is present, and only by chance, so it gets many
        // hits.
        for (var i = 0; i < 50; i++) _arena.Hit(rat, hero, 1);

        Assert.True(hero.GetAttackable().HasStatusEffect("poison"));
    }

    static (float, float) Strength(UnitBehaviour unit) => (unit.Health(), unit.Value(SA.Attack));

    static string ContentFile(string path) => ContentFolder.Locate().PathOf(path);

    /// <summary>The largest share of an enemy's face that lies behind another unit's body or under its health bar.</summary>
    static float MostHiddenFace(Arena arena) =>
        arena.Units.EnemyUnits.Max(unit => arena.Units.Units.Where(other => other != unit).Max(other => HiddenShare(unit, other)));

    /// <summary>
    /// Covering counts in two ways: a health bar hides a face whatever the depth, a body only if
    /// its unit stands in front. The larger share is returned, not the sum, so overlapping covers
    /// are not counted twice.
    /// </summary>
    static float HiddenShare(UnitBehaviour unit, UnitBehaviour other)
    {
        var face = unit.Animation.Character.FaceBounds;
        var bar = Rect.Around(other.CanvasOffsetBehaviour!.BarPoint, new Vector2(other.CanvasOffsetBehaviour.BarWidth, 0.22f));
        // A lower Y is nearer to the viewer. At equal heights each counts as in front of the
        // other.
        var isInFront = other.Transform.Position.Y <= unit.Transform.Position.Y;
        var drawn = other.Animation.Character.DrawnBounds;
        // Only the middle 70% of the drawn width counts as body, at full height.
        var trunk = Rect.Around(drawn.Center, drawn.Size * new Vector2(0.7f, 1));
        return MathF.Max(Covered(face, bar), isInFront ? Covered(face, trunk) : 0);
    }

    /// <summary>
    /// The shared area divided by the face's area: an overlap of half the width and half the height
    /// gives 0.25. Rectangles that do not overlap give 0 without being intersected.
    /// </summary>
    static float Covered(Rect face, Rect by) =>
        face.Overlaps(by) ? face.Intersect(by).Width * face.Intersect(by).Height / (face.Width * face.Height) : 0;
}
