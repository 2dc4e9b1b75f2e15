using Brimvale.Common.GiftCards;

namespace Brimvale.UI.GiftCards;

/// <summary>The view of one gift card, as a screen that shows it knows it. The template gift-card-diamonds is one.</summary>
public abstract class AUIGiftCardItem : Component
{
    /// <summary>Binds the view to its card; later calls do nothing.</summary>
    public abstract void Initialize(IGiftCardServiceItem giftCardServiceItem);
}
