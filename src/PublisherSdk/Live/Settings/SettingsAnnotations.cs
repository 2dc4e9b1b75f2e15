/*
 * Attributes for the fields of settings, which can be put on nothing else, because each one
 * inherits the base type's usage. Their values come in through the constructor and have no setter,
 * so they are fixed where the field is declared. As usage does not allow repeats, a field takes
 * one attribute of a kind, but different kinds can be combined on it.
 */
namespace Zarnok;

// How an editor of the SDK's settings is to show a field. They only carry their values.

[AttributeUsage(AttributeTargets.Field)]
public abstract class SettingsAnnotationAttribute : Attribute;

public sealed class CustomLabelAttribute(string name) : SettingsAnnotationAttribute
{
    public string Name { get; } = name;
}

public sealed class CustomLabelAndValueAttribute(string name, bool separator = false) : SettingsAnnotationAttribute
{
    public string Name { get; } = name;
    public bool Separator { get; } = separator;
}

public sealed class ExplanationTextAttribute(string text) : SettingsAnnotationAttribute
{
    public string Text { get; } = text;
}

public sealed class LargeHeaderAttribute(string subHeader, string header) : SettingsAnnotationAttribute
{
    public string subHeader { get; } = subHeader;
    public string header { get; } = header;
}

public sealed class SubHeaderAttribute(string header) : SettingsAnnotationAttribute
{
    public string header { get; } = header;
}

public sealed class WarningMessageAttribute(string message) : SettingsAnnotationAttribute
{
    public string message { get; } = message;
}

public sealed class ReadOnlyAttribute : SettingsAnnotationAttribute;

public sealed class SeparatorAttribute : SettingsAnnotationAttribute;

public class SpacerAttribute(float size) : SettingsAnnotationAttribute
{
    public float Size { get; } = size;
}

/// <summary>
/// Hands its constant to the base constructor, so Size reads 20 and code that looks for
/// SpacerAttribute finds this one too.
/// </summary>
public sealed class MediumSpacerAttribute() : SpacerAttribute(SIZE)
{
    public const float SIZE = 20;
}
