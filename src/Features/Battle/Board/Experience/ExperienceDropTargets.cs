namespace Brimvale.Features.Battle.Board;

/// <summary>Where and when a unit's experience balls appear. Without it they hop out of the unit at once.</summary>
public sealed class ExperienceDropTargets : Component
{
    public Transform? SpawnPoint;

    /// <summary>Where the balls land.</summary>
    public Transform? Target;

    public float OnDeathDelay;
    public float BetweenDropsDelay;
}
