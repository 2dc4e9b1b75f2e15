namespace Brimvale.Engine;

/// <summary>Written in a template, this component makes an object of its own instead of joining the enclosing one.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ElementAttribute : Attribute;
