namespace Brimvale.Engine.Audio;

/// <summary>Plays one clip at a time through a mixer.</summary>
/// <remarks>It keeps its own time, so that the game behaves the same with a loudspeaker and without.</remarks>
public sealed class SoundSource(Mixer mixer)
{
    Fade _volume = new(1);
    int _voice;
    float _secondsLeft;

    public SoundClip? Clip { get; private set; }
    public MixerGroup? Group { get; set; }

    /// <summary>A source whose volume applies on top of this one's, and whose stop stops this one too.</summary>
    public SoundSource? Leader { get; set; }

    /// <summary>True from its start to its end, also while paused.</summary>
    public bool IsPlaying => Clip != null;

    public bool IsPaused { get; set; }

    public float Volume
    {
        get => _volume.Value;
        set => _volume.To(value, 0);
    }

    float Gain => Volume * (Leader?.Volume ?? 1) * (Group?.Gain ?? 1) * mixer.Master.Gain;

    /// <summary>Moves the volume evenly, in real seconds, while it plays.</summary>
    public void FadeTo(float volume, float seconds) => _volume.To(volume, seconds);

    public void Play(SoundClip clip, float pitch = 1, bool loop = false)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(pitch);
        StopVoice();
        Clip = clip;
        IsPaused = false;
        _secondsLeft = loop ? float.PositiveInfinity : clip.Seconds / pitch;
        _voice = mixer.Add(this);
        mixer.Output?.Start(_voice, clip, Gain, pitch, loop);
    }

    public void Stop()
    {
        StopVoice();
        mixer.StopFollowersOf(this);
    }

    internal void StopVoice()
    {
        if (!IsPlaying) return;
        mixer.Output?.Stop(_voice);
        End();
    }

    internal void Step(float seconds)
    {
        _volume.Step(seconds);
        mixer.Output?.Adjust(_voice, Gain, IsPaused);
        if (!IsPaused) _secondsLeft -= seconds;
        // The output is a little behind and ends the voice by itself; stopping it here would cut its tail.
        if (_secondsLeft <= 0) End();
    }

    void End()
    {
        Clip = null;
        mixer.Remove(this);
    }
}
