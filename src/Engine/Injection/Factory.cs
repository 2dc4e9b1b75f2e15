/*
 * Turns a call to Create into a build by the container that Construct received, so a product can
 * combine services with values known only to the caller. The arities differ only in how many
 * values they wrap for Make.
 */
namespace Brimvale.Engine.Injection;

/// <summary>Makes objects whose constructors take both services and the values given to <c>Create</c>.</summary>
public abstract class FactoryBase
{
    Container _container;

    internal Type? ConcreteProduct { get; set; }

    /// <summary>
    /// InjectionPlan finds this private method by its name; renamed, it would leave Make without a
    /// container.
    /// </summary>
    void Construct(Container container) => _container = container;

    /// <summary>
    /// A ConcreteProduct set through BindFactory replaces T and must be assignable to it, or the
    /// cast throws.
    /// </summary>
    private protected T Make<T>(params Argument[] arguments) => (T)_container.Build(ConcreteProduct ?? typeof(T), arguments, binding: null);
}

public class Factory<TProduct> : FactoryBase
{
    public virtual TProduct Create() => Make<TProduct>();
}

public class Factory<T1, TProduct> : FactoryBase
{
    public virtual TProduct Create(T1 first) => Make<TProduct>(Argument.Of(first));
}

public class Factory<T1, T2, TProduct> : FactoryBase
{
    public virtual TProduct Create(T1 first, T2 second) => Make<TProduct>(Argument.Of(first), Argument.Of(second));
}

public class Factory<T1, T2, T3, TProduct> : FactoryBase
{
    public virtual TProduct Create(T1 first, T2 second, T3 third) =>
        Make<TProduct>(Argument.Of(first), Argument.Of(second), Argument.Of(third));
}

public class Factory<T1, T2, T3, T4, TProduct> : FactoryBase
{
    public virtual TProduct Create(T1 first, T2 second, T3 third, T4 fourth) =>
        Make<TProduct>(Argument.Of(first), Argument.Of(second), Argument.Of(third), Argument.Of(fourth));
}
