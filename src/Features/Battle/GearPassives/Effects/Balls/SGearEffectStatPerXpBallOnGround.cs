/*
 * Recomputes one stat modifier from the number of balls on the floor at each firing, replacing the
 * previous one instead of adding to it.
 */
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes a stat once for each ball on the floor, up to a total.</summary>
public sealed class SGearEffectStatPerXpBallOnGround : SGearPassiveEffectBase
{
    IExperienceBallsOnFloorTracker _floor;
    float _amount;

    protected override bool OutlastsResume => false;

    void Construct(IExperienceBallsOnFloorTracker floor) => _floor = floor;

    protected override void Execute()
    {
        if (FirstParameter is not { Value: > 0 } change || Value(Keys.MaxStacksCount) is not (var cap and > 0)) return;

        var before = _amount;
        // The cap limits the total, not the count: a change of 2 with 7 balls and a cap of 10
        // gives 10, not 14.
        _amount = MathF.Min(change.Value * _floor.Count, cap);
        Stats.RemoveAllModifiersFromSource(change.StatAttribute, SourceId);
        if (_amount > 0) AddModifier(change, _amount);
        if (_amount > before) ShowCue();
    }
}
