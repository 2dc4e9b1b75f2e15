/*
 * Runs the daily packs that purple stars open: it decides which pack can be afforded, hands out
 * its rewards and starts a new row when the server day ends. The total of opened packs drives the
 * phases: training packs first, then the remaining scripted FTUE packs, then packs by configured
 * level. Initialize subscribes to the second tick and waits for the repository to load; after
 * that, pending stars are credited and each tick looks for a finished day. State lives in the
 * repository, and the events tell listeners about changes.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsDailyPacksService(PurpleStarsDailyPacksRepository repository, PurpleStarsConfig config,
    IDateTimeService clock, IRewardPackAnalyticsService packAnalytics, Container container, ITutorialAnalyticsService funnel,
    IRewardPacksService packs, Lazy<IPlayerStatisticService> statistics, ILog log)
    : IPurpleStarsDailyPacksService, IInitializable, IDisposable
{
    const int SecondChapter = 1;

    public event Action? OnPackOpenedChanged, OnNewDailyPacksCreated, OnPurpleStarCollected;
    public event Func<Transform?>? ResolveTarget, ResolveOrigin;

    public int GetPackStarsPrice => IsTrainingPack() ? config.TrainingPackStarsPrice : config.PackStarsPrice;
    public int GetDailyPackAmount => config.MaxDailyChests;
    public int GetTrainingPackAmount => config.TutorialPacksCount;
    public int PackUpgradeTapAmount => config.PackUpgradeTapAmount;

    /// <summary>
    /// A row is not replaced during training, however long that takes, because the training price
    /// counts from the total of opened packs.
    /// </summary>
    bool IsTimeToRefresh => !IsTrainingPack() && clock.IsOver(GetNextDailyResetDT(), EClock.Server);

    public void Initialize()
    {
        clock.OnSecondTick += OnSecondTick;
        repository.WhenLoaded(OnLoaded);
    }

    public void Dispose() => clock.OnSecondTick -= OnSecondTick;

    public void CreateDailyPacks()
    {
        CreateNewDailyPacksRepositoryItems();
        OnNewDailyPacksCreated?.Invoke();
    }

    public DateTime GetNextDailyResetDT() => repository.GetPacksResetDate();
    /// <summary>
    /// InRow is a long, so a sum beyond the int range is shown as int.MaxValue instead of wrapping.
    /// </summary>
    public int GetStarsInRow() => int.CreateSaturating(repository.InRow);
    public int GetCollectedPurpleStarsToday() => repository.CollectedToday;
    public void SetCollectedPurpleStarsToday(int value) => repository.CollectedToday = value;
    public int GetPendingPurpleStars() => repository.Pending;
    public void SetPendingPurpleStars(int amount) => repository.Pending = amount;
    public int GetTotalDailyPackOpened() => repository.TotalOpenedPacks;
    public void SetTotalDailyPackOpened(int packsCount) => repository.TotalOpenedPacks = packsCount;
    public int GetGamesSinceTrainingPacks() => repository.GamesSinceTrainingPacks;
    /// <summary>
    /// The place is clamped to the configured levels, which must hold at least one: with none, the
    /// upper bound is -1 and Math.Clamp throws.
    /// </summary>
    public int GetDailyChestLevelAtIndex(int packIndex) =>
        config.GetDailyChestLevelAtIndex(Math.Clamp(repository.PlaceOf(packIndex), 0, config.MaxDailyChests - 1));
    public PackCardRewardDefinition GetPackByIndex(int index) => config.RewardDefinitionsProvider.CardPackRewardDefinitions[index];
    public bool IsTrainingPack() => repository.TotalOpenedPacks < config.TutorialPacksCount;
    /// <summary>
    /// Includes the training packs. With the defaults of 3 and 5, totals 0 to 7 are scripted and 0
    /// to 2 of them are training.
    /// </summary>
    public bool IsFTUE() => repository.TotalOpenedPacks < config.TutorialPacksCount + config.FTUEPacksCount;
    public bool AllPacksOpened() => !repository.GetOpenedPacks().Contains(false);
    public bool CanOpenTrainingPack() => IsTrainingPack() && HasStarsFor(repository.TotalOpenedPacks + 1);
    public Transform? GetIconTarget() => FirstAnswer(ResolveTarget);
    public Transform? GetOrigin() => FirstAnswer(ResolveOrigin);
    public void NotifyPurpleStarCollected() => OnPurpleStarCollected?.Invoke();

    /// <summary>
    /// Stars are not spent on opening; the need grows with each pack instead. At the default prices
    /// the third training pack needs 15 stars, and a later row with two packs open needs 9 for the
    /// next.
    /// </summary>
    public bool CanOpenPack() => IsTrainingPack()
        ? CanOpenTrainingPack()
        : !AllPacksOpened() && HasStarsFor(repository.GetOpenedPacks().Count(opened => opened) + 1);

    public bool IsPackOpened(int i)
    {
        repository.RequireInRow(i, nameof(i));
        return repository.GetOpenedPacks()[i];
    }

    /// <summary>
    /// Moves pending stars into the day's count. HasStarsFor already adds both, so crediting alone
    /// does not make another pack affordable.
    /// </summary>
    public void CreditPendingPurpleStars()
    {
        // A day that is over must not swallow them.
        if (IsTimeToRefresh) CreateNewDailyPacksRepositoryItems();
        if (repository.Pending < 1) return;
        repository.CollectedToday = int.CreateSaturating((long)repository.CollectedToday + repository.Pending);
        repository.Pending = 0;
    }

    public void TryToIncrementGamesSinceTrainingPacks()
    {
        if (!IsTrainingPack()) repository.GamesSinceTrainingPacks++;
    }

    /// <summary>
    /// Latches: once a loss is seen the answer is stored as true, and the statistics are no longer
    /// asked.
    /// </summary>
    public bool UseLooserBracket() =>
        repository.UseLooserBracket = repository.UseLooserBracket || statistics.Value.GetLoseCountOnChapter(SecondChapter) > 0;

    /// <summary>
    /// Checks only the index; whether the stars suffice is for CanOpenPack to answer beforehand.
    /// </summary>
    public void OpenPack(int index)
    {
        repository.SetOpenedPack(index);
        // The total has already been raised here, so a player's first pack is reported as
        // CARD_PACK + 1.
        if (repository.TotalOpenedPacks < ITutorialAnalyticsService.MAX_PACK_AMOUNT)
            funnel.TrackTutorialStep(ITutorialAnalyticsService.CARD_PACK + repository.TotalOpenedPacks);
        OnPackOpenedChanged?.Invoke();
    }

    /// <summary>
    /// The current total picks the script, so the order with OpenPack matters: at total 0 this
    /// gives script 0, but after one OpenPack it gives script 1.
    /// </summary>
    public List<IRewardInfo> CreateAndClaimRandomRewards(int index, out List<string> packUpgradeHistoryIDs, out string packName)
    {
        if (!IsFTUE())
        {
            // Single throws unless the definition yields exactly one reward; the last entry of
            // that pack's upgrade history becomes the name.
            var pack = GetPackByIndex(GetDailyChestLevelAtIndex(index)).GetReward(container).Single();
            packUpgradeHistoryIDs = [.. pack.GetPackUpgradeHistory()];
            packName = packUpgradeHistoryIDs[^1];
            return Claim(pack);
        }

        var script = GetScriptedPack(repository.TotalOpenedPacks);
        packUpgradeHistoryIDs = [.. script.GetPackDefinitionIDs()];
        packName = IsTrainingPack() ? "DailyTraining" : "DailyFTUE";
        // ToList runs the claims now and only once; a lazy sequence would claim again each time it
        // was enumerated.
        var claimed = script.GetRewardDefinitions(container).SelectMany(Claim).ToList();
        packAnalytics.TrackRewardPackOpened(packName, EAnalyticsPlacementType.purple_star_pack, claimed);
        packs.IncrementTotalOpenedPacks();
        return claimed;
    }

    static List<IRewardInfo> Claim(IReward reward) =>
        reward.Claim(EAnalyticsPlacementType.purple_star_pack, EAnalyticsRewardSourceType.gameplay);

    IPurpleStarPackRewardsDefinition GetScriptedPack(int scriptedIndex)
    {
        var scripts = config.RewardDefinitionsProvider;
        // A looser's script that is missing at this index falls back to the ordinary one, and only
        // when both are missing does it throw.
        return (UseLooserBracket() ? scripts.GetRewardDefinitions_FTUE_LooserBracket().ElementAtOrDefault(scriptedIndex) : null)
            ?? scripts.GetRewardDefinitions_FTUE().ElementAtOrDefault(scriptedIndex)
            ?? throw new ArgumentOutOfRangeException(nameof(scriptedIndex), "Scripted reward pack index out of range");
    }

    bool HasStarsFor(int packCount) => repository.InRow + repository.Pending >= GetPackStarsPrice * packCount;

    void OnSecondTick()
    {
        // Ticks can arrive before loading is done, so the load check comes before the reset date
        // is read. A new row moves that date to the next midnight, which stops the following ticks
        // from repeating it.
        if (repository.IsLoaded() && IsTimeToRefresh) CreateDailyPacks();
    }

    void OnLoaded()
    {
        CreditPendingPurpleStars();
        // Raised on loading even when no new row was made, so listeners can draw the loaded one.
        OnNewDailyPacksCreated?.Invoke();
    }

    /// <summary>
    /// The row ends at the next server midnight: begun at 14:30 on the 5th, it lasts until 00:00 on
    /// the 6th.
    /// </summary>
    void CreateNewDailyPacksRepositoryItems() => repository.BeginDay(nextReset: clock.ServerNow.Date.AddDays(1));

    Transform? FirstAnswer(Func<Transform?>? resolvers)
    {
        Transform? place = null;
        // Once a handler has given a place, ??= skips calling the later ones. Without subscribers
        // the list is empty and the result is null.
        foreach (var resolve in Delegate.EnumerateInvocationList(resolvers)) log.Guard(() => place ??= resolve());
        return place;
    }
}
