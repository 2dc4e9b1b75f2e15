/*
 * Checks the life of scenes and nested containers: what loading creates, what unloading takes
 * away, and what a failed load leaves. The scene Big Barn names Farm as its parent, so Farm must
 * be loaded first and takes Big Barn with it when it goes. The order of events is read from the
 * `Calls` list of the shared `ContentWorld`.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;

namespace Brimvale.Engine.Tests.Templates;

public sealed class SceneTests : IDisposable
{
    readonly ContentWorld _test = new(
        ("data/wolf.json", """{ "type": "ProbeBeast" }"""),
        ("templates/loose.xml", "<Object />"),
        ("templates/lane.xml", """<Object><NestedContainer /><ProbeInstaller _beast="wolf" /></Object>"""),
        ("scenes/Farm.xml", """
            <Scene definitions="own">
              <Installers><ProbeInstaller _beast="wolf" /></Installers>
              <Object id="sign"><SurvivesScene /></Object>
            </Scene>
            """),
        ("scenes/big-barn.xml", """<Scene parent="Farm"><Object><ProbePanel /></Object></Scene>"""));

    SceneLoader Scenes => _test.Container.Resolve<SceneLoader>();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void ADefinitionGetsTheServiceThatWasBuiltFromIt()
    {
        var farm = Scenes.Load("Farm").Container;

        // The keeper is built from the beast and then handed back to it, so both ways must lead to
        // the same instance.
        Assert.Same(farm.Resolve<ProbeKeeper>(), farm.Resolve<DefinitionLibrary>().Get<ProbeBeast>().Keeper);
    }

    [Fact]
    public void UnloadingTakesChildScenesLooseObjectsAndServicesButNotSurvivors()
    {
        Scenes.Load("Farm");
        // The loose object is made through Big Barn's own container, which ties its life to that
        // scene although no scene file mentions it.
        var loose = Scenes.Load("Big Barn").Container.Resolve<IInstantiator>().Instantiate(_test.Catalog.Template("loose"));

        Scenes.Unload("Farm");

        // The panel is destroyed before the keeper is disposed, so components can still use
        // services in their last hook. `created Calm ` ends in a space because the panel has no
        // knob to name.
        Assert.Equal(["keeps wolf", "created Calm ", "destroyed", "disposed"], _test.Calls);
        Assert.True(loose.IsDestroyed);
        Assert.Empty(Scenes.Loaded);
        var survivor = Assert.Single(_test.World.FindAll<SurvivesScene>());
        Scenes.Load("Farm");
        // Farm's file contains the survivor again, yet the second load must keep the old one and
        // add no copy.
        Assert.Same(survivor, Assert.Single(_test.World.FindAll<SurvivesScene>()));
    }

    [Fact]
    public void ASceneThatFailsLeavesNothingBehind()
    {
        Assert.Contains("'Farm' is not loaded", Assert.Throws<ContentException>(() => Scenes.Load("Big Barn")).Message);
        // An interface bound to itself cannot be built, and `Eager` forces the attempt during the
        // load, after the scene has begun to take shape.
        Assert.Throws<InjectionException>(() => Scenes.Load("Farm", farm => farm.Bind<IDisposable>().Eager()));

        Assert.Empty(Scenes.Loaded);
        Assert.Empty(_test.World.Roots);
    }

    [Fact]
    public void EachNestedContainerHasItsOwnServicesForAsLongAsItsObjectLives()
    {
        var (left, right) = (_test.Make("lane"), _test.Make("lane"));
        Assert.NotSame(Keeper(left), Keeper(right));

        left.DestroyNow();

        // Destroying the left lane disposes only its own keeper; the right one lives on.
        Assert.Equal(["keeps wolf", "keeps wolf", "disposed"], _test.Calls);

        static ProbeKeeper Keeper(SceneObject lane) => lane.GetComponent<NestedContainer>()!.Container.Resolve<ProbeKeeper>();
    }
}
