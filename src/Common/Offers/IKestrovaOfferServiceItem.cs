/*
 * Splits a live offer into the item that is shown and bought and the info behind it. The endless
 * and guild interfaces add no members and serve to tell those offers apart by type.
 */
namespace Brimvale.Common.Offers;

/// <summary>A live offer without a limit.</summary>
public interface IKestrovaOfferServiceItem : IOfferServiceItem
{
    IKestrovaOfferInfo GetOfferInfo();
    IKestrovaOfferConfig GetOfferConfig();

    /// <summary>In the server's time.</summary>
    DateTime GetExpirationDate();

    bool IsPurchaseInProgress();
}

public interface IKestrovaEndlessOfferServiceItem : IKestrovaOfferServiceItem;

public interface IKestrovaGuildOfferServiceItem : IKestrovaOfferServiceItem;

public interface IKestrovaOfferInfo : IOfferInfo
{
    DateTime GetExpirationDate();
    float GetPrice();
    string GetAnalyticsOfferName();
}
