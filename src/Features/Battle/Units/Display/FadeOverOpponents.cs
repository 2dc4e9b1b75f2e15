using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>Lets a unit's bar and badges turn pale while they lie over an opponent who has come among its allies.</summary>
public sealed class FadeOverOpponents : Component
{
    const float PaleAlpha = 0.2f;
    const float AlphaPerSecond = 10;
    const float BarHeight = 0.25f;

    AttackablesContainer _attackables;
    UnitBehaviour _unit;
    SortingGroup _group;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    protected override void OnCreated() => (_unit, _group) = (UnitBehaviour.Of(this), GetComponent<SortingGroup>()!);

    protected override void OnLateUpdate()
    {
        // The tint, because the group's own alpha is for whoever hides the bars altogether.
        var step = AlphaPerSecond * Clock.DeltaTime * (IsInTheWay() ? -1 : 1);
        _group.Tint = _group.Tint.WithAlpha(Math.Clamp(_group.Tint.A + step, PaleAlpha, 1));
    }

    bool IsInTheWay()
    {
        if (_unit.CanvasOffsetBehaviour is not { } overhead) return false;

        var bar = Rect.Around(Transform.Position, new Vector2(overhead.BarWidth, BarHeight) * Transform.LocalScale);
        foreach (var each in _attackables.AliveAttackables)
        {
            if (each.UnitType == _unit.UnitType || !each.TryGetUnitBehaviour(out var other)) continue;

            var body = other.Animation.Character;
            if (bar.Overlaps(body.FaceBounds) || (other.TurnInProgress && body.DrawnBounds.Contains(bar.Center))) return true;
        }

        return false;
    }
}
