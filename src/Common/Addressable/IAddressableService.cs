using Brimvale.Engine.Injection;

namespace Brimvale.Common.Addressable;

/// <summary>Loads templates ahead of their use and counts who holds them.</summary>
public interface IAddressableService
{
    /// <summary>
    /// Makes an instance that holds a share of the template until it is destroyed; null when it carries no such component.
    /// </summary>
    Task<T?> InstantiateAsync<T>(IInstantiator instantiator, Template reference, SceneObject? parent = null) where T : class;

    /// <summary>Loads a template and takes a share of it, to be given back with <see cref="Release"/>.</summary>
    Task<Template> LoadPrefabAsync(Template reference);

    /// <summary>Gives one share back; a template that nobody holds is ignored.</summary>
    void Release(Template reference);
}
