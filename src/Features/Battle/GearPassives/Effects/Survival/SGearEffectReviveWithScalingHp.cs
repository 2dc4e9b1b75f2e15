namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Grants one extra life at a time, each with less health than the last, until none would be left.</summary>
public sealed class SGearEffectReviveWithScalingHp : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        var penalty = Value(Keys.ReviveOnDeathHpPenaltyPerRevive) * _unit.GetRoundedStat(Keys.ReviveConsumedCount);
        var percent = Value(Keys.ReviveOnDeathBaseHpPercent) - penalty;
        if (percent <= 0 || _unit.GetRoundedStat(Keys.ReviveAvailableCharges) > 0) return;

        _unit.SetStat(Keys.ReviveHealthPercent, percent);
        _unit.SetStat(Keys.ReviveAvailableCharges, 1);
    }
}
