namespace Brimvale.Common.Audio;

/// <summary>One sound effect as designers mix it: its variants and the rules by which it is played.</summary>
public sealed record AudioContainer
{
    public string Id { get; init; } = "";

    /// <summary>The names of its variants.</summary>
    public IReadOnlyList<string> Clips { get; init; } = [];

    /// <summary>The mixer group that it sounds in.</summary>
    public string OutputGroup { get; init; } = "";

    /// <summary>A looping voice sounds until another takes its place.</summary>
    public bool Loop { get; init; }

    public float VolumeDb { get; init; }

    /// <summary>How far the linear volume of each play may lie above or below.</summary>
    public float VolumeVariation { get; init; }

    /// <summary>The speed of playing; sounds that are in tune with the music stay at 1.</summary>
    public float Pitch { get; init; } = 1;

    public float PitchVariation { get; init; }

    /// <summary>The least real seconds between two plays; one that comes sooner is dropped.</summary>
    public float Cooldown { get; init; }

    /// <summary>Lifts the limit of <see cref="MaxVoices"/>.</summary>
    public bool AllowOverlap { get; init; } = true;

    public int MaxVoices { get; init; } = 4;

    /// <summary>At its limit of voices, stops one of them instead of dropping the new play.</summary>
    public bool CutPrevious { get; init; }

    public CullingMode CullingMode { get; init; }

    /// <summary>When all voices of its group or of the game are taken, it replaces one that matters less.</summary>
    public SoundPriority Priority { get; init; } = SoundPriority.Medium;

    public PlaybackMode PlaybackMode { get; init; }

    /// <summary>After this many real seconds without a play its sequence begins again; 0 is never.</summary>
    public float ResetAfter { get; init; }

    /// <summary>The mixer snapshot that holds while it sounds, to turn the music down.</summary>
    public string Snapshot { get; init; } = "";

    public SequenceTimingSettings TimingSettings { get; init; } = new();

    /// <summary>Chooses the variant in the <see cref="PlaybackMode.Conditional"/> mode; set by code, never by data.</summary>
    public Func<int>? ExternalSelector { get; init; }

    public float Volume => MathF.Pow(10, VolumeDb / 20);
}

public enum SoundPriority { Top = 1, High = 2, Medium = 3, Low = 4 }

/// <summary>Which of a sound's own voices gives way to a new one.</summary>
public enum CullingMode { Oldest, Quietest, LowestPriority }

/// <summary>How the next variant is chosen.</summary>
public enum PlaybackMode { Random, Shuffle, Ordered, Conditional, OrderedRepeatLast }
