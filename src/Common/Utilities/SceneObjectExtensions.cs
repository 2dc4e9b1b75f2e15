namespace Brimvale.Common.Utilities;

public static class SceneObjectExtensions
{
    /// <summary>At the end of the frame, the last child first.</summary>
    public static void DestroyAllChildren(this SceneObject parent)
    {
        foreach (var child in parent.Children.Reverse().ToArray()) child.Destroy();
    }

    public static void DestroyAllChildrenImmediate(this SceneObject parent)
    {
        foreach (var child in parent.Children.Reverse().ToArray()) child.DestroyNow();
    }

    /// <summary>Destroys every active object at or below this one that carries such a component.</summary>
    public static void DestroyAllChildrenOfType<T>(this SceneObject root) where T : Component
    {
        foreach (var component in root.GetComponentsInChildren<T>()) component.Object.Destroy();
    }

    public static string SafeName(this SceneObject? sceneObject) => sceneObject is { IsDestroyed: false } ? sceneObject.Name : "NULL";
}
