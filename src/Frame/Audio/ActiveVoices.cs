using Brimvale.Common.Audio;
using Brimvale.Engine.Audio;

namespace Brimvale.Features.Audio;

/// <summary>The effects that sound now, oldest first, and the rules for who gives way when there are too many.</summary>
public sealed class ActiveVoices(AudioSourcePool pool, AudioDatabase database, AudioSnapshots snapshots)
{
    readonly record struct ActiveVoice(AudioContainer Container, SoundSource Source);

    readonly List<ActiveVoice> _voices = [];

    /// <summary>Whether the sound may begin; another is stopped for it where the rules allow.</summary>
    public bool TryMakeRoom(AudioContainer sound)
    {
        ReleaseFinished();
        if (!TryMakeRoomAmongItsOwn(sound)) return false;
        if (database.GroupVoices.TryGetValue(sound.OutputGroup, out var limit) && !TryMakeRoom(sound, sound.OutputGroup, limit))
            return false;
        return TryMakeRoom(sound, group: null, AudioSourcePool.MaxPoolSize);
    }

    /// <summary>The source on which the sound is to play at once, or null when none is left.</summary>
    public SoundSource? Add(AudioContainer sound)
    {
        if (!pool.TryGet(out var source)) return null;
        _voices.Add(new ActiveVoice(sound, source));
        snapshots.Hold(sound.Snapshot);
        return source;
    }

    public void ReleaseFinished()
    {
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            if (!_voices[i].Source.IsPlaying) Release(i);
        }
    }

    public void StopAll()
    {
        while (_voices.Count > 0) Release(_voices.Count - 1);
    }

    bool TryMakeRoomAmongItsOwn(AudioContainer sound)
    {
        if (sound.AllowOverlap) return true;
        var count = 0;
        var victim = -1;
        for (var i = 0; i < _voices.Count; i++)
        {
            if (!ReferenceEquals(_voices[i].Container, sound)) continue;
            count++;
            // Voices of one sound share their priority, so every mode but this one takes the oldest.
            var byVolume = sound.CullingMode == CullingMode.Quietest;
            if (victim < 0 || (byVolume && _voices[i].Source.Volume < _voices[victim].Source.Volume)) victim = i;
        }
        return count < sound.MaxVoices || (sound.CutPrevious && TryRelease(victim));
    }

    // The oldest of the voices that matter least gives way, and only to one that matters more.
    bool TryMakeRoom(AudioContainer sound, string? group, int limit)
    {
        var count = 0;
        var victim = -1;
        var least = sound.Priority;
        for (var i = 0; i < _voices.Count; i++)
        {
            var other = _voices[i].Container;
            if (group != null && other.OutputGroup != group) continue;
            count++;
            if (other.Priority > least) (victim, least) = (i, other.Priority);
        }
        return count < limit || TryRelease(victim);
    }

    bool TryRelease(int index)
    {
        if (index >= 0) Release(index);
        return index >= 0;
    }

    void Release(int index)
    {
        pool.Release(_voices[index].Source);
        snapshots.Release(_voices[index].Container.Snapshot);
        _voices.RemoveAt(index);
    }
}
