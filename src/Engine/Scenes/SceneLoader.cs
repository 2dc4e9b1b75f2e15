using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Scenes;

/// <summary>
/// Loads scenes by name beside those already there. Each gets a container under that of the parent scene which its file names.
/// </summary>
public sealed class SceneLoader(World world, ContentCatalog catalog, Container program)
{
    readonly List<Scene> _loaded = [];
    readonly Dictionary<(string Scene, string Name), SceneObject> _survivors = [];

    public event Action<Scene>? SceneLoaded;

    /// <summary>Raised with the name of a scene whose objects and container are gone.</summary>
    public event Action<string>? SceneUnloaded;

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<Scene> Loaded => _loaded;

    /// <summary>Makes objects with the services of the scene that was loaded last, for what the program shows over any scene.</summary>
    public IInstantiator Innermost => (_loaded is [.., var last] ? last.Container : program).Resolve<IInstantiator>();

    public bool IsLoaded(string name) => Find(name) != null;

    public Scene? Find(string name) => _loaded.Find(scene => scene.Name == name);

    /// <summary>Reads and checks a scene's file ahead of loading it.</summary>
    public void Prepare(string name) => catalog.Scene(name);

    /// <summary>
    /// Makes the objects, runs the installers in written order, injects the components, creates the eager services, activates the objects
    /// and initialises the services. A scene that fails leaves nothing behind.
    /// </summary>
    /// <param name="afterInstallers">Adds or replaces bindings before anything is resolved.</param>
    public Scene Load(string name, Action<Container>? afterInstallers = null)
    {
        if (IsLoaded(name)) throw new InvalidOperationException($"The scene '{name}' is already loaded.");
        var file = catalog.Scene(name);
        var parent = file.Parent is not { Text: { } parentName } ? program
            : Find(parentName)?.Container ?? throw file.Parent.Error($"the parent scene '{parentName}' is not loaded");

        var scene = new Scene(name, world.CreateObject(name, active: false), parent.CreateChild());
        _loaded.Add(scene);
        try
        {
            Build(scene, file, afterInstallers);
        }
        catch
        {
            Drop(scene);
            throw;
        }
        SceneLoaded?.Invoke(scene);
        return scene;
    }

    /// <summary>Reads the file now and makes the scene in the next frame, so that a loading screen keeps moving.</summary>
    public async Task<Scene> LoadAsync(string name)
    {
        Prepare(name);
        await world.Scheduler.NextFrame();
        return Load(name);
    }

    /// <summary>Destroys a scene's objects and disposes its container, after the scenes under it. An absent scene is ignored.</summary>
    public void Unload(string name)
    {
        if (Find(name) is not { } scene) return;
        while (_loaded.FindLast(other => other.Container.Parent == scene.Container) is { } child) Unload(child.Name);
        Drop(scene);
        world.Effects.ClearWorld();
        world.Stage.PaintingsAreStale = true;
        SceneUnloaded?.Invoke(name);
    }

    /// <summary>Unloads in the next frame, when none of the scene's own code is running.</summary>
    public async Task UnloadAsync(string name)
    {
        await world.Scheduler.NextFrame();
        Unload(name);
    }

    void Build(Scene scene, SceneFile file, Action<Container>? afterInstallers)
    {
        var container = scene.Container;
        container.BindInstance(scene);
        if (file.HasOwnDefinitions) container.Bind<DefinitionLibrary>();
        file.Blueprint.Fill(scene.Root, container);
        DropSurvivorCopies(scene);

        TreeInjector.Install(scene.Root, container);
        afterInstallers?.Invoke(container);
        var nested = TreeInjector.Inject(scene.Root, container);
        container.CreateEagerServices();
        scene.Root.SetActive(true);
        container.Start();
        nested?.ForEach(inner => inner.Start());

        foreach (var survivor in scene.Root.GetComponentsInChildren<SurvivesScene>(includeInactive: true))
        {
            survivor.Object.SetParent(null);
            _survivors[(scene.Name, survivor.Object.Name)] = survivor.Object;
        }
    }

    void DropSurvivorCopies(Scene scene)
    {
        foreach (var copy in scene.Root.GetComponentsInChildren<SurvivesScene>(includeInactive: true))
        {
            if (_survivors.GetValueOrDefault((scene.Name, copy.Object.Name)) is { IsDoomed: false }) copy.Object.DestroyNow();
        }
    }

    void Drop(Scene scene)
    {
        scene.Root.DestroyNow();
        scene.Container.Dispose();
        _loaded.Remove(scene);
    }
}
