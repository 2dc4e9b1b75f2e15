using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Brimvale.Engine;

/// <summary>A part of a scene object. Override the hooks that you need; a failure in one is logged and stops nothing else.</summary>
public abstract class Component
{
    static readonly ConcurrentDictionary<Type, EHooks> HooksByType = new();

    EHooks _hooks;
    bool _isEnabled = true;
    bool _wasCreated;
    CancellationTokenSource? _lifetime;
    List<Routine>? _routines;

    [Flags]
    enum EHooks { None = 0, Update = 1, Late = 2, Physics = 4 }

    public SceneObject Object { get; private set; }
    public Transform Transform => Object.Transform;
    public World World => Object.World;

    /// <summary>The component's own switch; it acts only while its object is active too.</summary>
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            if (Object is not null) Refresh();
        }
    }

    /// <summary>True between <see cref="OnEnabled"/> and <see cref="OnDisabled"/>.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Cancelled when the component is destroyed: hand it to waits that must not outlive it.</summary>
    public CancellationToken Lifetime => IsDestroyed ? new CancellationToken(true) : (_lifetime ??= new()).Token;

    protected GameClock Clock => World.Clock;
    protected ILog Log => World.Log;

    internal bool IsInjected { get; set; }
    internal bool HasStarted { get; private set; }
    internal int Ticket { get; private set; }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();
    public T? GetComponentInParent<T>() where T : class => Object.GetComponentInParent<T>();
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class => Object.GetComponentInChildren<T>(includeInactive);
    public List<T> GetComponents<T>() where T : class => Object.GetComponents<T>();
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class =>
        Object.GetComponentsInChildren<T>(includeInactive);

    /// <summary>Runs a routine up to its first wait. It stops when the object is deactivated or the component destroyed.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(World.Scheduler, steps);
        if (IsDestroyed || !Object.ActiveInHierarchy)
        {
            Log.Warning($"[{this}] A routine cannot start on an inactive object.");
            routine.Stop();
            return routine;
        }
        _routines ??= [];
        _routines.RemoveAll(static other => other.IsDone);
        _routines.Add(routine);
        World.Scheduler.Begin(routine);
        return routine;
    }

    public void StopAllRoutines()
    {
        if (_routines is not { Count: > 0 } routines) return;
        _routines = null;
        foreach (var routine in routines) routine.Stop();
    }

    /// <summary>Takes this one component off its object at the end of the frame.</summary>
    public void Remove() => World.QueueDestruction(this);

    public override string ToString() => $"{GetType().Name} on {Object?.Path}";

    /// <summary>Once, when the object is first active; fields and services are already there.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first per-frame hook.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnPhysicsStep() { }
    protected virtual void OnDisabled() { }

    /// <summary>Once, at destruction, if <see cref="OnCreated"/> has run.</summary>
    protected virtual void OnDestroyed() { }

    internal void OnUpdateInternal() => OnUpdate();
    internal void OnLateUpdateInternal() => OnLateUpdate();
    internal void OnPhysicsStepInternal() => OnPhysicsStep();

    internal void AttachTo(SceneObject owner)
    {
        if (Object is not null) throw new InvalidOperationException($"{this} already has an object.");
        Object = owner;
        _hooks = HooksByType.GetOrAdd(GetType(), FindHooks);
    }

    internal void Create()
    {
        if (_wasCreated || IsDestroyed || !Object.ActiveInHierarchy) return;
        _wasCreated = true;
        Call(static self => self.OnCreated());
    }

    /// <summary>Brings the hooks in line with the switches of component and object.</summary>
    internal void Refresh()
    {
        if (!Object.ActiveInHierarchy) StopAllRoutines();
        var shouldAct = _isEnabled && _wasCreated && !IsDestroyed && Object.ActiveInHierarchy;
        if (shouldAct == IsActiveAndEnabled) return;
        IsActiveAndEnabled = shouldAct;
        Ticket++;
        if (!shouldAct)
        {
            Call(static self => self.OnDisabled());
            return;
        }
        if (!HasStarted) World.QueueStart(this);
        if ((_hooks & EHooks.Update) != 0) World.UpdateHooks.Add(this);
        if ((_hooks & EHooks.Late) != 0) World.LateHooks.Add(this);
        if ((_hooks & EHooks.Physics) != 0) World.PhysicsHooks.Add(this);
        Call(static self => self.OnEnabled());
    }

    internal void Start()
    {
        if (HasStarted || !IsActiveAndEnabled) return;
        HasStarted = true;
        Call(static self => self.OnStarted());
    }

    internal void Destroy()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        StopAllRoutines();
        Refresh();
        if (_wasCreated) Call(static self => self.OnDestroyed());
        if (_lifetime is not null) Call(static self => self._lifetime!.Cancel());
    }

    void Call(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception failure)
        {
            Log.Error($"[{this}] {failure}");
        }
    }

    static EHooks FindHooks(Type type)
    {
        return Has(nameof(OnUpdate), EHooks.Update) | Has(nameof(OnLateUpdate), EHooks.Late) | Has(nameof(OnPhysicsStep), EHooks.Physics);

        EHooks Has(string name, EHooks hook) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType == typeof(Component)
                ? EHooks.None
                : hook;
    }
}
