using Brimvale.Engine.Audio;

namespace Brimvale.Features.Audio;

/// <summary>Sets the mixer up as the mix says, and keeps each snapshot entered for as long as some sound asks for it.</summary>
public sealed class AudioSnapshots : IDisposable
{
    sealed record Entry(MixerSnapshot Snapshot, SnapshotConfig Config)
    {
        public int Holders { get; set; }
    }

    readonly Dictionary<string, Entry> _entries = [];

    public AudioSnapshots(Mixer mixer, AudioDatabase database)
    {
        mixer.Master.Decibels = database.MasterDb;
        foreach (var (name, config) in database.Snapshots) _entries[name] = new Entry(mixer.AddSnapshot(config.Decibels), config);
    }

    public void Hold(string name, float? seconds = null)
    {
        if (_entries.TryGetValue(name, out var entry) && ++entry.Holders == 1) entry.Snapshot.Enter(seconds ?? entry.Config.Enter);
    }

    public void Release(string name, float? seconds = null)
    {
        if (_entries.TryGetValue(name, out var entry) && --entry.Holders == 0) entry.Snapshot.Leave(seconds ?? entry.Config.Leave);
    }

    public void Dispose()
    {
        foreach (var entry in _entries.Values) entry.Snapshot.Leave(0);
    }
}
