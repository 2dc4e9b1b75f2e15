namespace Brimvale.Common.Mining;

public enum MiningToolMotion { Swing, Swell, Bore }

/// <summary>How a tool looks and moves.</summary>
public interface IMiningToolAnimationInfo
{
    string Drawing { get; }

    /// <summary>The group of the drawing that moves by itself, if one does.</summary>
    string? MovingPart { get; }

    MiningToolMotion Motion { get; }
    float ActionSeconds { get; }

    /// <summary>The recipe of the effect that its use makes.</summary>
    string ActionVFXParticle { get; }
}
