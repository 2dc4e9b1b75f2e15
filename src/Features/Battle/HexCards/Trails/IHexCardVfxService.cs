/*
 * Offers one method for each pairing of ends: an interface box, a world position, a transform or a
 * named origin. HexCardVfxService fixes both ends when the method is called, even if a delay puts
 * off the flight. The three methods for many targets start one trail per target and report the
 * landings singly and together.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>
/// Flies a trail over the battle between places of the interface and of the world. Whatever is missing, <c>onComplete</c> is called.
/// </summary>
public interface IHexCardVfxService
{
    /// <summary>
    /// The target is a world position, seen through the camera at the moment of the call. The
    /// extraDelay comes on top of the start delay that belongs to the trail type.
    /// </summary>
    void PlayFromUiToWorld(HexCardTrailType trailType, Box source, Vector2 target, Action? onComplete = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>Flies to where the target is now.</summary>
    void PlayFromUiToTransform(HexCardTrailType trailType, Box source, Transform target, Action? onComplete = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// If either box has been destroyed, no trail flies and onComplete is called at once.
    /// </summary>
    void PlayFromUiToUi(HexCardTrailType trailType, Box source, Box target, Action? onComplete = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// The source is a world position, so it needs no living object behind it.
    /// </summary>
    void PlayFromWorldToUi(HexCardTrailType trailType, Vector2 source, Box target, Action? onComplete = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// The transform is read once, at the call; destroying its object during the delay or the
    /// flight doesn't stop the trail.
    /// </summary>
    void PlayFromTransformToUi(HexCardTrailType trailType, Transform source, Box target, Action? onComplete = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// A target of None is logged as an error and onComplete follows at once. A place without a
    /// living box is replaced by the fallback, if there is one.
    /// </summary>
    void PlayFromWorldToOrigin(HexCardTrailType trailType, Vector2 source, HexCardVfxOriginType target, Action? onComplete = null,
        float extraDelay = 0, HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    void PlayFromTransformToOrigin(HexCardTrailType trailType, Transform source, HexCardVfxOriginType target, Action? onComplete = null,
        float extraDelay = 0, HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    void PlayFromOriginToWorld(HexCardTrailType trailType, HexCardVfxOriginType source, Vector2 target, Action? onComplete = null,
        float extraDelay = 0, HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// Like the other flights to a transform, it ends where the target stood at the call.
    /// </summary>
    void PlayFromOriginToTransform(HexCardTrailType trailType, HexCardVfxOriginType source, Transform target, Action? onComplete = null,
        float extraDelay = 0, HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    void PlayFromOriginToUi(HexCardTrailType trailType, HexCardVfxOriginType source, Box target, Action? onComplete = null,
        float extraDelay = 0, HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// Each end is looked up by itself, so both may come down to the same fallback box.
    /// </summary>
    void PlayFromOriginToOrigin(HexCardTrailType trailType, HexCardVfxOriginType source, HexCardVfxOriginType target,
        Action? onComplete = null, float extraDelay = 0, HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <param name="onTargetReached">Carries the target's index.</param>
    /// <param name="onAllComplete">Called once, when the last has landed.</param>
    /// <param name="perTargetDelay">The seconds for which the trail to a target waits.</param>
    void PlayTrailsFromOriginToWorld(HexCardTrailType trailType, HexCardVfxOriginType source, IReadOnlyList<Vector2>? targets,
        Action<int>? onTargetReached = null, Action? onAllComplete = null, Func<int, float>? perTargetDelay = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// Positions are read for all targets at the call, so one with a long delay is still flown to
    /// where it stood then. A null or empty list calls onAllComplete at once.
    /// </summary>
    void PlayTrailsFromOriginToTransforms(HexCardTrailType trailType, HexCardVfxOriginType source, IReadOnlyList<Transform>? targets,
        Action<int>? onTargetReached = null, Action? onAllComplete = null, Func<int, float>? perTargetDelay = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);

    /// <summary>
    /// A destroyed box counts as reached: its index is reported straight away, and it doesn't hold
    /// up onAllComplete.
    /// </summary>
    void PlayTrailsFromOriginToUi(HexCardTrailType trailType, HexCardVfxOriginType source, IReadOnlyList<Box>? targets,
        Action<int>? onTargetReached = null, Action? onAllComplete = null, Func<int, float>? perTargetDelay = null, float extraDelay = 0,
        HexCardTrailPathType pathType = HexCardTrailPathType.Straight);
}
