using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Shows a perk that was bought. Its yellow stars are granted in the frame of the payment, and fly after the show.</summary>
public sealed class PerkCelebration(
    IPanelService panels, IYellowStarsService stars, IYellowStarsAnimationService flight, IYellowStarsRewardsConfig table)
{
    /// <param name="kind">Decides the stars; none for a purchase that earns none.</param>
    public void Show(RewardPurchaseResult purchase, EHeroPerkType? kind, Vector2 origin, EAnalyticsPlacementType placement,
        Action? onClosed = null)
    {
        var amount = kind is { } earning ? table.GetYellowStarsForHeroPerk(earning) : 0;
        var claimed = amount > 0 ? stars.ClaimYellowStarsReward(amount, placement) : null;
        panels.Open<IRewardPanel>(new UIRewardPanelData(purchase.Rewards, () =>
        {
            onClosed?.Invoke();
            if (claimed != null) flight.AnimateYellowStarsReward(claimed, origin, placement);
        }));
    }
}
