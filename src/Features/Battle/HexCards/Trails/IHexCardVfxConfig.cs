using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Features.Battle.HexCards;

public enum HexCardTrailType { Positive, Negative, Energy, Buff, Debuff }

public enum HexCardTrailPathType { Straight, LeftUpper, LeftMiddle, LeftLower, RightUpper, RightMiddle, RightLower }

/// <summary>The looks and paths of trails between the interface and the world.</summary>
public interface IHexCardVfxConfig
{
    float DefaultStartDelay { get; }
    float DefaultTravelDuration { get; }
    Ease DefaultTravelEase { get; }
    PathSettings DefaultPathSettings { get; }

    bool TryGetTrailEntry(HexCardTrailType trailType, [NotNullWhen(true)] out TrailEntry? entry);

    /// <summary>Draws the bend anew at each call; false, with the default path, for a type without an entry.</summary>
    bool TryGetPathSettings(HexCardTrailPathType pathType, out PathSettings settings);
}

/// <summary>Where a trail's bend is pulled to.</summary>
/// <param name="CenterPointProgress">Along the straight line, from 0 to 1.</param>
/// <param name="LateralOffset">Pixels to the side of that line.</param>
public readonly record struct PathSettings(float CenterPointProgress, float LateralOffset);

public sealed class TrailEntry
{
    public HexCardTrailType TrailType;
    public Template? TrailPrefab;
    public float TravelDuration = 0.4f;
    public Ease TravelEase = Ease.EaseOutQuad;
    public bool UsePool = true;
    public bool OverrideStartDelay;
    public float StartDelay;
}
