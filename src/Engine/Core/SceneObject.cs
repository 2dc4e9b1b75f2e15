namespace Brimvale.Engine;

/// <summary>A node of the world's tree: a name, a place and the components that make it something.</summary>
public sealed class SceneObject
{
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    bool _isBeingDestroyed;

    internal SceneObject(World world, int id, string name, SceneObject? parent, bool active)
    {
        if (parent is { IsDestroyed: true })
            throw new InvalidOperationException($"'{name}' cannot be made under the destroyed '{parent.Name}'.");
        World = world;
        Id = id;
        Name = name;
        Parent = parent;
        Layer = parent?.Layer ?? "";
        Transform = new Transform(this);
        ActiveSelf = active;
        ActiveInHierarchy = active && (parent?.ActiveInHierarchy ?? true);
        Siblings.Add(this);
        parent?.RaiseChildrenChanged();
    }

    /// <summary>A child came, left, changed its place among the others, or was switched on or off.</summary>
    public event Action? ChildrenChanged;

    /// <summary>This object or one above it got another parent.</summary>
    public event Action? AncestryChanged;

    /// <summary>Raised once at destruction, also for an object that was never active.</summary>
    public event Action? Destroyed;

    public World World { get; }

    /// <summary>Unique in its world.</summary>
    public int Id { get; }

    public string Name { get; set; }

    /// <summary>The named layer that physics and input sort objects by; a new object takes its parent's.</summary>
    public string Layer { get; set; }

    public Transform Transform { get; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;
    public IReadOnlyList<Component> Components => _components;
    public bool ActiveSelf { get; private set; }
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>True from the call of <see cref="Destroy"/> on.</summary>
    public bool IsDoomed { get; private set; }

    public bool IsDestroyed { get; private set; }
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among the parent's children; values past either end mean that end.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (!Siblings.Remove(this)) return;
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            Parent?.RaiseChildrenChanged();
        }
    }

    /// <summary>Grows with every change at or below this object that layout must follow.</summary>
    internal int TreeVersion { get; private set; }

    List<SceneObject> Siblings => Parent?._children ?? World.RootList;

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || _isBeingDestroyed) return;
        ActiveSelf = active;
        RefreshActivity();
        Parent?.RaiseChildrenChanged();
    }

    /// <summary>Makes this the last child of another object, or a root.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        if (parent == Parent || _isBeingDestroyed) return;
        if (parent is not null && (parent.IsDestroyed || parent.IsWithin(this)))
            throw new InvalidOperationException($"'{Path}' cannot move under '{parent.Path}'.");
        var (position, rotation, scale) = (Transform.Position, Transform.Rotation, Transform.Scale);
        var former = Parent;
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        Transform.Invalidate();
        if (keepWorldPlace) (Transform.Position, Transform.Rotation, Transform.Scale) = (position, rotation, scale);
        RaiseAncestryChanged();
        RefreshActivity();
        former?.RaiseChildrenChanged();
        parent?.RaiseChildrenChanged();
    }

    /// <summary>Whether this is the other object or lies somewhere under it.</summary>
    public bool IsWithin(SceneObject other) => this == other || (Parent?.IsWithin(other) ?? false);

    /// <summary>The first object of that name below this one, depth first.</summary>
    public SceneObject? FindChild(string name)
    {
        foreach (var child in _children)
        {
            if ((child.Name == name ? child : child.FindChild(name)) is { } found) return found;
        }
        return null;
    }

    public T AddComponent<T>() where T : Component, new() => AddComponent(new T());

    /// <summary>Adds a component whose fields are already set. On an active object its first hooks run at once.</summary>
    public T AddComponent<T>(T component) where T : Component
    {
        component.AttachTo(this);
        _components.Add(component);
        MarkTreeChanged();
        component.Create();
        component.Refresh();
        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match) return match;
        }
        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();
    public List<T> GetComponents<T>() where T : class => [.. _components.OfType<T>()];

    /// <summary>Looks at this object first, then upwards.</summary>
    public T? GetComponentInParent<T>() where T : class => GetComponent<T>() ?? Parent?.GetComponentInParent<T>();

    /// <summary>Looks at this object first, then downwards; children that are switched off count only if asked for.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in _children)
        {
            if ((includeInactive || child.ActiveSelf) && child.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = GetComponents<T>();
        foreach (var child in _children) child.CollectComponents(found, includeInactive);
        return found;
    }

    /// <summary>Destroys the object and all below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDoomed) return;
        IsDoomed = true;
        World.QueueDestruction(this);
    }

    /// <summary>Destroys the object at once. Game code uses <see cref="Destroy"/>: somebody may be walking the tree.</summary>
    public void DestroyNow()
    {
        if (_isBeingDestroyed) return;
        _isBeingDestroyed = IsDoomed = true;
        ActiveSelf = false;
        RefreshActivity();
        for (var i = 0; i < _components.Count; i++) _components[i].Destroy();
        foreach (var child in _children.ToArray()) child.DestroyNow();
        IsDestroyed = true;
        Siblings.Remove(this);
        World.Log.Guard(Destroyed);
        if (Parent is { _isBeingDestroyed: false }) Parent.RaiseChildrenChanged();
    }

    public override string ToString() => Path;

    internal void Remove(Component component)
    {
        component.Destroy();
        _components.Remove(component);
    }

    internal void CollectComponents<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!ActiveSelf && !includeInactive) return;
        foreach (var component in _components)
        {
            if (component is T match) found.Add(match);
        }
        foreach (var child in _children) child.CollectComponents(found, includeInactive);
    }

    /// <summary>Tells whoever lays out this object, or one above it, that something inside has changed.</summary>
    internal void MarkTreeChanged()
    {
        for (var at = this; at != null; at = at.Parent) at.TreeVersion++;
    }

    void RaiseChildrenChanged()
    {
        MarkTreeChanged();
        ChildrenChanged?.Invoke();
    }

    void RaiseAncestryChanged()
    {
        AncestryChanged?.Invoke();
        for (var i = 0; i < _children.Count; i++) _children[i].RaiseAncestryChanged();
    }

    // The whole subtree is created before any of it is enabled, so that OnEnabled can rely on its neighbours.
    void RefreshActivity()
    {
        var affected = World.ScratchLists.TryPop(out var spare) ? spare : [];
        SpreadActivity(affected);
        foreach (var component in affected) component.Create();
        foreach (var component in affected) component.Refresh();
        affected.Clear();
        World.ScratchLists.Push(affected);
    }

    void SpreadActivity(List<Component> affected)
    {
        var active = ActiveSelf && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy) return;
        ActiveInHierarchy = active;
        affected.AddRange(_components);
        foreach (var child in _children) child.SpreadActivity(affected);
    }
}
