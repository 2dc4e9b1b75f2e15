namespace Brimvale.Common.GiftCards;

public enum EGiftCardType { None = -1, DailyFree = 0, DiamondsMonthly = 2, Monthly = 3 }

/// <summary>Passes that pay out day by day.</summary>
public interface IGiftCardsService
{
    IReadOnlyList<IGiftCardServiceItem> AllGiftCards { get; }

    /// <summary>Gives back the card that is sold as this product, if there is one.</summary>
    void TryRestoreGiftCardForProductId(string productIdBody);
}

public interface IGiftCardServiceItem
{
    EGiftCardType CardType { get; }
    bool IsActive { get; }
    int RemainingDurationDays { get; }

    /// <summary>Puts the card into the state that it has after a purchase.</summary>
    void ActivateFromReward();
}
