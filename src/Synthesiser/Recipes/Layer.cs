namespace Brimvale.Synthesiser;

// What can be written in the recipes. A list of numbers is a curve: [8000, 500] glides from the first
// to the last while the sound lasts, [2000] stays.

/// <summary>One sounding thing. Effects and instruments are made of a few of them.</summary>
public sealed record Layer
{
    public string Source { get; init; } = "sine";       // see Source.Create
    public string Notes { get; init; } = "C4";          // one, or several that follow each other
    public double Every { get; init; } = .07;           // seconds from one of them to the next
    public double Fade { get; init; } = 1;              // level of each, measured by the one before
    public double At { get; init; }                     // seconds after the start
    public double Level { get; init; } = 1;
    public double Detune { get; init; }                 // cents between two copies, left and right

    public double Attack { get; init; } = .002;         // seconds to rise,
    public double Hold { get; init; }                   // stay,
    public double Decay { get; init; } = .3;            // and fall by 60 dB
    public bool Sustain { get; init; }                  // instruments: stays for as long as the note is written

    public double[] Pitch { get; init; } = [0];         // semitones added to the note
    public double PitchTime { get; init; }              // seconds that this curve takes; 0 is the whole sound
    public double Vibrato { get; init; }                // semitones
    public double VibratoRate { get; init; } = 5.5;     // times a second
    public double Ratio { get; init; } = 1;             // fm: pitch of the wave that bends the other
    public double[] Index { get; init; } = [1];         // fm: how far it bends it; more is brighter

    public double[]? Low { get; init; }                 // lets pass what is lower than this many hertz
    public double[]? High { get; init; }                // what is higher
    public double[]? Band { get; init; }                // what is near
    public double Resonance { get; init; } = .7;        // from 2 on, a filter sings at its own pitch
    public double Drive { get; init; }                  // 1 warms, 4 roars

    /// <summary>Refuses what can't be played.</summary>
    public static void Check(Layer[] layers)
    {
        if (layers.Length == 0) throw new RecipeException("it has no layers", "layers");
        foreach (var layer in layers) layer.Check();
    }

    void Check()
    {
        foreach (var note in Notes.Split(' ')) Synthesiser.Pitch.Note(note);
        Synthesiser.Source.Create(this, 440, new Dice(1));
        Require(Decay is > 0 and <= 60, "decay", "must lie above 0 and within a minute");
        Require(Resonance > 0, "resonance", "must lie above 0");
        foreach (var (word, seconds) in new[] { ("at", At), ("every", Every), ("attack", Attack), ("hold", Hold) })
            Require(seconds is >= 0 and <= 60, word, "must lie between 0 and 60 seconds");
        Require(Pitch.Length > 0, "pitch", "needs a number");
        Require(Index.Length > 0, "index", "needs a number");
        foreach (var (word, hertz) in new[] { ("low", Low), ("high", High), ("band", Band) })
            Require(hertz == null || (hertz.Length > 0 && hertz.Min() > 0), word, "needs hertz above 0");
    }

    static void Require(bool holds, string word, string rule)
    {
        if (!holds) throw new RecipeException($"'{word}' {rule}", word);
    }
}
