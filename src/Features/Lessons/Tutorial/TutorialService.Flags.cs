/*
 * Gives access to the lesson flags in the repository's data. Getters read a flag directly, while
 * setters pass a reference to it into Set, which writes, saves and notifies only if the value
 * changes. The Pantheon methods work on the fields named EndGame. Completing the Pantheon intro
 * also raises an event of its own, after the general one.
 */
namespace Brimvale.Features.Tutorial;

public sealed partial class TutorialService
{
    /// <summary>
    /// Asked of the repository on each use, so that no second reference to the data is kept here.
    /// </summary>
    TutorialData Data => _repository.Data;

    /// <summary>
    /// The getters do not check IsInitialized: before loading has finished they return whatever the
    /// data object holds by then.
    /// </summary>
    public bool GetIsPlayChapterCompleted() => Data.IsPlayChapterCompleted;
    public bool GetIsGearCompleted() => Data.IsGearCompleted;
    public bool GetIsShopCompleted() => Data.IsShopCompleted;
    public bool GetIsSeasonPassCompleted() => Data.IsSeasonPassCompleted;
    public bool GetIsHeroesCompleted() => Data.IsHeroesCompleted;
    public bool GetIsDailyGiftCompleted() => Data.IsDailyGiftCompleted;
    public bool GetIsGuildCompleted() => Data.IsGuildCompleted;
    /// <summary>
    /// The field behind this pair is IsEndGameCompleted, without the "StartCollectingStars" of the
    /// method's name. It is also the one flag that a debug start leaves untouched.
    /// </summary>
    public bool GetPantheonStartCollectingStarsCompleted() => Data.IsEndGameCompleted;
    public bool GetIsPantheonUnlockedByYellowStars() => Data.IsEndGameUnlockedByYellowStars;
    public bool GetPantheonIntroCompleted() => Data.IsEndGameIntroCompleted;
    public bool GetPantheonEnterGameplayCompleted() => Data.IsEndGameEnterGameplayCompleted;
    public bool GetPantheonGameplayCompleted() => Data.IsEndGameGameplayCompleted;
    public bool GetPantheonArmoryCompleted() => Data.IsEndGameArmoryCompleted;
    public bool GetIsCardUpgradeCompleted() => Data.IsCardUpgradeCompleted;
    public bool GetIsJokersCompleted() => Data.IsJokersCompleted;
    /// <summary>
    /// Kept apart from IsSeasonPassCompleted: setting either of the two does not change the other.
    /// </summary>
    public bool GetShowSeasonPass() => Data.ShowSeasonPass;
    public bool GetIsBountyRoadCompleted() => Data.IsBountyRoadCompleted;
    public bool GetIsSkinsCompleted() => Data.IsSkinsCompleted;
    public bool GetIsMiningCompleted() => Data.IsMiningCompleted;
    public bool GetIsPetsCompleted() => Data.IsPetsCompleted;
    public bool GetIsSGearEnhancementIntroCompleted() => Data.IsSGearEnhancementIntroCompleted;
    public bool GetIsSpeedBoostTutorialCompleted() => Data.IsSpeedBoostTutorialCompleted;

    /// <summary>
    /// The reference leads into the live data object, which works because TutorialData is a class
    /// with fields. Turning a flag into a property would stop its setter here from compiling.
    /// </summary>
    public void SetIsPlayChapterCompleted(bool completed) => Set(ref Data.IsPlayChapterCompleted, completed);
    public void SetIsGearCompleted(bool completed) => Set(ref Data.IsGearCompleted, completed);
    public void SetIsShopCompleted(bool completed) => Set(ref Data.IsShopCompleted, completed);
    public void SetIsSeasonPassCompleted(bool completed) => Set(ref Data.IsSeasonPassCompleted, completed);
    public void SetIsHeroesCompleted(bool completed) => Set(ref Data.IsHeroesCompleted, completed);
    public void SetIsDailyGiftCompleted(bool completed) => Set(ref Data.IsDailyGiftCompleted, completed);
    public void SetIsGuildCompleted(bool completed) => Set(ref Data.IsGuildCompleted, completed);
    public void SetPantheonStartCollectingStarsCompleted(bool completed) => Set(ref Data.IsEndGameCompleted, completed);
    public void SetIsPantheonUnlockedByYellowStars(bool completed) => Set(ref Data.IsEndGameUnlockedByYellowStars, completed);
    public void SetPantheonEnterGameplayCompleted(bool completed) => Set(ref Data.IsEndGameEnterGameplayCompleted, completed);
    public void SetPantheonGameplayCompleted(bool completed) => Set(ref Data.IsEndGameGameplayCompleted, completed);
    public void SetPantheonArmoryCompleted(bool completed) => Set(ref Data.IsEndGameArmoryCompleted, completed);
    public void SetIsCardUpgradeCompleted(bool completed) => Set(ref Data.IsCardUpgradeCompleted, completed);
    public void SetIsJokersCompleted(bool completed) => Set(ref Data.IsJokersCompleted, completed);
    public void SetShowSeasonPass(bool show) => Set(ref Data.ShowSeasonPass, show);
    public void SetIsBountyRoadCompleted(bool completed) => Set(ref Data.IsBountyRoadCompleted, completed);
    public void SetIsSkinsCompleted(bool completed) => Set(ref Data.IsSkinsCompleted, completed);
    public void SetIsMiningCompleted(bool completed) => Set(ref Data.IsMiningCompleted, completed);
    public void SetIsPetsCompleted(bool completed) => Set(ref Data.IsPetsCompleted, completed);
    public void SetIsSGearEnhancementIntroCompleted(bool completed) => Set(ref Data.IsSGearEnhancementIntroCompleted, completed);
    public void SetIsSpeedBoostTutorialCompleted(bool completed) => Set(ref Data.IsSpeedBoostTutorialCompleted, completed);

    public void SetPantheonIntroCompleted(bool completed)
    {
        Set(ref Data.IsEndGameIntroCompleted, completed);
        // Raised on every call with true, even if the flag was set before and Set did nothing, so
        // a listener must bear being told again. A call with false never raises it.
        if (completed) OnPantheonIntroCompleted?.Invoke();
    }

    /// <summary>
    /// The order matters: the flag is written before the save, so that the save contains it, and
    /// listeners are told last, so that they read the new value when they ask the getters.
    /// </summary>
    void Set(ref bool flag, bool value)
    {
        // An unchanged value costs neither a save nor an event. PassedLessons.Mark relies on this:
        // a second run at the same progress sets the same flags to true and ends here each time.
        if (flag == value) return;
        flag = value;
        _repository.Save();
        OnLessonsChanged?.Invoke();
    }
}
