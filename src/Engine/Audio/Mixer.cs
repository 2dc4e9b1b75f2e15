namespace Brimvale.Engine.Audio;

/// <summary>All that sounds in one world: sources, their groups and snapshots, in real time.</summary>
public sealed class Mixer
{
    readonly List<MixerGroup> _groups = [];
    readonly List<MixerSnapshot> _snapshots = [];
    readonly List<SoundSource> _playing = [];
    int _lastVoice;

    public Mixer() => Master = Group("master");

    /// <summary>Who listens; without anybody, sources only keep their time.</summary>
    public ISoundOutput? Output { get; set; }

    /// <summary>The group whose level applies to everything.</summary>
    public MixerGroup Master { get; }

    /// <summary>The group of this name, made on first use.</summary>
    public MixerGroup Group(string name)
    {
        foreach (var group in _groups)
        {
            if (group.Name == name) return group;
        }
        _groups.Add(new MixerGroup(name));
        return _groups[^1];
    }

    /// <summary>Makes a snapshot that adds so many decibels to the groups named.</summary>
    public MixerSnapshot AddSnapshot(IReadOnlyDictionary<string, float> decibels)
    {
        _snapshots.Add(new MixerSnapshot(decibels));
        return _snapshots[^1];
    }

    public void Step(float realSeconds)
    {
        foreach (var snapshot in _snapshots) snapshot.Step(realSeconds);
        foreach (var group in _groups)
        {
            var decibels = group.Decibels;
            foreach (var snapshot in _snapshots) decibels += snapshot.DecibelsOf(group);
            group.Gain = decibels == 0 ? 1 : MathF.Pow(10, decibels / 20);
        }
        for (var i = _playing.Count - 1; i >= 0; i--) _playing[i].Step(realSeconds);
    }

    internal int Add(SoundSource source)
    {
        _playing.Add(source);
        return ++_lastVoice;
    }

    internal void Remove(SoundSource source) => _playing.Remove(source);

    internal void StopFollowersOf(SoundSource leader)
    {
        for (var i = _playing.Count - 1; i >= 0; i--)
        {
            if (_playing[i].Leader == leader) _playing[i].StopVoice();
        }
    }
}
