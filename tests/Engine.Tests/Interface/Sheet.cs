/*
 * Builds a small interface world for a test: the given elements go beside a Canvas in the template
 * `trial`, which is instantiated once the container has started. The constructor runs one step
 * before it returns. Tests find elements by id under the root, and disposal fails the test if the
 * world has logged an error.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Tests.Toolkit;

/// <summary>A canvas made from a few elements.</summary>
sealed class Sheet : IDisposable
{
    readonly Container _container;
    readonly SceneObject _root;

    public Sheet(string elements)
    {
        var content = ContentCatalog.Of(ContentFolder.Locate()).With("templates/trial.xml", $"<Object><Canvas />{elements}</Object>");
        _container = ProgramContainer.Create(World, content);
        _container.Start();
        _root = _container.Resolve<IInstantiator>().Instantiate(content.Template("trial"));
        World.Step();
    }

    public World World { get; } = new();
    public InterfaceDriver Player => new(World);

    public T Get<T>(string id) where T : class => _root.FindChild(id)!.GetComponent<T>()!;

    public string RectOf(string id) => Get<Box>(id).ScreenRect.ToString();

    /// <summary>The names of the buttons in the order in which they are clicked from now on.</summary>
    public List<string> Clicks()
    {
        List<string> clicks = [];
        // Only buttons that exist now are heard; the returned list fills later, as clicks happen.
        foreach (var button in World.FindAll<Button>()) button.Click += () => clicks.Add(button.Object.Name);
        return clicks;
    }

    public void Dispose()
    {
        World.Dispose();
        _container.Dispose();
        Assert.Empty(((MemoryLog)World.Log).Errors);
    }
}
