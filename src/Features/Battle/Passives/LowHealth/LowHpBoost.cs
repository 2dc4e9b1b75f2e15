using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>A boost that holds while the unit's health is low. It is judged anew when health or one of its own stats changes.</summary>
public abstract class LowHpBoost : EventDrivenUnitPassive
{
    const float SmallestHealth = 0.01f;

    Stat[] _watched = [];

    /// <summary>The stats that give its amounts and thresholds.</summary>
    protected abstract StatAttribute[] BoostStats { get; }

    protected abstract void ProcessLowHpBoost();

    protected override void OnUnitInitialize()
    {
        _watched = [.. BoostStats.Append(SA.CurrentHealth).Select(_unit.Stats.GetStat)];
        foreach (var stat in _watched) stat.OnValueChanged += OnWatchedStatChanged;
    }

    protected override void TryUnsubscribe()
    {
        foreach (var stat in _watched) stat.OnValueChanged -= OnWatchedStatChanged;
    }

    protected float GetHealthPercentage01() =>
        Attackable.GetMaxHealth() <= SmallestHealth ? SmallestHealth : (float)(Attackable.GetHealth() / Attackable.GetMaxHealth());

    /// <summary>The value of the boost stat while health is below the percentage that the threshold stat gives; else zero.</summary>
    protected BigFloat AmountBelow(StatAttribute boost, StatAttribute threshold) =>
        GetHealthPercentage01() < (float)(_unit.GetStat(threshold) / 100) ? BigFloat.Max(_unit.GetStat(boost), 0) : 0;

    void OnWatchedStatChanged(BigFloat value) => ProcessLowHpBoost();
}
