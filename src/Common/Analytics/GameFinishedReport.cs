/*
 * Collects the outcome of a wave in one record that goes to IAnalyticsService.TrackGameFinished.
 * Its properties can be set only while it is created, but the nested data objects and lists stay
 * mutable, and a copy made by "with" shares them with its source. Most nested parts start as empty
 * objects, so a sender may leave them out without causing a null.
 */
namespace Brimvale.Common.Analytics;

/// <summary>Everything that is reported when a wave ends. Durations are in seconds; -1 means not measured.</summary>
public sealed record GameFinishedReport
{
    public int SelectedChapterAttemptsCount { get; init; }
    public string Wave { get; init; } = "";
    public bool IsLastWave { get; init; }
    public bool IsWin { get; init; }
    public bool IsTryMode { get; init; }
    public int PlayerLevel { get; init; }
    public int PurpleStars { get; init; }
    public float WaveDuration { get; init; }
    public float ChapterDuration { get; init; }

    public AnalyticsHeroesData HeroesData { get; init; } = new();
    public List<AnalyticsGearData> EquippedGearData { get; init; } = [];
    public List<AnalyticsCardsData> EquippedCardsData { get; init; } = [];
    public AnalyticsCustomizationData CustomizationData { get; init; } = new();
    public BattleStatisticData BattleStatisticData { get; init; } = new();
    public AnalyticsPetsData PetsData { get; init; } = new();
    public AnalyticsSoundData AnalyticsSoundData { get; init; } = new();
    public AnalyticsReviveData ReviveData { get; init; } = new();

    public int NbRefreshButtonClicked { get; init; }
    public List<AnalyticsTakeAllData> TakeAllData { get; init; } = [];
    /// <summary>
    /// This list and the next two start as null, unlike TakeAllData, which starts empty, so a
    /// reader has to check them before going through them.
    /// </summary>
    public List<AnalyticsCardsData>? SkillSelectionCardsShown { get; init; }
    public List<AnalyticsTakeAllData>? TakenTakeAllData { get; init; }
    public List<AnalyticsSkillCardPurchaseData>? TakenSkillPurchaseData { get; init; }
    /// <summary>
    /// 0 is a real balance, so -1 marks a missing one.
    /// </summary>
    public int BallBalanceBeforePurchase { get; init; } = -1;
    public int BallBalanceAfterPurchase { get; init; } = -1;

    /// <summary>
    /// These three durations start at -1, whereas WaveDuration and ChapterDuration start at 0.
    /// </summary>
    public float DeckResumeBattlePhaseDurationSec { get; init; } = -1;
    public float DeckResumePanelVisibleDurationSec { get; init; } = -1;
    public float CardSelectionDurationSec { get; init; } = -1;
    /// <summary>
    /// Whole percents, where 0 is a possible reading: a wave entered at 80 and left at 0 differs
    /// from one that was never measured, which keeps -1 in both.
    /// </summary>
    public int HeroHpStartPercent { get; init; } = -1;
    public int HeroHpEndPercent { get; init; } = -1;
    public int HeroDamageTakenPercent { get; init; } = -1;
}
