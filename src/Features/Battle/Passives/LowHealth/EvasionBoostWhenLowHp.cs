using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>More evasion at low health; its cards stay lit meanwhile.</summary>
public sealed class EvasionBoostWhenLowHp : LowHpBoost
{
    /// <summary>The stat that gives the amount.</summary>
    StatAttribute _lowHpBoostEvasion;

    /// <summary>The stat that gives the threshold, in percent.</summary>
    StatAttribute _lowHpBoostEvasionHpPercentage;

    protected override StatAttribute[] BoostStats => [_lowHpBoostEvasion, _lowHpBoostEvasionHpPercentage];

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        CreditCardsOf(_lowHpBoostEvasion);
    }

    protected override void ProcessLowHpBoost()
    {
        var amount = AmountBelow(_lowHpBoostEvasion, _lowHpBoostEvasionHpPercentage);
        _unit.SetBoost(SA.Evasion, _lowHpBoostEvasion, amount);
        _battleDeckVFXService.Toggle(_unit.Stats.GetStat(_lowHpBoostEvasionHpPercentage), amount > 0);
    }
}
