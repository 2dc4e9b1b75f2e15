using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>The button of an offer that ends, with the time that is left.</summary>
public class UILimitedTimeOfferShortcut : UIOfferShortcut
{
    UITimerDisplay _timerDisplay;

    public void Initialize(List<IReward> rewards, IOfferConfig config, OfferValueDefinition? offerValueDefinition, DateTime expirationDate,
        bool useServerTime, Action onClick)
    {
        Initialize(rewards, config, offerValueDefinition, onClick);
        _timerDisplay.SetEndTime(expirationDate, useServerTime);
    }
}

/// <summary>Puts a discount in its template's words.</summary>
public sealed class UILimitedTimeOfferWithDiscountShortcut : UILimitedTimeOfferShortcut
{
    string valueTextFormat = "-{0}%";

    protected override string DiscountFormat => valueTextFormat;
}
