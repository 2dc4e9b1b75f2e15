/*
 * Turns a requested type into an object. Find walks from this container up through its parents,
 * Choose picks one binding, and InstanceOf returns that binding's kept object or makes it through
 * Build or the binding's method. Building recurses, because Values calls Find again for
 * constructor and method parameters. The list _underConstruction works as a stack shared by the
 * tree: what is pushed must be popped even on failure, since objects queued for injection wait
 * until it is empty.
 */
using System.Collections;
using System.Reflection;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Injection;

public sealed partial class Container
{
    /// <summary>
    /// Objects of plain bindings by class, so that two contracts bound separately to the same class
    /// in this container get one object.
    /// </summary>
    readonly Dictionary<Type, object> _singles = [];

    // Shared by a whole tree of containers: the chain of classes being built, for finding circles and for error messages.
    readonly List<(Type Type, Binding? Binding)> _underConstruction;
    IInstantiator? _instantiator;
    bool _isInstalled;
    /// <summary>
    /// Injecting a waiting object ends in InjectAwaiting again; this flag keeps that call from
    /// starting a second drain inside the first.
    /// </summary>
    bool _isInjectingAwaiting;

    public T Resolve<T>() where T : notnull => (T)Resolve(typeof(T));

    /// <summary>
    /// With no consumer, bindings restricted by OnlyFor do not serve, so a contract that has only
    /// those counts as missing here.
    /// </summary>
    public object Resolve(Type contract) => Find(contract, consumer: null) ?? throw Missing(contract);

    /// <summary>
    /// Null means that nothing was found; an ambiguous binding or a failing constructor still
    /// throws.
    /// </summary>
    public T? TryResolve<T>() where T : class => (T?)Find(typeof(T), consumer: null);

    /// <summary>Every binding of the contract in the order of binding, those of parents first.</summary>
    public List<T> ResolveAll<T>() => (List<T>)FindAll(typeof(T), consumer: null);

    /// <summary>Makes an object that needs no binding; the arguments go to the parameters of their type, the rest is resolved.</summary>
    public T Create<T>(params object?[] arguments) => (T)Create(typeof(T), arguments);

    /// <summary>
    /// Without a binding the result is neither kept nor owned by this container, and Enter does not
    /// check it for circles.
    /// </summary>
    public object Create(Type type, params object?[] arguments) => Build(type, Argument.OfAll(arguments), binding: null);

    /// <summary>Calls the injection methods of an object that was made elsewhere.</summary>
    public void Inject(object target, params object?[] arguments)
    {
        var plan = InjectionPlan.For(target.GetType());
        if (plan.Methods.Length == 0) return;
        if (target is Component component) component.IsInjected = true;
        // The entry has no binding, but it makes the stack non-empty, so builds nested in this
        // injection leave the queue alone until it is over.
        _underConstruction.Add((target.GetType(), null));
        try
        {
            CallInjectionMethods(target, plan, [.. Argument.OfAll(arguments)]);
        }
        finally
        {
            _underConstruction.RemoveAt(_underConstruction.Count - 1);
        }
        InjectAwaiting();
    }

    /// <summary>
    /// Injects an object as soon as that cannot close a circle: at once if it takes only lazy services, otherwise when the container has
    /// started and is not in the middle of building something.
    /// </summary>
    public void InjectWhenReady(object target)
    {
        // An object without injection methods passes this test too, and Inject then returns at
        // once.
        if (InjectionPlan.For(target.GetType()).Methods.All(method => method.Parameters.All(p => IsLazy(p.ParameterType))))
        {
            Inject(target);
            return;
        }
        _host._awaitingInjection.Enqueue(target);
        InjectAwaiting();
    }

    /// <summary>Keeps waiting objects waiting until disposed, so that no service sees a definition that is only half filled.</summary>
    internal InjectionHold HoldInjections()
    {
        // A placeholder step is enough, because InjectAwaiting does nothing while the stack holds
        // anything. Dispose pops the last step, so holds and builds must end in the reverse order
        // of their start.
        _underConstruction.Add((typeof(InjectionHold), null));
        return new InjectionHold(this);
    }

    internal object Build(Type type, Argument[] arguments, Binding? binding)
    {
        var plan = InjectionPlan.For(type);
        if (plan.Constructor == null) throw Failure($"{type.ReadableName()} is abstract; bind it to a class with To<>()");
        object instance;
        // Stays outside the try: when Enter throws it has pushed nothing, and the finally would
        // pop somebody else's step.
        Enter(type, binding);
        try
        {
            // A copy, because Values removes each argument it uses, while a transient binding
            // needs its own array again for the next object.
            List<Argument> unused = [.. arguments];
            instance = plan.Constructor.Invoke(Values(plan.ConstructorParameters, type, unused).AsSpan());

            // Known before its methods are injected, so two services may take each other through Construct.
            if (binding is { IsTransient: false }) Keep(binding, instance);
            CallInjectionMethods(instance, plan, unused);
            // Checked only after the injection methods, since an argument that the constructor did
            // not take may belong to one of them.
            if (unused.Count > 0) throw Failure($"No parameter takes the argument of type {unused[0].Type?.ReadableName() ?? "null"}");
        }
        finally
        {
            _underConstruction.RemoveAt(_underConstruction.Count - 1);
        }
        // Must follow the pop. Only the outermost build finds the stack empty and drains the
        // queues; nested ones return without effect.
        InjectAwaiting();
        return instance;
    }

    void InjectAwaiting()
    {
        if (_underConstruction.Count > 0) return;
        for (var container = this; container != null; container = container.Parent)
        {
            // A container that has not started is passed over, but its parents still get their
            // turn.
            if (!container.IsStarted || container._isInjectingAwaiting) continue;
            container._isInjectingAwaiting = true;
            try
            {
                while (container._awaitingInjection.TryDequeue(out var target)) container.Inject(target);
            }
            finally
            {
                container._isInjectingAwaiting = false;
            }
        }
    }

    void CallInjectionMethods(object target, InjectionPlan plan, List<Argument> unused)
    {
        foreach (var (invoker, parameters) in plan.Methods) invoker.Invoke(target, Values(parameters, target.GetType(), unused).AsSpan());
    }

    /// <summary>
    /// Arguments win over bindings, and each is used once, by the first parameter it fits. With 5
    /// and "x" for (string name, int size), name skips 5 and takes "x", then size takes 5.
    /// </summary>
    object?[] Values(ParameterInfo[] parameters, Type consumer, List<Argument> unused)
    {
        var values = new object?[parameters.Length];
        for (var i = 0; i < values.Length; i++)
        {
            var parameter = parameters[i];
            var given = unused.Count == 0 ? -1 : unused.FindIndex(argument => argument.Fits(parameter.ParameterType));
            if (given >= 0)
            {
                values[i] = unused[given].Value;
                unused.RemoveAt(given);
                continue;
            }
            // The default value counts only when Find returns null. Lists, arrays and Lazy<>
            // parameters never get that far: with no bindings a list is just empty.
            values[i] = Find(parameter.ParameterType, consumer)
                ?? (parameter.HasDefaultValue ? parameter.DefaultValue : throw Missing(parameter.ParameterType));
        }
        return values;
    }

    /// <summary>
    /// The nearest container with a fitting binding wins, and that container makes the object, so
    /// its dependencies are looked up from there and not from where the request began. A direct
    /// binding of a Lazy&lt;&gt; or list type goes before the ones put together here.
    /// </summary>
    object? Find(Type contract, Type? consumer)
    {
        if (contract == typeof(Container)) return this;
        if (contract == typeof(IInstantiator)) return _instantiator ??= new Instantiator(this);
        for (var container = this; container != null; container = container.Parent)
        {
            if (container.Choose(contract, consumer) is { } binding) return container.InstanceOf(binding);
        }
        if (IsLazy(contract)) return MakeLazyMethod.MakeGenericMethod(contract.GenericTypeArguments).Invoke(this, [consumer]);
        if (ElementOf(contract) is not { } element) return null;

        var all = FindAll(element, consumer);
        if (!contract.IsArray) return all;
        var array = Array.CreateInstance(element, all.Count);
        all.CopyTo(array, 0);
        return array;
    }

    /// <summary>
    /// Null sends Find on to the parent. Bindings restricted to the consumer push out unrestricted
    /// ones: if one of two is OnlyFor&lt;Shop&gt;, Shop gets that one and others get the second.
    /// Two that remain equal are an error, even if a parent has a single answer.
    /// </summary>
    Binding? Choose(Type contract, Type? consumer)
    {
        var bindings = Local(contract);
        if (bindings.Count == 0) return null;
        if (bindings.Count == 1) return bindings[0].Serves(consumer) ? bindings[0] : null;

        var candidates = bindings.Where(binding => binding.Serves(consumer)).ToList();
        if (candidates.Any(binding => binding.Consumers.Length > 0)) candidates.RemoveAll(binding => binding.Consumers.Length == 0);
        if (candidates.Count <= 1) return candidates.FirstOrDefault();
        var classes = string.Join(", ", candidates.Select(binding => binding.Concrete.ReadableName()));
        throw Failure($"{contract.ReadableName()} is bound more than once ({classes}); ask for a list or remove a binding");
    }

    IList FindAll(Type contract, Type? consumer)
    {
        var all = Parent?.FindAll(contract, consumer) ?? (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(contract))!;
        // ToList finishes the filtering before the first object is made, as making one can run
        // installers and constructors.
        foreach (var binding in Local(contract).Where(binding => binding.Serves(consumer)).ToList()) all.Add(InstanceOf(binding));
        return all;
    }

    object InstanceOf(Binding binding)
    {
        if (binding.Instance != null) return binding.Instance;
        if (binding.InstallSubContainer != null)
        {
            var inner = OpenSubContainer(binding);
            // The owner of the inner binding makes the object, so private bindings are found first
            // and those of the parents after them.
            return inner.Owner.InstanceOf(inner);
        }
        // Storing the shared object in this binding also lets Holds find it here.
        if (binding.IsPlain && _singles.TryGetValue(binding.Concrete, out var shared)) return binding.Instance = shared;
        if (binding.Method == null) return Build(binding.Concrete, binding.Arguments, binding);

        object instance;
        Enter(binding.Concrete, binding);
        try
        {
            instance = binding.Method(this) ?? throw Failure("The binding's method returned null");
        }
        finally
        {
            _underConstruction.RemoveAt(_underConstruction.Count - 1);
        }
        // Unlike in Build, the object is known only after the method has returned, so a service
        // that asks for this binding meanwhile is reported as a circle.
        if (!binding.IsTransient) Keep(binding, instance);
        InjectAwaiting();
        return instance;
    }

    /// <summary>
    /// Not reached by transient objects or by those from FromInstance, so neither is owned here. An
    /// object from a method is left out as well if a parent's binding already holds it, or two
    /// containers would own it.
    /// </summary>
    void Keep(Binding binding, object instance)
    {
        binding.Instance = instance;
        if (binding.IsPlain) _singles[binding.Concrete] = instance;

        // A method may only hand on what another container owns.
        if (binding.Method == null || Parent?.Holds(instance) != true) _lifetime.Own(instance);
    }

    bool Holds(object instance) =>
        _byContract.Values.Any(bindings => bindings.Any(binding => binding.Instance == instance)) || Parent?.Holds(instance) == true;

    /// <summary>
    /// Runs the installer on first use and remembers the binding that answers for the outer one: a
    /// binding of the class itself, else an unstarted one whose class is assignable to it, else a
    /// new one for the class. Only that last one receives the outer binding's arguments.
    /// </summary>
    Binding OpenSubContainer(Binding binding)
    {
        if (binding.InSubContainer != null) return binding.InSubContainer;
        var sub = new Container(this, isSubContainer: true);
        binding.InstallSubContainer!(sub);

        var inner = sub.Choose(binding.Concrete, null)
            ?? sub._unstarted.FirstOrDefault(candidate => candidate.Concrete.IsAssignableTo(binding.Concrete))
            ?? sub.Add(new Binding(sub, binding.Concrete, [binding.Concrete]) { Arguments = binding.Arguments });
        sub._isInstalled = true;
        return binding.InSubContainer = inner;
    }

    void Enter(Type type, Binding? binding)
    {
        // Compares the binding as well as the class, so one class under two bindings is no circle.
        // With Menu, A, B on the stack, entering A again reports A -> B -> A; Menu only led there
        // and is skipped.
        if (binding != null && _underConstruction.Contains((type, binding)))
        {
            var circle = _underConstruction.SkipWhile(step => step.Binding != binding).Select(step => step.Type).Append(type);
            throw new InjectionException(
                $"Circular dependency: {string.Join(" -> ", circle.Select(TypeNames.ReadableName))}. Let one of them take a Lazy<>.");
        }
        _underConstruction.Add((type, binding));
    }

    /// <summary>
    /// Found by reflection because the service type is known only at run time; Find closes the
    /// method over it.
    /// </summary>
    static MethodInfo MakeLazyMethod => typeof(Container).GetMethod(nameof(MakeLazy), BindingFlags.Instance | BindingFlags.NonPublic)!;

    // A failure is not remembered: the service may be bound by the next try.
    Lazy<T> MakeLazy<T>(Type? consumer) =>
        new(() => (T)(Find(typeof(T), consumer) ?? throw Missing(typeof(T))), LazyThreadSafetyMode.PublicationOnly);

    static bool IsLazy(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Lazy<>);

    /// <summary>
    /// The element type if a List&lt;&gt; of it could be handed over: IReadOnlyList&lt;Foo&gt;
    /// gives Foo, while Lazy&lt;Foo&gt; and Dictionary&lt;,&gt; give null.
    /// </summary>
    static Type? ElementOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        return type.GenericTypeArguments is [var element] && type.IsAssignableFrom(typeof(List<>).MakeGenericType(element))
            ? element
            : null;
    }

    InjectionException Missing(Type contract) => Failure($"Nothing is bound to {contract.ReadableName()}");

    InjectionException Failure(string cause) => new(_underConstruction.Count == 0
        ? $"{cause}."
        : $"{cause} (while building {string.Join(" -> ", _underConstruction.Select(step => step.Type.ReadableName()))}).");

    internal readonly struct InjectionHold(Container container) : IDisposable
    {
        public void Dispose()
        {
            container._underConstruction.RemoveAt(container._underConstruction.Count - 1);
            // Only after the pop can the objects that waited during the hold be injected, and only
            // if no outer step remains.
            container.InjectAwaiting();
        }
    }
}
