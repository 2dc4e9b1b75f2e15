/*
 * Holds the tuning values of a Pantheon battle and serves them read-only through
 * IPantheonBattleConfig. Most properties return a field as it is, but the setup type also depends
 * on the cheat services, and two speeds depend on tutorial progress and the running battle.
 * Construct has to supply the services before those are read, and
 * RegisterPantheonBattleLevelBehaviour has to supply the battle before the slower tutorial speeds
 * can apply. Layout values are looked up by visibility and fall back to 0, while tutorial lookups
 * return null when nothing is configured.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.Pantheon;

public enum EPantheonBattleSetupType
{
    /// <summary>Camera and heroes move on between waves.</summary>
    Default = 0,

    /// <summary>The enemies come to the heroes.</summary>
    InPlace = 2,
}

public enum HexWorldPopUpTextColorType { Negative = 0, Neutral = 1, Positive = 2 }

public sealed class PantheonBattleConfig : Definition, IPantheonBattleConfig
{
    /// <summary>
    /// Has no initializer, so it starts as Default, whose value is 0.
    /// </summary>
    EPantheonBattleSetupType _battleSetupType;
    int _energyAmountPerWave = 3;
    /// <summary>
    /// LaneSelectSkillState also takes this as the purse limit when it judges whether the hex deck
    /// has run short: at 10, a card that costs 11 does not count as obtainable.
    /// </summary>
    int _energyCap = 10;
    int _waveIntervalToShowHeroCardsAt = 5;
    float _delayBeforeBonusModeCameraTurnsOn = 2;
    float _battleAreaVisibilityChangeDuration = 1;
    Ease _battleAreaVisibilityChangeInEase = Ease.EaseInQuad;
    Ease _battleAreaVisibilityChangeOutEase = Ease.EaseOutQuad;
    float _onePlayerModeUICenterYPositionForCenteredLayout = 0.9375f;
    float _fieldPreviewDuration = 1.5f;
    float _minEnvironmentPositionForInPlaceMode = -50;
    /// <summary>
    /// Searched by visibility, and the first match wins, so a second entry for the same visibility
    /// has no effect.
    /// </summary>
    List<WorldRepositionSettings> _worldRepositionSettings = [];
    float _endScreenDelay = 0.8f;
    float _waveStartFightDelay = 0.2f;
    float _basePantheonSpeed = 1.35f;
    float _laneFinishedSpeed = 2;
    float _bonusWaveBaseSpeed = 2.5f;
    float _bonusWaveSpeedIncrement = 0.5f;
    int _maxBonusWaves = 7;
    float _healthBarWidthMultiplier = 0.75f;
    Color _hexWorldPopUpTextColorNegative = new(1, 0, 0, 1);
    Color _hexWorldPopUpTextColorNeutral = Color.White;
    Color _hexWorldPopUpTextColorPositive = new(0, 1, 0, 1);

    /// <summary>For each lane.</summary>
    int _maxRvsToUsePerBattle = 2;

    /// <summary>The opponent takes a whole offer only after the player has.</summary>
    bool _botRvInfluencedByPlayer = true;

    int _botRvMinWaveNumberIfNotInfluencedByPlayer = 5;

    // Weights of a victory wave's purple stars.
    float _victoryWavePurpleStarsDropNoneChance = 0.2f;
    /// <summary>
    /// The three defaults add up to 1 (0.2 + 0.75 + 0.05), so each can be read as a probability.
    /// The sum is not checked here, so a change to one should be balanced in the others.
    /// </summary>
    float _victoryWavePurpleStarsDropOneChance = 0.75f;
    float _victoryWavePurpleStarsDropTwoChance = 0.05f;

    bool _botAiScoresLog;
    float _botAiConditionTrueScore = 1;
    float _botAiConditionFalseScore;
    float _botAiSameCategoryAsPreviousWavePenalty = 0.5f;
    float _botAiNonCheapestEnergyScalingPenaltyPerCard = 0.25f;
    float _botAiCheapestCardPenaltyIfRivalHasViolentEnergy = 0.25f;
    float _botAiHealCardForbiddenAboveHpPercent = 50;
    /// <summary>
    /// Both heal limits are percentages from 0 to 100. With the defaults, health between 40 and 50
    /// falls under neither of them.
    /// </summary>
    float _botAiHealCardForcedBelowHpPercent = 40;
    List<string> _botEnergyScalingCardDefinitionIds = [];
    string _botAiViolentEnergyCardDefinitionId = "";
    float _tutorialWave1BattleStartDelay = 0.5f;
    EPantheonBattleTutorialStep _saveTutorialAtStep = EPantheonBattleTutorialStep.VictoryWaves;
    /// <summary>
    /// Stands in for the 1.35 of _basePantheonSpeed while IsSlowedForLessons holds; the
    /// finished-lane speed likewise drops from 2 to 1.
    /// </summary>
    float _basePantheonSpeedTutorial = 1;
    float _laneFinishedSpeedTutorial = 1;
    List<PantheonBattleTutorialStepRules> _tutorialStepRules = [];
    List<PantheonTutorialHexCardsWaveConfig> _tutorialPlayerHexCardsWaveConfigs = [];
    List<PantheonTutorialHexCardsWaveConfig> _tutorialBotHexCardsWaveConfigs = [];

    ICheatsService? _cheats;
    IPantheonCheatsService _leagueCheats;
    Lazy<ITutorialService> _tutorial;
    /// <summary>
    /// Null until a battle registers itself; until then the normal speeds apply.
    /// </summary>
    IPantheonBattleLevelBehaviour? _battle;

    /// <summary>
    /// Without a cheat service, or while cheats are not allowed, the configured type counts. Once
    /// they are allowed, the cheat switch decides alone: a configured InPlace with the switch off
    /// gives Default.
    /// </summary>
    public EPantheonBattleSetupType PantheonBattleSetupType => _cheats is not { CheatsAllowed: true } ? _battleSetupType
        : _leagueCheats.UseInPlaceBattleGameSetup ? EPantheonBattleSetupType.InPlace
        : EPantheonBattleSetupType.Default;

    public int EnergyAmountPerWave => _energyAmountPerWave;
    public int EnergyCap => _energyCap;
    public int WaveIntervalToShowHeroCardsAt => _waveIntervalToShowHeroCardsAt;
    public float DelayBeforeBonusModeCameraTurnsOn => _delayBeforeBonusModeCameraTurnsOn;
    public float BattleAreaVisibilityChangeDuration => _battleAreaVisibilityChangeDuration;
    public Ease BattleAreaVisibilityChangeInEase => _battleAreaVisibilityChangeInEase;
    public Ease BattleAreaVisibilityChangeOutEase => _battleAreaVisibilityChangeOutEase;
    public float OnePlayerModeUICenterYPositionForCenteredLayout => _onePlayerModeUICenterYPositionForCenteredLayout;
    public float FieldPreviewDuration => _fieldPreviewDuration;
    public float MinEnvironmentPositionForInPlaceMode => _minEnvironmentPositionForInPlaceMode;
    /// <summary>
    /// Worked out on each read, so a caller that keeps the value misses the change from tutorial
    /// speed to normal speed.
    /// </summary>
    public float BasePantheonSpeed => IsSlowedForLessons ? _basePantheonSpeedTutorial : _basePantheonSpeed;
    public float LaneFinishedSpeed => IsSlowedForLessons ? _laneFinishedSpeedTutorial : _laneFinishedSpeed;
    public float BonusWaveBaseSpeed => _bonusWaveBaseSpeed;
    public float BonusWaveSpeedIncrement => _bonusWaveSpeedIncrement;
    public int MaxBonusWaves => _maxBonusWaves;
    public float VictoryWavePurpleStarsDropNoneChance => _victoryWavePurpleStarsDropNoneChance;
    public float VictoryWavePurpleStarsDropOneChance => _victoryWavePurpleStarsDropOneChance;
    public float VictoryWavePurpleStarsDropTwoChance => _victoryWavePurpleStarsDropTwoChance;
    public bool BotAiScoresLog => _botAiScoresLog;
    public float BotAiConditionTrueScore => _botAiConditionTrueScore;
    public float BotAiConditionFalseScore => _botAiConditionFalseScore;
    public float BotAiSameCategoryAsPreviousWavePenalty => _botAiSameCategoryAsPreviousWavePenalty;
    public float BotAiNonCheapestEnergyScalingPenaltyPerCard => _botAiNonCheapestEnergyScalingPenaltyPerCard;
    public float BotAiCheapestCardPenaltyIfRivalHasViolentEnergy => _botAiCheapestCardPenaltyIfRivalHasViolentEnergy;
    public float BotAiHealCardForbiddenAboveHpPercent => _botAiHealCardForbiddenAboveHpPercent;
    public float BotAiHealCardForcedBelowHpPercent => _botAiHealCardForcedBelowHpPercent;
    public IReadOnlyList<string> BotEnergyScalingCardDefinitionIds => _botEnergyScalingCardDefinitionIds;
    public string BotAiViolentEnergyCardDefinitionId => _botAiViolentEnergyCardDefinitionId;
    public float HealthBarWidthMultiplier => _healthBarWidthMultiplier;
    public int MaxRvsToUsePerBattle => _maxRvsToUsePerBattle;
    public bool BotRvInfluencedByPlayer => _botRvInfluencedByPlayer;
    public int BotRvMinWaveNumberIfNotInfluencedByPlayer => _botRvMinWaveNumberIfNotInfluencedByPlayer;
    public float TutorialWave1BattleStartDelay => _tutorialWave1BattleStartDelay;
    public float WaveStartFightDelay => _waveStartFightDelay;
    public float EndScreenDelay => _endScreenDelay;

    /// <summary>
    /// Needs an unfinished tutorial and a registered battle that is in a normal wave below 2. In
    /// wave 1 the base speed is then 1, and from wave 2 on it is 1.35. A null battle does not match
    /// the pattern and gives false. The tutorial is asked first, so Construct must have run.
    /// </summary>
    bool IsSlowedForLessons =>
        !_tutorial.Value.GetPantheonGameplayCompleted() && _battle is { IsBonusWave: false, WaveNumber: < 2 };

    /// <summary>
    /// The tutorial service stays lazy here and is resolved only when a speed is first read. Cheats
    /// are optional and may remain null.
    /// </summary>
    void Construct(IPantheonCheatsService leagueCheats, Lazy<ITutorialService> tutorial, ICheatsService? cheats = null) =>
        (_cheats, _leagueCheats, _tutorial) = (cheats, leagueCheats, tutorial);

    /// <summary>
    /// Replaces the battle registered before. Its wave number and bonus state are read live, so
    /// nothing has to be reported here when the wave changes.
    /// </summary>
    public void RegisterPantheonBattleLevelBehaviour(IPantheonBattleLevelBehaviour battle) => _battle = battle;

    /// <summary>
    /// A result of 0 can mean either that the layout has no entry or that its entry has no offset.
    /// </summary>
    public float GetYWorldMaskOffset(EBattleAreaVisibility visibility) => Of(visibility)?.YMaskOffset ?? 0;
    public float GetTopLaneYOffset(EBattleAreaVisibility visibility) => Of(visibility)?.YTopLaneOffset ?? 0;
    public float GetBottomLaneYOffset(EBattleAreaVisibility visibility) => Of(visibility)?.YBottomLaneOffset ?? 0;

    /// <summary>
    /// The 0.34375 default belongs to an entry that exists; a layout without one gets 0, which is
    /// the middle of the window. In a window 1280 high, 0.34375 of the upper 640 is 220 above the
    /// middle.
    /// </summary>
    public float GetUICenterYPositionForCenteredLayout(EBattleAreaVisibility visibility) =>
        Of(visibility)?.CenterYPositionForCenteredLayout ?? 0;

    public float GetUITopContainerHeightForLayout(EBattleAreaVisibility visibility) => Of(visibility)?.TopContainerHeightForLayout ?? 0;

    public float GetUIBottomContainerHeightForLayout(EBattleAreaVisibility visibility) =>
        Of(visibility)?.BottomContainerHeightForLayout ?? 0;

    public float GetBattleHudYOffsetForLayout(EBattleAreaVisibility visibility) => Of(visibility)?.BattleHudYOffset ?? 0;

    /// <summary>
    /// Null means that the step has no rules of its own, so callers must handle it.
    /// </summary>
    public PantheonBattleTutorialStepRules? GetTutorialStepRules(EPantheonBattleTutorialStep step) =>
        _tutorialStepRules.Find(rules => rules.Step == step);

    public EPantheonBattleTutorialStep GetTutorialStepToSaveAt() => _saveTutorialAtStep;

    /// <summary>
    /// Each side has its own list, and the first entry for the wave wins. Null means that the wave
    /// is not scripted, and LaneSelectSkillState passes it on to the card picker as such. An entry
    /// whose number is left at its default serves wave 1.
    /// </summary>
    public PantheonTutorialHexCardsWaveConfig? GetTutorialHexCardsWaveConfig(bool isBotLane, int waveNumber) =>
        (isBotLane ? _tutorialBotHexCardsWaveConfigs : _tutorialPlayerHexCardsWaveConfigs).Find(wave => wave.WaveNumber == waveNumber);

    /// <summary>
    /// The last arm takes Neutral and also any value outside the enum, so an unexpected type gives
    /// the neutral colour and no exception.
    /// </summary>
    public Color GetHexWorldPopUpTextColor(HexWorldPopUpTextColorType type) => type switch
    {
        HexWorldPopUpTextColorType.Negative => _hexWorldPopUpTextColorNegative,
        HexWorldPopUpTextColorType.Positive => _hexWorldPopUpTextColorPositive,
        _ => _hexWorldPopUpTextColorNeutral,
    };

    /// <summary>
    /// Returns null when no entry matches, which the callers above turn into 0.
    /// </summary>
    WorldRepositionSettings? Of(EBattleAreaVisibility visibility) =>
        _worldRepositionSettings.Find(settings => settings.Visibility == visibility);
}
