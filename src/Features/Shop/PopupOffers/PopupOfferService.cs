/*
 * Decides which popup the hub shows, from a status and a current choice. A run begins in Startup,
 * where each visit picks another popup up to a limit; later a battle's result sets the status and
 * the next visit chooses by it. Callers enter the menu first, then read the choice, register it if
 * shown and finally mark it. The quiet battles and the last popup shown are kept in the
 * repository.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Offers;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;
using static Brimvale.Common.Offers.EOfferType;

namespace Brimvale.Features.PopupOffers;

public sealed class PopupOfferService(PopupOfferConfig config, PopupOffersRepository repository,
    ILimitedTimeOffersService limitedTimeOffers, IOneTimeOffersService oneTimeOffers, ILimitedOneTimeOffersService limitedOneTimeOffers,
    ISeasonPassService seasonPass, ITutorialService tutorial, IMainChapterInfoProvider chapters, ISpecialDaysEventService specialDays,
    IPlayerStatisticService statistics, IBountyRoadService bountyRoad, IRandom random, IPantheonSeasonService? league = null)
    : IPopupOfferService, IInitializable, IDisposable
{
    /// <summary>
    /// Bounds the search when all candidates may be used: the first pick counts as one, so at most
    /// 19 more follow, and then a used popup is accepted.
    /// </summary>
    const int DrawsForAnUnusedOffer = 20;

    /// <summary>
    /// Gets one entry for each startup popup chosen, so its count is also how far the startup limit
    /// is used up.
    /// </summary>
    readonly List<EOfferType> _usedStartupOffers = [];
    Status _currentStatus = Status.Startup;
    /// <summary>
    /// Null means that nothing is to be shown, and reads as None and NotSet.
    /// </summary>
    Popup? _choice;

    enum Status { None, Startup, ReturnWin, ReturnLose }

    static Popup Starter => new(EPopupOfferType.OneTimeOffer, StarterPack_OneTime);

    static Popup Guest => new(EPopupOfferType.LimitedOneTimeOffer, Hero_LimitedOneTime);

    public void Initialize()
    {
        statistics.OnChapterWin += RegisterChapterWin;
        statistics.OnChapterLose += RegisterChapterLose;
        // Ranked battles count like chapters; without a league service there is nothing to
        // subscribe to.
        league?.OnRankedBattleWon += RegisterChapterWin;
        league?.OnRankedBattleLost += RegisterChapterLose;
    }

    public void Dispose()
    {
        statistics.OnChapterWin -= RegisterChapterWin;
        statistics.OnChapterLose -= RegisterChapterLose;
        league?.OnRankedBattleWon -= RegisterChapterWin;
        league?.OnRankedBattleLost -= RegisterChapterLose;
    }

    public EPopupOfferType GetPopupOfferTypeToShow() => _choice?.Kind ?? EPopupOfferType.None;

    public EOfferType GetOfferTypeToShow() => _choice?.OfferType ?? NotSet;

    public int GetStartupOffersCountRevamp() => Math.Min(GetCandidates().Count, config.GetOffersCountOnStartup());

    public bool HasShownStartupOffersRevamp() => _currentStatus != Status.Startup;

    public void NotifyMainMenuEntered()
    {
        // Too early for the shop, even Startup is given up for the run. With a shop index of 5, a
        // top completed chapter of 3 gives 4 and ends it, while 4 gives 5 and does not.
        if (chapters.GetTopCompletedChapter() + 1 < tutorial.GetChapterIndexForShop()) _currentStatus = Status.None;
        // After a battle, a choice that has an offer type is kept, so entering the menu again does
        // not draw another.
        _choice = _currentStatus switch
        {
            Status.Startup => PrepareStartupOffer(GetCandidates()),
            Status.ReturnWin or Status.ReturnLose when GetOfferTypeToShow() != NotSet => _choice,
            Status.ReturnWin => PrepareWinOffer(GetOtherCandidates()),
            Status.ReturnLose => PrepareLoseOffer(GetOtherCandidates()),
            _ => null,
        };
        // With no startup popup left, later visits show nothing until a battle sets a new status.
        if (_currentStatus == Status.Startup && _choice is null) _currentStatus = Status.None;
    }

    public void RegisterOfferShown()
    {
        repository.QuietBattles = config.GetBattlesBetweenOffers();
        repository.LastShown = (GetPopupOfferTypeToShow(), GetOfferTypeToShow());
    }

    public void MarkNonStartupOffersAsShown()
    {
        // Startup keeps its status, so that the next visit can pick another popup.
        if (_currentStatus != Status.Startup) (_currentStatus, _choice) = (Status.None, null);
    }

    void RegisterChapterWin() => RegisterBattle(Status.ReturnWin);

    void RegisterChapterLose() => RegisterBattle(Status.ReturnLose);

    void RegisterBattle(Status result)
    {
        // The saved count is first cut to the configured one, so a lowered setting works at once:
        // 5 saved and 2 configured give 2. Two battles then bring nothing, leaving 1 and 0, and
        // the third keeps its result.
        var quiet = Math.Min(repository.QuietBattles, config.GetBattlesBetweenOffers());
        _currentStatus = quiet > 0 ? Status.None : result;
        repository.QuietBattles = Math.Max(quiet - 1, 0);
    }

    /// <summary>All that could pop up now; a draw gives each the same chance.</summary>
    List<Popup> GetCandidates()
    {
        List<Popup> all = [];
        if (tutorial.GetIsSeasonPassCompleted() && !seasonPass.TierIsUnlocked(SeasonPassTier.PremiumTier1))
            all.Add(new(EPopupOfferType.SeasonPass));
        if (!specialDays.IsPremiumPurchased() && specialDays.IsEventAvailable()) all.Add(new(EPopupOfferType.SpecialDaysEvent));
        if (bountyRoad.IsUnlockedRevamp() && bountyRoad.GetIsAvailable()) all.Add(new(EPopupOfferType.BountyRoad));
        return
        [
            .. all,
            .. limitedTimeOffers.GetOffers()
                .Select(offer => new Popup(EPopupOfferType.LimitedTimeOffer, offer.GetOfferInfo().GetOfferType())),
            .. oneTimeOffers.GetOffers().Select(offer => new Popup(EPopupOfferType.OneTimeOffer, offer.GetOfferInfo().GetOfferType())),
            .. limitedOneTimeOffers.GetOffers().Select(offer => new Popup(EPopupOfferType.LimitedOneTimeOffer, offer.GetOfferType())),
        ];
    }

    /// <summary>
    /// The last popup is left out by kind and offer type together; if it was the only candidate,
    /// the list is empty.
    /// </summary>
    List<Popup> GetOtherCandidates() => config.GetBattlesBetweenOffers() == 0 ? GetCandidates()
        : GetCandidates().FindAll(popup => (popup.Kind, popup.OfferType) != repository.LastShown);

    Popup? PrepareStartupOffer(List<Popup> all)
    {
        // With no candidates this is 0 >= 0 and returns, so Pick does not get an empty list. With
        // 5 candidates and a limit of 3, the fourth visit ends here.
        if (_usedStartupOffers.Count >= Math.Min(all.Count, config.GetOffersCountOnStartup())) return null;
        // The starter pack and then the guest come before any draw, each while it is a candidate
        // and unused.
        var popup = Array.Find([Starter, Guest], first => all.Contains(first) && !IsUsed(first)) ?? random.Pick(all);
        for (var draws = 1; draws < DrawsForAnUnusedOffer && IsUsed(popup); draws++) popup = random.Pick(all);
        _usedStartupOffers.Add(popup.OfferType);
        return popup;
    }

    bool IsUsed(Popup popup) => _usedStartupOffers.Contains(popup.OfferType);

    /// <summary>
    /// After a win the guest comes first, then a daily hero, then any candidate.
    /// </summary>
    Popup? PrepareWinOffer(List<Popup> all) => all.Find(Guest.Equals)
        ?? all.Find(popup => popup.Kind == EPopupOfferType.LimitedTimeOffer && popup.OfferType.IsDailyHero())
        ?? random.PickOrNone(all);

    /// <summary>
    /// After a loss the starter pack comes first, then the hero upgrade bundle, then any candidate.
    /// </summary>
    Popup? PrepareLoseOffer(List<Popup> all) => all.Find(Starter.Equals)
        ?? all.Find(popup => popup is (EPopupOfferType.LimitedTimeOffer, HeroUpgradeBundle))
        ?? random.PickOrNone(all);

    /// <summary>
    /// A record, because the searches for Starter and Guest compare by value with newly made
    /// candidates.
    /// </summary>
    sealed record Popup(EPopupOfferType Kind, EOfferType OfferType = NotSet);
}
