/*
 * Plays one current piece and lets earlier ones fade out beside it. CrossfadeTo moves the current
 * track to the list of left ones, then takes the new piece back from that list or makes a source
 * for it. Each source's own volume does the fading, while the shared leader carries the saved
 * volume times the multipliers. Tick moves the multipliers, completes a pause, starts the next
 * piece and clears away tracks that were left, so fades and pauses depend on its being called.
 */
using Brimvale.Common.Audio;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Audio;

/// <summary>Plays the music, whose volume is the saved one times the pause, the multipliers and the cross-fade.</summary>
public sealed class MusicService(
    IAudioRepository repository,
    AudioDatabase database,
    IAudioConfig config,
    SoundCatalog catalog,
    AudioSnapshots snapshots,
    Mixer mixer,
    GameClock clock,
    ILog log) : IMusicService, ITickable, IDisposable
{
    const float PauseSeconds = 0.5f;
    const float MultiplierChangePerSecond = 1;

    // Fight and board take turns every few seconds. If they began anew each time, only their first bars would ever be heard.
    const double SecondsRemembered = 120;

    sealed record Track(MusicContainer Music, SoundSource Source, double LeftAt);

    readonly List<MusicVolumeMultiplier> _multipliers = [];

    // Carries the volume that all tracks share; their own is the cross-fade.
    readonly SoundSource _level = new(mixer);
    readonly List<Track> _left = [];
    /// <summary>
    /// Set together with _source in CrossfadeTo: both are null until the first piece starts, and
    /// neither becomes null again.
    /// </summary>
    MusicContainer? _current;
    SoundSource? _source;
    float _multiplierProduct = 1;
    bool _isPaused;

    public Task PlayMusicAsync(string? id)
    {
        var music = database.GetMusic(id);
        // An empty name means no request and is passed over in silence; only a name that isn't
        // found is logged.
        if (music == null && !string.IsNullOrEmpty(id)) log.Error($"Music Container not found:{id}");
        return PlayMusicAsync(music);
    }

    public Task PlayMusicAsync(MusicContainer? music)
    {
        // Asking for the piece that is playing doesn't restart it, but one that has run out may
        // begin again.
        if (music == null || music.MusicClip == "" || (music == _current && _source!.IsPlaying)) return Task.CompletedTask;
        if (catalog.TryOpen(music.MusicClip) is { } clip) CrossfadeTo(music, clip);
        else log.Error($"[MusicService] Clip failed to load: {music.MusicClip}");
        return Task.CompletedTask;
    }

    public void PauseMusic(bool pause)
    {
        if (_source == null || pause == _isPaused) return;
        _isPaused = pause;
        // The source has to run for its fade to be heard, in either direction; Tick halts it once
        // a pause has brought the volume to 0.
        _source.IsPaused = false;
        _source.FadeTo(pause ? 0 : 1, PauseSeconds);
    }

    public float GetMusicGlobalVolume() => repository.GetMusicVolume();

    public void SetMusicGlobalVolume(float value)
    {
        repository.SetMusicVolume(value);
        ApplyVolume();
    }

    public MusicVolumeMultiplier AddMusicVolumeMultiplier(float volumeMultiplier, bool setVolumeImmediately = false)
    {
        var multiplier = new MusicVolumeMultiplier(volumeMultiplier);
        _multipliers.Add(multiplier);
        // Without this the product glides to its new value in Tick.
        if (setVolumeImmediately) _multiplierProduct = TargetProduct();
        ApplyVolume();
        return multiplier;
    }

    public void RemoveMusicVolumeMultiplier(MusicVolumeMultiplier? multiplier)
    {
        // The volume isn't touched here; it rises or falls over the following ticks.
        if (multiplier != null) _multipliers.Remove(multiplier);
    }

    public void Tick()
    {
        var stride = MultiplierChangePerSecond * clock.RealDeltaTime;
        // Moves by at most the stride and never past the target: from 1 to 0.4 takes 0.6 seconds.
        _multiplierProduct = Math.Clamp(TargetProduct(), _multiplierProduct - stride, _multiplierProduct + stride);
        ApplyVolume();
        // A pause can only be set while there is a source, so it isn't null here.
        if (_isPaused && _source!.Volume == 0) _source.IsPaused = true;
        if (_source is { IsPlaying: false } && _current!.NextMusic != "") PlayMusicAsync(_current.NextMusic).LogFailure();
        // Runs backwards so that removing a track doesn't shift those still to be visited.
        for (var i = _left.Count - 1; i >= 0; i--)
        {
            var (music, source, leftAt) = _left[i];
            if (source is { IsPlaying: true, Volume: > 0 }) continue;
            source.IsPaused = true;
            // A looping piece left at second 100 can go on from its place until second 220; one
            // that doesn't loop is dropped as soon as it is silent.
            if (music.Loop && clock.RealTime - leftAt < SecondsRemembered) continue;
            source.Stop();
            _left.RemoveAt(i);
        }
    }

    public void Dispose() => _level.Stop();

    void CrossfadeTo(MusicContainer music, SoundClip clip)
    {
        // The piece's own duration wins over the general one.
        var seconds = music.CrossfadeDuration ?? config.GetMusicCrossfadeDuration();
        if (_source != null)
        {
            _source.FadeTo(0, seconds);
            _left.Add(new Track(_current!, _source, clock.RealTime));
            snapshots.Release(_current!.TargetSnapshot, music.TransitionTime);
        }
        _current = music;
        _isPaused = false;
        ApplyVolume();
        // A source taken back keeps the volume it had, so a piece caught halfway through its fade
        // rises from there; a new one rises from 0.
        _source = TakeBack(music) ?? new SoundSource(mixer) { Group = mixer.Group(music.OutputGroup), Leader = _level, Volume = 0 };
        _source.FadeTo(1, seconds);
        // Play would begin the piece anew, so a source that is still playing is left to go on.
        if (!_source.IsPlaying) _source.Play(clip, loop: music.Loop);
        _source.IsPaused = false;
        log.Info($"[Music] {clip.Name}");
        snapshots.Hold(music.TargetSnapshot, music.TransitionTime);
    }

    SoundSource? TakeBack(MusicContainer music)
    {
        var track = _left.Find(track => track.Music == music && music.Loop);
        if (track != null) _left.Remove(track);
        return track?.Source;
    }

    float TargetProduct()
    {
        var product = 1f;
        foreach (var multiplier in _multipliers) product *= multiplier.Multiplier;
        return product;
    }

    void ApplyVolume() => _level.Volume = GetMusicGlobalVolume() * _multiplierProduct;
}
