namespace Brimvale.Common.Audio;

/// <summary>One piece of music.</summary>
public sealed record MusicContainer
{
    public string Id { get; init; } = "";
    public string MusicClip { get; init; } = "";
    public bool Loop { get; init; } = true;

    /// <summary>The piece that follows when this one has ended, if any.</summary>
    public string NextMusic { get; init; } = "";

    public string OutputGroup { get; init; } = "music";

    /// <summary>The mixer snapshot that holds while it plays, if any.</summary>
    public string TargetSnapshot { get; init; } = "";

    /// <summary>The seconds that the mixer takes to reach that snapshot.</summary>
    public float TransitionTime { get; init; } = 1.5f;

    /// <summary>The seconds of the cross-fade to this piece, where the usual ones would swallow its first notes.</summary>
    public float? CrossfadeDuration { get; init; }
}
