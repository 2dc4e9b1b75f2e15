/*
 * Files each started sound as one shared object, both in the lasting history and in a table by
 * voice number, so later gain, pause and stop calls change what the history shows.
 */
namespace Brimvale.Engine.Audio;

/// <summary>An output without a loudspeaker, which notes what was played.</summary>
public sealed class SoundRecorder : ISoundOutput
{
    readonly Dictionary<int, PlayedSound> _voices = [];

    public List<PlayedSound> Played { get; } = [];

    public IEnumerable<string> Names => Played.Select(sound => sound.Name);

    public void Start(int voice, SoundClip clip, float gain, float pitch, bool loop) =>
        Played.Add(_voices[voice] = new PlayedSound(clip.Name, pitch, loop) { Gain = gain });

    public void Adjust(int voice, float gain, bool paused)
    {
        // A voice that was stopped or never started is passed over.
        if (!_voices.TryGetValue(voice, out var sound)) return;
        sound.Gain = gain;
        sound.IsPaused = paused;
    }

    public void Stop(int voice)
    {
        // SoundSource sends no Stop when a clip runs out, so WasStopped then stays false.
        if (_voices.Remove(voice, out var sound)) sound.WasStopped = true;
    }
}

/// <summary>A voice as it was last heard.</summary>
public sealed record PlayedSound(string Name, float Pitch, bool Loop)
{
    public float Gain { get; internal set; }
    public bool IsPaused { get; internal set; }
    public bool WasStopped { get; internal set; }
}
