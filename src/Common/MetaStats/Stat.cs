using Newtonsoft.Json;

namespace Brimvale.Common.MetaStats;

/// <summary>A base value and its modifiers: (base + flats) x (1 + added percents) x each multiplying percent.</summary>
[JsonObject(MemberSerialization.OptIn)]
[method: JsonConstructor]
public sealed class Stat(string? id, BigFloat baseValue)
{
    static readonly BigFloat Hundred = 100;

    [JsonProperty] public readonly string? Id = id;
    [JsonProperty] public BigFloat BaseValue = baseValue;
    [JsonProperty] public readonly List<StatModifier> StatModifiers = [];

    bool _isDirty = true;
    BigFloat _lastBaseValue;
    BigFloat _value;

    public Stat() : this(null, BigFloat.Zero) { }
    public Stat(BigFloat baseValue) : this(null, baseValue) { }

    public event Action<BigFloat>? OnValueChanged;

    public IReadOnlyList<StatModifier> StatModifiersReadonly => StatModifiers;

    /// <summary>The final value. Writing to a stored modifier shows only after the next change made through this stat.</summary>
    public BigFloat Value
    {
        get
        {
            if (!_isDirty && BaseValue == _lastBaseValue) return _value;
            _lastBaseValue = BaseValue;
            _isDirty = false;
            return _value = CalculateFinalValue();
        }
    }

    /// <summary>With <paramref name="shouldMerge"/> it is folded into a stored modifier of the same source and type, if any.</summary>
    public void AddModifier(StatModifier mod, bool shouldMerge = false)
    {
        if (mod.Type == StatModType.ChangeBaseValue) BaseValue = mod.Value;
        else if (!shouldMerge || !TryMerge(mod)) StatModifiers.Add(mod);
        Changed();
    }

    public bool RemoveModifier(StatModifier mod)
    {
        if (!StatModifiers.Remove(mod)) return false;
        Changed();
        return true;
    }

    public void RemoveCollapsibleModifiers()
    {
        StatModifiers.RemoveAll(mod => !mod.IgnoreCollapsing);
        Changed();
    }

    public void RemoveAllModifiers()
    {
        StatModifiers.Clear();
        Changed();
    }

    /// <summary>Sets the base value and drops every modifier.</summary>
    public void SetValue(BigFloat value)
    {
        BaseValue = value;
        RemoveAllModifiers();
    }

    public bool RemoveAllModifiersFromSource(string? source)
    {
        if (!HasModifierWithSource(source)) return false;
        for (var i = StatModifiers.Count - 1; i >= 0; i--)
        {
            if (StatModifiers[i].SourceID == source) StatModifiers.RemoveAt(i);
        }

        Changed();
        return true;
    }

    public bool HasModifierWithSource(string? source) => GetModifiersCountFromSource(source) > 0;

    public int GetModifiersCountFromSource(string? source)
    {
        var count = 0;
        foreach (var mod in StatModifiers)
        {
            if (mod.SourceID == source) count++;
        }

        return count;
    }

    public List<StatModifier> GetModifiersFromSource(string? source) => StatModifiers.FindAll(mod => mod.SourceID == source);

    public BigFloat CalculateFinalValue() => Calculate(collapsibleOnly: false);
    public BigFloat CalculateCollapsedValue() => Calculate(collapsibleOnly: true);

    /// <summary>Folds the collapsible modifiers into the base value; the others stay and apply on top of it.</summary>
    public void CollapseStatModifiersIntoBaseValue()
    {
        BaseValue = CalculateCollapsedValue();
        RemoveCollapsibleModifiers();
    }

    /// <summary>Makes the final value the base value, then drops the collapsible modifiers.</summary>
    public void ApplyModifiersAsBaseValue()
    {
        BaseValue = CalculateFinalValue();
        RemoveCollapsibleModifiers();
    }

    bool TryMerge(StatModifier mod)
    {
        foreach (var stored in StatModifiers)
        {
            if (stored.SourceID != mod.SourceID || stored.Type != mod.Type) continue;
            var compounded = mod.Type == StatModType.PercentMult ? stored.Value * mod.Value / Hundred : BigFloat.Zero;
            stored.Value += mod.Value + compounded;
            stored.IgnoreCollapsing |= mod.IgnoreCollapsing;
            return true;
        }

        return false;
    }

    BigFloat Calculate(bool collapsibleOnly)
    {
        SortModifiers();
        var result = BaseValue;
        var percentSum = BigFloat.Zero;
        for (var i = 0; i < StatModifiers.Count; i++)
        {
            var mod = StatModifiers[i];
            var amount = collapsibleOnly && mod.IgnoreCollapsing ? BigFloat.Zero : mod.Value;
            if (mod.Type == StatModType.Flat) result += amount;
            if (mod.Type is not (StatModType.PercentAdd or StatModType.PercentMult)) continue;

            percentSum += amount;
            var runGoesOn = mod.Type == StatModType.PercentAdd && i + 1 < StatModifiers.Count && StatModifiers[i + 1].Type == mod.Type;
            if (runGoesOn) continue;
            result *= (Hundred + percentSum) / Hundred;
            percentSum = BigFloat.Zero;
        }

        return result;
    }

    // An insertion sort: stable, and a single pass over a list that is almost always in order already.
    void SortModifiers()
    {
        for (var i = 1; i < StatModifiers.Count; i++)
        {
            for (var j = i; j > 0 && StatModifiers[j - 1].Order > StatModifiers[j].Order; j--)
            {
                (StatModifiers[j - 1], StatModifiers[j]) = (StatModifiers[j], StatModifiers[j - 1]);
            }
        }
    }

    void Changed()
    {
        _isDirty = true;
        var value = Value;
        OnValueChanged?.Invoke(value);
    }
}
