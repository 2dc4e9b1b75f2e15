/*
 * Counts chapters lost in a row and makes an offer due once there are enough of them. Chapter
 * events drive the saved counter and the shown flag; a caller asks ShouldShowFomoOffer or
 * GetFomoOffer, then reports back through OnOfferShown. GetFomoOffer rolls a config, looks up its
 * prebuilt item and fits the hero cards in its rewards to one hero. A win or a further loss
 * forgets the last built item, so the next request fits the rewards anew.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;

namespace Brimvale.Features.FomoOffers;

public sealed class FomoOffersService(FomoOffersRepository repository, FomoOffersConfig config, IPlayerStatisticService statistics,
    IMainChapterService chapters, IHeroesService heroes, IRewardsService rewards, ICurrencyConversionService conversion,
    GameConfig gameConfig, IDataHandler saves, IRandom random, OfferTill till, Container container)
    : IFomoOffersService, IInitializable, IDisposable
{
    readonly Dictionary<FomoOfferConfig, FomoOfferServiceItem> _offerServiceItems = [];
    FomoOfferServiceItem? _lastBuiltItem;

    int Threshold => config.GetAttemptsCountToTriggerGuaranteedOffer();

    IHeroServiceItem? EquippedHero => heroes.GetHeroServiceItem(chapters.GetEquippedHeroId());

    public void Initialize()
    {
        // Items are built only after all saved data has loaded, and until then GetFomoOffer finds
        // none and returns null.
        saves.WhenAllDataLoaded(CreateOffers);
        statistics.OnChapterWin += ClearLoseAttempts;
        statistics.OnChapterLose += RegisterChapterLose;
    }

    public void Dispose()
    {
        statistics.OnChapterWin -= ClearLoseAttempts;
        statistics.OnChapterLose -= RegisterChapterLose;
    }

    /// <summary>
    /// At least one hero must be able to grow, as ConvertRandomHeroCardsToHero picks from such
    /// heroes when the equipped one is no use.
    /// </summary>
    public bool ShouldShowFomoOffer() => chapters.GetTopCompletedChapter() >= config.GetUnlockingChapter()
        && !repository.GetWasOfferShown() && repository.GetLostAttemptsCount() >= Threshold && heroes.GetHeroServiceItems().Any(CanGrow);

    public IFomoOfferServiceItem? GetFomoOffer()
    {
        if (!ShouldShowFomoOffer() || !_offerServiceItems.TryGetValue(Roll(), out var offer)) return null;
        // Rolling the same item twice in a row keeps its rewards. Otherwise they are built afresh
        // from the config, because an earlier fitting has already replaced the random cards.
        if (offer != _lastBuiltItem) offer.SetRewards(ConvertRandomHeroCardsToHero(offer.GetOfferConfig().GetRewards(container)));
        return _lastBuiltItem = offer;
    }

    public void OnOfferShown() => repository.SetWasOfferShown(true);

    static bool CanGrow(IHeroServiceItem hero) => hero.IsUnlocked() && !hero.IsMaxLevel();

    void CreateOffers()
    {
        foreach (var offer in config.GetAllOfferConfigs()) _offerServiceItems[offer] = new(offer, offer.GetRewards(container), till);
    }

    void RegisterChapterLose()
    {
        var losses = repository.GetLostAttemptsCount() + 1;
        repository.SetLostAttemptsCount(losses);
        // With a threshold of 2, the first loss leaves the flag alone, the second clears it so
        // that an offer is sure, and with a chance of 0.5 the third and later ones clear it about
        // half the time.
        if (losses >= Threshold) repository.SetWasOfferShown(losses > Threshold && random.Value() > config.GetChanceToRollRandomOffer());
        _lastBuiltItem = null;
    }

    void ClearLoseAttempts()
    {
        repository.SetLostAttemptsCount(0);
        // Nothing is due after a win until the losses reach the threshold again.
        repository.SetWasOfferShown(true);
        _lastBuiltItem = null;
    }

    FomoOfferConfig Roll()
    {
        // With no hero equipped the level counts as 0.
        if (gameConfig.HeroOffersNewFlowConfig.IsEnabled) return config.RollAndGetOfferForHeroLevel(EquippedHero?.GetLevel() ?? 0, random);
        return repository.GetLostAttemptsCount() > Threshold
            ? config.RollAndGetRandomOffer(random)
            : config.RollAndGetGuaranteedOffer(random);
    }

    /// <summary>The cards go to the hero who lost, if he can still grow; those for which he has no room come as diamonds.</summary>
    List<IReward> ConvertRandomHeroCardsToHero(List<IReward> configured)
    {
        // The pick relies on ShouldShowFomoOffer having found a hero who can grow.
        var hero =
            EquippedHero is { } equipped && CanGrow(equipped) ? equipped : random.Pick([.. heroes.GetHeroServiceItems().Where(CanGrow)]);
        // Shared by all the rewards in the list: with room for 30, rewards of 20 and 25 cards give
        // 20 and 10 cards, and the other 15 are converted to diamonds.
        var room = hero.GetCardRoom();
        List<IReward> fitted = [];
        foreach (var reward in configured)
        {
            if (!FomoOfferServiceItem.IsRandomHeroCards(reward))
            {
                fitted.Add(reward);
                continue;
            }

            var amount = (int)((IAmountRewardInfo)reward.GetPreview()).GetAmount();
            var cards = Math.Min(amount, room);
            room -= cards;
            if (cards > 0) fitted.Add(rewards.CreateSpecificHeroCardsReward(hero.GetDefinitionId(), cards));
            // Adds nothing when the leftover cards convert to no diamonds.
            if (conversion.GetDiamondsForHeroCardsAmount(amount - cards) is > 0 and var diamonds)
                fitted.Add(rewards.CreateDiamondsReward(diamonds));
        }

        return fitted;
    }
}
