using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>More evasion below a share of health that the template fixes.</summary>
public sealed class LowHPEvasionChanger : LowHpBoost
{
    /// <summary>The stat that gives the amount.</summary>
    public StatAttribute LowHPEvasionChangeAttribute;

    /// <summary>The threshold, from 0 to 1.</summary>
    public float ActivationHealthPercent;

    protected override StatAttribute[] BoostStats => [];

    protected override void ProcessLowHpBoost() => _unit.SetBoost(SA.Evasion, LowHPEvasionChangeAttribute,
        GetHealthPercentage01() < ActivationHealthPercent ? _unit.GetStat(LowHPEvasionChangeAttribute) : 0);
}
