/*
 * Plays effects in a small world and checks their lifetime, their hold on fighters and camera, and
 * the errors for bad recipes. Each test case gets its own world, disposed afterwards, with Unit
 * supplying the characters. Effects start through the world's Effects or through a component, and
 * nothing moves on until the test calls Run or Step. Two tests read the content folder, so a new
 * recipe or template is covered without a change here.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Effects;

namespace Brimvale.Engine.Tests.Effects;

public sealed class EffectTests : IDisposable
{
    readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void EveryRecipePlaysAndEndsWithoutTouchingTheWorldsChance()
    {
        var hero = Unit("yasuhiro");
        var effects = _world.Effects.Recipes.Names.Select(name => _world.Effects.Play(name, hero)).ToList();
        _world.Run(5);
        // A recipe whose Every is 0 must have ended by now. Others go on until their unit is
        // destroyed, which the second run shows.
        Assert.All(effects, effect => Assert.Equal(effect.Recipe.Every == 0, effect.IsDone));

        hero.Object.Destroy();
        _world.Run(5);

        Assert.Empty(_world.Effects.Playing);
        Assert.Empty(((MemoryLog)_world.Log).Errors);
        // The world's generator must still give the first number of seed 1. A single draw from it
        // by an effect would shift the sequence and fail here.
        Assert.Equal(new SeededRandom(1).Next(1000000), _world.Random.Next(1000000));
    }

    [Fact]
    public void EveryEffectThatATemplateNamesExists()
    {
        var content = ContentFolder.Locate();
        var templates = content.Files("templates", "*.xml").ToList();
        // An effect attribute may name a recipe or a template, so template file names count as
        // known too.
        var known = _world.Effects.Recipes.Names.Concat(templates.Select(file => Path.GetFileNameWithoutExtension(file))).ToHashSet();
        var mention = new Regex("""\b(?:_?recipe|VfxPrefab|\w*Effect)="([a-z][^"]*)" """.Trim());

        var missing = templates.SelectMany(file => mention.Matches(File.ReadAllText(file))
            .Select(match => match.Groups[1].Value)
            .Where(name => !known.Contains(name))
            .Select(name => $"{content.NameOf(file)}: {name}"));

        Assert.True(!missing.Any(), string.Join('\n', missing));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHitStopsBothFightersAndShakesTheCamera(bool halfStrength)
    {
        // The bystander is the same kind of unit as the enemy but is not handed to Play, so it
        // must not be stopped.
        var (hero, enemy, bystander) = (Unit("yasuhiro"), Unit("husk"), Unit("husk"));
        _world.Effects.HalfStrength = halfStrength;

        _world.Effects.Play("hit-critical", enemy, hero);
        // Half strength halves the shake from 9 to 4.5, while the length of the hit stop checked
        // below is the same in both cases.
        Assert.Equal(halfStrength ? 4.5f : 9, _world.Camera.ShakeOffset.Length(), 0.01f);

        _world.Step(0.08f);
        Assert.True(hero.IsHitStopped && enemy.IsHitStopped && !bystander.IsHitStopped);
        // The two steps add up to 0.1, so the stop must end after 0.08 and no later than that.
        _world.Step(0.02f);
        Assert.False(hero.IsHitStopped || enemy.IsHitStopped);
    }

    [Fact]
    public void TheSameRecipeOnOneUnitPlaysOnceWithinAMoment()
    {
        var (husk, other) = (Unit("husk"), Unit("husk"));
        var first = _world.Effects.Play("hit-light", husk);

        // A repeat on the same unit gives back the running effect. Another unit, or a pause of
        // 0.1, gives a new one.
        Assert.Same(first, _world.Effects.Play("hit-light", husk));
        Assert.NotSame(first, _world.Effects.Play("hit-light", other));
        _world.Run(0.1f);
        Assert.NotSame(first, _world.Effects.Play("hit-light", husk));
    }

    [Fact]
    public void ACrowdOfEffectsIsThinnedOut()
    {
        // ToList makes the thousand calls happen here, before Playing is read.
        var effects = Enumerable.Range(0, 1000).Select(_ => _world.Effects.Play("ball-multiply", Vector2.Zero)).ToList();

        Assert.Equal(1, effects[0].Strength);
        // The first effect plays at full strength, but under such a crowd the latest is down to
        // half.
        Assert.Equal(0.5f, _world.Effects.Playing[^1].Strength);
        Assert.InRange(_world.Effects.Playing.Sum(effect => effect.PictureCount), 250, 1100);
    }

    [Fact]
    public void ASourceKeepsAStateGoingUntilItIsDisabled()
    {
        var husk = Unit("husk");
        var source = husk.Object.AddComponent(new EffectSource { Recipe = "shield", On = husk });
        _world.Run(4);
        Assert.True(source.IsPlaying);

        source.Enabled = false;
        // The state outlasted Run(4), yet must be gone within 0.2 once its source is disabled.
        _world.Run(0.2f);

        Assert.Empty(_world.Effects.Playing);
    }

    [Fact]
    public void AnEmitterThrowsAtItsRateUntilItsTimeIsUp()
    {
        var emitter = _world.CreateObject().AddComponent(new ParticleEmitter { Burst = 5, Rate = 20, Duration = 1, Life = new Vector2(2) });

        _world.Run(1.5f);
        // The burst of 5 and 20 a second for one second make 25, with one particle of leeway for
        // the frame steps. None has died yet, as each lives for 2.
        Assert.InRange(emitter.Count, 24, 25);
        // At 3.5 even a particle thrown at the end of the first second is past its life of 2.
        _world.Run(2);
        Assert.Equal(0, emitter.Count);
    }

    [Theory]
    [InlineData("""{"draw": "spark", "sped": 3}""", "unknown word 'sped'")]
    [InlineData("""{"count": 3}""", "lacks 'draw'")]
    [InlineData("""{"draw": "sparkle-of-nothing"}""", "no drawing 'sparkle-of-nothing'")]
    [InlineData("""{"draw": "spark", "life": 0}""", "greater than 0")]
    [InlineData("""{"draw": "spark", "tint": "gold"}""", "no colour")]
    [InlineData("""{"draw": "spark", "orbit": [1, 2]}""", "3 numbers")]
    public void ABrokenRecipeNamesFileLineAndCause(string layer, string cause)
    {
        using var folder = new TemporaryFolder();
        folder.Write("effects/bad.json", "{\"layers\": [\n" + layer + "\n]}");

        // Building the library stays inside the lambda, so the error may come from there or from
        // Get.
        var error = Record.Exception(() => new EffectLibrary(new ContentFolder(folder.Path), _world.Art).Get("bad"));

        Assert.StartsWith("content/effects/bad.json(2): ", Assert.IsType<ContentException>(error).Message);
        Assert.Contains(cause, error.Message);
    }

    Character Unit(string drawing) => _world.CreateObject().AddComponent(new Character { Drawing = drawing });
}
