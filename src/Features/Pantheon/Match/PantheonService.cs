/*
 * Answers what a match needs to know: which heroes meet, which units run in each lane and which
 * bonuses a wave gets. Much of it is passed through from the config, hero and tuning services. Its
 * own state is the game mode and the opponent's troops. SetCurrentGameMode must come before the
 * hero lookups, and SetBotLaneUnitRuntimeData before the unit lookups, if they are to reflect the
 * current match.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Common.Units;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonService(IPantheonConfig config, IPantheonHeroSelectionService heroes, IPantheonUnitsService barracks,
    IPantheonUnitDefinitionsProvider definitions, ITutorialService tutorial, IPantheonRemoteConfigService tuning,
    IPantheonCheatsService cheats) : IPantheonService
{
    // What the opponent of the running match sends, by troop
    readonly List<IPantheonUnitDefinition> _botLaneUnitDefinitionsOverride = [];
    /// <summary>
    /// Keyed by the id that the definition reports. It is cleared and filled together with the list
    /// above, which has one definition for each key.
    /// </summary>
    readonly Dictionary<string, IPantheonLaneUnitRuntimeData> _botLaneRuntimeDataByUnitDefinitionId = [];

    public bool UseNetPower => config.UseNetPower;
    public float EnemyPowerMultiplierInitial => config.EnemyPowerMultiplierInitial;
    public bool SelectSkillsForBot => CurrentGameMode == EPantheonGameModeType.Friendly;
    public Template? PlayerEnvironmentPrefabReference => config.PlayerEnvironmentPrefabReference;
    public Template? BotEnvironmentPrefabReference => config.BotEnvironmentPrefabReference;
    public bool ShouldApplyPlayerStatModifiersPerWave => config.ShouldApplyPlayerStatModifiersPerWave;
    public bool ShouldApplyBotStatModifiersPerWave => config.ShouldApplyBotStatModifiersPerWave;
    public float CheatHeroesAverageInitialPower => config.CheatHeroesAverageInitialPower;
    /// <summary>
    /// Until SetCurrentGameMode is called this is the enum's default value, and the hero lookups
    /// use it as such.
    /// </summary>
    public EPantheonGameModeType CurrentGameMode { get; private set; }
    public int PreselectedHeroCardsEnergyLimit => config.EquippedCardsPantheonEnergyLimit;
    public StringWithTranslation TutorialBotName => config.TutorialBotName;

    public IHeroDefinition? GetPlayerHeroDefinition() => heroes.GetPlayerHeroDefinition(CurrentGameMode);
    public IHeroDefinition? GetOpponentHeroDefinition() => heroes.GetOpponentHeroDefinition(CurrentGameMode);
    public void SetCurrentGameMode(EPantheonGameModeType gameMode) => CurrentGameMode = gameMode;
    public MetaStatsBonus? GetPlayerMetaStatsBonusForWave(int wave) => config.GetPlayerMetaStatsBonusForWave(wave);
    public MetaStatsBonus? GetBotMetaStatsBonusForWave(int wave) => config.GetBotMetaStatsBonusForWave(wave);
    public UnitGradeContainer? GetUnitSkinContainer(bool isBot = false) => config.GetUnitSkinContainer(isBot);
    public float GetEnemyPowerMultiplierForNormalWave(int wave) => tuning.GetWavePowerMultiplier(wave);
    public float GetEnemyPowerMultiplierForBonusWaves(int wave) => tuning.GetVictoryWavePowerMultiplier(wave);

    /// <summary>
    /// Units run in the lane of the one they attack, so the player's lane gets the bot's troops.
    /// The tutorial's units come first, then the opponent's own, then those of the config.
    /// </summary>
    public IReadOnlyList<IPantheonUnitDefinition> GetUnitsToSpawnForPlayerLane()
    {
        if (!tutorial.GetPantheonGameplayCompleted() && config.GetTutorialBotUnitDefinitions() is { Count: > 0 } lesson) return lesson;
        // If every troop of the opponent was rejected, the list is empty and the config's units
        // step in.
        var isOpponentKnown = !cheats.IgnoreRemoteBotData && _botLaneUnitDefinitionsOverride.Count > 0;
        // This hands out the live list, so the next SetBotLaneUnitRuntimeData also changes what a
        // caller still holds.
        return isOpponentKnown ? _botLaneUnitDefinitionsOverride : config.GetBotUnitDefinitions();
    }

    /// <summary>
    /// The player's equipped units in slot order, built anew at each call. Empty slots, unknown ids
    /// and invalid definitions drop out, so there may be fewer units than slots.
    /// </summary>
    public IReadOnlyList<IPantheonUnitDefinition> GetUnitsToSpawnForBotLane() =>
    [
        .. barracks.AllSlots.Select(slot => slot.EquippedPantheonUnitServiceItem).OfType<IPantheonUnitServiceItem>()
            .Select(unit => definitions.GetPantheonUnitDefinition(unit.DefinitionId)).OfType<IPantheonUnitDefinition>()
            .Where(unit => unit.IsUnitDefinitionValid),
    ];

    /// <summary>
    /// Replaces the former opponent's troops; null or an empty list only clears them.
    /// </summary>
    public void SetBotLaneUnitRuntimeData(IReadOnlyList<IPantheonLaneUnitRuntimeData>? units)
    {
        _botLaneUnitDefinitionsOverride.Clear();
        _botLaneRuntimeDataByUnitDefinitionId.Clear();
        foreach (var unit in units ?? [])
        {
            var definition = definitions.GetPantheonUnitDefinition(unit?.PantheonUnitDefinitionId ?? "");
            if (definition is not { IsUnitDefinitionValid: true }) continue;

            var id = definition.GetDefinitionId();
            // A repeated unit keeps its first place in the list but takes the last data: A1, B, A2
            // gives the list A, B, with A2 stored for A.
            if (!_botLaneRuntimeDataByUnitDefinitionId.ContainsKey(id)) _botLaneUnitDefinitionsOverride.Add(definition);
            _botLaneRuntimeDataByUnitDefinitionId[id] = unit!;
        }
    }

    /// <summary>
    /// Null becomes an empty id because a dictionary throws on a null key.
    /// </summary>
    public IPantheonLaneUnitRuntimeData? GetBotLaneUnitRuntimeData(string? unitDefinitionId) =>
        _botLaneRuntimeDataByUnitDefinitionId.GetValueOrDefault(unitDefinitionId ?? "");

    public IPantheonUnitDefinition? TryGetUnitDefinition(string? unitDefinitionId) =>
        UnitsOfBothLanes.FirstOrDefault(unit => unit.GetDefinitionId() == unitDefinitionId);

    /// <summary>
    /// The player's lane is searched first, so its unit wins when both lanes have a match.
    /// </summary>
    public IPantheonUnitDefinition? TryGetUnitDefinitionWithType(UnitGradeType gradeType, UnitAttackType attackType) =>
        UnitsOfBothLanes.FirstOrDefault(unit => (unit.UnitGradeType, unit.UnitAttackType) == (gradeType, attackType));

    IEnumerable<IPantheonUnitDefinition> UnitsOfBothLanes => GetUnitsToSpawnForPlayerLane().Concat(GetUnitsToSpawnForBotLane());
}
