using System.Numerics;

namespace Brimvale.Common.Units;

/// <summary>A definition whose unit stands differently in panels than in battle.</summary>
public interface IUnitDisplayVisualConfigProvider
{
    bool TryGetUnitDisplayVisualConfig(out UnitDisplayVisualConfig config);
}

/// <summary>How a unit is placed in panels.</summary>
public sealed class UnitDisplayVisualConfig
{
    bool _usePositionOffset;
    Vector2 _positionOffset;
    bool _overrideLocalRotation;
    float _localRotationEuler;
    bool _flipX;
    float _scaleMultiplier = 1;

    public bool UsePositionOffset => _usePositionOffset;

    /// <summary>In the pixels of the drawing, y down.</summary>
    public Vector2 PositionOffset => _positionOffset;

    public bool OverrideLocalRotation => _overrideLocalRotation;

    /// <summary>Degrees, clockwise.</summary>
    public float LocalRotationEuler => _localRotationEuler;

    public bool FlipX => _flipX;

    /// <summary>Ignored unless greater than 0.</summary>
    public float ScaleMultiplier => _scaleMultiplier;

    public bool IsActive => _usePositionOffset || _overrideLocalRotation || _flipX || _scaleMultiplier != 1;
}
