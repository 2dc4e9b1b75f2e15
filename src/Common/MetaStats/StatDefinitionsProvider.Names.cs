/*
 * Declares the fields whose names define the game's stats; the constructor fills them by
 * reflection. FindSlots walks the public instance fields: a StatAttribute field becomes a slot
 * under its own name, and a field of another type is walked as a group. The stat sheet must hold
 * exactly one row for each slot, or loading throws. The attributes read from it are then written
 * into these readonly fields, which are null until that loop reaches them. Renaming a field
 * therefore means renaming its row, and it also changes the identifier, so stats kept in JSON
 * under the old one are no longer found.
 */
namespace Brimvale.Common.MetaStats;

// A new stat is a name here and a row in the stat sheet.
public sealed partial class StatDefinitionsProvider
{
    /// <summary>
    /// A group has to be created here, in its initializer. Field initializers run before the
    /// constructor body, and the first thing that body does is walk the fields, reading each group
    /// object and then its own fields. A group left null would end the walk with a
    /// NullReferenceException. The attributes inside the group are still null at that point, which
    /// does no harm: the walk needs only their names, and the constructor fills them afterwards
    /// together with the plain fields.
    /// </summary>
    public readonly PantheonStatsContainer PantheonStats = new();
    /// <summary>
    /// Groups are instance fields because the constructor writes into the group objects themselves.
    /// Each provider, such as one built over another content folder, thus gets its own set. If two
    /// providers shared a group object, loading the second would replace the attributes that the
    /// first had put there, while the first's own list and name lookup would still return the old
    /// ones.
    /// </summary>
    public readonly PantheonUnitRuntimeSkillsStatsContainer PantheonUnitRuntimeSkillsStats = new();
    /// <summary>
    /// The prefix of a group's stats is the name of the field, not of its type. An attribute X in
    /// this group needs a row called "SGearEnhancementStats.X"; a row that starts with the type's
    /// name would be refused as no stat. The type can therefore be renamed without touching the
    /// sheet, while renaming this field changes the row name and the identifier of every attribute
    /// in the group.
    /// </summary>
    public readonly SGearEnhancementsStatsContainer SGearEnhancementStats = new();
    /// <summary>
    /// Only a field declared as exactly StatAttribute counts as a stat. One declared as a derived
    /// type, such as BaseStatAttribute, would be taken for a group, and being null it would break
    /// the walk. The declared type does not limit the value: a row with an icon yields a
    /// BaseStatAttribute, and that is stored in a StatAttribute field all the same.
    /// </summary>
    public readonly GearStats GearStats = new();

    // Basic stats
    public readonly StatAttribute
        Attack, Health, CurrentHealth, Defense, MovementSpeed, MinimumMovementSpeed, MeleeAttackReturnDistance, MeleeAttackDistance,
        CoinsIncome, DesignsIncome, CurrentShield;

    // Common stats
    public readonly StatAttribute
        NormalDamage, Accuracy, AccuracyReduction, CantMiss, AttackBoostNextRound, AttackBoostInTwoRounds, AttackBoostOnBossInNextRounds,
        AttackBoostOnBossInTwoRounds, AttackBoostAfterKill, AttackBoostAfterTurn, CritChance, CritDamage, CritEveryXAttacks,
        CritChanceReduction, CritDamageReduction, OnlyCritDealDamage, DamageReduction, DamageReceivedMultiply, Evasion, DodgeNextAttack,
        DodgeEveryXAttacks, Fury, FuryAttackCount, TargetTriggersFury, Heal, HealEfficiency, HealOnWaveStart, HealOnDamage,
        HealthLostDamageOnWaveStart, LifeSteal, LifeStealOnCrit, LowHPBoostDamage, LowHPBoostHPPercent, LowHPBoostDefense,
        LowHPBoostDefenseHPPercent, LowHPBoostEvasionFromCard, LowHPBoostEvasionHPPercentFromCard, LowHPBoostEvasionFromPerk,
        LowHPBoostEvasionHPPercentFromPerk, LowHPSecondBoostDamage, LowHPSecondBoostHPPercent, MultiAttackChance,
        MultiAttackChance_BloodFury, ExtraAttacksConsumable, ExtraAttacksDuringHits, SplashRadius, SplashDamage, MaxCounterAttackCount,
        CounterAttackOnEvade, CounterAttackChance, CounterAttackAmount, InstaKillChance, IsBoss, IsHero, IsElite, IsHumanoid, IsMelee,
        IsRanged, IsClose, IsNonHumanoid, IsHuman, IsRat, IsAll, PercentPerExperienceBall, FlatPerExperienceBallDivisor,
        ExperienceBallsDivisor, UseOpponentExperienceBalls, ArchersFirst, CloseSwingDamage, ExtraTargetChance, ExtraTargetAmount,
        ReturnDamage, ReturnDamageToAll, ChanceToDeflectAutoAttack, ProjectileCount, AdditionalProjectileChance,
        AdditionalProjectileCount, RandomProjectileCount, ChainCount, ConsumableChainCount, ChainDamageIncrease, LowHPEvasionCurrent,
        LowHPEvasionFromSkillCard, ShadowCloneChance, SpawnBarrelChance, SpawnBarrelAmount, SpawnBarrelHealth, SpawnBarrelGradeUpdate,
        SpawnMineChance, KnockbackChance, IsKnockable, IllusionChance, PenetratingProjectile, DiagonalShot, ProjectileAttackMultiplier,
        SplitUnitToParts, SplitUnitPartsAmount, SplitUnitPercentageGain, SelfHealChance, HealTargetsAmount, MaxHealCount,
        SummonUnitChance, SummonUnitAmount, SummonMaxCount, DamageBoostAgainstMelee, LifestealReduction, ImmuneToDamage,
        ImmuneToLifesteal, SkillCastExtraChance, SkillDamage, SkillMulticastAmount, TripleAttackChance, HealthPercent, ArmorPenetration,
        ExtraMultiAttackChanceOnReceiveDamage, ExtraMultiAttackChanceOnWaveEnd, ExtraProjectilesConsumable, XPBoost, XPOnDeath,
        AdditionalXPOnDeathChance, AdditionalXPOnDeathCount, XPOnHitAmount, XPOnHitChance, XPOnGetHitAmount, XPOnGetHitChance,
        XPOnSelfHitAmount, XPOnSelfHitChance, XPOnStart, XPOnStartForNextRound, XPOnStageStart, XPBonusMultiplierUnlocked,
        XPBonusMultiplierValue, XPNumberOfMultipliersToUpgrade, XPNumberMultipliersUpgradeStrength, XPUpgradeAllMultipliersByAmount,
        PlayerUnitExperienceDropOnDeath, CurrentBalls, AvailableSelfDropXP, XpDropMultiplicator, SGradeCollectorBootsEpicBallsChance,
        SGradeCollectorBootsEpicBallsCount, SGradeCollectorBootsLegendaryBallsChance, SGradeCollectorBootsLegendaryBallsCount,
        BonusMultiplierChance, EliteEnemyAdditionalBallsAmount, GetSkillCardForFreeChance, GetAllSkillCardsForOneChance;

    // Negative status effects
    public readonly StatAttribute
        BlindedStatus, StunnedStatus;

    // Attacks
    public readonly StatAttribute
        ProjectileAttack, SwordAttack;

    // New skills
    public readonly StatAttribute
        SplitShotDamage, DoubleShotChance, ExplodeDamage;

    // Counters
    public readonly StatAttribute
        AttackCounter, SubWaveAttackCounter, ReceiveAttackCounter, SubWaveReceiveAttackCounter, KillCounter, TurnsCounter,
        CounterAttackCounter, EvasionCounter;

    // Item passives
    public readonly StatAttribute
        BossDamageReduction, BoostDamageAgainstBoss, ExtraHeal, ReduceEnemiesDefence, MeleeDefence, RangedDefence, DefenceFromCrits,
        ChanceToPierceArmor, ChanceToBlockCrit, CritCantMiss, ExtraLifeFromDefenderSet, ExtraLifeFromDefenderSetHealthPercent, ExtraBalls,
        SkillDiscount, ExtraSkillSelectChance, SkillPickOnStart, FreeSkillReroll, GrindBonusExperience, GrindBonusCoins, GrindBonusDesign,
        GrindRareKeyChance, GrindEpicKeyChance, GrindSKeyChance, ReturnDamageFullDamageChance, SkillPickTwiceCharges, PriorityTarget;

    /// <summary>
    /// An attribute VanishTurns in this group shows how the names are built. The walk joins
    /// "BossStats." and the field name, so the row is "BossStats.VanishTurns" and the identifier is
    /// "SA BossStats.VanishTurns". Find accepts both, since it strips a leading "SA ", and it is
    /// case-sensitive. If the row names an icon, BaseStatAttribute also receives
    /// "stat.bossstats.vanishturns", the same name in lower case. The dot keeps a group's stat from
    /// clashing with a plain field of the same name, because no field name can contain one.
    /// </summary>
    public readonly BossStatsContainer BossStats = new();
    /// <summary>
    /// Position matters to GetAllStatAttributes. Slots are sorted by metadata token, which follows
    /// the order of declaration, and a group's attributes are inserted where its field stands. So
    /// this group's stats come after those of BossStats and before those of PetSkillsStats, and
    /// ArcherExtraAttackOnCritCount comes only after the last of CardsStats. The order of rows in
    /// the sheet has no influence, so moving a field reorders the list and moving a row does not.
    /// </summary>
    public readonly EffectsStats EffectsStats = new();
    /// <summary>
    /// A group must be a class. With a struct, reflection would hand out a boxed copy, and the
    /// attributes would be written into that copy while this field kept its nulls. A group may
    /// contain further groups, each adding its field name and a dot to the prefix, but it must not
    /// lead back to itself through public fields, or the walk would never end.
    /// </summary>
    public readonly PetSkillsStats PetSkillsStats = new();
    /// <summary>
    /// To add a stat to a group, declare a public StatAttribute field in the group's class and add
    /// a row under the prefixed name in the same change. A row without a field, a field without a
    /// row and a row listed twice each make the constructor throw. For the Shared provider that is
    /// lasting: Lazy keeps the exception from its factory and throws it again on each later access,
    /// so one mismatch leaves every shared stat unavailable until the process restarts.
    /// </summary>
    public readonly CardsStats CardsStats = new();

    // Woodie skills
    public readonly StatAttribute
        ArcherExtraAttackOnCritCount, ArcherExtraAttackOnCritChance, PowerShotChance, PowerShotDamage, RainOfArrowsChance,
        RainOfArrowsDamage;

    // Cowboy skills
    public readonly StatAttribute
        CowboyDynamiteChance, CowboyDynamiteDamage, CowboyRifleKillChance, CowboyBulletStormChance, CowboyBulletStormBulletsCount,
        CowboyAutoAttackMagazineSize, CowboyAutoAttackBulletsLeft, CowboyAutoAttackBulletsReloadCount,
        CowboyAutoAttackBulletsFullReloadChance, CowboyAutoAttackBulletsReloadOnKill, CowboyAutoAttackBulletsReloadOnCrit,
        CowboyAutoAttackBulletDamageIncrement, CowboyReloadFullMagazineOnTargetKill, CowboyAutoAttackChanceToNotSpendBullet;

    // Rexx skills
    public readonly StatAttribute
        RexxBearDamage, RexxBearHasHealth, RexxBearInitialAttack, RexxBearInitialHealth, RexxBearHealth, RexxBearBleedDamage,
        RexxBearSplash, RexxBearSplashChance, RexxBearSplashDamage, RexxCallOfTheBeastChance, RexxCallOfTheBeastDamage,
        RexxCallOfTheBeastDuration, RexxWildRoarChance, RexxWildRoarStunDuration, RexxWildRoarDamage, RexxBearCount,
        RexxBearAutoAttackSplashDamage, RexxBearCritChance, RexxReviveBear, RexxBlock, RexxBearHealPerBleedStack,
        RexxBearLowHPBoostDamage, RexxBearLowHPBoostHPPercent;

    // Eiva skills
    public readonly StatAttribute
        EivaMistyStepChance, EivaMistyStepDamage, EivaSpiritBombChance, EivaSpiritBombDamage, WispHealMultiplier, WispHealAmount,
        WispDamageMultiplier, WispDamageAmount, EivaDamageBonusPerWisp, EivaAdditionalWispAmount, EivaBlockDamageInstance,
        EivaSecondExtraTargetChance, EivaSecondExtraTargetAmount;

    // Sunna skills
    public readonly StatAttribute
        SunnaFireWaveChance, SunnaFireWaveDamage, SunnaFireShieldChance, SunnaFireShieldHitAmount, SunnaSunBladeChance,
        SunnaSunBladeDamage, SunnaBurnDamage, SunnaBurnDamageAppliesOnAll, SunnaArcaneSynergyDamagePerStack, SunnaMulticastAmount,
        SunnaFireShieldExplosionDamage;

    // Zoriv
    public readonly StatAttribute
        RainOfDestructionChance, RainOfDestructionDamage, RainOfDestructionMeteorCount, CurseReduceDamage, CurseChance, SoulDrainDamage,
        SoulDrainChance, ZorivSummonSkeletonWarriors, ZorivSkeletonWarriorsDamage, ZorivSkeletonWarriorsHitPoints,
        ZorivSkeletonWarriorsMoveSpeed, ZorivCanMergeBigSkeleton, ZorivBigSkeletonHPIncrease, ZorivBigSkeletonATKIncrease,
        ZorivSkeletonGrade, ZorivSkeletonRevive, ZorivSkeletonReviveTemporaryDamageIncrease, ZorivSkeletonWarriorsLifesteal,
        ZorivSpawnSkeletonFromOneTargetAmount, ZorivCanSummonSkeletonOnDeath;

    // Barbarian skills
    public readonly StatAttribute
        BarbarianDanceOfAxesChance, BarbarianDanceOfAxesDamage, BarbarianRageAttack, BarbarianRageAttackAddedCritChance,
        BarbarianRageAttackRequiredPointsCount, BarbarianRageAttackDuration, BarbarianRageAttackLifesteal, BarabarianIncrementalAxeDamage,
        BarbarianSecondExtraLife, BarbarianSecondExtraLifeHealthPercent;

    // Felorc skills
    public readonly StatAttribute
        FelorcPillarOfFireChance, FelorcPillarOfFireDamage, FelorcHellfireMaxHPPercent, FelorcShootRange, FelorcHellBlastSize,
        FelorcHellBlastAmount, FelorcFlameBack, FelorcFlameBackBonusDamage, FelorcFlameAmount, FelorcBurnDamage, FelorcBurnStacks,
        FelorcBurnStackAmountOnWaveStart, FelorcSoulBash, FelorcTargetLowHPAttackBoost, FelorcAttackBoostPerEnemyAliveAmount;

    // Mammon skills
    public readonly StatAttribute
        MammonStealLifeChance, MammonStealLifeHPPercent, MammonUltimateStealLifeChance, MammonSpinningSwordDamage,
        MammonSuccessiveSpinDamageIncrease, MammonSwordSpinSize, MammonSwordSpinAmount, MammonStunChance, MammonStunAmount,
        MammonVampireRegenerationMaxHPPercent;

    // Rogue skills
    public readonly StatAttribute
        RogueBackstabChance, RogueBackstabDamage, RogueFanOfKnivesDamage, RogueFanOfKnivesChance, RogueShadowCloneAmount,
        RogueShadowCloneInstantSpawn, RogueShadowSwapChance, RogueShadowCloneAttack, LowHPEvasionFromRogueTalent,
        RogueShadowCloneCopyHeroSkills, RogutShadowCloneDamageIncrease;

    // Druid skills
    public readonly StatAttribute
        DruidTreesTrapAmount, DruidTreesTrapDuration, DruidEntAmount, DruidEntHealthIncrease, DruidBigEntSpawnChance,
        DruidReinforceRootsPercentFromHP, DruidNaturesBlessingRegenPercent, DruidVeilOfWhispersAuraReduceAccuracyPercent,
        DruidReflectFirstEnemyProjectileAttackChance, DruidNaturesEmbrace, DruidNaturesEmbraceChance, DruidNaturesEmbraceDamagePercent,
        DruidNaturesEmbraceHealPercent, DruidThorns, DruidThornsReturnDamagePercent, DruidConsumeTrees,
        DruidConsumeTreesWithAdditionalPercent, DruidCherryTree, DruidDropBallsFromEntsAmount, DruidEntExplodeDamagePercent,
        DruidEntExplodeRadius, DruidTreeEntThrowsRootsAtTheEnemy, DruidDeathRoots, DruidRootsDamagePercent, IsRooted,
        BonusDamageToRootedUnit, DruidRootsLinkDamagePercent, DruidShareRootsAfterDeath;

    // Yasuhiro skills
    public readonly StatAttribute
        SamuraiChargeAttackPerHit, SamuraiChanceToBlockAttack, SamuraiChanceToCounterAttack, SamuraiCounterAttackProjectileAmount,
        SamuraiBlinkAmount, SamuraiChanceToPerformDoubleAttack, SamuraiChanceToPerformTripleAttack, SamuraiChanceToPerformQuadAttack,
        SamuraiChanceToPerformPentAttack, SamuraiLifeStealOnCriticalKillPercentage, SamuraiFinisher,
        SamuraiFinisherKillEnemyBelowHPPercent, SamuraiReflectProjectileOnParryAttackDamageMultiplier, SamuraiDeathMark,
        SamuraiDeathMarkUltraCritChance, SamuraiDeathMarkUltraCritMultiplier, SamuraiDeathMarkLifeStealPercent, SamuraiSpirit,
        SamuraiSpiritJumpAmount, SamuraiDefensivePoseChance, SamuraiExplosiveKunaiDamage, SamuraiParryEveryXAttacks,
        SamuraiSuccessiveAttackDamageIncrease, SamuraiSuccessiveAttackLifestealIncrease, SamuraiPentaAttackCritChance,
        SamuraiPentaAttackCritDamage;

    // Nova skills
    public readonly StatAttribute
        NovaChillDamageMultiplier, NovaChillMaxStackCount, NovaFreezeAuraChance, NovaFreezeAuraBaseDamage, NovaFreezeAuraDamage,
        NovaIceShardsDamage, NovaIceShardsCurrentAmount, NovaIceShardsSpawnAmount, NovaIceShardsMaxAmount, NovaIceShardsCanApplyChill,
        NovaIceShardsSpawnAmountOnWaveStart, NovaBlizzardChance, NovaBlizzardDamage, NovaDeepFreezeChance, NovaDeepFreezeDamage,
        NovaDeepFreezeDuration, NovaFrostArmorChance, NovaFrostArmorArmor, NovaFrostArmorDuration;

    // Rude skills
    public readonly StatAttribute
        RudeProjectileSize, RudeProjectileDamageReductionPerEnemyHit, RudeMultipleArrowCount, RudeMultipleArrowDamageIncrease,
        RudeSplitShotDamagePercent, RudeEvasionReflexesGainValue, RudeEvasionReflexesLoseValue, RudeEvasionReflexes,
        RudeTargetTheClosestEnemies, RudeHeartPierceValue;

    // Rickie skills
    public readonly StatAttribute
        RickieChargeSandStackChance, RickieChargeSandStackAmount, RickieSandStacksCurrentAmount, RickieDangerSense,
        RickieSandsOfFuryDamageMultiplierPercent, RickieQuickSandStunTurns, RickieSandShieldChance, RickieSableRiteChance,
        RickieSableRiteTotalDamage, RickieSableRiteStackPrice, RickieSandStorm, RickieSandStormEnemiesTriggerAmount,
        RickieSandStormMinDamageValue, RickieSandStormMaxDamageValue, RickieSandStormBlindnessEffectTurnsAmount,
        RickieSandStormBlindnessEffectAccuracyReducePercent, RickieSandSurge, RickieSandSurgeStacksAmount;

    // Raven skills
    public readonly StatAttribute
        RavenPoisonDamage, RavenPoisonStacksCount, RavenPoisonRadius, RavenAntidoteHealChance, RavenAntidoteHealAmount,
        RavenExtraStacksChance, RavenPlagueFeederHealAmount, RavenToxicBreathRadius, RavenToxicBreathPoisonStacksCount,
        RavenPoisonCritDamage, RavenPoisonCritChance, RavenPoisonBlindChance, RavenPoisonDamageRatio, RavenPoisonDamageReduction,
        RavenMovementSpeedReduction;

    // Generic poison
    public readonly StatAttribute
        GenericPoisonChance, GenericPoisonStackCount, GenericPoisonDamageRatio, GenericPoisonMovementSpeedReduction,
        GenericPoisonCritChance, GenericPoisonCritDamage, GenericPoisonBlindChance, GenericPoisonDamageReduction;

    // Jester skills
    public readonly StatAttribute
        JesterAttackStunChance, JesterJugglingAttackIndex, JesterTurnCounter, JesterJugglingFirstBounceChance,
        JesterJugglingBounceChanceDecay, JesterJugglingBounceDamageIncrease, JesterTossACoinChance, JesterIllusionChance,
        JesterEncoreChance, JesterBounceOfMercyHealAmount, JesterBounceOfMercyChance, JesterTossACoinBoostAmount;

    // Munara skills
    public readonly StatAttribute
        MunaraOrbsCurrentAmount, MunaraOrbsSpawnAmount, MunaraOrbsSpawnPerWave, MunaraOrbsMaxAmount, MunaraAbyssEyeChance,
        MunaraGravityShieldPercent, MunaraVoidBloomChance, MunaraOrbUltDamages, MunaraAbyssEyeAbsorptionAmount,
        MunaraVoidBloomDamagePercent, MunaraVoidBloomStunTurnAmount, MunaraVoidBloomCost, MunaraOrbCostNerf, MunaraAbyssEyeCost,
        MunaraCritByOrb, MunaraSplashChance, MunaraStunChance, MunaraAbyssHealChance, MunaraAbyssEyeAbsorbCurrentAmount;
}
