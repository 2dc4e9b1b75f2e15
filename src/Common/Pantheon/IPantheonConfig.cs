using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

/// <summary>The designers' settings of a league match.</summary>
public interface IPantheonConfig
{
    /// <summary>Opponents are compared by net power rather than by blue stars alone.</summary>
    bool UseNetPower { get; }

    /// <summary>What a hero's starting cards may cost together.</summary>
    int EquippedCardsPantheonEnergyLimit { get; }

    /// <summary>The scenery of the player's lane.</summary>
    Template? PlayerEnvironmentPrefabReference { get; }

    Template? BotEnvironmentPrefabReference { get; }
    bool ShouldApplyPlayerStatModifiersPerWave { get; }
    bool ShouldApplyBotStatModifiersPerWave { get; }
    float EnemyPowerMultiplierInitial { get; }

    /// <summary>For testers: the power that the enemies start from. Below 0 it has no effect.</summary>
    float CheatHeroesAverageInitialPower { get; }

    StringWithTranslation TutorialBotName { get; }

    /// <summary>Nothing for a wave that the list doesn't have; the first is 1.</summary>
    MetaStatsBonus? GetPlayerMetaStatsBonusForWave(int waveNumber);

    MetaStatsBonus? GetBotMetaStatsBonusForWave(int waveNumber);

    /// <summary>The templates for troops that have none of their own.</summary>
    UnitGradeContainer? GetUnitSkinContainer(bool isBot);

    /// <summary>What the opponent sends when nothing is known of their troops.</summary>
    IReadOnlyList<IPantheonUnitDefinition> GetBotUnitDefinitions();

    IReadOnlyList<IPantheonUnitDefinition> GetTutorialBotUnitDefinitions();
}
