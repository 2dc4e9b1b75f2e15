using System.Numerics;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Injection;

/// <summary>Makes objects that get their services from the container that handed it out.</summary>
public interface IInstantiator
{
    /// <summary>A plain object; the arguments go to the constructor parameters of their type.</summary>
    T Create<T>(params object?[] arguments);

    /// <summary>
    /// An instance under the parent or, without one, in the container's scene. <paramref name="prepare"/> runs when fields and services
    /// are there and before any hook; with <paramref name="activate"/> off, the hooks wait until the caller activates the object.
    /// </summary>
    SceneObject Instantiate(Template template, SceneObject? parent = null, Action<SceneObject>? prepare = null, bool activate = true);

    /// <summary>An instance, of which the component is returned.</summary>
    T Instantiate<T>(Template template, SceneObject? parent = null) where T : class;

    T Instantiate<T>(Template<T> template, SceneObject? parent = null) where T : class;

    /// <summary>An instance that stands at a world position before its first hook runs.</summary>
    T Instantiate<T>(Template template, Vector2 position, SceneObject? parent = null) where T : class;

    T Instantiate<T>(Template<T> template, Vector2 position, SceneObject? parent = null) where T : class;

    /// <summary>Adds a component that is injected before its first hook.</summary>
    T AddComponent<T>(SceneObject target) where T : Component, new();

    void Inject(object target);
}
