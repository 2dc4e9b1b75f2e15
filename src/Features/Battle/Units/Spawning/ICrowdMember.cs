namespace Brimvale.Features.Battle.Units;

/// <summary>A unit or a pet, as one who can be seen or hidden.</summary>
interface ICrowdMember
{
    Silhouette Silhouette { get; }

    /// <summary>The others make way for it.</summary>
    bool StandsFirm { get; }

    /// <summary>Where it may look for room.</summary>
    Rect GetOwnSide();

    void StepAside(Vector2 place);
}
