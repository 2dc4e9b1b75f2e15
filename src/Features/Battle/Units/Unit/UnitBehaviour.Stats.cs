namespace Brimvale.Features.Battle.Units;

// Reading, writing and scaling stats.
public sealed partial class UnitBehaviour
{
    /// <summary>The source of a base value that is listed among the modifiers.</summary>
    public const string BaseValueSource = "BaseValue";

    public UnitWithStats UnitCardWithStats { get; private set; }

    public RuntimeStatsContainer Stats => UnitCardWithStats.StatsContainer;

    /// <summary>What the unit was last scaled with, which it hands on to its summons.</summary>
    public StatScalers? LastAppliedStatScalers { get; private set; }

    public void SetUnitWIthStats(UnitWithStats unitWithStats) => UnitCardWithStats = unitWithStats;

    /// <summary>The stat's value; a stat that the unit lacks is created with the attribute's default.</summary>
    public BigFloat GetStat(StatAttribute attribute) => Stats.GetStat(attribute).Value;

    public BigFloat GetStat(string statName, float defaultValue) => Stats.GetStat(statName, defaultValue).Value;

    public int GetRoundedStat(StatAttribute attribute) => (int)BigFloat.RoundToInt(GetStat(attribute));

    /// <summary>Adds one to a stat that counts something.</summary>
    public void IncrementStat(StatAttribute attribute) =>
        Stats.GetStat(attribute).AddModifier(new StatModifier(GetStat(attribute) + 1, StatModType.ChangeBaseValue));

    /// <summary>Makes the value the stat's base and drops its modifiers.</summary>
    public void SetStat(StatAttribute attribute, BigFloat value) => Stats.SetAttribute(attribute, value);

    public BigFloat GetAttack() => GetStat(SA.Attack);

    public BigFloat GetMaxHealth() => GetStat(SA.Health);

    public BigFloat GetCurrentHealth() => GetStat(SA.CurrentHealth);

    public bool IsUnitStunned() => GetStat(SA.StunnedStatus) > 0;

    public bool IsKnockable() => GetStat(SA.IsKnockable) > 0;

    /// <summary>The stat's modifiers, on request led by its base value as a flat modifier; none for a stat that the unit lacks.</summary>
    public IReadOnlyList<StatModifier> GetStatModifiers(StatAttribute? attribute, bool includeBaseValue = false)
    {
        if (attribute == null || Stats.GetStatDontCreate(attribute) is not { } stat) return [];
        if (!includeBaseValue) return stat.StatModifiersReadonly;

        return [new StatModifier(stat.BaseValue, StatModType.Flat, BaseValueSource), .. stat.StatModifiersReadonly];
    }

    /// <summary>Multiplies the base values of defence, attack and health; scaling twice compounds.</summary>
    public void ScaleUnitAccordingToStatScalers(StatScalers statScalers)
    {
        LastAppliedStatScalers = statScalers;
        ScaleAndNotify(Stats.GetStat(SA.Defense), statScalers.ArmorScaler);
        ScaleAndNotify(Stats.GetStat(SA.Attack), statScalers.AttackScaler);

        // Both silently, or the attackable would take the new maximum for a buff and scale the health a second time.
        Stats.GetStat(SA.Health).BaseValue *= statScalers.HealthScaler;
        Stats.GetStat(SA.CurrentHealth).BaseValue *= statScalers.HealthScaler;
        _attackable.UpdatePreviousMaxHealth();
        _attackable.UpdateMaxHealthAccordingToStat(GetMaxHealth());
    }

    public void ScaleSummonedUnit(UnitBehaviour summonedUnit)
    {
        if (LastAppliedStatScalers is { } scalers) summonedUnit.ScaleUnitAccordingToStatScalers(scalers);
    }

    static void ScaleAndNotify(Stat stat, BigFloat scaler) =>
        stat.AddModifier(new StatModifier(stat.BaseValue * scaler, StatModType.ChangeBaseValue));
}
