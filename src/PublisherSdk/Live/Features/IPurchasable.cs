using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

/// <summary>Something that gives a reward for a price.</summary>
public interface IPurchasable
{
    string id { get; set; }

    IPrice? GetPrice();

    /// <summary>What a purchase would give now; null while nothing is chosen or drawn.</summary>
    Reward? GetReward();

    IReadOnlyList<Reward> GetRewards();
    List<ItemToQuantity> GetAllFeatureItems();

    /// <summary>Lets the transaction's end count as this purchase's.</summary>
    void LinkTransaction(Transaction transaction);

    void Purchase();
}
