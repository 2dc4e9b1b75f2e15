using Brimvale.Engine.Definitions;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Injection;

public static class ProgramContainer
{
    /// <summary>
    /// The container above all scenes, ticked by the world. It serves the world and each of its parts, the content, the definitions, the
    /// stored settings, the signal bus and the scene loader. Add bindings, call <see cref="Container.Start()"/>, dispose it at the end.
    /// </summary>
    /// <param name="catalog">The game's own content unless another is given.</param>
    /// <param name="dataFolder">Without one nothing is kept on the device.</param>
    public static Container Create(World world, ContentCatalog? catalog = null, DataFolder? dataFolder = null)
    {
        var container = new Container { OnCallbackFailed = failure => world.Log.Error(failure.ToString()) };
        container.BindInstance(world);
        foreach (var part in typeof(World).GetProperties().Where(property => IsService(property.PropertyType)))
        {
            container.BindBorrowed(part.PropertyType, () => part.GetValue(world)!);
        }
        if (!container.HasBinding<ContentFolder>()) container.Bind<ContentFolder>().FromMethod(_ => ContentFolder.Locate());
        container.BindInstance(catalog ?? ContentCatalog.Of(container.Resolve<ContentFolder>()));
        if (dataFolder != null) container.BindInstance(dataFolder);
        container.Bind<DefinitionLibrary>();
        container.Bind<IStoredSettings>().To<StoredSettings>();
        container.Bind<SignalBus>();
        container.Bind<SceneLoader>();

        world.Updating.Add(container.Tick);
        world.LateUpdated.Add(container.LateTick);
        return container;
    }

    static bool IsService(Type type) => type.Assembly == typeof(World).Assembly && !type.IsValueType && type != typeof(FramePhase);
}
