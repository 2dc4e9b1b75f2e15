/*
 * Runs the special days event from the server's clock: it picks the cycle, joins the player,
 * unlocks a day's presents and mails what is left at the end. Update does all this, on each clock
 * tick, once when all data is loaded, and again before a claim. Each pass works on the saved data
 * in a fixed order, since later steps rely on the dates and flags that earlier ones set. Changes
 * to presents are saved through SaveStatuses, which also refreshes the cached claim flag and
 * raises the event that the panel redraws on.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using static Brimvale.Common.LiveEvents.SpecialDaysEventRewardStatus;

namespace Brimvale.Features.SpecialDays;

/// <summary>It starts when the server's time is known and the player has been shown the gear.</summary>
public sealed class SpecialDaysEventService : ISpecialDaysEventService, IDisposable
{
    /// <summary>
    /// Start of the common grid of cycles. A start date is counted from here in whole cycles,
    /// unless the save has a tutorial cycle or a start of its own.
    /// </summary>
    static readonly DateTime INITIAL_EVENT_START_DATE_TIME = new(2025, 3, 10);
    /// <summary>
    /// True is the free track. It comes first, so Waiting lists a day's free present before its
    /// paid one, and the letter keeps that order.
    /// </summary>
    static readonly bool[] Tracks = [true, false];

    readonly SpecialDaysEventRepository _repository;
    readonly SpecialDaysEventConfig _config;
    readonly IDateTimeService _clock;
    readonly ITutorialService _tutorial;
    readonly IMailService _mail;
    readonly ILetterTemplateProvider _letters;
    readonly IIAPService _store;
    readonly Container _container;
    readonly PurchaseResultDelegate _purchase;
    readonly IAPCost _premiumCost;
    bool _isEventAvailable, _hasRewardsToClaim;

    public SpecialDaysEventService(SpecialDaysEventRepository repository, SpecialDaysEventConfig config, IDateTimeService clock,
        ITutorialService tutorial, IMailService mail, ILetterTemplateProvider letters, IIAPService store, Container container)
    {
        (_repository, _config, _clock, _tutorial) = (repository, config, clock, tutorial);
        (_mail, _letters, _store, _container) = (mail, letters, store, container);
        // This callback is what turns the paid track on, whatever callback the panel sets later.
        // If it runs after the letter has gone out, the flag stays set and TurnTo carries the
        // payment into the next new cycle.
        _purchase = new(() => SetIsPremiumPurchased(true), "Special_Days_Event");
        _premiumCost = store.CreateCost(config.premiumProductDefinition, _purchase);
        container.Resolve<IDataHandler>().WhenAllDataLoaded(Update);
        clock.OnSecondTick += Update;
        repository.WhenLoaded(() => OnRewardsStatusesUpdated?.Invoke());
    }

    public event Action? OnRewardsStatusesUpdated, OnDateWhenNextRewardWillBeGeneratedUpdated, OnPremiumChanged;
    public event Action? OnEventAvailableChanged, OnHasRewardsToClaimChanged;

    /// <summary>
    /// Read through the repository each time, because a load replaces the object and a kept
    /// reference would go stale.
    /// </summary>
    SpecialDaysEventData Data => _repository.Data;
    DateTime Today => _clock.ServerNow.Date;
    /// <summary>
    /// Counts the saved days, not those of the config, so a cycle that has begun keeps its length
    /// when the config changes.
    /// </summary>
    IEnumerable<int> Days => Enumerable.Range(0, Data.RewardsStatuses.Count);

    IEnumerable<(int Day, bool Free)> Waiting =>
        from day in Days from free in Tracks where IsWaiting(day, free) select (day, free);

    public bool IsEventAvailable() => _isEventAvailable;
    public bool HasRewardsToClaim() => _hasRewardsToClaim;
    /// <summary>
    /// The rest days are left out: with 3 days to join and 7 to run, the end is 10 days after the
    /// start, and the remaining days of the cycle follow it.
    /// </summary>
    public DateTime GetEventEndTime() => Data.EventStartDate.AddDays(_config.eventJoinDurationInDays + _config.eventDurationInDays);
    public int GetAmountOfDaysWhenYouGetRewards() => _config.amountOfDaysWhenYouGetRewards;
    public DateTime GetTimeWhenNextRewardWillBeGenerated() => Data.DateWhenNextRewardWillBeGenerated;
    /// <summary>
    /// Looking at the free track is enough, as UnlockThrough opens both tracks for the same number
    /// of days.
    /// </summary>
    public bool IsNewRewardBeingGenerated() => Days.Any(day => GetRewardStatus(day, free: true) == Locked);
    /// <summary>
    /// A day outside the saved list, also a negative one, counts as Locked.
    /// </summary>
    public SpecialDaysEventRewardStatus GetRewardStatus(int day, bool free) =>
        Data.RewardsStatuses.ElementAtOrDefault(day)?.Of(free) ?? Locked;
    /// <summary>
    /// The letter and the claim in the panel use this same id for a present. It is built from the
    /// end of the event and a day counted from 1, so day 0 on the free track ends in "free1".
    /// </summary>
    public string GetPresentId(int day, bool free) => $"special-days-{GetEventEndTime().Ticks}-{(free ? "free" : "premium")}{day + 1}";
    public List<IRewardInfo> GetRewardsPreviews(int day, bool free) =>
        _config.GetRewards(_container, day, free).ConvertAll(reward => reward.GetPreview());
    /// <summary>
    /// Unlike Waiting, this also finds paid presents that are unlocked but not paid for. It gives
    /// -1 if there is none.
    /// </summary>
    public int GetFirstAvailabelToClaimItemIndex() =>
        Days.FirstOrDefault(day => Tracks.Any(free => GetRewardStatus(day, free) == AvailableToClaim), -1);
    public int GetLastAvailableToClaimOrClaimedItemIndex() => Days.LastOrDefault(day => GetRewardStatus(day, free: true) != Locked, -1);

    public bool IsPremiumPurchased() => Data.IsPremiumPurchased;
    public IAPCost GetPremiumCost() => _premiumCost;
    public string GetPremiumPrice() => _premiumCost.GetCostTextWithIcon();
    public string GetPendingPurchaseId() => _purchase.PurchaseId;
    public bool IsPurchaseDeferred() => _store.IsPurchaseInFlight(GetPendingPurchaseId());

    public void TryPurchasePremium(Action<PurchaseResult>? callback, OfferAnalyticsData? offerAnalyticsData)
    {
        _purchase.SetCallback(callback);
        _premiumCost.StartPurchase(offerAnalyticsData);
    }

    /// <summary>
    /// Marks the present as Claimed and saves before returning its rewards, which the caller has to
    /// grant. A second call for the same present returns an empty list.
    /// </summary>
    public List<IReward> ClaimReward(int day, bool free)
    {
        // The event may have ended since the last tick. Then this pass mails the present and marks
        // it, and the check below returns nothing, so it isn't given twice.
        Update();
        if (!_isEventAvailable || !IsWaiting(day, free)) return [];
        Data.RewardsStatuses[day].Of(free) = Claimed;
        SaveStatuses();
        return _config.GetRewards(_container, day, free);
    }

    /// <summary>
    /// Makes claimed presents claimable again on both tracks; locked days stay locked.
    /// </summary>
    public void ResetRewardsClaimed()
    {
        foreach (var day in Data.RewardsStatuses)
            foreach (var free in Tracks.Where(free => day.Of(free) == Claimed)) day.Of(free) = AvailableToClaim;
        SaveStatuses();
    }

    public void Dispose()
    {
        _clock.OnSecondTick -= Update;
        _premiumCost.Dispose();
    }

    // Asked all the time: a clock that was ahead may have come to the cycle too late, and been set right since.
    bool CanJoin => Data.EventStartDate <= _clock.ServerNow && !Data.FinishedCycles.Contains(Data.EventStartDate.Ticks)
        && _clock.ServerNow <= Data.EventStartDate.AddDays(_config.eventJoinDurationInDays);

    bool IsWaiting(int day, bool free) => GetRewardStatus(day, free) == AvailableToClaim && (free || IsPremiumPurchased());

    void Update()
    {
        // Nothing is decided before the time and the saves are there: with a save that isn't
        // loaded, the start date could still be empty and a first cycle would be started for a
        // player who has one.
        if (!_clock.ServerTimeAvailable || !_clock.IsSet(EClock.Server)) return;
        if (!_repository.IsLoaded() || !_mail.IsLoaded() || !_tutorial.GetIsGearCompleted()) return;
        // First run on this save: a tutorial cycle starts today, everyone else enters the common
        // grid at the cycle that today falls in.
        if (Data.EventStartDate == default)
            SetEventStartDate(Data.TutorialEventStatus == TutorialEventStatus.ShouldStart ? Today
                : CycleOfToday(INITIAL_EVENT_START_DATE_TIME));
        // The order matters. Reopen acts only before the event's end and the letter only from the
        // end on, so one pass never does both. The letter must go out before the start date moves
        // on, because TurnTo swaps the list of presents for that of another cycle.
        Reopen();
        TrySendUnclaimedRewardsToMail();
        UpdateEventStartDate();
        // Joining happens by itself, on the first pass within the join days, and holds for the
        // rest of the cycle.
        if (!Data.EventJoined && CanJoin)
        {
            Data.EventJoined = true;
            SaveStatuses();
        }
        UpdateDateWhenNextRewardWillBeGenerated();
        UpdateHasRewardsToClaim();

        // Worked out last, when cycle, letter and joining are settled. Sending the letter ends the
        // availability, and listeners hear only of changes.
        var isAvailable = Data is { EventJoined: true, WasUnclaimedRewardsSentToMail: false } && Data.EventStartDate <= _clock.ServerNow;
        if (isAvailable == _isEventAvailable) return;
        _isEventAvailable = isAvailable;
        OnEventAvailableChanged?.Invoke();
    }

    /// <summary>
    /// Start of the cycle that today falls in, counted in whole cycles from anyStart. With cycles
    /// of 13 days and today 15 days after anyStart, 15 / 13 gives 1, so the result is anyStart plus
    /// 13 days. Before anyStart the result is anyStart itself.
    /// </summary>
    DateTime CycleOfToday(DateTime anyStart) =>
        anyStart.AddDays(Math.Max(0, (Today - anyStart).Days / _config.CycleDays) * _config.CycleDays);

    void UpdateEventStartDate()
    {
        // A start in the future can't be the running cycle. The other saved cycle is taken up
        // again if today lies within it, otherwise the common grid decides. The clamp keeps odd
        // saved ticks from throwing in the DateTime constructor.
        if (Data.EventStartDate > Today)
        {
            // Either the clock was ahead, or it is behind now.
            var other = new DateTime(Math.Clamp(Data.OtherCycle?.Start ?? 0, 0, DateTime.MaxValue.Ticks));
            var isOfToday = other != default && other <= Today && CycleOfToday(other) == other;
            SetEventStartDate(isOfToday ? other : CycleOfToday(INITIAL_EVENT_START_DATE_TIME));
            return;
        }
        if (CycleOfToday(Data.EventStartDate) == Data.EventStartDate) return;
        // After its one cycle of its own, a tutorial save goes over to the common grid. The anchor
        // has to be chosen before the status is set to Completed.
        var anchor = Data.TutorialEventStatus == TutorialEventStatus.ShouldStart ? INITIAL_EVENT_START_DATE_TIME : Data.EventStartDate;
        Data.TutorialEventStatus = TutorialEventStatus.Completed;
        SetEventStartDate(CycleOfToday(anchor));
    }

    void SetEventStartDate(DateTime start)
    {
        // A cycle the player has been in brings its presents back. A new one gets a fresh list and
        // today as its unlock date, so the same pass unlocks its first day.
        if (!Data.TurnTo(start))
        {
            Data.DateWhenNextRewardWillBeGenerated = Today;
            Data.RewardsStatuses =
                [.. Enumerable.Range(0, GetAmountOfDaysWhenYouGetRewards()).Select(_ => new SpecialDaysEventRewardsStatus())];
        }
        SaveStatuses();
    }

    /// <summary>The end was that of a wrong clock: the event goes on, without what the letter has brought.</summary>
    void Reopen()
    {
        if (!Data.WasUnclaimedRewardsSentToMail || _clock.ServerNow >= GetEventEndTime() || Data.EventStartDate > _clock.ServerNow) return;

        // Has to run while the flag is still set, as it does nothing once that is cleared. Setting
        // the premium below also saves the cleared flags.
        Data.CountOldLetter();
        var hadPremium = Data.HasPremiumLapsed || IsPremiumPurchased();
        (Data.WasUnclaimedRewardsSentToMail, Data.HasPremiumLapsed) = (false, false);
        SetIsPremiumPurchased(hadPremium);
    }

    void UpdateDateWhenNextRewardWillBeGenerated()
    {
        if (_clock.ServerNow < GetEventEndTime() && UnlockThrough(Today)) OnDateWhenNextRewardWillBeGeneratedUpdated?.Invoke();
    }

    /// <summary>
    /// Unlocks one locked present per track for each day from the saved unlock date through
    /// lastDay, so missed days are made up for. With the unlock date on day 5 and lastDay on day 7,
    /// that is 7 - 5 + 1 = 3 presents, and the next date is day 8. It returns false, changing
    /// nothing, if that date is after lastDay.
    /// </summary>
    bool UnlockThrough(DateTime lastDay)
    {
        var days = (lastDay - Data.DateWhenNextRewardWillBeGenerated.Date).Days + 1;
        if (days < 1) return false;
        Data.DateWhenNextRewardWillBeGenerated = lastDay.AddDays(1);
        foreach (var free in Tracks)
            foreach (var day in Data.RewardsStatuses.FindAll(day => day.Of(free) == Locked).Take(days)) day.Of(free) = AvailableToClaim;
        SaveStatuses();
        return true;
    }

    void TrySendUnclaimedRewardsToMail()
    {
        if (!Data.EventJoined || Data.WasUnclaimedRewardsSentToMail || _clock.ServerNow < GetEventEndTime()) return;

        // Who has paid for all days gets those on which they stayed away, too.
        if (IsPremiumPurchased()) UnlockThrough(GetEventEndTime().AddDays(-1));

        // The letter is named after its cycle, so that two devices write only one.
        var left = Waiting.ToList();
        // The list was copied before the marking, since Waiting is read anew from the statuses. A
        // second letter for a reopened cycle gets "-1" after its name, so it isn't taken for the
        // first.
        if (left.Count > 0)
        {
            var name = $"special-days-{Data.EventStartDate.Ticks}{(Data.LettersSent == 0 ? "" : $"-{Data.LettersSent}")}";
            _mail.PostLeftPrizes(name, _letters.GetSpecialDaysEventEndTemplate(), _clock.ServerNow,
                left.ConvertAll(present => new LeftPrize(GetPresentId(present.Day, present.Free),
                    _config.GetRewards(_container, present.Day, present.Free))));
            left.ForEach(present => Data.RewardsStatuses[present.Day].Of(present.Free) = Claimed);
            Data.LettersSent++;
        }
        (Data.WasUnclaimedRewardsSentToMail, Data.HasPremiumLapsed) = (true, IsPremiumPurchased());
        // Ends the paid track after HasPremiumLapsed has noted it, and saves the flags even if
        // there was nothing to mail.
        SetIsPremiumPurchased(false);
    }

    void SetIsPremiumPurchased(bool purchased)
    {
        var isChange = purchased != IsPremiumPurchased();
        Data.IsPremiumPurchased = purchased;
        // Saves even without a change, because Reopen and the mailing leave the saving of their
        // own flags to this call.
        SaveStatuses();
        if (isChange) OnPremiumChanged?.Invoke();
    }

    void SaveStatuses()
    {
        _repository.Save();
        // Refreshed before the event, so that listeners find the claim flag up to date.
        UpdateHasRewardsToClaim();
        OnRewardsStatusesUpdated?.Invoke();
    }

    void UpdateHasRewardsToClaim()
    {
        if (Waiting.Any() == _hasRewardsToClaim) return;
        _hasRewardsToClaim = !_hasRewardsToClaim;
        OnHasRewardsToClaimChanged?.Invoke();
    }
}
