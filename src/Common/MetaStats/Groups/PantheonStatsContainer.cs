/*
 * Gathers the stat attributes of the league mode in one flat object, without the nested groups
 * that card and pet stats have. They cover several kinds of value: how many enemies to spawn,
 * sacrifice or transform, running counters, triggers, and the sizes and chances of single skills.
 * The class holds no logic; whatever reads or changes a stat does so through these fields.
 */
namespace Brimvale.Common.MetaStats;

/// <summary>The stats of the league mode and its hex cards.</summary>
public sealed class PantheonStatsContainer
{
    /// <summary>
    /// One declaration covers the whole list, so a name added here becomes a public readonly
    /// StatAttribute like the rest. With no nested classes, the prefix alone ties a skill's fields
    /// together: BloodBallista has five in a row, while Malaise has two percentages in the middle
    /// and MalaiseActionsToApply near the end. Search by prefix before changing a skill.
    /// </summary>
    public readonly StatAttribute
        MeleeEnemiesToSpawn, RangeEnemiesToSpawn, MeleeEliteEnemiesToSpawn, RangeEliteEnemiesToSpawn, BossEnemiesToSpawn,
        RandomNormalEnemiesToSpawn, RandomNormalEnemiesToSacrifice, RandomEliteEnemiesToSpawn, RandomEliteEnemiesToSacrifice,
        RandomAllMeleeEnemiesToTransformIntoRange, RandomAllRangeEnemiesToTransformIntoMelee, MeleeEnemiesToSpawnFromOpponent,
        RangeEnemiesToSpawnFromOpponent, EliteEnergyTransformSoldiersTrigger, AllMeleesTransformIntoRangesTrigger,
        AllRangesTransformIntoMeleesTrigger, SpawnedEnemiesCounter, SpawnedNormalEnemiesCounter, SpawnedEliteEnemiesCounter,
        SpawnedAllMeleeEnemiesCounter, SpawnedAllRangeEnemiesCounter, HexToolSkillsActivatedCounter, HexHeroBuffSkillsActivatedCounter,
        HexHeroDebuffSkillsActivatedCounter, PantheonCurrentEnergy, ChargeMovePerMeleeAllyPercentage, KamikazeMaxHealthPercentage,
        VolleyFireProjectilesCount, EliteForceUnitsAmount, EliteForceCritChance, EliteForceDefPercentage, EliteForceMaxHpPercentage,
        ArmoredLeadArmorPercentage, HighlanderMaxHpPercentage, EnergyFlowMultiAttackChancePerEnergy, GigantismHealthPercentage,
        GigantismAtkPercentage, NoWeaknessAtkPercentage, EnergizedStrikeChancePerEnergy, EnergizedStrikeAttacksToAdd,
        VampiricTouchHealPercentage, GymTrainingAtkEachWave, ChaoticEnergyChanceToGainEnergy, ChaoticEnergyEnergyAmount,
        ViolentEnergyLoseHpPercentage, AdrenalineLoseHpPercentage, BetterOffAloneHealPercentage, BetterOffAloneMaxAlliesToApply,
        HolyArmorReturnDamagePercentage, EvilArmorReturnDamagePercentage, EvilArmorDamageIncreasePerReturn, EnergyKarmaEnergyGainAmount,
        EnergyDiscountAmount, KarmaHealPlusPercentage, KarmaHealMinusPercentage, MalaiseLoseAtkPercentage, MalaiseLoseDefPercentage,
        EnergyStealChance, EnergyStealAmount, BloodCurseLoseHpPercentage, PainEchoLoseHpPercentage, LifeHijackHealPercentage,
        HypnosisTotemRedirectChance, ShrinkRayEnemiesToTurnCount, ShrinkRayHealthPercentage, ShrinkRayAtkPercentage,
        ChaosDollHealthPercentage, ChaosDollAtkPercentage, BloodBallistaTurnsToActivate, BloodBallistaEnemiesToImmobilize,
        BloodBallistaEnemiesToImmobilizeWhenLowHp, BloodBallistaLowHpPercentageAmount, BloodBallistaPercentToSlowEnemyBy,
        EnergyTowerSplashDmgPercentagePerEnergy, CaltropsTurnsAmountToImmobilizeEnemy, SmokeMachineDodgeChancePercentage,
        EliteEnergyActionsToApply, MalaiseActionsToApply, HexToolSkillStealTrigger, HexBuffSkillStealTrigger, HexDebuffSkillStealTrigger;
}
