using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Time;

namespace Brimvale.Features.GiftCards;

public sealed class GiftCardsData : BaseData
{
    public List<GiftCardData> GiftCards = [];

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

    public override bool GoBack(IDateTimeService time) => GiftCards.Count(card => card.GoBackTo(time.Today)) > 0;
}

/// <summary>One card. Its dates are the device's midnights.</summary>
public sealed class GiftCardData
{
    public static readonly DateTime NotPurchasedTime = DateTime.MinValue;

    public string CardDefinitionId = "";

    /// <summary>When the running card began; <see cref="NotPurchasedTime"/> once it has run out.</summary>
    [SavedDate(EClock.Device)] public DateTime PurchaseTime;

    /// <summary>Every day up to this one is paid, so it may well lie ahead.</summary>
    [SavedDate(EClock.Device, Days = SavedDateAttribute.Any)] public DateTime LastClaimTime;

    /// <summary>The day from which <see cref="AvailableDaysLeft"/> counts.</summary>
    [SavedDate(EClock.Device)] public DateTime LastLoginTime;

    [Range(0, 100_000)] public int AvailableDaysLeft;
    [Range(0, 100_000)] public int ExpiredUnclaimedDays;

    /// <summary>Each renewal pays its first day at once, by moving <see cref="LastClaimTime"/> a day back.</summary>
    [Range(0, 100_000)] public int Renewals;

    // The copy whose card runs longer gives the term, and a day that either has claimed is claimed.
    public void MergeWith(GiftCardData other)
    {
        var lastDay = Math.Max(LastPaidDay(), other.LastPaidDay());
        var isTheirs = other.LastPaidDay() > LastPaidDay() || other.LastPaidDay() == LastPaidDay() && other.PurchaseTime > PurchaseTime;
        var (longer, shorter) = isTheirs ? (other, this) : (this, other);
        var unseenRenewals = Math.Max(0, longer.Renewals - shorter.Renewals);
        var lastClaim = Math.Max(DayOf(longer.LastClaimTime), DayOf(shorter.LastClaimTime) - unseenRenewals);

        (PurchaseTime, LastLoginTime, AvailableDaysLeft) = (longer.PurchaseTime, longer.LastLoginTime, longer.AvailableDaysLeft);
        (LastClaimTime, Renewals) = (DateTime.MinValue.AddDays(lastClaim), Math.Max(Renewals, other.Renewals));
        ExpiredUnclaimedDays = PurchaseTime == NotPurchasedTime ? Math.Max(0, lastDay - DayOf(LastClaimTime)) : 0;
    }

    /// <summary>The days that a wrong clock has used up are still to come.</summary>
    public bool GoBackTo(DateTime today)
    {
        var daysLeft = LastPaidDay() - DayOf(today);
        var hasEnded = PurchaseTime == NotPurchasedTime;
        if (daysLeft < 1 || (hasEnded ? LastClaimTime == default : LastLoginTime <= today)) return false;
        if (hasEnded) (PurchaseTime, ExpiredUnclaimedDays) = (today, 0);
        (LastLoginTime, AvailableDaysLeft) = (today, daysLeft);
        return true;
    }

    static int DayOf(DateTime date) => DateOnly.FromDateTime(date).DayNumber;

    int LastPaidDay() =>
        PurchaseTime == NotPurchasedTime ? DayOf(LastClaimTime) + ExpiredUnclaimedDays : DayOf(LastLoginTime) + AvailableDaysLeft;
}

/// <summary>A load replaces the records, so the cards ask for theirs each time.</summary>
public sealed class GiftCardsRepository(IDataHandler handler, GiftCardsData data) : DataRepository<GiftCardsData>(handler, data)
{
    public GiftCardData GetCard(string cardId) => _data.GetOrCreate(cardId);
}
