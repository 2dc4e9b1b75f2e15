namespace Brimvale.Engine.Injection;

/// <summary>A value handed to a constructor past the bindings; its type is kept so that a null finds its parameter too.</summary>
readonly record struct Argument(Type? Type, object? Value)
{
    public static Argument Of<T>(T value) => new(value?.GetType() ?? typeof(T), value);

    public static Argument[] OfAll(object?[] values) => Array.ConvertAll(values, value => new Argument(value?.GetType(), value));

    public bool Fits(Type parameter) => Type == null ? !parameter.IsValueType : parameter.IsAssignableFrom(Type);
}
