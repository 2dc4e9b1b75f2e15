using BenchmarkDotNet.Attributes;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;

namespace Brimvale.Benchmarks;

/// <summary>What the player waits for: a panel must appear within a frame, and all content load in a small part of the start.</summary>
public class ContentBenchmarks
{
    const string Row = """<Row gap="16"> <Image sprite="icon-coin" size="32" /> <Text value="1,250 coins" fontSize="26" /> </Row>""";

    readonly ContentFolder _folder = ContentFolder.Locate();
    World _world;
    Container _container;
    IInstantiator _instantiator;
    SceneObject _canvas;
    Template _panel;

    [GlobalSetup]
    public void Start()
    {
        _world = new World(new ConsoleLog());
        var catalog = ContentCatalog.Empty.With("templates/panel.xml", $"<Column>{string.Concat(Enumerable.Repeat(Row, 50))}</Column>");
        _container = ProgramContainer.Create(_world, catalog);
        _container.Start();
        _instantiator = _container.Resolve<IInstantiator>();
        _canvas = _world.CreateObject().AddComponent<Canvas>().Object;
        _panel = catalog.Template("panel");
    }

    /// <summary>Made, injected, laid out and destroyed again.</summary>
    [Benchmark]
    public void PanelOf150Objects()
    {
        var panel = _instantiator.Instantiate(_panel, _canvas);
        _world.Step();
        panel.DestroyNow();
    }

    [Benchmark]
    public int AllTemplatesScenesAndData() => ContentValidator.FindProblems(new ContentCatalog(_folder), _container) is [var problem, ..]
        ? throw problem
        : 0;

    /// <summary>The game never does: it reads a drawing when it is first shown, which takes this time divided by their number.</summary>
    [Benchmark]
    public float AllDrawings()
    {
        var art = new ArtLibrary(_folder);
        return art.Names.Select(art.Get).SelectMany(sprite => sprite.Parts.Prepend(sprite)).Sum(sprite => sprite.Bounds.Width);
    }

    [GlobalCleanup]
    public void Stop()
    {
        _container.Dispose();
        _world.Dispose();
    }
}
