/*
 * Pairs one JSON token with its file and a name, so that a typed read gives a value or throws a
 * ContentException with the line. Load passes the file's text to Parse, which wraps the root;
 * readers then go down through the indexer, Find, Items or Members, each wrapping a child with the
 * same file. Types are checked only when a value is read, not in Parse.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brimvale.Engine.Animation;

/// <summary>A value in a hand-written JSON file. It knows where it stands, so every complaint names file, line and word.</summary>
readonly struct JsonSource(string file, JToken token, string name)
{
    public string Name => name;
    public bool IsList => token is JArray;
    public bool IsText => token.Type == JTokenType.String;
    public bool IsNumber => token.Type is JTokenType.Integer or JTokenType.Float;

    public float Number => IsNumber ? (float)token : throw Error($"'{name}' must be a number");
    public float Positive => Number > 0 ? Number : throw Error($"'{name}' must be greater than 0");
    public float NotNegative => Number >= 0 ? Number : throw Error($"'{name}' must not be negative");
    /// <summary>
    /// Goes by the token's type, so 3.0 is refused although it is whole; -1 is refused by
    /// NotNegative.
    /// </summary>
    public int Count => token.Type == JTokenType.Integer ? (int)NotNegative : throw Error($"'{name}' must be a whole number");
    public bool Flag => token.Type == JTokenType.Boolean ? (bool)token : throw Error($"'{name}' must be true or false");
    public string Text => IsText ? (string)token! : throw Error($"'{name}' must be a text");

    public Vector2 Pair
    {
        get
        {
            var numbers = Numbers(2);
            return new Vector2(numbers[0], numbers[1]);
        }
    }

    public Color Color
    {
        get
        {
            var text = Text;
            // Checked before Color.Parse so that a bad text is reported with its line; nine
            // characters are '#' and eight digits.
            var valid = text.Length is 7 or 9 && text[0] == '#' && text.Skip(1).All(char.IsAsciiHexDigit);
            return valid ? Color.Parse(text) : throw Error($"'{text}' is no colour; write #RRGGBB");
        }
    }

    public JsonSource[] Items
    {
        get
        {
            // A lambda in a struct can't capture its constructor parameters, hence the copies.
            // Items have no names of their own and take the list's.
            var (path, owner) = (file, name);
            return token is JArray list
                ? [.. list.Select(item => new JsonSource(path, item, owner))] : throw Error($"'{name}' must be a list");
        }
    }

    public JsonSource[] Members
    {
        get
        {
            var path = file;
            return [.. AsObject().Properties().Select(member => new JsonSource(path, member.Value, member.Name))];
        }
    }

    public JsonSource this[string member] => Find(member) ?? throw Error($"'{name}' lacks '{member}'");

    public static JsonSource Load(ContentFolder content, string relativePath)
    {
        var path = content.PathOf(relativePath);
        var name = content.NameOf(path);
        return File.Exists(path) ? Parse(name, File.ReadAllText(path)) : throw new ContentException(name, 0, "there is no such file");
    }

    public static JsonSource Parse(string file, string json)
    {
        try
        {
            // Without this setting the later of two equal names would silently win.
            var settings = new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };
            return new JsonSource(file, JToken.Parse(json, settings), Path.GetFileNameWithoutExtension(file));
        }
        catch (JsonReaderException error)
        {
            // Cuts off the path and position that the reader appends, since the line is passed
            // separately.
            throw new ContentException(file, Math.Max(1, error.LineNumber), error.Message.Split(" Path '")[0]);
        }
    }

    /// <summary>
    /// Null only if the member is absent; a member written as null is found, and the typed reads
    /// then refuse it.
    /// </summary>
    public JsonSource? Find(string member) => AsObject()[member] is { } value ? new JsonSource(file, value, member) : null;

    public float[] Numbers(int count)
    {
        var items = Items;
        return items.Length == count ? [.. items.Select(item => item.Number)] : throw Error($"'{name}' must hold {count} numbers");
    }

    /// <summary>Refuses members that nothing would read, which are nearly always misspelt.</summary>
    public void AllowOnly(params ReadOnlySpan<string> words)
    {
        // Members throws if this is no object, so that is checked here too.
        foreach (var member in Members)
        {
            if (!words.Contains(member.Name)) throw member.Error($"unknown word '{member.Name}'; known are {string.Join(", ", words)}");
        }
    }

    public ContentException Error(string cause) => new(file, ((IJsonLineInfo)token).LineNumber, cause);

    JObject AsObject() => token as JObject ?? throw Error($"'{name}' must be an object");
}
