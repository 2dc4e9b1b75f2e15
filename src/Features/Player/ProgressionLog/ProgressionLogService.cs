/*
 * Writes a compact history of battles and diamond changes into the progression log. A battle line
 * gathers its figures from the chapter, difficulty, hero, gear and statistics services at the
 * moment of the call; diamond lines come from an event subscribed to in the constructor and
 * released in Dispose. The repository stores the text.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Players;
using Brimvale.Common.ProgressionLog;
using static System.FormattableString;

namespace Brimvale.Features.ProgressionLog;

/// <summary>A battle's line reads "L(4-11) (112%) H7 GR1.5 GL6.0 2": where, how hard, hero, gear, and the number of the attempt.</summary>
public sealed class ProgressionLogService : IProgressionLogService, IDisposable
{
    /// <summary>
    /// Divisor for the gear averages, so an empty slot counts as zero.
    /// </summary>
    static readonly int GearSlots = Enum.GetValues<GearSlotType>().Length;

    readonly ProgressionLogRepository _repository;
    readonly IDiamondsService _diamonds;
    readonly IMainChapterService _chapters;
    readonly IDifficultySettingsService _difficulty;
    readonly IHeroesService _heroes;
    readonly IGearService _gear;
    readonly IPlayerStatisticService _statistics;
    readonly IMainChapterMetaStatsProvider _stats;

    public ProgressionLogService(ProgressionLogRepository repository, IDiamondsService diamonds, IMainChapterService chapters,
        IDifficultySettingsService difficulty, IHeroesService heroes, IGearService gear, IPlayerStatisticService statistics,
        IMainChapterMetaStatsProvider stats)
    {
        (_repository, _diamonds, _chapters, _difficulty) = (repository, diamonds, chapters, difficulty);
        (_heroes, _gear, _statistics, _stats) = (heroes, gear, statistics, stats);
        diamonds.OnAmountChanged += LogDiamondsAmountChanged;
    }

    public void ResetTestLogProgressionString() => _repository.ResetTestLogProgressionString();
    public string GetTestLogProgressionString() => _repository.GetProgressionInfo();
    public void LogChapterWin(int chapter, int wave) => LogBattle('W', chapter, wave);
    public void LogChapterLose(int chapter, int wave) => LogBattle('L', chapter, wave);
    public void Dispose() => _diamonds.OnAmountChanged -= LogDiamondsAmountChanged;

    /// <summary>
    /// The attempt number is the stored losses plus one, so call this before the statistics
    /// register the same result: a registered loss would make it one too high, and a registered win
    /// would turn it into 1.
    /// </summary>
    void LogBattle(char result, int chapter, int wave)
    {
        var required = _difficulty.GetRequiredStatsForChapterIndex(chapter).GetPower();
        var own = _difficulty.GetScalableStats(_stats.GetMetaStatsContainer().CreateRuntimeStatsContainer()).GetPower();
        // Above 100 the chapter asks for more power than the player has: 1120 required against
        // 1000 gives 112. Without any power it reads 0 instead of dividing by zero.
        var percent = own > 0 ? 100 * required / own : 0;
        var heroLevel = _heroes.GetHeroServiceItem(_chapters.GetEquippedHeroId())?.GetLevel();
        var worn = _gear.EquippedItems;
        var rarity = worn.Sum(item => item.RarityDefinition.Rarity) / (float)GearSlots;
        // With half the slots filled by level 12 items this gives 6.0.
        var level = worn.Sum(item => item.Level) / (float)GearSlots;
        var attempt = _statistics.GetLoseCountOnChapter(chapter) + 1;
        _repository.AddProgressionInfo(
            Invariant($"{result}({chapter}-{wave}) ({percent}%) H{heroLevel} GR{rarity:0.0} GL{level:0.0} {attempt}\n"));
    }

    void LogDiamondsAmountChanged(long amountChange)
    {
        // The sign is always written: "+50d" for a gain, "-20d" for a loss.
        if (amountChange != 0) _repository.AddProgressionInfo(Invariant($"{amountChange:+0;-0}d\n"));
    }
}
