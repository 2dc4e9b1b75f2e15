namespace Brimvale.Features.Battle.GearPassives;

/// <summary>
/// The counts of one passive: charges, turns left, times used. A battle saves nothing of a hero but his stats, so they are kept there,
/// as modifiers of a stat that means nothing by itself.
/// </summary>
public static class GearMemory
{
    /// <summary>Zero for what was never noted.</summary>
    public static int Recall(this RuntimeStatsContainer stats, string name)
    {
        foreach (var note in Notes(stats).StatModifiers)
        {
            if (note.SourceID == name) return (int)note.Value;
        }

        return 0;
    }

    /// <summary>A count of zero or less is forgotten; any other becomes the youngest note.</summary>
    public static void Note(this RuntimeStatsContainer stats, string name, int count)
    {
        Notes(stats).RemoveAllModifiersFromSource(name);
        if (count > 0) Notes(stats).AddModifier(new StatModifier(count, StatModType.Flat, name));
    }

    /// <summary>The names of the notes that begin so, oldest first.</summary>
    public static IReadOnlyList<string> NotesOf(this RuntimeStatsContainer stats, string prefix)
    {
        List<string>? names = null;
        foreach (var note in Notes(stats).StatModifiers)
        {
            if (note.SourceID!.StartsWith(prefix, StringComparison.Ordinal)) (names ??= []).Add(note.SourceID);
        }

        return names ?? (IReadOnlyList<string>)[];
    }

    /// <summary>Takes the modifiers of those sources off every stat, and their notes with them.</summary>
    public static void Forget(this RuntimeStatsContainer stats, Func<string, bool> isSource)
    {
        // By index: a listener may read a stat that does not exist yet, which appends it.
        for (var i = 0; i < stats.Stats.Count; i++)
        {
            var stat = stats.Stats[i];
            while (stat.StatModifiers.Find(Matches) is { } modifier) stats.RemoveAllModifiersFromSource(stat.Id!, modifier.SourceID);
        }

        bool Matches(StatModifier modifier) => modifier.SourceID is { } source && isSource(source);
    }

    static Stat Notes(RuntimeStatsContainer stats) => stats.GetStat(SA.GearStats.Memory);
}
