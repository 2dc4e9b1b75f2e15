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

    public override bool GoBack(IDateTimeService time) => GiftCards.Count(card => card.GoBack(time)) > 0;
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

    /// <summary>By <see cref="GoBack"/>, which can't know whether the date was wrong then or is now.</summary>
    [Range(0, 100_000)] public int DaysMovedBack;

    // The copy whose card runs longer gives the term, and a day that either has claimed is claimed.
    public void MergeWith(GiftCardData other)
    {
        var lastDay = Math.Max(LastPaidDay(), other.LastPaidDay());
        var isTheirs = other.LastPaidDay() > LastPaidDay() || other.LastPaidDay() == LastPaidDay() && other.PurchaseTime > PurchaseTime;
        var (longer, shorter) = isTheirs ? (other, this) : (this, other);
        var unseenRenewals = Math.Max(0, longer.Renewals - shorter.Renewals);
        var lastClaim = Math.Max(DayOf(longer.LastClaimTime), DayOf(shorter.LastClaimTime) - unseenRenewals);

        DaysMovedBack = PurchaseTime == other.PurchaseTime ? Math.Max(DaysMovedBack, other.DaysMovedBack) : longer.DaysMovedBack;
        (PurchaseTime, LastLoginTime, AvailableDaysLeft) = (longer.PurchaseTime, longer.LastLoginTime, longer.AvailableDaysLeft);
        (LastClaimTime, Renewals) = (DateTime.MinValue.AddDays(lastClaim), Math.Max(Renewals, other.Renewals));
        ExpiredUnclaimedDays = PurchaseTime == NotPurchasedTime ? Math.Max(0, lastDay - DayOf(LastClaimTime)) : 0;
    }

    /// <summary>
    /// The date has jumped on. If that was by as much as the card was moved back, it was right when the card was bought; and if there was
    /// none until now, the card begins today.
    /// </summary>
    public void GoOn(IDateTimeService time)
    {
        BeginAgain(time);
        if (DaysMovedBack < 1 || DayOf(time.Today) - DayOf(LastLoginTime) < DaysMovedBack) return;
        Move(DaysMovedBack);
        DaysMovedBack = 0;
    }

    public bool GoBack(IDateTimeService time) => BeginAgain(time) | Reopen(time) | GiveBackDays(time.Today);

    static int DayOf(DateTime date) => DateOnly.FromDateTime(date).DayNumber;

    /// <summary>A card that was bought on a wrong date begins today, with what it has paid already.</summary>
    bool BeginAgain(IDateTimeService time)
    {
        if (PurchaseTime == NotPurchasedTime || !time.WasWrong(PurchaseTime, EClock.Device)) return false;
        var days = DayOf(PurchaseTime) - DayOf(time.Today);
        Move(-days);
        DaysMovedBack = Math.Max(0, DaysMovedBack + days);
        return true;
    }

    /// <summary>The card without an end pays one day at a time: on a wrong date it has not paid for those before that.</summary>
    bool Reopen(IDateTimeService time)
    {
        if (PurchaseTime == NotPurchasedTime || AvailableDaysLeft > 0 || !time.IsImpossible(LastClaimTime, EClock.Device)) return false;
        LastClaimTime = time.Today;
        return true;
    }

    /// <summary>The days that a wrong clock has used up are still to come.</summary>
    bool GiveBackDays(DateTime today)
    {
        var daysLeft = LastPaidDay() - DayOf(today);
        var hasEnded = PurchaseTime == NotPurchasedTime;
        if (daysLeft < 1 || (hasEnded ? LastClaimTime == default : LastLoginTime <= today)) return false;
        if (hasEnded) (PurchaseTime, ExpiredUnclaimedDays) = (today, 0);
        (LastLoginTime, AvailableDaysLeft) = (today, daysLeft);
        return true;
    }

    void Move(int days)
    {
        (PurchaseTime, LastLoginTime, LastClaimTime) = (Moved(PurchaseTime), Moved(LastLoginTime), Moved(LastClaimTime));

        DateTime Moved(DateTime date) =>
            DateOnly.FromDayNumber(Math.Clamp(DayOf(date) + days, 0, DateOnly.MaxValue.DayNumber)).ToDateTime(default);
    }

    int LastPaidDay() =>
        PurchaseTime == NotPurchasedTime ? DayOf(LastClaimTime) + ExpiredUnclaimedDays : DayOf(LastLoginTime) + AvailableDaysLeft;
}

/// <summary>A load replaces the records, so the cards ask for theirs each time.</summary>
public sealed class GiftCardsRepository(IDataHandler handler, GiftCardsData data) : DataRepository<GiftCardsData>(handler, data)
{
    public GiftCardData GetCard(string cardId) => _data.GetOrCreate(cardId);
}
