namespace Brimvale.Engine;

/// <summary>The enabled components that have one per-frame hook, in the order in which they were enabled.</summary>
sealed class HookList(Action<Component> hook)
{
    // A component that is disabled leaves a stale entry, recognised by its ticket and dropped in the next run.
    readonly List<(Component Component, int Ticket)> _entries = [];

    public void Add(Component component) => _entries.Add((component, component.Ticket));

    public void Run(ILog log)
    {
        var kept = 0;
        var due = _entries.Count;
        for (var i = 0; i < due; i++)
        {
            var entry = _entries[i];
            if (entry.Ticket != entry.Component.Ticket) continue;
            if (kept != i) _entries[kept] = entry;
            kept++;
            if (!entry.Component.HasStarted) continue;
            try
            {
                hook(entry.Component);
            }
            catch (Exception failure)
            {
                log.Error($"[{entry.Component}] {failure}");
            }
        }
        _entries.RemoveRange(kept, due - kept);
    }
}
