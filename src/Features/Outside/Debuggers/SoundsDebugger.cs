/*
 * Offers two text fields for playing a sound or music by name, followed by the names that can be
 * typed. The lists are taken from AudioDatabase, with sounds grouped by their output group.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Audio;
using Zarnok.Debugging;

namespace Brimvale.Features.Debuggers;

/// <summary>Plays any sound or piece of music by its name, under the rules of the mix.</summary>
public sealed class SoundsDebugger(IAudioService audio, IMusicService music, AudioDatabase database) : CustomDebugger
{
    public override string Picture => "sound";

    public override string GetTitle() => "Sounds";
    public override int GetOrderIndex() => 30;

    public override void SetupScreen(Screen screen)
    {
        screen.ButtonWithInput("Play a sound", "coin", audio.PlaySfx);
        // Playing music is asynchronous and nothing here awaits it, so a failure is passed to
        // LogFailure.
        screen.ButtonWithInput("Play music", "boss", name => music.PlayMusicAsync(name).LogFailure());
        screen.Label("music", Names(database.MusicContainers.Keys));
        foreach (var group in database.SfxContainers.Values.GroupBy(sound => sound.OutputGroup).OrderBy(group => group.Key))
            screen.Label(group.Key, Names(group.Select(sound => sound.Id)));
    }

    /// <summary>
    /// Ordinal order compares character codes, so the list is the same in every language, with
    /// "Boss" before "alarm".
    /// </summary>
    static string Names(IEnumerable<string> names) => string.Join(", ", names.Order(StringComparer.Ordinal));
}
