namespace Brimvale.Synthesiser;

/// <summary>Names of notes and chords.</summary>
public static class Pitch
{
    static readonly Dictionary<char, int> Letters =
        new() { ['C'] = 0, ['D'] = 2, ['E'] = 4, ['F'] = 5, ['G'] = 7, ['A'] = 9, ['B'] = 11 };

    // Semitones from the root to the 1st, 2nd ... 7th of a chord.
    static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 2, 4, 5, 7, 9, 11],
        ["m"] = [0, 2, 3, 5, 7, 9, 10],
        ["7"] = [0, 2, 4, 5, 7, 9, 10],
        ["sus2"] = [0, 2, 2, 5, 7, 9, 10],
        ["sus4"] = [0, 2, 5, 5, 7, 9, 10],
        ["dim"] = [0, 2, 3, 5, 6, 8, 9],
    };

    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    /// <summary>C4, F#3 or Bb5 as a number of semitones; C4 is 60.</summary>
    public static int Note(string name)
    {
        var (letter, rest) = Split(name);
        if (!int.TryParse(rest, out var octave)) throw new RecipeException($"'{name}' is no note", name);
        return letter + 12 * (octave + 1);
    }

    /// <summary>The note on a step (1 root, 3 third, 5 fifth, 8 octave, 10 third above it) of a chord such as Am or G7.</summary>
    public static int Tone(string chord, int step, int from, bool close)
    {
        var (root, quality) = Split(chord);
        if (!Chords.TryGetValue(quality, out var steps)) throw new RecipeException($"'{chord}' is no chord", chord);
        if (step < 1) throw new RecipeException($"a chord has no step {step}", $"{step}");
        var lowest = from + (root - from % 12 + 12) % 12;
        var note = lowest + steps[(step - 1) % 7] + 12 * ((step - 1) / 7);
        return close ? from + (note - from) % 12 : note;
    }

    static (int Root, string After) Split(string name)
    {
        if (name == "" || !Letters.TryGetValue(name[0], out var letter))
            throw new RecipeException($"'{name}' doesn't start with a note", name);
        if (name.Length > 1 && name[1] == '#') return (letter + 1, name[2..]);
        if (name.Length > 1 && name[1] == 'b') return (letter - 1, name[2..]);
        return (letter, name[1..]);
    }
}
