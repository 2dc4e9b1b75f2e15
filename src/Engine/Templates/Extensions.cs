namespace Brimvale.Engine.Templates;

/// <summary>
/// Marks a method <c>static T Name(string text)</c>, in a static class or in <c>T</c>, that reads a <c>T</c> from a template or data file.
/// Further parameters are services. A type with a static <c>Parse(string)</c> needs none.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TextConverterAttribute : Attribute;

/// <summary>Marks a method <c>static void Name(SceneObject target, T value)</c> of a static class as an attribute for any object.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ObjectAttributeAttribute(string word) : Attribute
{
    public string Word { get; } = word;
}

/// <summary>An element that builds objects of its own between its attributes and its children.</summary>
public interface IElementBuilder
{
    /// <summary>Returns the object under which the element's children go.</summary>
    SceneObject Build();
}
