/*
 * Turns the text of a node into a source of values, using the type's own rule: strings as they
 * are, enums by name or number, the rest through a static parser method. Compile looks up the
 * parser with ParserFor, which caches its answer by type, and fills the parser's further
 * parameters through Extra. Callers ask CanRead first, since Compile relies on a parser being
 * there. Failures become content errors at the node.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Reads single values from their text.</summary>
static class TextValues
{
    static readonly ConcurrentDictionary<Type, MethodInfo?> Parsers = new();

    public static bool CanRead(Type type) => type == typeof(string) || type.IsEnum || ParserFor(type) != null;

    public static ValueSource Compile(Type type, DataNode node)
    {
        var text = node.Text ?? "";
        if (type == typeof(string)) return _ => text;
        if (type.IsEnum) return Constant(ReadEnum(type, node));

        var parser = ParserFor(type)!;
        // The first parameter takes the text; Extra supplies the others.
        var extras = parser.GetParameters()[1..];
        object? Read(Container? services) => Parse(parser, node, [text, .. extras.Select(parameter => Extra(parameter, services))]);

        // A parser that needs services can run only with a container, so bad text shows up when
        // the value is made, not here.
        if (extras.Any(IsService)) return context => Read(context.Container);
        // Reading once now makes bad text fail at compile time, even where the result is thrown
        // away.
        var value = Read(null);

        // Worlds and instances must not share an object that one of them could change.
        return type.IsValueType ? Constant(value) : _ => Read(null);
    }

    [TextConverter]
    static Vector2 ReadVector(string text) => Numbers(text) switch
    {
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw new FormatException("one or two numbers are expected"),
    };

    [TextConverter]
    static Rect ReadRect(string text) => Numbers(text) is [var x, var y, var width, var height]
        ? new Rect(x, y, width, height)
        : throw new FormatException("x, y, width and height are expected");

    // The standard reading would take "1,5" for fifteen.
    [TextConverter]
    static float ReadFloat(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    [TextConverter]
    static double ReadDouble(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Commas and blanks both part numbers, so "1,5" is two of them and "1, 5" as well.
    /// </summary>
    static float[] Numbers(string text) => Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), ReadFloat);

    static ValueSource Constant(object? value) => _ => value;

    static bool IsService(ParameterInfo parameter) => parameter.ParameterType != typeof(IFormatProvider) && !parameter.HasDefaultValue;

    static object? Extra(ParameterInfo parameter, Container? services)
    {
        if (IsService(parameter)) return services!.Resolve(parameter.ParameterType);
        return parameter.ParameterType == typeof(IFormatProvider) ? CultureInfo.InvariantCulture : parameter.DefaultValue;
    }

    static object? Parse(MethodInfo parser, DataNode node, object?[] arguments)
    {
        try
        {
            // Without this flag a parser's exception would arrive wrapped, and the message below
            // would be that of the wrapper.
            return parser.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
        catch (Exception failure) when (failure is not ContentException)
        {
            throw node.Error($"'{node.Text}' of '{node.Name}' is no {parser.ReturnType.ReadableName()}: {failure.Message}");
        }
    }

    static object ReadEnum(Type type, DataNode node)
    {
        var text = node.Text ?? "";
        var isFlags = type.IsDefined(typeof(FlagsAttribute));
        // Enum.TryParse wants commas between flags: "A | B" becomes "A,B".
        var words = isFlags ? string.Join(',', text.Split([' ', ',', '|'], StringSplitOptions.RemoveEmptyEntries)) : text;
        // The second try ignores case and hyphens, so "ease-in-quad" finds EaseInQuad. A whole
        // number keeps its minus sign.
        var isRead = Enum.TryParse(type, words, out var value)
            || Enum.TryParse(type, int.TryParse(words, out _) ? words : words.Replace("-", ""), ignoreCase: true, out value);
        // TryParse also accepts undefined numbers and joins names at commas; only flags may use
        // that.
        if (isRead && (isFlags || (!text.Contains(',') && Enum.IsDefined(type, value!)))) return value!;
        throw node.Error($"'{text}' of '{node.Name}' is none of {string.Join(", ", Enum.GetNames(type))}");
    }

    /// <summary>
    /// A marked converter goes before the type's own Parse, which is how ReadFloat replaces
    /// float.Parse. Null is cached too, for types without a parser.
    /// </summary>
    static MethodInfo? ParserFor(Type type) => Parsers.GetOrAdd(type, static t => Vocabulary.Converter(t)
        ?? t.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string), typeof(IFormatProvider)])
        ?? t.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]));
}
