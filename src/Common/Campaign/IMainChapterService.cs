using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.Stages;

namespace Brimvale.Common.Campaign;

/// <summary>How far the player has come. Chapters are numbered from 1 here.</summary>
public interface IMainChapterInfoProvider
{
    event Action? OnTopCompletedChapterChanged;

    /// <summary>The highest chapter ever won; 0 for none.</summary>
    int GetTopCompletedChapter();

    int GetSelectedChapterLevel();
}

/// <summary>The player's progress through the campaign, and the choices that lead into a chapter's battle.</summary>
public interface IMainChapterService : IMainChapterInfoProvider, IRepositoryContainer
{
    event Action? OnEquippedHeroChanged;
    event Action? OnLeaveMainChapter;
    /// <summary>The battle in progress was won, lost or given up on this device.</summary>
    event Action? OnChapterLevelEnded;

    /// <summary>Whether the one-time first burst of purple stars has been granted.</summary>
    bool FirstVSBurstHappened { get; set; }

    bool Loaded { get; }

    /// <summary>True for a player who has neither won a chapter nor completed a wave.</summary>
    bool ShouldEnterBattleAtStart { get; }

    void SetTopCompletedChapter(int chapter);
    void SetSelectedChapterLevel(int chapter);

    /// <summary>The most waves completed in the first chapter not yet won.</summary>
    int GetTopCompletedWave();

    void SetTopCompletedWave(int wave);
    int GetAttemptedChaptersToday();
    void SetAttemptedChaptersToday(int count);

    /// <summary>Whether a battle was started and not finished, and can be resumed.</summary>
    bool IsChapterLevelInProgress();

    void SetIsChapterLevelInProgress(bool isChapterLevelInProgress);
    void LeaveMainChapter();

    string GetEquippedHeroId();
    IHeroDefinition? GetEquippedHeroDefinition();
    void EquipHero(string heroId);

    /// <summary>Equips the hero of a story for one battle, and unlocks him for good.</summary>
    void SetTemporaryScenarioHero(string scenarioHeroId);

    /// <summary>Gives the player his own hero back, if a story has taken him.</summary>
    void RestoreEquippedHeroAfterTemporary();

    /// <summary>The hero of a try-out battle; never saved.</summary>
    string? GetEquippedDemoHeroId();

    IHeroDefinition? GetEquippedDemoHeroDefinition();
    void EquipDemoHero(string heroId);

    IChapterDefinition GetChapterDefinition(int chapter);
    IChapterDefinition GetSelectedChapterDefinition();
    IChapterDifficultyDefinition GetChapterDifficultyDefinition(int chapter);
    IChapterDifficultyDefinition GetSelectedChapterDifficultyDefinition();
    StageInfo? GetStageInfoForChapter(int chapter);
    StageInfo? GetStageInfoForSelectedChapter();

    void IncrementWinStreak();
    void IncrementLoseStreak();

    /// <param name="daily">Whether a streak that was last counted 24 hours ago or more starts again from 0.</param>
    int GetWinStreak(bool daily);

    int GetLoseStreak(bool daily);
}
