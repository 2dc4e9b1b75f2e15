using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Scenes;

/// <summary>A loaded scene. Its objects, and those instantiated through its container without a parent, lie under its root.</summary>
public sealed class Scene(string name, SceneObject root, Container container)
{
    public string Name => name;
    public SceneObject Root => root;
    public Container Container => container;
}
