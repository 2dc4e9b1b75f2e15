namespace Brimvale.Synthesiser;

/// <summary>Layers written for middle C, which every other note moves up or down.</summary>
public sealed record Instrument
{
    public double Chorus { get; init; }
    public Layer[] Layers { get; init; } = [];
}

public sealed record Song
{
    public string Title { get; init; } = "";
    public string Key { get; init; } = "";              // for the reader
    public double Tempo { get; init; } = 100;
    public int Beats { get; init; } = 4;                // in a bar
    public double Swing { get; init; }                  // 0 is straight, .33 a full triplet swing
    public bool Loop { get; init; } = true;
    public double Loudness { get; init; } = -21;
    public double Room { get; init; } = 1.6;
    public Dictionary<string, Part> Parts { get; init; } = [];
    public Dictionary<string, Section> Sections { get; init; } = [];
    public string Order { get; init; } = "";            // names of sections
}

/// <summary>A player in the band.</summary>
public sealed record Part
{
    public string Instrument { get; init; } = "";
    public double Level { get; init; }                  // dB
    public double Pan { get; init; }                    // -1 is left, 1 is right
    public double Reverb { get; init; } = .2;
    public string From { get; init; } = "C3";           // chord tones start at the first root from here up
    public bool Close { get; init; }                    // or all lie in the octave above it, so that chords flow
}

/// <summary>Some bars: their chords, and what each part plays.</summary>
public sealed record Section
{
    public string Like { get; init; } = "";             // takes over what this section doesn't say
    public string Chords { get; init; } = "";
    public Dictionary<string, string> Play { get; init; } = [];
}
