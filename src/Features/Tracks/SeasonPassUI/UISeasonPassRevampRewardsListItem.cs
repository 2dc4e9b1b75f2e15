/*
 * Fills one row of the track with its level number and two rewards, and lights it once the level
 * is reached. Show binds the row to a level and can run again for another; while enabled, a level
 * change repeats only UpdateLevel. A subclass can extend both.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.SeasonPass;

/// <summary>One level of the track: its number between the free and the paid reward.</summary>
public class UISeasonPassRevampRewardsListItem : Component
{
    protected UISeasonPassRewardItem premiumReward;
    protected ISeasonPassService _pass;
    protected int _level;

    Text levelText;
    SceneObject progressionFill;
    SceneObject levelUnlockedBG;
    UISeasonPassRewardItem freeReward;

    public Transform FreeRewardTransform => freeReward.Transform;

    void Construct(ISeasonPassService pass) => _pass = pass;

    public virtual void Show(int level, SeasonTrackClicks clicks)
    {
        _level = level;
        levelText.Value = level.ToString();
        freeReward.Show(SeasonPassTier.Free, level, clicks.Reward);
        premiumReward.Show(SeasonPassTier.PremiumTier1, level, clicks.Reward);
        UpdateLevel();
    }

    protected override void OnEnabled() => _pass.OnLevelChanged += UpdateLevel;

    protected override void OnDisabled() => _pass.OnLevelChanged -= UpdateLevel;

    protected virtual void UpdateLevel()
    {
        // The row's own level counts as reached: with level 5 unlocked, row 5 is lit and row 6 is
        // not.
        var isReached = _pass.GetCurrentUnlockedLevel(clamped: false) >= _level;
        progressionFill.SetActive(isReached);
        levelUnlockedBG.SetActive(isReached);
    }
}
