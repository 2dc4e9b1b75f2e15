/*
 * Keeps the player's campaign progress and joins two saved copies of it. MergeWith changes this
 * copy in place and only reads the other. The number of completed chapters decides which copy is
 * ahead, and the leader's selection, hero, counters and streaks are taken together so that they
 * still belong to each other.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterData : BaseData
{
    /// <summary>
    /// 0 means that no chapter is completed yet. The limit is one below that of
    /// SelectedChapterLevel, so the chapter after the last completed one can still be selected.
    /// </summary>
    [Range(0, 9999)] public int TopCompletedChapterLevel;
    public int TopCompletedWave;
    [Range(1, 10000)] public int SelectedChapterLevel = 1;
    public string? EquippedHeroId;
    public bool IsChapterLevelInProgress;
    public int AttemptedChaptersToday;
    [SavedDate(EClock.Device, Days = 1)] public DateTime ChapterCounterResetTime;

    /// <summary>When the last loss was counted.</summary>
    [SavedDate(EClock.Server)] public DateTime CurrentLoseStreakStartTime;

    public int CurrentLoseStreak;

    /// <summary>When the last win was counted.</summary>
    [SavedDate(EClock.Server)] public DateTime CurrentWinStreakStartTime;

    public int CurrentWinStreak;
    public bool FirstVSBurstHappened;

    /// <summary>The copy that has won more chapters holds; within one chapter, the better wave.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (MainChapterData)data;
        // Done before the return below, so once either copy has the flag, the merged one keeps it.
        FirstVSBurstHappened |= other.FirstVSBurstHappened;
        if (other.TopCompletedChapterLevel == TopCompletedChapterLevel)
        {
            TopCompletedWave = Math.Max(TopCompletedWave, other.TopCompletedWave);

            // The battle's own document says whether there is still one to go on with.
            IsChapterLevelInProgress |= other.IsChapterLevelInProgress;
        }

        // A tie ends here too, so this copy's selection, hero and streaks stay as they are.
        if (other.TopCompletedChapterLevel <= TopCompletedChapterLevel) return;

        TopCompletedChapterLevel = other.TopCompletedChapterLevel;
        // Taken even when it is lower, because it counts within another chapter: 5 chapters and
        // wave 9 here against 7 chapters and wave 2 there give 7 and 2.
        TopCompletedWave = other.TopCompletedWave;
        SelectedChapterLevel = other.SelectedChapterLevel;
        EquippedHeroId = other.EquippedHeroId;
        IsChapterLevelInProgress = other.IsChapterLevelInProgress;
        AttemptedChaptersToday = other.AttemptedChaptersToday;
        ChapterCounterResetTime = other.ChapterCounterResetTime;
        CurrentLoseStreakStartTime = other.CurrentLoseStreakStartTime;
        CurrentLoseStreak = other.CurrentLoseStreak;
        CurrentWinStreakStartTime = other.CurrentWinStreakStartTime;
        CurrentWinStreak = other.CurrentWinStreak;
    }
}
