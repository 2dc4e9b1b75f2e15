namespace Brimvale.Engine.Injection;

/// <summary>One answer of a container: the contracts it serves and how its object comes about.</summary>
public class Binding
{
    internal Binding(Container owner, Type concrete, Type[] contracts)
    {
        Owner = owner;
        Concrete = concrete;
        Contracts = contracts;
    }

    internal Container Owner { get; }
    internal Type Concrete { get; set; }
    internal Type[] Contracts { get; set; }
    internal Func<Container, object>? Method { get; set; }
    internal Action<Container>? InstallSubContainer { get; set; }
    internal Binding? InSubContainer { get; set; }
    internal Argument[] Arguments { get; set; } = [];
    internal Type[] Consumers { get; set; } = [];
    internal object? Instance { get; set; }
    internal bool IsTransient { get; set; }
    internal bool IsEager { get; set; }

    /// <summary>Whether the class and nothing else decides what is made, so that bindings of that class can share one object.</summary>
    internal bool IsPlain => Method == null && InstallSubContainer == null && Arguments.Length == 0 && !IsTransient;

    internal bool Serves(Type? consumer) => Consumers.Length == 0 || Consumers.Any(allowed => allowed.IsAssignableFrom(consumer));
}

/// <summary>A binding while its installer describes it.</summary>
public sealed class Binding<T> : Binding where T : notnull
{
    internal Binding(Container owner, Type[] contracts) : base(owner, typeof(T), contracts)
    {
    }

    public Binding<T> To<TConcrete>() where TConcrete : T => With(() => Concrete = typeof(TConcrete));

    /// <summary>One object for everybody, which is also what a binding is when nothing is said.</summary>
    public Binding<T> AsSingle() => With(() => IsTransient = false);

    /// <summary>A new object for every consumer; it gets no callbacks and is not disposed.</summary>
    public Binding<T> AsTransient() => With(() => IsTransient = true);

    /// <summary>Created when the container starts instead of on first use.</summary>
    public Binding<T> Eager() => With(() => IsEager = true);

    /// <summary>An object that somebody else made, injects and disposes.</summary>
    public Binding<T> FromInstance(T instance)
    {
        Instance = instance ?? throw new InjectionException($"The instance bound to {typeof(T).ReadableName()} is null.");
        Concrete = instance.GetType();
        return this;
    }

    public Binding<T> FromMethod(Func<Container, T> create) => With(() => Method = container => create(container));

    /// <summary>Made in a private container, whose other bindings (repository, configuration) nobody else sees.</summary>
    public Binding<T> FromSubContainer(Action<Container> install) => With(() => InstallSubContainer = install);

    /// <summary>Values for constructor parameters, matched by type, that win over the container's bindings.</summary>
    public Binding<T> WithArguments(params object[] arguments) => With(() => Arguments = Argument.OfAll(arguments));

    /// <summary>Visible only to this consumer class, for which it wins over unrestricted bindings; may be said several times.</summary>
    public Binding<T> OnlyFor<TConsumer>() => With(() => Consumers = [.. Consumers, typeof(TConsumer)]);

    /// <summary>Dropped when this container or a parent already serves one of the contracts.</summary>
    public Binding<T> IfNotBound() => With(() => Owner.DropIfBoundBefore(this));

    Binding<T> With(Action change)
    {
        change();
        return this;
    }
}
