using System.Collections;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Battle.Results;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The end of a battle. All is granted in the frame in which it is entered; the panels that follow only show it.</summary>
public abstract class ResultState(ILevelBehaviour level, IPanelService panels, UnitsContainer units, EAnalyticsPlacementType placement)
    : RoutineState(level)
{
    const float FadeSeconds = 0.2f;

    List<IReward> _rewards = [];

    protected IPanelService Panels => panels;

    protected UnitsContainer Units => units;

    /// <summary>The hero must not stand behind his large self, nor the battlefield flash up between one panel and the next.</summary>
    protected IEnumerator FadeBattleOut()
    {
        while (panels.IsPaused()) yield return null;
        panels.Open<ResultCurtain>();
        foreach (var unit in units.Units)
        {
            unit.GetComponentInChildren<GroupAlphaSpriteRenderer>()?.TweenAlpha(0, FadeSeconds);
            unit.CanvasOffsetBehaviour?.Content.SetActive(false);
        }

        yield return Wait.Seconds(FadeSeconds);
    }

    protected List<IRewardInfo> ClaimAllRewards(List<IReward> rewards)
    {
        _rewards = rewards;
        return [.. rewards.SelectMany(Claim)];
    }

    protected List<IRewardInfo> ClaimDoubleRewards()
    {
        foreach (var reward in _rewards) reward.ResetReward();
        return ClaimAllRewards(_rewards);
    }

    protected List<IRewardInfo> Claim(IReward reward) => reward.Claim(placement, EAnalyticsRewardSourceType.gameplay);

    protected IEnumerator ShowUnlocked(List<ICardsUnlockServiceItem> cards)
    {
        foreach (var card in cards) yield return panels.Show<IUICardsUnlockPanel>(onClose => new UICardsUnlockPanelData(card, onClose));
    }

    /// <summary>Records a result and gives the cards that it has unlocked.</summary>
    protected static List<ICardsUnlockServiceItem> UnlockedBy(ICardsUnlockService cards, Action record)
    {
        List<ICardsUnlockServiceItem> unlocked = [];
        cards.OnCardUnlocked += unlocked.Add;
        record();
        cards.OnCardUnlocked -= unlocked.Add;
        return unlocked.FindAll(card => card.IsForOwnedHero);
    }
}
