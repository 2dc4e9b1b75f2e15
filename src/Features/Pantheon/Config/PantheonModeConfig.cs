/*
 * Holds the settings of league matches and serves them read-only through two interfaces:
 * environments, skins, bonuses for each wave, the bots' troops and a few limits. The player's and
 * the opponent's lane have parallel fields, and callers choose between them by method or by the
 * isBot argument. Nothing here checks the values or changes them, so what is unset is passed on as
 * null or as the default below.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

/// <summary>The league's own settings. Whether there is a league at all stands in the game's configuration.</summary>
public sealed class PantheonModeConfig : Definition, IPantheonConfig, IPantheonArmoryConfig
{
    Template? _playerEnvironmentPrefabReference;
    Template? _botEnvironmentPrefabReference;
    bool _useNetPower;
    PantheonUnitDefinition? _armoryFtueUnit;
    int _requiredGamesForArmory = 2;
    StringWithTranslation _tutorialBotName = StringWithTranslation.Empty;

    // The player's lane
    UnitGradeContainer? _unitSkinContainer;
    /// <summary>
    /// Only reported, not applied: GetPlayerMetaStatsBonusForWave returns its entry whatever this
    /// flag says, so the caller has to ask for both.
    /// </summary>
    bool _shouldApplyPlayerStatModifiersPerWave;
    /// <summary>
    /// The first entry belongs to wave 1.
    /// </summary>
    List<MetaStatsBonus> _playerStatModifiersPerWave = [];

    // The opponent's lane
    UnitGradeContainer? _botUnitSkinContainer;
    List<PantheonUnitDefinition> _botPantheonUnitDefinitions = [];
    /// <summary>
    /// Kept apart from the usual bot's troops. Neither list stands in for the other when it is
    /// empty.
    /// </summary>
    List<PantheonUnitDefinition> _tutorialBotPantheonUnitDefinitions = [];
    bool _shouldApplyBotStatModifiersPerWave;
    List<MetaStatsBonus> _botStatModifiersPerWave = [];

    float _enemyPowerMultiplierInitial = 0.5f;
    float _cheatHeroesAverageInitialPower = -1;
    int _equippedCardsPantheonEnergyLimit = 20;

    public bool UseNetPower => _useNetPower;
    public int EquippedCardsPantheonEnergyLimit => _equippedCardsPantheonEnergyLimit;
    public Template? PlayerEnvironmentPrefabReference => _playerEnvironmentPrefabReference;
    public Template? BotEnvironmentPrefabReference => _botEnvironmentPrefabReference;
    public bool ShouldApplyPlayerStatModifiersPerWave => _shouldApplyPlayerStatModifiersPerWave;
    public bool ShouldApplyBotStatModifiersPerWave => _shouldApplyBotStatModifiersPerWave;
    public float EnemyPowerMultiplierInitial => _enemyPowerMultiplierInitial;
    public float CheatHeroesAverageInitialPower => _cheatHeroesAverageInitialPower;
    public StringWithTranslation TutorialBotName => _tutorialBotName;
    public int RequiredGamesForArmory => _requiredGamesForArmory;
    public IPantheonUnitDefinition? ArmoryFtueUnit => _armoryFtueUnit;

    /// <summary>
    /// Waves count from 1 and the list from 0. With three entries, wave 1 reads index 0 and wave 3
    /// reads index 2, while wave 0 and wave 4 lie outside and give the default value instead of an
    /// exception.
    /// </summary>
    public MetaStatsBonus? GetPlayerMetaStatsBonusForWave(int waveNumber) =>
        _playerStatModifiersPerWave.ElementAtOrDefault(waveNumber - 1);

    /// <summary>
    /// The same lookup in the opponent's list, which may have another length than the player's.
    /// </summary>
    public MetaStatsBonus? GetBotMetaStatsBonusForWave(int waveNumber) => _botStatModifiersPerWave.ElementAtOrDefault(waveNumber - 1);

    public UnitGradeContainer? GetUnitSkinContainer(bool isBot) => isBot ? _botUnitSkinContainer : _unitSkinContainer;
    public IReadOnlyList<IPantheonUnitDefinition> GetBotUnitDefinitions() => _botPantheonUnitDefinitions;
    public IReadOnlyList<IPantheonUnitDefinition> GetTutorialBotUnitDefinitions() => _tutorialBotPantheonUnitDefinitions;
}
