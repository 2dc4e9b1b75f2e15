using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.Units;

/// <summary>Turns a unit's body left or right and scales it, on top of the size that its template gives it.</summary>
public sealed class UnitBodyFacingAndScaleBehaviour : Component
{
    Vector2? _baseScale;

    public bool IsFacingRight => Character.Facing > 0;

    Character Character => field ??= GetComponentInChildren<Character>(includeInactive: true)
        ?? throw new InvalidOperationException($"{this} has no character to turn.");

    public void SetFacing(bool isRight) => Character.Facing = isRight ? 1 : -1;

    public void SetScaleMultiplier(float scaleMultiplier)
    {
        _baseScale ??= Transform.LocalScale;
        Transform.LocalScale = _baseScale.Value * scaleMultiplier;
    }
}
