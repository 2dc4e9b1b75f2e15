namespace Brimvale.Common.HexCards;

public enum HexAnimationEndpointType { Card, EnergyCounter, WorldTransform }

public enum HexAnimationCardAnchor { Center, Top, Left }

public enum HexAnimationLaneTarget { CardOwnerLane, OpponentLane }

public enum HexAnimationTrailRole { Any, StartPoint, EndPoint }

/// <summary>Where a trail starts or ends.</summary>
public sealed class HexCardAnimationEndpoint
{
    HexAnimationEndpointType _type;
    HexAnimationCardAnchor _cardAnchor;
    StatAttribute? _attribute;
    HexAnimationLaneTarget _laneTarget;
    int _maxTargets = -1;

    public HexAnimationEndpointType Type => _type;
    public HexAnimationCardAnchor CardAnchor => _cardAnchor;

    /// <summary>For a point of the world: take the objects that are registered under this attribute.</summary>
    public StatAttribute? Attribute => _attribute;

    public bool HasAttribute => _attribute != null;
    public HexAnimationLaneTarget LaneTarget => _laneTarget;

    /// <summary>For a point of the world without an attribute: the most targets taken; 0 or less takes all.</summary>
    public int MaxTargets => _maxTargets;
}
