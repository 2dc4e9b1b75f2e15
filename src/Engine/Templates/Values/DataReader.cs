/*
 * Parses XML and JSON into the same DataNode tree, with the line of each value kept for error
 * messages. ReadXml loads the whole document and converts it recursively, while ReadJson steps
 * through tokens with Advance and FromJson. Syntax errors of either parser leave as
 * ContentException.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Newtonsoft.Json;

namespace Brimvale.Engine.Templates;

/// <summary>Reads the text of a content file into nodes.</summary>
static class DataReader
{
    public static DataNode ReadXml(string file, string text)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(text), new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
            return FromXml(file, XElement.Load(reader, LoadOptions.SetLineInfo));
        }
        catch (XmlException failure)
        {
            throw new ContentException(file, Math.Max(failure.LineNumber, 1), failure.Message);
        }
    }

    public static DataNode ReadJson(string file, string text)
    {
        // Otherwise the reader would turn text that looks like a date into a DateTime, and the
        // written form would be lost.
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        try
        {
            Advance(file, reader);
            var root = FromJson(file, "", reader);
            while (reader.Read())
            {
                if (reader.TokenType != JsonToken.Comment)
                {
                    throw new ContentException(file, reader.LineNumber, "text follows the last value");
                }
            }
            return root;
        }
        catch (JsonReaderException failure)
        {
            throw new ContentException(file, Math.Max(failure.LineNumber, 1), failure.Message);
        }
    }

    static DataNode FromXml(string file, XElement element)
    {
        static int Line(IXmlLineInfo place) => place.LineNumber;

        var attributes = element.Attributes().Select(a => new DataNode(file, Line(a), a.Name.LocalName, DataKind.Text, a.Value, []));
        // Only the element's own text counts, not that of its children: "<a> x <b>y</b> z </a>"
        // gives "x  z" for a.
        var text = string.Concat(element.Nodes().OfType<XText>().Select(part => part.Value)).Trim();
        DataNode[] children = [.. attributes, .. element.Elements().Select(child => FromXml(file, child))];
        return new DataNode(file, Line(element), element.Name.LocalName, DataKind.Element, text.Length > 0 ? text : null, children);
    }

    /// <summary>
    /// Expects the reader on the first token of a value and leaves it on the last, so the caller
    /// must advance before each call.
    /// </summary>
    static DataNode FromJson(string file, string name, JsonTextReader reader)
    {
        var line = reader.LineNumber;
        List<DataNode> children = [];
        switch (reader.TokenType)
        {
            // Items take the name of their list, so "loot": [1, 2] gives a List node "loot" with
            // two Text nodes "loot".
            case JsonToken.StartArray:
                while (Advance(file, reader) != JsonToken.EndArray) children.Add(FromJson(file, name, reader));
                return new DataNode(file, line, name, DataKind.List, null, children);
            case JsonToken.StartObject:
                HashSet<string> keys = [];
                while (Advance(file, reader) != JsonToken.EndObject)
                {
                    var key = (string)reader.Value!;
                    // Json.NET's text reader lets a repeated key pass, so it is caught here. Case
                    // matters: "size" and "Size" are two keys.
                    if (!keys.Add(key)) throw new ContentException(file, reader.LineNumber, $"'{key}' is written twice");
                    Advance(file, reader);
                    children.Add(FromJson(file, key, reader));
                }
                return new DataNode(file, line, name, DataKind.Record, null, children);
            case JsonToken.Null or JsonToken.Undefined:
                return new DataNode(file, line, name, DataKind.Null, null, []);
            default:
                // Numbers and booleans become text too, independent of the machine's culture: 1.5
                // gives "1.5" and true gives "True".
                return new DataNode(file, line, name, DataKind.Text, Convert.ToString(reader.Value, CultureInfo.InvariantCulture), []);
        }
    }

    /// <summary>
    /// Moves to the next token that is no comment. Running out of input is an error here, so the
    /// loops over arrays and objects can't spin at the end of a truncated file.
    /// </summary>
    static JsonToken Advance(string file, JsonTextReader reader)
    {
        do
        {
            if (!reader.Read()) throw new ContentException(file, Math.Max(reader.LineNumber, 1), "the file ends too early");
        }
        while (reader.TokenType == JsonToken.Comment);
        return reader.TokenType;
    }
}
