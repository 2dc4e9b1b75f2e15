using System.Globalization;
using System.Reflection;
using Brimvale.Common.Utilities;

namespace Brimvale.Common.MetaStats;

/// <summary>Every stat attribute of the game under its name, with the values of the stat sheet. It never changes once loaded.</summary>
public sealed partial class StatDefinitionsProvider
{
    public const string SheetPath = "data/stats.csv";
    const string IdPrefix = "SA ";

    static readonly Lazy<StatDefinitionsProvider> Loaded = new(() => new StatDefinitionsProvider(ContentFolder.Locate()));

    readonly List<StatAttribute> _all = [];
    readonly Dictionary<string, StatAttribute> _byName = [];

    public StatDefinitionsProvider(ContentFolder content)
    {
        var slots = FindSlots(this, "").ToList();
        var names = slots.Select(slot => slot.Name).ToHashSet();
        CsvParser.Load(content, SheetPath, row =>
        {
            var name = row["Name"];
            if (!names.Contains(name)) throw new FormatException($"'{name}' is no stat");
            if (_byName.ContainsKey(name)) throw new FormatException($"'{name}' is listed twice");
            return _byName[name] = ReadAttribute(name, row);
        });

        foreach (var (name, owner, field) in slots)
        {
            _all.Add(Find(name) ?? throw new ContentException(content.NameOf(content.PathOf(SheetPath)), 0, $"'{name}' has no row"));
            field.SetValue(owner, _all[^1]);
        }
    }

    /// <summary>The attributes of the game's own sheet, the same for every world; written <c>SA</c> for short.</summary>
    public static StatDefinitionsProvider Shared => Loaded.Value;

    public List<StatAttribute> GetAllStatAttributes() => [.. _all];

    /// <summary>By name ("CritChance", "BossStats.VanishTurns") or by identifier ("SA CritChance").</summary>
    public StatAttribute? Find(string name) =>
        _byName.GetValueOrDefault(name.StartsWith(IdPrefix, StringComparison.Ordinal) ? name[IdPrefix.Length..] : name);

    static StatAttribute ReadAttribute(string name, Dictionary<string, string> row)
    {
        var valueType = Enum.Parse<StatValueType>(row["ValueType"]);
        var defaultValue = float.Parse(row["DefaultValue"], CultureInfo.InvariantCulture);
        return row["Icon"] == ""
            ? new StatAttribute(IdPrefix + name, valueType, defaultValue)
            : new BaseStatAttribute(IdPrefix + name, valueType, defaultValue, $"stat.{name.ToLowerInvariant()}", row["Icon"]);
    }

    // Every public field is an attribute or a group of them.
    static IEnumerable<(string Name, object Owner, FieldInfo Field)> FindSlots(object owner, string prefix) => owner.GetType()
        .GetFields(BindingFlags.Instance | BindingFlags.Public)
        .OrderBy(field => field.MetadataToken)
        .SelectMany(field => field.FieldType == typeof(StatAttribute)
            ? [(prefix + field.Name, owner, field)]
            : FindSlots(field.GetValue(owner)!, $"{prefix}{field.Name}."));
}
