using System.Numerics;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.HexCards;

/// <summary>Takes the ends of the trails of the hex card that is just being bought.</summary>
/// <remarks>
/// Every registration gets both callbacks, once: when its trail starts and lands, when the session ends if no trail leads to it, or at
/// once if no card is being bought. So whatever they show is never lost.
/// </remarks>
public interface IHexCardAnimationRegistry
{
    /// <summary>A card is being bought: a session has begun and doesn't play yet.</summary>
    bool HasActiveSession { get; }

    /// <param name="attributeId">For trails that ask for the objects of one stat.</param>
    void RegisterWorldTransform(string? attributeId, PantheonLaneId laneId, Transform? transform, HexAnimationTrailRole role,
        Action<PantheonLaneId>? onTrailStarted = null, Action<PantheonLaneId>? onTrailEnded = null);

    void RegisterWorldPosition(string? attributeId, PantheonLaneId laneId, Vector2 worldPosition, HexAnimationTrailRole role,
        Action<PantheonLaneId>? onTrailStarted = null, Action<PantheonLaneId>? onTrailEnded = null);

    /// <summary>The place of a lane's energy counter; the latest counts.</summary>
    void RegisterEnergyCounter(PantheonLaneId laneId, Box counter);
}
