namespace Brimvale.Engine.Injection;

/// <summary>Hands services to the components of a freshly made tree of objects.</summary>
static class TreeInjector
{
    /// <summary>
    /// Returns the nested containers that it opened, which the caller starts once the tree is active; null when there are none.
    /// </summary>
    public static List<Container>? Inject(SceneObject root, Container container)
    {
        List<Container>? opened = null;
        Inject(root, container, ref opened);
        return opened;
    }

    /// <summary>Runs the installers of a tree, except those that belong to a nested container further down.</summary>
    public static void Install(SceneObject root, Container container)
    {
        foreach (var installer in root.GetComponents<IInstaller>()) container.Install(installer);
        foreach (var child in root.Children.Where(child => child.GetComponent<NestedContainer>() == null).ToList())
        {
            Install(child, container);
        }
    }

    static void Inject(SceneObject target, Container container, ref List<Container>? opened)
    {
        if (target.GetComponent<NestedContainer>() is { Container: null } nested)
        {
            container = nested.Container = container.CreateChild();
            target.Destroyed += container.Dispose;
            Install(target, container);
            (opened ??= []).Add(container);
        }

        // What a component instantiates while it is being injected has its services already.
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsInjected) container.Inject(components[i]);
        }
        for (var i = 0; i < target.Children.Count; i++) Inject(target.Children[i], container, ref opened);
    }
}
