/*
 * Renders sounds from recipes by two routes: MakeEffects plays each effect of a group once per
 * entry in its Steps, and MakeSong has a Band play one song after the layers of its instruments
 * are checked. Both do their work inside Within and check values before playing. A sound reaches
 * the save callback only after Master.Finish.
 */
namespace Brimvale.Synthesiser;

/// <summary>Plays a recipe file and hands over each finished sound under its name.</summary>
public static class Studio
{
    public static void MakeEffects(RecipeFile file, Action<string, Sound> save)
    {
        var group = file.Read<EffectGroup>();
        foreach (var (name, effect) in group.Effects) file.Within(name, () => MakeEffect(name, effect, group.Loudness, save));
    }

    public static void MakeSong(RecipeFile file, RecipeFile band, Action<string, Sound> save)
    {
        var instruments = band.Read<Dictionary<string, Instrument>>();
        foreach (var (name, instrument) in instruments) band.Within(name, () => Layer.Check(instrument.Layers));
        var song = file.Read<Song>();
        file.Within(null, () =>
        {
            if (song.Tempo < 20) throw new RecipeException("'tempo' must be at least 20 beats a minute", "tempo");
            if (song.Beats < 1) throw new RecipeException("a bar needs at least one beat", "beats");
            if (song.Room <= 0) throw new RecipeException("'room' must lie above 0", "room");
            var sound = new Band(song, instruments).Play();
            Master.Finish(sound, song.Loudness, music: true);
            save(file.Name, sound);
        });
    }

    static void MakeEffect(string name, Effect effect, double loudness, Action<string, Sound> save)
    {
        // All is true for an empty sequence, so the empty name needs its own test.
        if (name == "" || !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-'))
            throw new RecipeException("a name is made of letters, digits and hyphens", name);
        if (effect.Steps.Length == 0) throw new RecipeException("'steps' needs a number", "steps");
        if (effect.Room <= 0) throw new RecipeException("'room' must lie above 0", "room");
        Layer.Check(effect.Layers);
        for (var i = 0; i < effect.Steps.Length; i++)
        {
            var tail = effect.Reverb > 0 ? effect.Room : .02;
            // Steps 0, 1 and 2 use Seed(name) plus 0, 1000 and 2000, so a variant keeps its seed
            // from run to run.
            var sound = Player.Play(effect.Layers, effect.Steps[i], seed: Seed(name) + (uint)i * 1000, tail: tail);
            if (effect.Chorus > 0) Space.Chorus(sound, effect.Chorus);
            if (effect.Reverb > 0) sound.Add(Space.Reverb(sound, effect.Room), 0, effect.Reverb);
            // Trimming follows the reverb, so that the echo is part of what is trimmed.
            sound = sound.Trimmed();
            Master.Finish(sound, loudness + effect.Louder, music: false);
            // Three steps of "hit" become hit-1, hit-2 and hit-3; a single step keeps the bare
            // name.
            save(effect.Steps.Length > 1 ? $"{name}-{i + 1}" : name, sound);
        }
    }

    // string.GetHashCode differs from one run to the next.
    static uint Seed(string name) => name.Aggregate(17u, (seed, letter) => seed * 31 + letter);
}
