using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

static class PriceButtons
{
    /// <summary>A price out of reach is grey, and sounds like an empty purse when it is pressed all the same.</summary>
    public static void ShowAffordable(this UIButton button, bool isAffordable)
    {
        button.Dimmed = !isAffordable;
        button.Sound = isAffordable ? null : "card-no-money";
    }
}
