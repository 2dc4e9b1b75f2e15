namespace Brimvale.Features.Battle.Units;

// Hits, heals and shields.
public sealed partial class AttackableBehaviour
{
    /// <summary>A share of the maximum health that no health bar shows.</summary>
    const float SmallestShownHeal = 0.005f;

    /// <summary>Applies a hit that has been through the damage steps: shield first, then health, then the death check.</summary>
    public void TakeDamage(DamageInstance damageInstance)
    {
        if (isDead) return;

        var before = GetHealth();
        AddHealth(-damageInstance.Damage, showText: false, applyHealthEfficiency: true);
        CountDamage(damageInstance, before - GetHealth());
        OnAfterTakeDamage(damageInstance);
        TryToDie(true);
    }

    /// <summary>Heals for a positive amount; a negative one is a loss that the shield takes first.</summary>
    public void AddHealth(BigFloat delta, bool showText, bool applyHealthEfficiency)
    {
        if (delta > 0)
        {
            delta = applyHealthEfficiency ? GetIntendedHealAmount(delta) : WithExtraHeal(delta);
            CountHeal(delta);
        }
        else if (delta < 0 && GetShield() > 0)
        {
            var shield = GetShield();
            AddShield(delta);
            delta = BigFloat.Min(shield + delta, 0);
        }

        delta = ClampHealthToAdd(delta);
        if (delta == 0) return;

        // Whoever lacked next to nothing needs no cloud of green for "+0.3".
        var wasWhole = GetMaxHealth() - GetHealth() <= GetMaxHealth() * SmallestShownHeal;
        if (delta > 0 && showText && !wasWhole) ShowHeal(delta);
        Change(_health, delta);
        if (delta > 0) OnHealed(delta);
    }

    /// <summary>A heal that shows only its number, for those that come with every blow.</summary>
    public void HealQuietly(BigFloat amount)
    {
        if (amount <= 0) return;

        AddHealth(amount, showText: false, applyHealthEfficiency: true);
        _numbers.ShowDNP_Number(amount, BattleColors.Heal, Transform.Position, false, true, false, InstanceId);
    }

    public void AddShield(BigFloat delta) => Change(_shield, delta);

    /// <summary>Changes health without bonuses, shield, statistics, number or heal event.</summary>
    public void AdjustCurrentHealthSilently(BigFloat delta)
    {
        delta = ClampHealthToAdd(delta);
        if (delta != 0) Change(_health, delta);
    }

    /// <summary>The part of a change that fits between zero and the maximum health.</summary>
    public BigFloat ClampHealthToAdd(BigFloat delta) => BigFloat.Clamp(GetHealth() + delta, 0, GetMaxHealth()) - GetHealth();

    /// <summary>What a heal becomes with this unit's bonuses, however much health is missing.</summary>
    public BigFloat GetIntendedHealAmount(BigFloat rawHeal) => rawHeal > 0 ? WithExtraHeal(rawHeal) * HealEfficiencyFactor : 0;

    /// <summary>The health that a heal would really add.</summary>
    public BigFloat GetEffectiveHealAmount(BigFloat rawHeal) => ClampHealthToAdd(GetIntendedHealAmount(rawHeal));

    /// <summary>Shows and counts a heal that the caller has applied itself.</summary>
    public void NotifyHealApplied(BigFloat displayAmount, BigFloat actualHealedForQuest)
    {
        if (IsDestroyed || displayAmount <= 0) return;

        CountHeal(actualHealedForQuest);
        ShowHeal(displayAmount);
    }

    public void SpawnHealParticles()
    {
        if (_lastHealParticlesFrame == Clock.Frame) return;

        _lastHealParticlesFrame = Clock.Frame;
        OnHealShown();
    }

    /// <summary>Starts a unit that is at full health with a share of it (0.4 is 40 %), less damage already done, but alive.</summary>
    public void SetInitialHealthPercentage(float healthPercentage, BigFloat midWaveDamagesDone)
    {
        if (healthPercentage <= 0) return;

        var health = GetMaxHealth() * healthPercentage - midWaveDamagesDone;
        if (health <= 0) health = 1;
        _health.AddModifier(new StatModifier(health - GetMaxHealth(), StatModType.Flat, "InitialHealthPercentage"), false);
    }

    public void UpdatePreviousMaxHealth() => _previousMaxHealth = GetMaxHealth();

    /// <summary>Keeps the share of health when the maximum changes; a rise counts as a heal for the heal efficiency.</summary>
    public void UpdateMaxHealthAccordingToStat(BigFloat maxHealth)
    {
        if (_previousMaxHealth > 0)
        {
            var change = (maxHealth - _previousMaxHealth) * (GetHealth() / _previousMaxHealth);
            AdjustCurrentHealthSilently(change > 0 ? change * HealEfficiencyFactor : change);
        }

        _previousMaxHealth = maxHealth;
        UpdateUI();
    }

    BigFloat HealEfficiencyFactor => BigFloat.Max(GetStat(SA.HealEfficiency), 0) / 100;

    BigFloat WithExtraHeal(BigFloat heal) => heal * (1 + BigFloat.Max(GetStat(SA.ExtraHeal), 0) / 100);

    static void Change(Stat stat, BigFloat delta)
    {
        // Merged, or a long battle would pile up one modifier for every hit, to be summed again and saved.
        if (stat.Value + delta < SmallestRemainder) stat.SetValue(0);
        else stat.AddModifier(new StatModifier(delta, StatModType.Flat), true);
    }

    void ShowHeal(BigFloat amount)
    {
        _numbers.ShowDNP_Number(amount, BattleColors.Heal, Transform.Position, false, true, false, InstanceId);
        SpawnHealParticles();
    }

    void CountHeal(BigFloat amount)
    {
        if (amount > 0 && UnitType == UnitType.Player) _statistics.AddHPHealed(amount);
    }

    void CountDamage(DamageInstance hit, BigFloat dealt)
    {
        if (dealt <= 0 || UnitType != UnitType.Enemy) return;

        var totals = _statistics.GetDamageStatisticsData();
        totals.TotalDamageDealt += dealt;
        if (hit.ContainsDamageTag(_tags.NormalDamageTag)) totals.NormalDamageDealt += dealt;
        if (hit.ContainsDamageTag(_tags.SkillDamageTag)) totals.SkillDamageDealt += dealt;
        if (hit.ContainsDamageTag(_tags.PetDamageTag)) totals.PetDamageDealt += dealt;
        if (hit.IsCrit) _statistics.AddCritCount(1);
    }
}
