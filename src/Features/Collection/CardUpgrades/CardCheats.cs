/*
 * Builds a cheat page that adds shards, sets joker amounts and opens upgrade packs. GetCheats
 * reads the joker amounts and shelf states while it builds the list, so they are a snapshot of
 * that moment.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardCheats(ICardUpgradeService cards, IJokersService jokers, ICardUpgradePackStoreService store,
    IRewardsService rewards) : ICheatPage
{
    public string Title => "Cards";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatButton("Shards for one level of every card", FillEveryCard),
        .. Enum.GetValues<JokerType>().Select(type =>
            CheatNumber.Whole($"{type} jokers", (int)jokers.GetAmount(type), amount => jokers.SetAmount(type, amount))),
        .. store.GetCardUpgradePacks().Select(Open),
    ];

    void FillEveryCard()
    {
        // Asks for the full cost of the next level whatever the card already holds: with 3 of 10
        // shards owned, 10 more are requested.
        foreach (var card in cards.GetLootableItems()) card.AddShards(card.GetShardsRequiredForLevelUp(card.Level));
    }

    Cheat Open(ICardUpgradePackStoreServiceItem bundle)
    {
        var id = bundle.GetCardUpgradePack().GetCardUpgradePackDefinition().GetDefinitionId();
        // The pack opens whether or not it can be bought; that state only goes into the label.
        return new CheatButton($"Open {id} ({(bundle.CanBePurchased() ? "on" : "off")} the shelf)",
            () => rewards.OpenReward(rewards.CreateCardUpgradePackReward(id), EAnalyticsPlacementType.card_upgrade_chest));
    }
}
