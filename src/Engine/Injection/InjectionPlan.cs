using System.Collections.Concurrent;
using System.Reflection;

namespace Brimvale.Engine.Injection;

/// <summary>Where a class takes its services: its constructor, every <c>Construct</c> and every private <c>Initialize</c>.</summary>
sealed class InjectionPlan
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // Facts about types never change, so all worlds may share them.
    static readonly ConcurrentDictionary<Type, InjectionPlan> Plans = new();

    InjectionPlan(Type type)
    {
        var constructor = type.IsAbstract ? null : type.GetConstructors(Declared).MaxBy(c => (c.IsPublic, c.GetParameters().Length));
        Constructor = constructor == null ? null : ConstructorInvoker.Create(constructor);
        ConstructorParameters = constructor?.GetParameters() ?? [];
        Methods = [.. InjectionMethods(type).Select(method => (MethodInvoker.Create(method), method.GetParameters()))];
    }

    public ConstructorInvoker? Constructor { get; }
    public ParameterInfo[] ConstructorParameters { get; }

    /// <summary>The injection methods, those of base classes first.</summary>
    public (MethodInvoker Invoker, ParameterInfo[] Parameters)[] Methods { get; }

    public static InjectionPlan For(Type type) => Plans.GetOrAdd(type, static t => new InjectionPlan(t));

    static IEnumerable<MethodInfo> InjectionMethods(Type? type) =>
        type == null ? [] : InjectionMethods(type.BaseType).Concat(type.GetMethods(Declared).Where(IsInjectionMethod));

    static bool IsInjectionMethod(MethodInfo method) => method.Name switch
    {
        // An override is reached through the method that it overrides.
        "Construct" => method.GetBaseDefinition().DeclaringType == method.DeclaringType,
        "Initialize" => method.IsPrivate && method.GetParameters().Length > 0,
        _ => false,
    };
}
