using Brimvale.Common.Economy;

namespace Brimvale.Common.DifficultySettings;

/// <summary>Health, attack and armour of one strength, and what that strength multiplies enemies and cards by.</summary>
public sealed class ScalableStats(
    IDifficultySettingsService difficulty, IEconomyService economy, BigFloat hp, BigFloat damage, BigFloat armor)
{
    public const float DefaultHP = 100;
    public const float DefaultDamage = 10;
    public const float DefaultArmor = 0;
    const float DefaultPower = 100;

    public BigFloat Hp = hp;
    public BigFloat Damage = damage;
    public BigFloat Armor = armor;

    /// <summary>Shares the power above that of the first chapter evenly among the three stats.</summary>
    public ScalableStats(IDifficultySettingsService difficulty, BigFloat power, IEconomyService economy)
        : this(difficulty, economy, DefaultHP, DefaultDamage, DefaultArmor)
    {
        var gained = BigFloat.Max(power, DefaultPower) - DefaultPower;
        Hp += economy.GetHealthPerPower() * gained / 3;
        Damage += economy.GetAttackPerPower() * gained / 3;
        Armor += economy.GetDefensePerPower() * gained / 3;
    }

    public static float GetStatsRatio(ScalableStats stats1, ScalableStats stats2) => (float)(stats1.GetPower() / stats2.GetPower());

    public BigFloat GetPower() =>
        Damage / economy.GetAttackPerPower() + Hp / economy.GetHealthPerPower() + Armor / economy.GetDefensePerPower();

    public StatScalers GetPlayerStatScalers() => new(Hp / DefaultHP, Damage / DefaultDamage, Hp / DefaultHP);

    /// <summary>Enemies last as long against this damage, and hurt this health and armour as much, as in the first chapter.</summary>
    public StatScalers GetStatScalersForEnemy(bool scaleAttack = false)
    {
        var damageScaler = Damage / DefaultDamage;
        var healthAsArmor = Hp / difficulty.GetArmorInfluence();
        var armorBonus = (healthAsArmor + Armor) / healthAsArmor;
        return new StatScalers(damageScaler, (scaleAttack ? damageScaler : Hp / DefaultHP) * armorBonus, damageScaler);
    }
}
