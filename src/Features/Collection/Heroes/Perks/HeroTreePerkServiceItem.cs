/*
 * Holds one node of a hero's talent tree: whether it is locked, what it costs and what buying it
 * does. The status is not stored but worked out from the record and the hero's level. TryPurchase
 * pays and then calls AcquirePerk, which writes the record, passes slots and cards to the deck and
 * tells the heroes service. ValidateInitialStatus settles differences between the record and the
 * deck.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Economy;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Heroes;

/// <summary>Card and slot nodes reach the deck only in a game that has the deck builder.</summary>
public sealed class HeroTreePerkServiceItem(IHeroTreePerkDefinition definition, HeroRepositoryItem record, HeroServiceItem hero,
    HeroesService heroes, IHeroTokensService tokens, IEconomyService economy, Lazy<IRewardsService> rewards,
    IDeckBuildingService? decks = null) : IHeroTreePerkServiceItem
{
    Cost? _cost;

    public IHeroServiceItem HeroServiceItem => hero;
    public IHeroTreePerkDefinition Definition => definition;
    public ICostInfo? HeroTokensCostInfo => Cost;

    public TreePerkStatus Status => record.IsTreePerkAcquired(Id) ? TreePerkStatus.Acquired
        : hero.GetLevel() >= definition.Level ? TreePerkStatus.Available
        : TreePerkStatus.Locked;

    string Id => definition.GetDefinitionId();
    /// <summary>
    /// A price of 0 gives no Cost, and TryPurchase then hands the node over for free.
    /// </summary>
    Cost? Cost => _cost ??= GetHeroTokenPrice() > 0 ? tokens.CreateCost(GetHeroTokenPrice()) : null;

    public int GetRequiredLevel() => definition.Level;
    public bool CanBePurchased() => Status == TreePerkStatus.Available;

    public int GetHeroTokenPrice()
    {
        var prices = economy.HeroTreePerksPricePerLevel;
        // Levels past the end of the list take its last price: with 10 prices, level 12 reads
        // index 9. The list must not be empty.
        return definition.GetHeroTokenPrice(prices[Math.Min(definition.Level, prices.Count - 1)]);
    }

    public void TryPurchase(Action<RewardPurchaseResult>? callback, EAnalyticsPlacementType trackedPlacementType)
    {
        if (!CanBePurchased()) OnPaid(new PurchaseResult(EPurchaseResult.Failure, "Can't purchase yet"));
        else if (Cost is { } cost) cost.TryPurchase(OnPaid, trackedPlacementType);
        else OnPaid(new PurchaseResult(EPurchaseResult.Success));

        // Refused, paid and free nodes end up here, so the callback hears of failures too, then
        // with no rewards.
        void OnPaid(PurchaseResult payment)
        {
            var result = new RewardPurchaseResult(payment, []);
            if (payment.HasSucceeded)
            {
                AcquirePerk();
                result.Rewards.Add(rewards.Value.CreateHeroTreePerkReward(hero.GetDefinition(), definition).GetPreview());
            }

            callback?.Invoke(result);
        }
    }

    public void AcquirePerk()
    {
        record.SetTreePerkAcquired(Id, true);
        if (definition.TreePerkType == TreePerkType.CardSlotUnlock) AddSlot();
        if (definition is ICardTreePerkDefinition node) decks?.SetCardUnlock(node.GetSkillCardDefinitionId(), true);
        // Comes last, so that listeners find the node acquired and the deck already changed.
        heroes.NotifyHeroTreePerkUnlocked(hero, this);
    }

    public void ForgetPerk()
    {
        record.SetTreePerkAcquired(Id, false);
        if (definition is not ICardTreePerkDefinition node || node.Card.IsUnlockedByDefault()) return;
        decks?.SetCardUnlock(node.GetSkillCardDefinitionId(), false);
        decks?.SetIsCardShown(node.GetSkillCardDefinitionId(), false);
    }

    public void ValidateInitialStatus()
    {
        if (decks == null || definition is not ICardTreePerkDefinition node) return;
        var cardId = node.GetSkillCardDefinitionId();
        var isOwned = decks.GetCardStatus(cardId, hero.GetDefinitionId()) is CardStatus.Equipped or CardStatus.Purchased;
        // A card the deck owns marks its node as acquired; otherwise an acquired node unlocks its
        // card. Neither side loses anything.
        if (isOwned) record.SetTreePerkAcquired(Id, true);
        else if (Status == TreePerkStatus.Acquired) decks.SetCardUnlock(cardId, true);
    }

    void AddSlot()
    {
        if (decks == null) return;
        var slots = decks.GetSlotsAmount(hero.GetDefinitionId());
        // With 5 slots and a limit of 8 this gives 6; at 8 nothing changes.
        if (slots < decks.EquippedCardsQuantity) decks.SetSlotsAmount(hero.GetDefinitionId(), slots + 1);
    }
}
