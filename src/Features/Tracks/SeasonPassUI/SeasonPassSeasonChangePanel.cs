/*
 * Shows the rewards left over from an ended season, or a text that says there were none.
 * OnShowStart stacks the rewards, gathers the specific card upgrades into one, fills the tiles,
 * and holds the close button back for a while. When the panel has been hidden, OnHideEnd calls the
 * opener's callback, if one was given.
 */
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>Lists what was claimed for the player when a season ended.</summary>
public sealed class SeasonPassSeasonChangePanel : UIPanel<SeasonChangePanelData>, ISeasonPassSeasonChangePanel
{
    const float SecondsBeforeButton = 2, FadeSeconds = 0.5f;

    UIRewardTiles rewardsContainer;
    SceneObject rewardsRoot;
    Text _text;
    CanvasGroup closeButtonCanvasGroup;
    IRewardsService _rewards;

    void Initialize(IRewardsService rewards) => _rewards = rewards;

    public override void OnShowStart()
    {
        // A copy, because piling removes and adds entries and the panel data's own list should
        // stay whole.
        List<IRewardInfo> left = [.. _panelData.Rewards];
        _rewards.StackRewardInfos(left);
        Pile<ISpecificCardUpgradeRewardInfo>(left, (first, sum) => _rewards.CreateSpecificCardUpgradeReward(first.GetSkillCardId(), sum));
        rewardsRoot.SetActive(left.Count > 0);
        rewardsContainer.SetRewards(left);
        _text.SetKey(left.Count > 0 ? "season.over.text" : "season.over.nothing");

        (closeButtonCanvasGroup.Alpha, closeButtonCanvasGroup.Interactable) = (0, false);
        // Clicks count only once the fade has ended, 2 + 0.5 = 2.5 seconds after the start.
        closeButtonCanvasGroup.FadeTo(1, FadeSeconds).After(SecondsBeforeButton)
            .OnComplete(() => closeButtonCanvasGroup.Interactable = true);
    }

    protected override void OnHideEnd() => _panelData.OnClosed?.Invoke();

    /// <summary>Dozens of cards would bury the rest: the first stands for all, at the end.</summary>
    static void Pile<T>(List<IRewardInfo> rewards, Func<T, int, IReward> makePile) where T : IRewardInfo
    {
        // Without any T the list stays as it is. Upgrades of 3 and 5 become one of 8, with the
        // first one's card.
        if (rewards.OfType<T>().ToList() is not [var first, ..] all) return;
        rewards.RemoveAll(reward => reward is T);
        rewards.Add(makePile(first, all.OfType<IAmountRewardInfo>().Sum(reward => (int)reward.GetAmount())).GetPreview());
    }
}
