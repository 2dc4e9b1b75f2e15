namespace Brimvale.Common.MetaStats;

/// <summary>What a modifier does to a stat; the number is also its default place in the order of application.</summary>
public enum StatModType
{
    /// <summary>Replaces the base value when added and is never stored.</summary>
    ChangeBaseValue = 10,

    Flat = 100,

    /// <summary>Neighbouring ones are summed and multiply once.</summary>
    PercentAdd = 200,

    /// <summary>Each one multiplies by itself.</summary>
    PercentMult = 300,
}
