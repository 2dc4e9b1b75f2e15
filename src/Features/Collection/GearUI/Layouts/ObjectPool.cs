/*
 * Hands out widgets and takes them back for reuse, creating a new one when none is waiting. Each
 * widget given out by Spawn has to come back through Despawn before it can be used again.
 */
namespace Brimvale.UI.Gear;

/// <summary>Keeps the widgets that nobody needs just now under a hidden parent.</summary>
public class ObjectPool<T> where T : Component
{
    readonly Func<SceneObject, T> _create;
    readonly SceneObject _inactiveParent;
    readonly HashSet<T> _activeObjects = [];
    readonly Queue<T> _inactiveObjects = [];

    public ObjectPool(Func<SceneObject, T> create, SceneObject inactiveParent)
    {
        (_create, _inactiveParent) = (create, inactiveParent);
        // An inactive parent hides everything under it, so Despawn need not switch off the widget
        // itself.
        inactiveParent.SetActive(false);
    }

    public T Spawn(SceneObject parent)
    {
        if (_inactiveObjects.TryDequeue(out var widget)) widget.Object.SetParent(parent);
        else widget = _create(parent);
        _activeObjects.Add(widget);
        return widget;
    }

    public void Despawn(T widget)
    {
        // Stops a widget from being queued twice, which would later hand the same one to two
        // users.
        if (!_activeObjects.Remove(widget))
        {
            widget.World.Log.Error("Trying to despawn an object that is not active");
            return;
        }

        widget.Object.SetParent(_inactiveParent);
        _inactiveObjects.Enqueue(widget);
    }

    public void Prewarm(int count)
    {
        for (; count > 0; count--) _inactiveObjects.Enqueue(_create(_inactiveParent));
    }
}
