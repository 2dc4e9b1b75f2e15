/*
 * Fires projectiles in small arenas and checks who is hit, for how much, and when a turn may end.
 * Most tests give a hero the Bow or a projectile template written as markup, run a turn, and
 * compare the health left with the usual 100. Others follow events of the hero or of the
 * projectile container, or start the turns as routines to step in during a flight. The arc is
 * tested on FlightPath alone, without a fight.
 */
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Battle.Tests.Projectiles;

public sealed class ProjectileTests : IDisposable
{
    const string Bow = """<UnitProjectileAutoAttack ProjectilePrefab="shot-arrow" ProjectileSpawnerPosition="0.45 0.7" />""";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    ProjectilesContainer Projectiles => _arena.Get<ProjectilesContainer>();

    /// <summary>
    /// The four numbers are the damage to the three enemies in line and to the one aside. With
    /// ChainCount 2 and an increase of 20, the shot deals 10, then 12, then 14.4. With one
    /// consumable chain and two projectiles, both hit the first enemy but only one jumps on, which
    /// gives 20 and 10.
    /// </summary>
    [Theory]
    [InlineData("", 10, 0, 0, 0)]
    [InlineData("ProjectileAttackMultiplier 1.5", 15, 0, 0, 0)]
    [InlineData("ProjectileCount 3", 30, 0, 0, 0)]
    [InlineData("ProjectileCount 0", 0, 0, 0, 0)]
    [InlineData("DoubleShotChance 100", 20, 0, 0, 0)]
    [InlineData("ExtraTargetChance 100, ExtraTargetAmount 2", 10, 10, 10, 0)]
    [InlineData("ChainCount 2, ChainDamageIncrease 20", 10, 12, 14.4f, 0)]
    [InlineData("ChainCount 9", 10, 10, 10, 10)]
    [InlineData("ConsumableChainCount 1, ProjectileCount 2", 20, 10, 0, 0)]
    [InlineData("SplitShotDamage 50", 10, 5, 5, 0)]
    [InlineData("PenetratingProjectile 1", 10, 10, 10, 0)]
    [InlineData("PenetratingProjectile 1, CritChance 100, CritDamage 50", 15, 15, 15, 0)]
    [InlineData("DiagonalShot 1", 10, 0, 0, 10)]
    [InlineData("ArchersFirst 1", 0, 0, 10, 0)]
    public void TheShootersStatsSayWhoIsHitBeforeTheTurnEnds(string stats, float first, float second, float third, float aside)
    {
        var hero = _arena.Hero(stats, Bow, "hero");
        // The third has a ProjectileAttack so that ArchersFirst can prefer it to nearer enemies.
        // The last stands off the line, where a diagonal shot reaches it and a penetrating one
        // doesn't.
        UnitBehaviour[] enemies = [Enemy(1.5f, 0), Enemy(2.3f, 0), Enemy(3, 0, "ProjectileAttack 1"), Enemy(3.9f, -1.6f)];

        _arena.Turn(hero);

        Assert.Equal([first, second, third, aside], enemies.Select(enemy => MathF.Round(100 - enemy.Health(), 2)));
        // The turn must outlast every flight, chained and split ones included, so no projectile
        // may be left here.
        Assert.Empty(Projectiles.Object.Children);
    }

    [Fact]
    public void ConsumableShotsNameTheirSourceAndLastForOneAttack()
    {
        var hero = _arena.Hero("", Bow, "hero");
        Enemy(1, 0);
        hero.Stats.AddModifier(SA.ExtraProjectilesConsumable, 2, StatModType.Flat, "card");
        List<string> sources = [];
        hero.OnProjectileCreated += (_, source) => sources.Add(source);

        _arena.Turn(hero, times: 2);

        // The first attack fires its own shot and the card's two, and the second only its own.
        Assert.Equal(["BaseValue", "card", "card", "BaseValue"], sources);
    }

    [Fact]
    public void ADeflectedShotHitsItsShooter()
    {
        var hero = _arena.Hero("ChanceToDeflectAutoAttack 100");
        var slinger = _arena.Enemy(basedOn: "ranged-enemy");

        _arena.Turn(slinger);

        Assert.Equal((100, 90), (hero.Health(), slinger.Health()));
        Assert.Contains("battle.deflect", _arena.Services.Texts);
    }

    [Fact]
    public void ARedirectedShotIsAbsorbedAndHurtsNobody()
    {
        // The second hero gives the chain a target to jump to, so the test also shows that an
        // absorbed shot doesn't chain.
        _arena.Hero();
        _arena.Hero();
        var absorbed = 0;
        Projectiles.OnProjectileRedirection += projectile =>
        {
            projectile.Redirect(new Vector2(-1, 2));
            projectile.Absorbed += _ => absorbed++;
        };

        _arena.Turn(_arena.Enemy("ChainCount 1", basedOn: "ranged-enemy"));

        Assert.Equal(1, absorbed);
        Assert.Empty(_arena.Hits);
    }

    [Fact]
    public void AShotOutlivesItsShooterAndItsTarget()
    {
        var hero = _arena.Hero("", Bow, "hero");
        var slinger = _arena.Enemy(basedOn: "ranged-enemy", at: new Vector2(3, 0));
        // Started as routines because both turns have to overlap, with both shots in the air at
        // once.
        _arena.Units.StartRoutine(slinger.MakeTurnCoroutine());
        _arena.Units.StartRoutine(hero.MakeTurnCoroutine());
        _arena.World.RunUntil(() => Projectiles.Object.Children.Count == 2);

        // The slinger is the shooter of one flying shot and the target of the other, so one death
        // covers both cases.
        slinger.GetAttackable().Die(true);
        _arena.World.Run(2);

        Assert.Equal(90, hero.Health());
        // The hero's turn must end even though the target of his shot is gone.
        Assert.False(hero.TurnInProgress);
    }

    /// <summary>
    /// Each text completes the projectile's open tag: the first adds attributes to it, the second
    /// closes it and puts a component beside it. The first burst deals the full 10 to the
    /// neighbour, the second 30% of it, from the hero's SplashDamage.
    /// </summary>
    [Theory]
    [InlineData("""IsSplash="true" SplashRadius="1.2" />""", 10)]
    [InlineData("""/><SplashProjectileComponent ArcaneExplosionEffect="fire-hit" />""", 3)]
    public void ABurstReachesOnlyThoseNearby(string burst, float neighbour)
    {
        var hero = _arena.Hero("SplashRadius 2, SplashDamage 30", $"""
            <UnitProjectileAutoAttack ProjectilePrefab="#bomb" />
            <Template id="bomb"><Object><AutoAttackProjectileBehaviour {burst}</Object></Template>
            """, "hero");
        // The neighbour stands 0.8 from the enemy that is hit and the third 1.4, beyond the radius
        // of 1.2 in the first case.
        UnitBehaviour[] enemies = [Enemy(1, 0), Enemy(1.8f, 0), Enemy(2.4f, 0)];

        _arena.Turn(hero);

        Assert.Equal([90, 100 - neighbour, 100], enemies.Select(enemy => enemy.Health()));
    }

    /// <summary>
    /// With a height of 2 the top is 0.8 at distance 1, 1 at distance 2 and 2 at distance 10, so
    /// short shots fly flatter. A height of 0 gives a straight line.
    /// </summary>
    [Theory]
    [InlineData(0, 8, 0)]
    [InlineData(2, 1, 0.8f)]
    [InlineData(2, 2, 1)]
    [InlineData(2, 10, 2)]
    public void AnArcRisesWithTheDistance(float parabolaHeight, float distance, float top)
    {
        var end = new Vector2(distance, 0);
        var path = FlightPath.Arc(Vector2.Zero, end, FlightPath.ArcHeight(Vector2.Zero, end, parabolaHeight));

        Assert.Equal(new Vector2(distance / 2, top), path.At(0.5f));
        // On a parabola a quarter of the way already reaches three quarters of the top: 4 × 0.25 ×
        // 0.75 = 0.75.
        Assert.Equal(0.75f * top, path.At(0.25f).Y, 0.001f);
        Assert.Equal(0, Vector2.Distance(end, path.At(1)), 0.001f);
    }

    [Fact]
    public void JugglingGetsFasterUpToTwiceTheSpeed()
    {
        var hero = _arena.Hero("ProjectileCount 7", """
            <UnitProjectileAutoAttack ProjectilePrefab="#pin" />
            <Template id="pin"><Object><JesterProjectileBehaviour Speed="10" ParabolaHeight="1" /></Object></Template>
            """, "hero");
        Enemy(1, 0);
        List<ProjectileBehaviour> pins = [];
        hero.OnProjectileCreated += (pin, _) => pins.Add(pin);

        _arena.Turn(hero);

        // Each pin is faster than the last by 2, a fifth of the base speed. The sixth reaches 20,
        // and the seventh stays there.
        Assert.Equal([10, 12, 14, 16, 18, 20, 20], pins.Select(pin => MathF.Round(pin.Speed)));
    }

    UnitBehaviour Enemy(float x, float y, string stats = "") => _arena.Enemy(stats, at: new Vector2(x, y), basedOn: "enemy");
}
