using System.Runtime.ExceptionServices;

namespace Brimvale.Engine.Injection;

/// <summary>
/// Knows which object serves which contract. What it lacks it asks of its parent; a parent never sees a child's bindings.
/// </summary>
public sealed partial class Container : IDisposable
{
    readonly Dictionary<Type, List<Binding>> _byContract = [];
    readonly Queue<Binding> _unstarted = new();
    readonly Queue<object> _awaitingInjection = new();
    readonly List<Container> _children = [];
    readonly Lifetime _lifetime;

    // The container whose start, frames and end this one shares: itself, unless it is a sub-container.
    readonly Container _host;

    public Container() : this(null, isSubContainer: false)
    {
    }

    Container(Container? parent, bool isSubContainer)
    {
        Parent = parent;
        _host = isSubContainer ? parent!._host : this;
        _lifetime = isSubContainer ? parent!._lifetime : new Lifetime();
        _underConstruction = parent?._underConstruction ?? [];
        OnCallbackFailed = parent?.OnCallbackFailed ?? ExceptionDispatchInfo.Throw;
    }

    public Container? Parent { get; }
    public bool IsStarted { get; private set; }
    public bool IsDisposed { get; private set; }

    /// <summary>Hears of failures in frame and dispose callbacks, so that one service doesn't stop the rest; children inherit it.</summary>
    public Action<Exception> OnCallbackFailed { get; set; }

    /// <summary>A container of its own (a scene, a lane), ticked with this one once started and disposed with it at the latest.</summary>
    public Container CreateChild()
    {
        var child = new Container(this, isSubContainer: false);
        _host._children.Add(child);
        return child;
    }

    public Binding<T> Bind<T>() where T : notnull => Add<T>([typeof(T)]);

    /// <summary>Binds a class as itself and as all its interfaces.</summary>
    public Binding<T> BindAll<T>() where T : class => Add<T>([typeof(T), .. typeof(T).GetInterfaces()]);

    /// <summary>Binds a class as all its interfaces, keeping the class itself hidden.</summary>
    public Binding<T> BindInterfaces<T>() where T : class => Add<T>(typeof(T).GetInterfaces());

    public Binding<T> BindInstance<T>(T instance) where T : notnull => Bind<T>().FromInstance(instance);

    /// <summary>Binds a factory whose products are made by this container.</summary>
    public Binding<TFactory> BindFactory<TFactory>() where TFactory : FactoryBase => BindAll<TFactory>();

    /// <summary>Binds a factory that makes <typeparamref name="TProduct"/> in place of the base class or contract that it names.</summary>
    public Binding<TFactory> BindFactory<TFactory, TProduct>() where TFactory : FactoryBase => BindAll<TFactory>().FromMethod(container =>
    {
        var factory = container.Create<TFactory>();
        factory.ConcreteProduct = typeof(TProduct);
        return factory;
    });

    /// <summary>Replaces whatever this container had for the contract; those who already hold the old object keep it.</summary>
    public Binding<T> Rebind<T>() where T : notnull
    {
        foreach (var binding in Local(typeof(T))) binding.Contracts = [.. binding.Contracts.Where(contract => contract != typeof(T))];
        _byContract.Remove(typeof(T));
        return Bind<T>();
    }

    public bool HasBinding<T>() => HasBinding(typeof(T));

    public void Install<TInstaller>() where TInstaller : IInstaller => Create<TInstaller>().InstallInto(this);

    public void Install(IInstaller installer)
    {
        Inject(installer);
        installer.InstallInto(this);
    }

    /// <summary>Creates the eager services and initialises them. Bindings added later are started before the next frame.</summary>
    public void Start()
    {
        CreateEagerServices();
        _lifetime.InitializeNewcomers();
    }

    public void Tick()
    {
        if (!IsStarted || IsDisposed) return;
        if (_unstarted.Count > 0) Start();
        _lifetime.InitializeNewcomers();
        _lifetime.Tick(OnCallbackFailed);
        for (var i = 0; i < _children.Count; i++) _children[i].Tick();
    }

    public void LateTick()
    {
        if (!IsStarted || IsDisposed) return;
        _lifetime.LateTick(OnCallbackFailed);
        for (var i = 0; i < _children.Count; i++) _children[i].LateTick();
        _children.RemoveAll(static child => child.IsDisposed);
    }

    public void Dispose()
    {
        if (IsDisposed || _host != this) return;
        IsDisposed = true;
        for (var i = _children.Count - 1; i >= 0; i--) _children[i].Dispose();
        _lifetime.End(OnCallbackFailed);
    }

    internal void CreateEagerServices()
    {
        if (_host != this) throw new InvalidOperationException("A sub-container starts with the container that holds it.");
        IsStarted = true;
        InjectAwaiting();
        while (_unstarted.TryDequeue(out var binding)) binding.Owner.Start(binding);
    }

    /// <summary>Serves an object that its owner makes on first use, ticks and disposes.</summary>
    internal void BindBorrowed(Type contract, Func<object> get) =>
        Add(new Binding(this, contract, [contract]) { Method = _ => get(), IsTransient = true });

    internal void DropIfBoundBefore(Binding binding)
    {
        bool Taken(Type contract) => Local(contract).Any(other => other != binding) || Parent?.HasBinding(contract) == true;
        static bool IsCallback(Type contract) => contract == typeof(IDisposable) || contract.Namespace == typeof(ITickable).Namespace;

        if (!binding.Contracts.Any(contract => !IsCallback(contract) && Taken(contract))) return;
        foreach (var contract in binding.Contracts) _byContract[contract].Remove(binding);
        binding.Contracts = [];
    }

    bool HasBinding(Type contract) => Local(contract).Count > 0 || Parent?.HasBinding(contract) == true;

    IReadOnlyList<Binding> Local(Type contract) => _byContract.TryGetValue(contract, out var bindings) ? bindings : Array.Empty<Binding>();

    Binding<T> Add<T>(Type[] contracts) where T : notnull => Add(new Binding<T>(this, contracts));

    TBinding Add<TBinding>(TBinding binding) where TBinding : Binding
    {
        foreach (var contract in binding.Contracts)
        {
            if (!_byContract.TryGetValue(contract, out var bindings)) _byContract[contract] = bindings = [];
            bindings.Add(binding);
        }
        _unstarted.Enqueue(binding);
        if (_host != this && _isInstalled) _host._unstarted.Enqueue(binding);
        return binding;
    }

    void Start(Binding binding)
    {
        if (binding.Contracts.Length == 0 || binding.IsTransient) return;
        if (binding.InstallSubContainer != null)
        {
            var inner = OpenSubContainer(binding);
            inner.IsEager |= binding.IsEager;
            while (inner.Owner._unstarted.TryDequeue(out var next)) inner.Owner.Start(next);
        }
        else if (binding.IsEager || Lifetime.WantsCallbacks(binding.Concrete))
        {
            _lifetime.Add(InstanceOf(binding));
        }
    }
}
