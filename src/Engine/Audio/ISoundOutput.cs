namespace Brimvale.Engine.Audio;

/// <summary>Where a mixer's voices go: to a loudspeaker, or into a list for a test.</summary>
public interface ISoundOutput
{
    /// <summary>Begins a voice under a number that is never used again; unless it loops, it ends by itself.</summary>
    void Start(int voice, SoundClip clip, float gain, float pitch, bool loop);

    void Adjust(int voice, float gain, bool paused);

    void Stop(int voice);
}
