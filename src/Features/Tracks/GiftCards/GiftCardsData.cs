using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Time;
using Newtonsoft.Json;

namespace Brimvale.Features.GiftCards;

public sealed class GiftCardsData : BaseData
{
    public List<GiftCardData> GiftCards = [];

    /// <summary>Builds of before December 2026 would take a card that is paid by days for none.</summary>
    [JsonProperty("$format")] public int Format => 2;

    public GiftCardData GetOrCreate(string cardId)
    {
        if (GiftCards.Find(card => card.CardDefinitionId == cardId) is not { } found)
            GiftCards.Add(found = new() { CardDefinitionId = cardId });
        return found;
    }

    public override void MergeWith(BaseData data)
    {
        foreach (var card in ((GiftCardsData)data).GiftCards) GetOrCreate(card.CardDefinitionId).MergeWith(card);
    }
}

/// <summary>One card. Its dates are the device's midnights.</summary>
public sealed class GiftCardData
{
    public string CardDefinitionId = "";

    /// <summary>Those of all purchases. Whatever the date does, a card pays as many days as were bought.</summary>
    [Range(0, 10_000_000)] public int DaysBought;

    /// <summary>Paid, or missed if the card keeps none.</summary>
    [Range(0, 10_000_000)] public int DaysUsed;

    /// <summary>Every day up to this one is paid.</summary>
    [SavedDate(EClock.Device, Days = SavedDateAttribute.Any)] public DateTime PaidUntil;

    /// <summary>
    /// The same day, but if a wrong date has put that ahead, this becomes today, and the card pays on from here. Should today's date be the
    /// wrong one, <see cref="PaidUntil"/> still knows once it is right.
    /// </summary>
    [SavedDate(EClock.Device)] public DateTime LastClaimTime;

    // Older saves have dates in place of the counts. As numbers of days they count as well, and two copies of a card agree. They are only
    // read, in this order.
    public DateTime LastLoginTime { set => (DaysBought, DaysUsed, PaidUntil) = (DayOf(value), DayOf(LastClaimTime), LastClaimTime); }
    public int AvailableDaysLeft { set => DaysBought = value > 0 ? DaysBought + value : DaysUsed; }
    public int ExpiredUnclaimedDays { set => DaysBought += value; }

    public int DaysSinceClaim(DateTime today) => (today - (today < PaidUntil ? LastClaimTime : PaidUntil)).Days;

    public void PayUntil(DateTime day) => PaidUntil = LastClaimTime = day;

    // A purchase moves the dates back to pay its first day at once. If another copy's hold, that day only comes later.
    public void MergeWith(GiftCardData other)
    {
        (DaysBought, DaysUsed) = (Math.Max(DaysBought, other.DaysBought), Math.Max(DaysUsed, other.DaysUsed));
        if (other.LastClaimTime > LastClaimTime) LastClaimTime = other.LastClaimTime;
        if (other.PaidUntil > PaidUntil) PaidUntil = other.PaidUntil;
    }

    static int DayOf(DateTime date) => DateOnly.FromDateTime(date).DayNumber;
}

/// <summary>A load replaces the records, so the cards ask for theirs each time.</summary>
public sealed class GiftCardsRepository(IDataHandler handler, GiftCardsData data) : DataRepository<GiftCardsData>(handler, data)
{
    public GiftCardData GetCard(string cardId) => _data.GetOrCreate(cardId);
}
