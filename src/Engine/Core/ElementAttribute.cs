namespace Brimvale.Engine;

/// <summary>Written in a template, this component makes an object of its own instead of joining the enclosing one.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ElementAttribute(string? word = null) : Attribute
{
    /// <summary>A second name for templates. It wins over a class of that name, so that a game can dress the engine's controls.</summary>
    public string? Word { get; } = word;
}
