/*
 * Turns a power into health, attack and armour, and such a block back into a power or into
 * multipliers over the first chapter's values. The stats are public and mutable, and the methods
 * read them at the time of the call, so a change shows in the next result.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.ProgressionLog;

namespace Brimvale.Common.DifficultySettings;

/// <summary>Health, attack and armour of one strength, and what that strength multiplies enemies and cards by.</summary>
public sealed class ScalableStats(
    IDifficultySettingsService difficulty, IEconomyService economy, BigFloat hp, BigFloat damage, BigFloat armor)
{
    public const float DefaultHP = 100;
    public const float DefaultDamage = 10;
    public const float DefaultArmor = 0;
    const float DefaultPower = 100;

    /// <summary>
    /// Stays null unless the power constructor is given a log, so a block built straight from stats
    /// logs nothing.
    /// </summary>
    readonly ICustomLogService? _log;

    public BigFloat Hp = hp;
    public BigFloat Damage = damage;
    public BigFloat Armor = armor;

    /// <summary>Shares the power above that of the first chapter evenly among the three stats.</summary>
    public ScalableStats(IDifficultySettingsService difficulty, BigFloat power, IEconomyService economy, ICustomLogService? log = null)
        : this(difficulty, economy, DefaultHP, DefaultDamage, DefaultArmor)
    {
        // A power below 100 counts as 100, so the gain is never negative.
        var gained = BigFloat.Max(power, DefaultPower) - DefaultPower;
        var (perHealth, perAttack, perDefense) = (economy.GetHealthPerPower(), economy.GetAttackPerPower(), economy.GetDefensePerPower());
        // A power of 400 gains 300, which is 100 points for each stat; at 2 health a point, health
        // rises by 200 to 300.
        var (health, attack, defense) = (perHealth * gained / 3, perAttack * gained / 3, perDefense * gained / 3);
        (Hp, Damage, Armor, _log) = (Hp + health, Damage + attack, Armor + defense, log);
        log?.AddCustomLog($"PowerScaler: {gained + DefaultPower} Health: {health} Attack: {attack} Defense: {defense} "
            + $"healthPerPower: {perHealth} attackPerPower: {perAttack} defensePerPower: {perDefense}");
    }

    public static float GetStatsRatio(ScalableStats stats1, ScalableStats stats2) => (float)(stats1.GetPower() / stats2.GetPower());

    public BigFloat GetPower() =>
        Damage / economy.GetAttackPerPower() + Hp / economy.GetHealthPerPower() + Armor / economy.GetDefensePerPower();

    /// <summary>
    /// The last scaler, for armour, follows health because the default armour is 0 and cannot be a
    /// divisor.
    /// </summary>
    public StatScalers GetPlayerStatScalers() => new(Hp / DefaultHP, Damage / DefaultDamage, Hp / DefaultHP);

    /// <summary>Enemies last as long against this damage, and hurt this health and armour as much, as in the first chapter.</summary>
    public StatScalers GetStatScalersForEnemy(bool scaleAttack = false)
    {
        var damageScaler = Damage / DefaultDamage;
        var healthAsArmor = Hp / difficulty.GetArmorInfluence();
        // Health must not be zero here. With 200 health, 50 armour and an influence of 2, the
        // health equals 100 armour, so the bonus is 150 / 100 = 1.5 and a health-based attack
        // scaler of 2 becomes 3.
        var armorBonus = (healthAsArmor + Armor) / healthAsArmor;
        var attackScaler = scaleAttack ? damageScaler : Hp / DefaultHP;
        _log?.AddCustomLog($"ScalableStats GetStatScalersForEnemy: HealthScaler: {damageScaler} AttackScaler: {attackScaler} "
            + $"ArmorScaler: {damageScaler} AttackArmorBonusScaler: {armorBonus} Damage: {Damage} Hp: {Hp} Armor: {Armor}");
        return new StatScalers(damageScaler, attackScaler * armorBonus, damageScaler);
    }
}
