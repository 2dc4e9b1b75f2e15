namespace Brimvale.Common.Audio;

/// <summary>The real seconds that the plays of a sound wait before they start.</summary>
public sealed record SequenceTimingSettings
{
    /// <summary>The delay of every step that has none of its own.</summary>
    public float SequenceDelay { get; init; }

    public bool UsePerStepTiming { get; init; }
    public IReadOnlyList<float> PerStepDelays { get; init; } = [];

    /// <summary>Added to the first step only.</summary>
    public float StartOffset { get; init; }

    /// <summary>Up to this much more is added to the first step by chance.</summary>
    public float RandomStartOffset { get; init; }
}
