namespace Brimvale.Synthesiser;

/// <summary>Reads a song's patterns and plays them.</summary>
/// <remarks>
/// "1 . 5 . | C4+E4 - G4! A4?" is two bars. A bar is shared evenly among its words: four words are quarters, eight are eighths.
/// A number is a step of the chord of that moment, + joins notes, x strikes a drum, - holds on, . is silence, ! is loud, ? is soft.
/// A pattern that is shorter than its section starts again.
/// </remarks>
public sealed class Band(Song song, IReadOnlyDictionary<string, Instrument> instruments)
{
    sealed record Strike(double Beat, int[] Notes, double Level) { public double Beats { get; set; } }

    const int MiddleC = 60;

    readonly double _beat = 60 / song.Tempo;
    readonly Dice _dice = new(1);

    public Sound Play()
    {
        var sections = song.Order.Split(' ').Select(name => Find(name, 0)).ToArray();
        var strangers = sections.SelectMany(s => s.Play.Keys).Except(song.Parts.Keys).ToArray();
        if (strangers.Length > 0) throw new RecipeException($"there is no part '{strangers[0]}'", strangers[0]);
        var beats = sections.Sum(s => Bars(s.Chords).Length) * song.Beats;
        var seconds = beats * _beat + (song.Loop ? 0 : 3);

        var mix = new Sound((int)(seconds * Sound.Rate));
        var room = new Sound(mix.Length);
        var sound = new Sound(mix.Length);   // one for all parts: a minute takes 23 MB
        foreach (var (name, part) in song.Parts)
        {
            PlayPart(sound, name, part, sections);
            mix.Add(sound, 0, 1, part.Pan);
            room.Add(sound, 0, part.Reverb, part.Pan);
        }
        mix.Add(Space.Reverb(room, song.Room, song.Loop), 0, 1);
        return song.Loop ? mix : mix.Trimmed();
    }

    void PlayPart(Sound sound, string name, Part part, Section[] sections)
    {
        if (!instruments.TryGetValue(part.Instrument, out var instrument))
            throw new RecipeException($"{name}: there is no instrument '{part.Instrument}'", part.Instrument);
        sound.Clear();
        var played = new Dictionary<(int, double, uint), Sound>();   // the same note needs to be made only once
        double start = 0;
        foreach (var section in sections)
        {
            foreach (var strike in Read(name, part, section))
            {
                // People are never quite even: a few milliseconds and a little force.
                var at = (start + Swing(strike.Beat)) * _beat + .004 * (1 + _dice.Next());
                var level = strike.Level * (1 + .08 * _dice.Next());
                foreach (var note in strike.Notes)
                {
                    var seed = _dice.Next() > 0 ? 1u : 100u;   // two takes of each, or drums sound like a machine
                    if (!played.TryGetValue((note, strike.Beats, seed), out var take))
                    {
                        take = Player.Play(instrument.Layers, note - MiddleC, strike.Beats * _beat, seed);
                        played[(note, strike.Beats, seed)] = take;
                    }
                    sound.Add(take, at, level, loop: song.Loop);
                }
            }
            start += Bars(section.Chords).Length * song.Beats;
        }
        if (instrument.Chorus > 0) Space.Chorus(sound, instrument.Chorus, song.Loop);
        // All parts are equally loud before they are mixed: a level of -6 is 6 dB below the melody, whatever plays it.
        sound.Scale(Math.Pow(10, (part.Level - 20 - Master.Integrated(sound)) / 20));
    }

    List<Strike> Read(string name, Part part, Section section)
    {
        var strikes = new List<Strike>();
        if (!section.Play.TryGetValue(name, out var pattern)) return strikes;
        var chords = Bars(section.Chords);
        var bars = Bars(pattern);
        if (chords.Length % bars.Length != 0)
            throw new RecipeException($"{name}: {bars.Length} bars don't fit into {chords.Length}", pattern);
        if (chords.Any(bar => bar.Length == 0)) throw new RecipeException("a bar has no chord", section.Chords);
        var from = Pitch.Note(part.From);
        Strike? held = null;
        for (var bar = 0; bar < chords.Length; bar++)
        {
            var words = bars[bar % bars.Length];
            for (var i = 0; i < words.Length; i++)
            {
                var beat = (double)i / words.Length * song.Beats;
                var length = (double)song.Beats / words.Length;
                var word = words[i].TrimEnd('!', '?');
                if (word == "-" && held != null) held.Beats += length;
                if (word == ".") held = null;
                if (word is "-" or ".") continue;

                var chord = chords[bar][i * chords[bar].Length / words.Length];
                var notes = word.Split('+').Select(note => Note(note, chord, from, part.Close));
                var level = words[i].EndsWith('!') ? 1.25 : words[i].EndsWith('?') ? .55 : 1;
                var stress = beat == 0 ? 1 : beat % 1 == 0 ? .93 : .85;
                strikes.Add(held = new Strike(bar * song.Beats + beat, [.. notes], level * stress) { Beats = length });
            }
        }
        return strikes;
    }

    static int Note(string word, string chord, int from, bool close)
    {
        if (word == "x") return MiddleC;
        return int.TryParse(word, out var step) ? Pitch.Tone(chord, step, from, close) : Pitch.Note(word);
    }

    // Moves the middle of each beat back, and all between with it.
    double Swing(double beat)
    {
        var middle = .5 + song.Swing / 2;
        var part = beat % 1;
        return beat - part + (part < .5 ? part * 2 * middle : middle + (part - .5) * 2 * (1 - middle));
    }

    Section Find(string name, int depth)
    {
        if (!song.Sections.TryGetValue(name, out var section)) throw new RecipeException($"there is no section '{name}'", name);
        if (depth > song.Sections.Count) throw new RecipeException($"section '{name}' is like itself", name);
        if (section.Like == "") return section;
        var other = Find(section.Like, depth + 1);
        var play = new Dictionary<string, string>(other.Play);
        foreach (var (part, pattern) in section.Play) play[part] = pattern;
        return new Section { Chords = section.Chords == "" ? other.Chords : section.Chords, Play = play };
    }

    static string[][] Bars(string text) => [.. text.Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
}
