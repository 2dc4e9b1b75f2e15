/*
 * Stores a BigInteger as culture-independent decimal text. Both reading paths, this converter's
 * own and BigFloatConverter's exponent, end in the static Read.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Brimvale.Common.Data;

/// <summary>Writes whole numbers of any size as strings, which no JSON reader rounds.</summary>
public sealed class BigIntegerJsonConverter : JsonConverter<BigInteger>
{
    public override void WriteJson(JsonWriter writer, BigInteger value, JsonSerializer serializer) =>
        writer.WriteValue(value.ToString(CultureInfo.InvariantCulture));

    public override BigInteger ReadJson(JsonReader reader, Type type, BigInteger existing, bool hasExisting, JsonSerializer serializer) =>
        Read(reader);

    /// <summary>
    /// Takes a sign and surrounding spaces, but no decimal point, exponent or thousands separator.
    /// A bare 12 without quotes arrives as a long, not a string, and throws.
    /// </summary>
    internal static BigInteger Read(JsonReader reader) =>
        reader.Value is string text && BigInteger.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new JsonSerializationException($"Expected a whole number in a string at '{reader.Path}'.");
}
