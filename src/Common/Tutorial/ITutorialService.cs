using Brimvale.Common.Sequence;

namespace Brimvale.Common.Tutorial;

/// <summary>Knows when features open and which lessons the player has had, and plays queues of things to show.</summary>
public interface ITutorialService
{
    /// <summary>Raised each time the league's introduction is marked as done.</summary>
    event Action? OnPantheonIntroCompleted;

    /// <summary>Raised when any flag has changed, also by a merge.</summary>
    event Action? OnLessonsChanged;

    /// <summary>The flags have been loaded.</summary>
    bool IsInitialized { get; }

    /// <summary>Plays a copy of the list, beginning at once. Stop the routine when the scene that asked for it goes.</summary>
    /// <param name="dropTheRest">Once it is cancelled, the trigger that is playing is the last.</param>
    Routine RunSequence(List<ISequenceTrigger> triggers, CancellationToken dropTheRest = default);

    // From which chapter, or from how many packs opened, a feature is open.
    int GetChapterIndexForDailyGift();
    int GetChapterIndexForGuild();
    int GetPackOpenedForGuild();
    int GetChapterIndexForSeasonPass();
    int GetChapterIndexForBountyRoad();
    int GetChapterNumberForBattleRush();
    int GetChapterNumberForCardUpgrade();
    int GetChapterNumberForMining();
    int GetChapterNumberForSkins();
    int GetPackOpenedForEvents();
    int GetChapterIndexForShop();

    // What a locked tab says when it is pressed, in the player's language.
    string GetShopUnlockTip();
    string GetGearUnlockTip();
    string GetHeroesUnlockTip();
    string GetGuildsUnlockTipRevamp();
    string GetDeckUnlockTipRevamp();
    string GetEndGameUnlockTipRevamp();

    // One flag for each lesson. ShowSeasonPass says that a battle has been started.
    bool GetIsPlayChapterCompleted();
    bool GetIsGearCompleted();
    bool GetIsShopCompleted();
    bool GetIsSeasonPassCompleted();
    bool GetIsHeroesCompleted();
    bool GetIsDailyGiftCompleted();
    bool GetIsGuildCompleted();
    bool GetPantheonStartCollectingStarsCompleted();
    bool GetIsPantheonUnlockedByYellowStars();
    bool GetPantheonIntroCompleted();
    bool GetPantheonEnterGameplayCompleted();
    bool GetPantheonGameplayCompleted();
    bool GetPantheonArmoryCompleted();
    bool GetIsCardUpgradeCompleted();
    bool GetIsJokersCompleted();
    bool GetShowSeasonPass();
    bool GetIsBountyRoadCompleted();
    bool GetIsSkinsCompleted();
    bool GetIsMiningCompleted();
    bool GetIsPetsCompleted();
    bool GetIsSGearEnhancementIntroCompleted();
    bool GetIsSpeedBoostTutorialCompleted();

    void SetIsPlayChapterCompleted(bool completed);
    void SetIsGearCompleted(bool completed);
    void SetIsShopCompleted(bool completed);
    void SetIsSeasonPassCompleted(bool completed);
    void SetIsHeroesCompleted(bool completed);
    void SetIsDailyGiftCompleted(bool completed);
    void SetIsGuildCompleted(bool completed);
    void SetPantheonStartCollectingStarsCompleted(bool completed);
    void SetIsPantheonUnlockedByYellowStars(bool completed);
    void SetPantheonIntroCompleted(bool completed);
    void SetPantheonEnterGameplayCompleted(bool completed);
    void SetPantheonGameplayCompleted(bool completed);
    void SetPantheonArmoryCompleted(bool completed);
    void SetIsCardUpgradeCompleted(bool completed);
    void SetIsJokersCompleted(bool completed);
    void SetShowSeasonPass(bool show);
    void SetIsBountyRoadCompleted(bool completed);
    void SetIsSkinsCompleted(bool completed);
    void SetIsMiningCompleted(bool completed);
    void SetIsPetsCompleted(bool completed);
    void SetIsSGearEnhancementIntroCompleted(bool completed);
    void SetIsSpeedBoostTutorialCompleted(bool completed);
}
