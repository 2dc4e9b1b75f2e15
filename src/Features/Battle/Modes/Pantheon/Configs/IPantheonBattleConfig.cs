/*
 * Lists the settings of a league match: energy, layout, speeds, bonus waves, tutorial lessons and
 * the bot's taste in cards. Most are plain values, but the speeds need a match to have registered
 * itself first. The bot's figures work together in PantheonBotCardPicker, where the penalties are
 * subtracted from a card's condition score.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What designers set for a league match.</summary>
public interface IPantheonBattleConfig
{
    EPantheonBattleSetupType PantheonBattleSetupType { get; }
    int EnergyAmountPerWave { get; }
    int EnergyCap { get; }
    int WaveIntervalToShowHeroCardsAt { get; }
    float DelayBeforeBonusModeCameraTurnsOn { get; }
    float BattleAreaVisibilityChangeDuration { get; }
    Ease BattleAreaVisibilityChangeInEase { get; }
    Ease BattleAreaVisibilityChangeOutEase { get; }
    float OnePlayerModeUICenterYPositionForCenteredLayout { get; }
    float FieldPreviewDuration { get; }
    float MinEnvironmentPositionForInPlaceMode { get; }

    /// <summary>The speed while both lanes fight. Slower in the very first wave that a player sees.</summary>
    float BasePantheonSpeed { get; }

    float LaneFinishedSpeed { get; }
    float BonusWaveBaseSpeed { get; }
    float BonusWaveSpeedIncrement { get; }
    int MaxBonusWaves { get; }
    float VictoryWavePurpleStarsDropNoneChance { get; }
    float VictoryWavePurpleStarsDropOneChance { get; }
    float VictoryWavePurpleStarsDropTwoChance { get; }
    /// <summary>
    /// Makes the card picker write its scores to the log as errors.
    /// </summary>
    bool BotAiScoresLog { get; }
    /// <summary>
    /// The starting score of a card whose conditions are met. The picker buys only above 0 and
    /// takes a whole offer only from a sum of 1.5, so a new scale here shifts both decisions.
    /// </summary>
    float BotAiConditionTrueScore { get; }
    float BotAiConditionFalseScore { get; }
    /// <summary>
    /// Subtracted as it stands, so a positive value makes a repeated kind less likely.
    /// </summary>
    float BotAiSameCategoryAsPreviousWavePenalty { get; }
    /// <summary>
    /// Multiplied by the number of listed cards the lane owns: with three of them, a dearer card
    /// loses three times this.
    /// </summary>
    float BotAiNonCheapestEnergyScalingPenaltyPerCard { get; }
    float BotAiCheapestCardPenaltyIfRivalHasViolentEnergy { get; }
    /// <summary>
    /// A percentage from 0 to 100, as is the forced limit below. Above it heals are removed from
    /// the choice.
    /// </summary>
    float BotAiHealCardForbiddenAboveHpPercent { get; }
    float BotAiHealCardForcedBelowHpPercent { get; }
    IReadOnlyList<string> BotEnergyScalingCardDefinitionIds { get; }
    string BotAiViolentEnergyCardDefinitionId { get; }
    float HealthBarWidthMultiplier { get; }
    int MaxRvsToUsePerBattle { get; }
    bool BotRvInfluencedByPlayer { get; }
    /// <summary>
    /// Read only when the player's own use has no influence; from this wave on the bot may take
    /// whole offers.
    /// </summary>
    int BotRvMinWaveNumberIfNotInfluencedByPlayer { get; }
    float TutorialWave1BattleStartDelay { get; }
    float WaveStartFightDelay { get; }
    float EndScreenDelay { get; }

    /// <summary>The speeds depend on the wave, so a match names itself before they are read.</summary>
    void RegisterPantheonBattleLevelBehaviour(IPantheonBattleLevelBehaviour battle);

    float GetYWorldMaskOffset(EBattleAreaVisibility visibility);
    float GetTopLaneYOffset(EBattleAreaVisibility visibility);
    float GetBottomLaneYOffset(EBattleAreaVisibility visibility);
    float GetUICenterYPositionForCenteredLayout(EBattleAreaVisibility visibility);
    float GetUITopContainerHeightForLayout(EBattleAreaVisibility visibility);
    float GetUIBottomContainerHeightForLayout(EBattleAreaVisibility visibility);
    float GetBattleHudYOffsetForLayout(EBattleAreaVisibility visibility);
    /// <summary>
    /// May return null, so callers need an answer for a step without rules.
    /// </summary>
    PantheonBattleTutorialStepRules? GetTutorialStepRules(EPantheonBattleTutorialStep step);

    /// <summary>The lesson with which the first match counts as played.</summary>
    EPantheonBattleTutorialStep GetTutorialStepToSaveAt();

    PantheonTutorialHexCardsWaveConfig? GetTutorialHexCardsWaveConfig(bool isBotLane, int waveNumber);
    Color GetHexWorldPopUpTextColor(HexWorldPopUpTextColorType type);
}
