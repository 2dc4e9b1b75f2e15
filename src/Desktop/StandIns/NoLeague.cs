/*
 * Describes a league with no heroes, lanes, units or environments, so code that asks about it gets
 * neutral answers instead of exceptions. Single things are null, lists are empty, and power
 * multipliers are 1. The two setters discard what they are given, so no answer depends on earlier
 * calls.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Templates;

namespace Brimvale.Desktop.StandIns;

sealed class NoLeague : IPantheonService
{
    public bool UseNetPower => false;
    /// <summary>
    /// Multipliers here are 1, not 0, so that multiplying leaves a power as it was: 250 stays 250.
    /// </summary>
    public float EnemyPowerMultiplierInitial => 1;
    public bool SelectSkillsForBot => false;
    public Template? PlayerEnvironmentPrefabReference => null;
    public Template? BotEnvironmentPrefabReference => null;
    public bool ShouldApplyPlayerStatModifiersPerWave => false;
    public bool ShouldApplyBotStatModifiersPerWave => false;
    public float CheatHeroesAverageInitialPower => -1;
    public EPantheonGameModeType CurrentGameMode => EPantheonGameModeType.Main;
    public int PreselectedHeroCardsEnergyLimit => 0;
    public StringWithTranslation TutorialBotName => StringWithTranslation.Empty;

    public IHeroDefinition? GetPlayerHeroDefinition() => null;
    public IHeroDefinition? GetOpponentHeroDefinition() => null;
    /// <summary>
    /// Ignored, so CurrentGameMode goes on returning Main whichever mode is set.
    /// </summary>
    public void SetCurrentGameMode(EPantheonGameModeType gameMode) { }
    public MetaStatsBonus? GetPlayerMetaStatsBonusForWave(int wave) => null;
    public MetaStatsBonus? GetBotMetaStatsBonusForWave(int wave) => null;
    public UnitGradeContainer? GetUnitSkinContainer(bool isBot = false) => null;
    public IReadOnlyList<IPantheonUnitDefinition> GetUnitsToSpawnForPlayerLane() => [];
    public IReadOnlyList<IPantheonUnitDefinition> GetUnitsToSpawnForBotLane() => [];
    /// <summary>
    /// The units are dropped, so GetBotLaneUnitRuntimeData returns null even for an id that was
    /// just passed in.
    /// </summary>
    public void SetBotLaneUnitRuntimeData(IReadOnlyList<IPantheonLaneUnitRuntimeData>? units) { }
    public IPantheonLaneUnitRuntimeData? GetBotLaneUnitRuntimeData(string? unitDefinitionId) => null;
    public IPantheonUnitDefinition? TryGetUnitDefinition(string? unitDefinitionId) => null;
    public IPantheonUnitDefinition? TryGetUnitDefinitionWithType(UnitGradeType gradeType, UnitAttackType attackType) => null;
    /// <summary>
    /// The wave plays no part: wave 1 and wave 50 both give 1, so enemies do not grow through these
    /// multipliers.
    /// </summary>
    public float GetEnemyPowerMultiplierForNormalWave(int wave) => 1;
    public float GetEnemyPowerMultiplierForBonusWaves(int wave) => 1;
}
