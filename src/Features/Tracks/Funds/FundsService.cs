/*
 * Builds an item for each configured fund and keeps the chapter-driven stages in step with the
 * player's top completed chapter. FollowChapters does that work, on chapter changes, once all data
 * is loaded, and when the funds' own data is loaded. Lookups and restores go through _funds, which
 * keeps the config's order. Dispose ends the chapter subscription and releases the tracks' costs.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Costs;
using Brimvale.Common.Funds;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Funds;

public sealed class FundsService : IFundsService, IDisposable
{
    readonly FundsRepository _repository;
    readonly IMainChapterService _chapters;
    readonly List<FundServiceItem> _funds = [];

    public FundsService(FundsRepository repository, FundsConfig config, IMainChapterService chapters, IPlayerLevelService levels,
        IIAPService store, Container container, ILog log)
    {
        (_repository, _chapters) = (repository, chapters);
        foreach (var fund in config.FundDefinitions)
        {
            if (config.GetFundConfig(fund.FundId) is { } table) _funds.Add(new(table, new(repository, store, container), chapters, levels));
            else log.Warning("Missing config for Fund " + fund.FundId);
        }

        chapters.OnTopCompletedChapterChanged += FollowChapters;
        container.Resolve<IDataHandler>().WhenAllDataLoaded(FollowChapters);
        // Progress is brought up to date first, so listeners to OnFundsListChanged see the stages
        // as they now stand.
        repository.WhenLoaded(() =>
        {
            FollowChapters();
            OnFundsListChanged?.Invoke();
        });
    }

    public event Action? OnFundsListChanged;

    public IReadOnlyList<IFundServiceItem> AllFunds => _funds;

    public bool IsLoaded() => _repository.IsLoaded();

    public IFundServiceItem? GetFund(string fundId) => _funds.Find(fund => fund.DefinitionId == fundId);

    /// <summary>
    /// Exists stops at the first fund that returns true, so later funds aren't asked.
    /// </summary>
    public void TryRestoreFundStageTrackForProductId(string productIdBody) =>
        _funds.Exists(fund => fund.TryRestoreStageTrackForProductId(productIdBody));

    public void Dispose()
    {
        _chapters.OnTopCompletedChapterChanged -= FollowChapters;
        // A free track has no cost, and the cast passes over it.
        foreach (var track in _funds.SelectMany(fund => fund.AllStageItems).SelectMany(stage => stage.TrackItems))
            (track.CostInfo as IDisposable)?.Dispose();
    }

    // A locked fund follows too, so that all that was reached waits when it opens.
    void FollowChapters()
    {
        // A chapter change can arrive before the funds are loaded. It is dropped, as the load
        // callbacks run this again.
        if (!IsLoaded()) return;
        foreach (var stage in _funds.SelectMany(fund => fund.AllStageItems))
            if (stage.StageProgressionType == EFundStageProgressionType.ChaptersWon)
                stage.TrySetCurrentProgressLevel(_chapters.GetTopCompletedChapter());
    }
}

/// <summary>What a fund hands down to its stages and tracks.</summary>
sealed record FundServices(FundsRepository Repository, IIAPService Store, Container Container);
