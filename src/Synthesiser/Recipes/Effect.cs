namespace Brimvale.Synthesiser;

/// <summary>One sound effect.</summary>
public sealed record Effect
{
    public string For { get; init; } = "";              // the moment it belongs to
    public double Louder { get; init; }                 // dB above the loudness of its group
    public double[] Steps { get; init; } = [0];         // semitones; more than one gives numbered variants
    public double Chorus { get; init; }
    public double Reverb { get; init; }
    public double Room { get; init; } = .7;             // seconds that the reverb lasts
    public Layer[] Layers { get; init; } = [];
}

/// <summary>A file of effects that are equally loud and share a mixer group.</summary>
public sealed record EffectGroup
{
    public required double Loudness { get; init; }   // of their loudest moment; a file without one would be deafening
    public Dictionary<string, Effect> Effects { get; init; } = [];
}
