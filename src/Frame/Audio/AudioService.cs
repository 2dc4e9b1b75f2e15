/*
 * Turns requests for effects into playing sources. Request refuses what is muted, too soon or
 * without room, lets the sound's strategy choose a variant and a delay, and then either starts the
 * play or puts it in the waiting list, which Tick empties as the real time of each play comes.
 * Start takes a source from the voices and gives it pitch, volume and group. The state kept for
 * each container, its strategy and last play time, ties one request to the next.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Audio;

/// <summary>Plays effects. It keeps real time: a faster battle gets denser, not louder, and a paused one still has its buttons.</summary>
public sealed class AudioService(
    IAudioRepository repository,
    AudioDatabase database,
    IAudioConfig config,
    IPlaybackStrategyFactory strategies,
    ActiveVoices voices,
    Mixer mixer,
    GameClock clock,
    IRandom random,
    ILog log) : IAudioService, ITickable, IDisposable
{
    const int MaxWaiting = 64;

    sealed class AudioContainerRuntimeState(IPlaybackStrategy strategy)
    {
        public IPlaybackStrategy Strategy => strategy;
        /// <summary>
        /// Minus infinity makes the time since the last play infinite, so the first request passes
        /// any cooldown.
        /// </summary>
        public double LastPlayTime { get; set; } = double.NegativeInfinity;
    }

    readonly record struct Play(AudioContainer Sound, SoundClip Clip, float? OneShotVolume, double StartTime);

    /// <summary>
    /// Compares by reference because containers are records: two with equal rules must still have
    /// cooldowns and sequences of their own.
    /// </summary>
    readonly Dictionary<AudioContainer, AudioContainerRuntimeState> _states = new(ReferenceEqualityComparer.Instance);
    readonly List<Play> _waiting = [];
    readonly SoundSource _oneShots = new(mixer);

    public bool SFXMuted => GetSFXGlobalVolume() <= 0;

    public SoundSource GetSFXAudioSource() => _oneShots;

    public float GetSFXGlobalVolume() => repository.GetSFXVolume();

    public void SetSFXGlobalVolume(float value) => repository.SetSFXVolume(value);

    public void PlayOneShotSFX(string? clip, float volumeScale = 1) => Request(database.GetSfx(clip), volumeScale);

    public void PlaySfx(string? id) => PlaySfx(database.GetSfx(id));

    public void PlaySfx(AudioContainer? container) => Request(container, oneShotVolume: null);

    public void ResetPlayBackStrategy(string id)
    {
        if (database.GetSfx(id) is { } container) ResetPlayBackStrategy(container);
    }

    public void ResetPlayBackStrategy(AudioContainer container) => GetState(container).Strategy.Reset();

    public AnalyticsSoundData GetAnalyticsData() => new() { MusicVolume = repository.GetMusicVolume(), SfxVolume = GetSFXGlobalVolume() };

    public void Tick()
    {
        _oneShots.Volume = GetSFXGlobalVolume();
        voices.ReleaseFinished();
        for (var i = 0; i < _waiting.Count; i++)
        {
            var play = _waiting[i];
            if (play.StartTime > clock.RealTime) continue;
            // Stepping back keeps the loop from skipping the play that moves into the freed place.
            _waiting.RemoveAt(i--);
            // Others may have taken the room during the delay, so it is asked for again; without
            // room the play is dropped.
            if (voices.TryMakeRoom(play.Sound)) Start(play);
        }
    }

    public void Dispose() => voices.StopAll();

    void Request(AudioContainer? sound, float? oneShotVolume)
    {
        if (sound == null || sound.Clips.Count == 0 || SFXMuted) return;
        var state = GetState(sound);
        var since = clock.RealTime - state.LastPlayTime;
        // With a cooldown of 0.1 and a least time of 0.25, a one-shot 0.2 seconds after the last
        // play is refused, while PlaySfx passes.
        var gap = oneShotVolume == null ? sound.Cooldown : Math.Max(sound.Cooldown, config.GetOneAudioMinTimeBetweenPlayback());
        if (since < gap || !voices.TryMakeRoom(sound)) return;

        // Must come before the next clip is chosen, so that a sound left alone for long enough
        // begins at the first step of its delays.
        if (sound.ResetAfter > 0 && since > sound.ResetAfter) state.Strategy.Reset();
        var (clip, delay) = state.Strategy.GetNextClip();
        if (clip == null) return;
        // Counts from the request, not from the delayed start, and stays unchanged when no clip
        // was found.
        state.LastPlayTime = clock.RealTime;
        var play = new Play(sound, clip, oneShotVolume, clock.RealTime + delay);
        if (delay <= 0) Start(play);
        else if (_waiting.Count < MaxWaiting) _waiting.Add(play);
    }

    void Start(Play play)
    {
        var sound = play.Sound;
        if (voices.Add(sound) is not { } source) return;
        // Stays above 0 for rules from the mix, as MixReader refuses a variation that reaches the
        // pitch.
        var pitch = sound.Pitch + random.Range(-sound.PitchVariation, sound.PitchVariation);
        var volume = Math.Max(0, sound.Volume + random.Range(-sound.VolumeVariation, sound.VolumeVariation));
        _oneShots.Volume = GetSFXGlobalVolume();
        source.Group = mixer.Group(sound.OutputGroup);
        source.Leader = play.OneShotVolume == null ? null : _oneShots;
        // The saved volume counts once: one-shots get it through their leader, others have it
        // multiplied in here. At a saved 0.5, a sound of 0.8 without variation gets 0.4.
        source.Volume = volume * (play.OneShotVolume ?? GetSFXGlobalVolume());
        source.Play(play.Clip, pitch, sound.Loop);
        log.Info($"[Sound] {play.Clip.Name}");
    }

    AudioContainerRuntimeState GetState(AudioContainer sound)
    {
        if (!_states.TryGetValue(sound, out var state)) _states[sound] = state = new(strategies.CreateStrategy(sound));
        return state;
    }
}
