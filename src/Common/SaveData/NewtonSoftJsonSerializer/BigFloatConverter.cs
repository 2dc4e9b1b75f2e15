/*
 * Turns a BigFloat into a JSON object of two members and back. Reading walks the object's tokens,
 * so the members may come in either order, and hands the exponent to BigIntegerJsonConverter.Read,
 * which sets the rules for its text.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Brimvale.Common.Data;

/// <summary>Writes a big number as its mantissa and exponent: <c>{"m":1.5,"n":"12"}</c>.</summary>
public sealed class BigFloatConverter : JsonConverter
{
    public override bool CanConvert(Type type) => type == typeof(BigFloat) || type == typeof(BigFloat?);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var number = (BigFloat)value!;
        writer.WriteStartObject();
        writer.WritePropertyName("m");
        writer.WriteValue(number.m);
        writer.WritePropertyName("n");
        writer.WriteValue(number.n.ToString(CultureInfo.InvariantCulture));
        writer.WriteEndObject();
    }

    public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        // Null is allowed only where the target is nullable; for a plain BigFloat it falls through
        // to the exception below.
        if (reader.TokenType == JsonToken.Null && type == typeof(BigFloat?)) return null;
        if (reader.TokenType != JsonToken.StartObject) throw new JsonSerializationException($"Expected a BigFloat at '{reader.Path}'.");
        var mantissa = 0f;
        var exponent = BigInteger.Zero;
        while (reader.Read())
        {
            // A member that did not occur keeps its zero, so {"m":2} gives new BigFloat(2, 0).
            if (reader.TokenType == JsonToken.EndObject) return new BigFloat(mantissa, exponent);
            var name = reader.Value as string;
            if (!reader.Read()) break;
            if (name == "m") mantissa = ReadMantissa(reader);
            else if (name == "n") exponent = BigIntegerJsonConverter.Read(reader);
            else reader.Skip();
        }
        throw new JsonSerializationException("Unexpected end when reading BigFloat.");
    }

    /// <summary>
    /// Json.NET hands over a long for 3 and a double for 1.5. A number beyond float's range, such
    /// as 1e39, would become infinity and is refused, as is text.
    /// </summary>
    static float ReadMantissa(JsonReader reader) => reader.Value switch
    {
        long whole => whole,
        double real when float.IsFinite((float)real) => (float)real,
        _ => throw new JsonSerializationException($"Expected a number at '{reader.Path}'."),
    };
}
