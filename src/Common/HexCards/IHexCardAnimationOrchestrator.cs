using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.HexCards;

/// <summary>Plays the trails of hex cards over a league match. Callbacks take the lane to whose card the trail belongs.</summary>
public interface IHexCardAnimationOrchestrator
{
    /// <summary>A lane's energy counter shall show a change: the lane, the change, the card's name and the look.</summary>
    event Action<PantheonLaneId, int, string?, EnergyCounterAnimationType>? OnPlayEnergyCounterVisualsRequired;

    /// <summary>Call it before a card is bought: what the card then touches joins the session as the ends of its trails.</summary>
    /// <param name="cardAnchors">The places on the card's widget from which trails can start.</param>
    void BeginSession(IReadOnlyDictionary<HexAnimationCardAnchor, Box>? cardAnchors, HexCardAnimationDefinition? definition,
        PantheonLaneId cardOwnerLaneId);

    /// <summary>Call it after the purchase: flies the trails and calls back when all have landed, or at once without a session.</summary>
    void PlaySession(Action? onComplete);

    /// <summary>Ends every session at once, without the callbacks of <see cref="PlaySession"/>.</summary>
    void CancelSession();

    void PlayTrailBetweenEnergy(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, PantheonLaneId startLaneId,
        PantheonLaneId endLaneId, Action<PantheonLaneId>? onTrailStarted = null, Action<PantheonLaneId>? onTrailEnded = null);

    void PlayTrailFromEnergyToWorld(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, PantheonLaneId energyLaneId,
        Transform? worldTransform, Action<PantheonLaneId>? onTrailStarted = null, Action<PantheonLaneId>? onTrailEnded = null);

    void PlayTrailFromWorldToEnergy(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, Transform? worldTransform,
        PantheonLaneId energyLaneId, Action<PantheonLaneId>? onTrailStarted = null, Action<PantheonLaneId>? onTrailEnded = null);

    void PlayTrailBetweenWorlds(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, Transform? startWorldTransform,
        Transform? endWorldTransform, Action<PantheonLaneId>? onTrailStarted = null, Action<PantheonLaneId>? onTrailEnded = null);

    /// <summary>Shows a change of energy at the lane's counter; it changes none.</summary>
    /// <param name="influencerName">The translated name of the card behind it, if any.</param>
    void PlayEnergyCounterVisuals(PantheonLaneId laneId, int deltaToDisplay, string? influencerName,
        EnergyCounterAnimationType animationType);
}
