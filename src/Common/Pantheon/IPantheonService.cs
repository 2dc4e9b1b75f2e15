using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

/// <summary>What the next or running league match is set up from: its mode, heroes, troops and strength.</summary>
public interface IPantheonService
{
    bool UseNetPower { get; }
    float EnemyPowerMultiplierInitial { get; }

    /// <summary>One person picks the cards of both sides.</summary>
    bool SelectSkillsForBot { get; }

    /// <summary>The scenery of the player's lane.</summary>
    Template? PlayerEnvironmentPrefabReference { get; }

    Template? BotEnvironmentPrefabReference { get; }
    bool ShouldApplyPlayerStatModifiersPerWave { get; }
    bool ShouldApplyBotStatModifiersPerWave { get; }

    /// <summary>Overrides the power that the enemies start from, unless it is below 0.</summary>
    float CheatHeroesAverageInitialPower { get; }

    EPantheonGameModeType CurrentGameMode { get; }

    /// <summary>What a hero's starting cards may cost together.</summary>
    int PreselectedHeroCardsEnergyLimit { get; }

    StringWithTranslation TutorialBotName { get; }

    IHeroDefinition? GetPlayerHeroDefinition();
    IHeroDefinition? GetOpponentHeroDefinition();
    void SetCurrentGameMode(EPantheonGameModeType gameMode);

    /// <summary>Nothing for a wave that has no bonus; the first is 1.</summary>
    MetaStatsBonus? GetPlayerMetaStatsBonusForWave(int wave);

    MetaStatsBonus? GetBotMetaStatsBonusForWave(int wave);

    /// <summary>The templates for troops that have none of their own.</summary>
    UnitGradeContainer? GetUnitSkinContainer(bool isBot = false);

    /// <summary>The opponent's troops, which attack the player.</summary>
    IReadOnlyList<IPantheonUnitDefinition> GetUnitsToSpawnForPlayerLane();

    /// <summary>The player's troops, which attack the opponent.</summary>
    IReadOnlyList<IPantheonUnitDefinition> GetUnitsToSpawnForBotLane();

    /// <summary>Replaces the opponent's troops and their charms. Those that this game doesn't know are left out.</summary>
    void SetBotLaneUnitRuntimeData(IReadOnlyList<IPantheonLaneUnitRuntimeData>? units);

    IPantheonLaneUnitRuntimeData? GetBotLaneUnitRuntimeData(string? unitDefinitionId);

    /// <summary>One of the troops of this match.</summary>
    IPantheonUnitDefinition? TryGetUnitDefinition(string? unitDefinitionId);

    /// <summary>The opponent's troop of that kind, or else the player's.</summary>
    IPantheonUnitDefinition? TryGetUnitDefinitionWithType(UnitGradeType gradeType, UnitAttackType attackType);

    /// <summary>By how much the enemies grow with that wave.</summary>
    float GetEnemyPowerMultiplierForNormalWave(int wave);

    /// <summary>The same for the waves after the opponent's fall, which count from 1 again.</summary>
    float GetEnemyPowerMultiplierForBonusWaves(int wave);
}

/// <summary>Parts the line that tells when a hex card acts from what it does.</summary>
public interface IHexCardDescriptionSplitter
{
    /// <returns>False for a text without such a line, which is then the main text as a whole.</returns>
    bool SplitHexDescription(string fullDescription, out string triggerString, out string mainDescriptionString);
}
