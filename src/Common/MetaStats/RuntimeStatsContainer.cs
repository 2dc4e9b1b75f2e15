/*
 * Keeps stats in a list and in an index by identifier, which adding, removing and clearing must
 * change together. Attribute lookups become identifier lookups, and GetStat adds what is missing,
 * so even the indexer can grow the list. Modifier changes are handed to the Stat, which
 * recalculates and raises its own event before OnStatsChanged follows here. A change made directly
 * on a Stat does not reach OnStatsChanged.
 */
using Newtonsoft.Json;

namespace Brimvale.Common.MetaStats;

/// <summary>The stats of one unit. Reading a stat that it lacks creates that stat, at its attribute's default value.</summary>
public sealed class RuntimeStatsContainer
{
    /// <summary>
    /// In order of adding, with duplicates and with stats whose identifier is null, which the index
    /// cannot hold.
    /// </summary>
    readonly List<Stat> _stats = [];

    // Battles look stats up on every hit. Of two stats with one identifier this holds the first.
    readonly Dictionary<string, Stat> _byId = [];

    public RuntimeStatsContainer() { }

    /// <summary>
    /// Newtonsoft pairs the parameter with the Stats property by name, ignoring case, so rename
    /// both together. AddStat rebuilds the index, which is not serialized.
    /// </summary>
    [JsonConstructor]
    public RuntimeStatsContainer(IEnumerable<Stat> stats)
    {
        foreach (var stat in stats) AddStat(stat);
    }

    public event Action? OnStatsChanged;

    public IReadOnlyList<Stat> Stats => _stats;

    /// <summary>The final value of a stat: <c>stats[SA.Attack]</c>.</summary>
    public BigFloat this[StatAttribute attribute] => GetStat(attribute).Value;

    public Stat? GetStatDontCreate(StatAttribute attribute) => GetStatDontCreate(attribute.GetDefinitionId());
    public Stat? GetStatDontCreate(string id) => _byId.TryGetValue(id, out var stat) ? stat : null;
    public Stat GetStat(StatAttribute attribute) => GetStat(attribute.GetDefinitionId(), attribute.DefaultValue);

    /// <summary>
    /// The default counts only on creation. If a string lookup creates a stat at 0, a later lookup
    /// by an attribute whose default is 5 still finds base 0.
    /// </summary>
    public Stat GetStat(string id, float defaultValue = 0)
    {
        if (_byId.TryGetValue(id, out var stat)) return stat;
        stat = new Stat(id, defaultValue);
        AddStat(stat);
        return stat;
    }

    public void AddStat(Stat stat)
    {
        _stats.Add(stat);
        if (stat.Id != null) _byId.TryAdd(stat.Id, stat);
    }

    public void RemoveStat(Stat stat)
    {
        if (!_stats.Remove(stat) || stat.Id == null) return;
        // The entry goes even if it pointed to another stat with this identifier. The search below
        // then puts back the first one left, so removing the second of two leaves the first
        // indexed.
        _byId.Remove(stat.Id);
        if (_stats.Find(other => other.Id == stat.Id) is { } next) _byId[stat.Id] = next;
    }

    /// <summary>Drops every stat without raising anything.</summary>
    public void Clear()
    {
        _stats.Clear();
        _byId.Clear();
    }

    public void AddModifier(Stat stat, StatModifier mod, bool shouldMerge = false)
    {
        stat.AddModifier(mod, shouldMerge);
        OnStatsChanged?.Invoke();
    }

    public void AddModifier(StatAttribute attribute, StatModifier mod, bool shouldMerge = false) =>
        AddModifier(GetStat(attribute), mod, shouldMerge);

    public void AddModifier(string id, StatModifier mod, bool shouldMerge = false) => AddModifier(GetStat(id), mod, shouldMerge);

    public void AddModifier(string id, BigFloat value, StatModType type, bool shouldMerge = false) =>
        AddModifier(GetStat(id), new StatModifier(value, type), shouldMerge);

    public void AddModifier(StatAttribute attribute, BigFloat value, StatModType type, bool shouldMerge = false) =>
        AddModifier(GetStat(attribute), new StatModifier(value, type), shouldMerge);

    public void AddModifier(StatAttribute attribute, BigFloat value, StatModType type, string? source, bool shouldMerge = false) =>
        AddModifier(GetStat(attribute), new StatModifier(value, type, source), shouldMerge);

    public void RemoveModifier(StatAttribute attribute, StatModifier mod) => RemoveModifier(attribute.GetDefinitionId(), mod);

    public void RemoveModifier(string id, StatModifier mod)
    {
        // Removal creates no stat. Once the stat exists the event is raised, even if it did not
        // hold the modifier.
        if (GetStatDontCreate(id) is not { } stat) return;
        stat.RemoveModifier(mod);
        OnStatsChanged?.Invoke();
    }

    /// <summary>
    /// Unlike RemoveModifier, this creates a missing stat, and it raises the event even when
    /// nothing came from the source.
    /// </summary>
    public void RemoveAllModifiersFromSource(StatAttribute attribute, string? source) => RemoveFromSource(GetStat(attribute), source);
    public void RemoveAllModifiersFromSource(string id, string? source) => RemoveFromSource(GetStat(id), source);

    /// <summary>Sets a stat's base value and drops its modifiers.</summary>
    public void SetAttribute(string id, BigFloat value)
    {
        GetStat(id).SetValue(value);
        OnStatsChanged?.Invoke();
    }

    public void SetAttribute(StatAttribute attribute, BigFloat value) => SetAttribute(attribute.GetDefinitionId(), value);

    /// <summary>
    /// Each stat raises its own OnValueChanged here, but OnStatsChanged stays silent.
    /// </summary>
    public void CollapseStatsIntoBaseValues()
    {
        // By index: a listener may read a stat that does not exist yet, which appends it.
        for (var i = 0; i < _stats.Count; i++) _stats[i].CollapseStatModifiersIntoBaseValue();
    }

    void RemoveFromSource(Stat stat, string? source)
    {
        stat.RemoveAllModifiersFromSource(source);
        OnStatsChanged?.Invoke();
    }
}
