/*
 * Builds live objects from templates and gives them the services of one container. The first
 * Instantiate does the work in a fixed order: create inactive, fill, inject, prepare, activate,
 * start what the injection opened. The generic overloads call it and then pick the wanted part
 * from the result.
 */
using System.Numerics;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;

namespace Brimvale.Engine.Templates;

sealed class Instantiator(Container container) : IInstantiator
{
    public T Create<T>(params object?[] arguments) => container.Create<T>(arguments);

    public SceneObject Instantiate(Template template, SceneObject? parent = null, Action<SceneObject>? prepare = null, bool activate = true)
    {
        ArgumentNullException.ThrowIfNull(template);
        // The first use may compile the template, so its mistakes surface before any object
        // exists.
        var blueprint = template.Blueprint;
        parent ??= container.TryResolve<Scene>()?.Root;
        var root = (parent?.World ?? container.Resolve<World>()).CreateObject(blueprint.Name, parent, active: false);
        try
        {
            blueprint.Fill(root, container);
            var opened = TreeInjector.Inject(root, container);
            prepare?.Invoke(root);
            // Activation waits until fields, services and the caller's preparation are in place. A
            // blueprint marked inactive stays so whatever the caller asks.
            root.SetActive(activate && blueprint.IsActive);
            opened?.ForEach(nested => nested.Start());
            return root;
        }
        catch
        {
            // A failure in any step, prepare and the nested starts included, removes the half-made
            // tree.
            root.DestroyNow();
            throw;
        }
    }

    public T Instantiate<T>(Template template, SceneObject? parent = null) where T : class =>
        Part<T>(Instantiate(template, parent), template);

    public T Instantiate<T>(Template<T> template, SceneObject? parent = null) where T : class => Instantiate<T>((Template)template, parent);

    public T Instantiate<T>(Template template, Vector2 position, SceneObject? parent = null) where T : class =>
        Part<T>(Instantiate(template, parent, instance => instance.Transform.Position = position), template);

    public T Instantiate<T>(Template<T> template, Vector2 position, SceneObject? parent = null) where T : class =>
        Instantiate<T>((Template)template, position, parent);

    public T AddComponent<T>(SceneObject target) where T : Component, new()
    {
        var component = new T();
        // Injected before it is attached, so the target never receives a component without its
        // services.
        container.Inject(component);
        return target.AddComponent(component);
    }

    public void Inject(object target) => container.Inject(target);

    static T Part<T>(SceneObject instance, Template template) where T : class
    {
        // Inactive children count too, since the blueprint may leave the instance inactive.
        if ((instance as T ?? instance.GetComponentInChildren<T>(includeInactive: true)) is { } part) return part;
        instance.DestroyNow();
        throw template.Blueprint.Place.Error($"the template has no {typeof(T).ReadableName()}");
    }
}
