/*
 * Builds a stage from an XML template and a hero from JSON, both held in memory, and lets them run
 * together in one world. The container makes the objects of the template and the library reads the
 * hero, whose portrait is then shown by the display. A trail and a star are sent on their way, and
 * time is stepped by hand up to the star's last moment. Only then is the picture taken and the log
 * read.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Engine;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;
using Brimvale.UI.Units;

namespace Brimvale.Screens.Tests.Animation;

public sealed class EffectPictureTests
{
    [Fact]
    public void ATemplateShowsTrailsAStarThatReachesItsCounterAndAHerosPortrait()
    {
        using var world = new World { Camera = { Background = Color.Black } };
        var catalog = ContentCatalog.Empty.With("data/hero.json", """{"type": "HeroDefinition", "_drawing": "woodie"}""")
            .With("templates/stage.xml", """
            <Object>
              <Object id="shot" position="-3 0"> <EffectSource recipe="shot-trail" /> </Object>
              <Object position="0 -2"> <EffectSource recipe="shield" onBoard="true" /> </Object>
              <Character drawing="gnawer" position="-2 -4" sortByY="true" />
              <ParticleEmitter drawings="spark" position="2 -4" rate="30" speed="200 400" spread="60" along="true" />
              <Object>
                <Canvas />
                <Box id="counter" at="300 -800" size="80" />
                <CharacterView drawing="yasuhiro" at="-250 -450" zoom="1.2" />
                <Portrait id="face" at="200 -450" crop="face" size="176" radius="40" />
                <UIUnitPortraitDisplay _portraitImage="#face" />
              </Object>
            </Object>
            """);
        using var container = ProgramContainer.Create(world, catalog);
        var stage = container.Resolve<IInstantiator>().Instantiate(catalog.Template("stage"));
        world.Find<UIUnitPortraitDisplay>()!.DisplayUnit(container.Resolve<DefinitionLibrary>().Get<HeroDefinition>("hero"));
        stage.FindChild("shot")!.Transform.MoveTo(new Vector2(3, 0), 0.8f).Eased(Ease.Linear);
        var star = world.Effects.Play("star-fly", new Vector2(-2, -3)).FlyTo(stage.FindChild("counter")!.Transform);
        world.Step();

        world.Step(0.3f);
        world.Step(0.3f);
        // Stops a thousandth of a second before the star's end: it is at its goal by then, and a
        // full step would already have removed it.
        world.Step(star.Recipe.Length - star.Age - 0.001f);
        var picture = world.Snap("effects");

        // The picture has half the canvas's size, with its middle at (270, 480): the counter at
        // (300, -800) is at 270 + 150 = 420 and 480 - 400 = 80.
        Assert.True(picture[420, 80].B > 0.5f, "The star should be on the counter.");
        // The template names no drawing for the portrait, so this one can only have come from the
        // hero's JSON through the display.
        Assert.Equal(("woodie", Color.White), (world.Find<Portrait>()!.Sprite, world.Find<Portrait>()!.Color));
        Assert.Empty(((MemoryLog)world.Log).Errors);
    }
}
