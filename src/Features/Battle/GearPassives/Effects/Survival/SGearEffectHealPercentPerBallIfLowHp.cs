using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>While health is low, heals a share of it for each ball on the floor, up to a cap.</summary>
public sealed class SGearEffectHealPercentPerBallIfLowHp : SGearPassiveEffectBase
{
    IExperienceBallsOnFloorTracker _floor;

    void Construct(IExperienceBallsOnFloorTracker floor) => _floor = floor;

    protected override void Execute()
    {
        if (Attackable.isDead || Attackable.HealthPercent() >= Value(SA.HealthPercent)) return;

        var percent = MathF.Min(Value(SA.CurrentBalls) * _floor.Count, Value(Keys.MaxStacksCount));
        Attackable.HealQuietly(_unit.GetMaxHealth() * percent / 100);
    }
}
