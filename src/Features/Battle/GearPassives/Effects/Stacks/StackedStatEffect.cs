namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Stat changes that run out. Each firing adds a stack, whose note in the hero's stats says how long it has left.</summary>
public abstract class StackedStatEffect : SGearPassiveEffectBase
{
    int _stackSeq;

    /// <summary>The sources of the live stacks; the one that was counted down last comes last.</summary>
    protected IReadOnlyList<string> Stacks => Stats.NotesOf(StackPrefix);

    string StackPrefix => field ??= SourceId + "#";

    /// <summary>A duration below one ends at the first count.</summary>
    protected void AddStack(int duration, List<SerializableMetaStatModifier> changes)
    {
        if (changes.Count == 0) return;

        // A resumed battle brings stacks whose numbers are taken.
        string stack;
        do stack = StackPrefix + ++_stackSeq;
        while (Stats.Recall(stack) > 0);

        changes.ForEach(change => ApplyChange(change, stack));
        Stats.Note(stack, Math.Max(duration, 1));
        ShowCue();
    }

    protected void CountDown(string stack)
    {
        var left = Stats.Recall(stack) - 1;
        if (left > 0) Stats.Note(stack, left);
        else Stats.Forget(source => source == stack);
    }

    protected void CountDownAll()
    {
        foreach (var stack in Stacks) CountDown(stack);
    }
}
