/*
 * Decides whether a veteran gets the token gift, grants it and shows it.
 * ShowCompensationIfEligible claims the reward, marks it as claimed, then opens the letter and
 * after it the reward panel. Each step that cannot be shown is skipped, and the callback is passed
 * along to the last one.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.UI.Panels;

namespace Brimvale.Features.SGearTokens;

/// <summary>A gift of tokens for veterans who had S-grade gear before there were tokens. The first check decides for good.</summary>
public interface ISGearTokensCompensationService
{
    bool IsPlayerEligible();

    /// <summary>Grants at once, and then shows. The callback comes in any case, when there is nothing more to see.</summary>
    void ShowCompensationIfEligible(Action? onDone = null);
}

public sealed class SGearTokensCompensationService(SGearTokensCompensationRepository repository, SGearTokensCompensationConfig config,
    ScenePanels panels, IRewardsService rewards, IMainChapterService chapters, IGearService gear) : ISGearTokensCompensationService
{
    /// <summary>
    /// Asking has an effect: a player who fails the chapter or gear test is stored as not eligible,
    /// and later progress does not change that.
    /// </summary>
    public bool IsPlayerEligible()
    {
        if (repository.HasClaimedCompensation || !repository.IsCompensationEligible) return false;
        if (chapters.GetTopCompletedChapter() >= config.MinChapterForCompensation && gear.SGradeItems.Count > 0) return true;
        repository.MarkCompensationAsNotEligible();
        return false;
    }

    public void ShowCompensationIfEligible(Action? onDone = null)
    {
        // An eligible player whose chapter yields no tokens leaves here without being marked as
        // claimed.
        if (!IsPlayerEligible() || config.CalculateCompensation(chapters.GetTopCompletedChapter()) is not (> 0 and var amount))
        {
            onDone?.Invoke();
            return;
        }

        var granted = rewards.CreateSGearTokensReward(amount)
            .Claim(EAnalyticsPlacementType.compensation, EAnalyticsRewardSourceType.undefined);
        // Marked before any panel opens, so leaving the game during the letter does not lead to a
        // second grant.
        repository.MarkCompensationAsClaimed();
        if (panels.Current is { } scene && scene.CanOpen<ICompensationPanel>()) scene.Open<ICompensationPanel>(Letter(granted, ShowTokens));
        else ShowTokens();

        void ShowTokens()
        {
            // The current panels are read again, because the scene may have changed while the
            // letter was open.
            if (panels.Current is { } current) current.Open<IRewardPanel>(new UIRewardPanelData(granted, onDone));
            else onDone?.Invoke();
        }
    }

    UICompensationPanelData Letter(List<IRewardInfo> granted, Action onClosed) => new()
    {
        Title = config.Title,
        MessageLine1 = config.MessageLine1,
        MessageLine2 = config.MessageLine2,
        MessageLine3 = config.MessageLine3,
        Rewards = granted,
        ShowRewardPanel = true,
        OnPanelClosed = onClosed,
    };
}
