/*
 * Stores one flag for each lesson or step, and merges two copies by reflection so that a flag set
 * in either ends up set.
 */
using System.Reflection;

namespace Brimvale.Features.Tutorial;

/// <summary>"EndGame" is the league.</summary>
public sealed class TutorialData : BaseData
{
    public bool IsPlayChapterCompleted;
    public bool IsGearCompleted;
    public bool IsShopCompleted;
    public bool IsSeasonPassCompleted;
    public bool IsHeroesCompleted;
    public bool IsDailyGiftCompleted;
    public bool IsGuildCompleted;
    public bool IsEndGameCompleted;
    public bool IsEndGameUnlockedByYellowStars;
    public bool IsEndGameIntroCompleted;
    public bool IsEndGameEnterGameplayCompleted;
    public bool IsEndGameGameplayCompleted;
    public bool IsEndGameArmoryCompleted;
    public bool IsCardUpgradeCompleted;
    public bool IsJokersCompleted;
    public bool ShowSeasonPass;
    public bool IsBountyRoadCompleted;
    public bool IsSkinsCompleted;
    public bool IsMiningCompleted;
    public bool IsPetsCompleted;
    public bool IsSGearEnhancementIntroCompleted;
    public bool IsSpeedBoostTutorialCompleted;

    /// <summary>
    /// GetFields without arguments returns public fields only, so a new public bool joins the merge
    /// and the debug start by itself, while a property or a private field would be left out of
    /// both.
    /// </summary>
    internal static IEnumerable<FieldInfo> Flags => typeof(TutorialData).GetFields();

    /// <summary>What was taught on any device stays taught.</summary>
    public override void MergeWith(BaseData data)
    {
        // False values in the other copy are skipped, so true here and false there stays true. The
        // other copy must have these fields too, or GetValue throws.
        foreach (var flag in Flags.Where(flag => flag.GetValue(data) is true)) flag.SetValue(this, true);
    }
}
