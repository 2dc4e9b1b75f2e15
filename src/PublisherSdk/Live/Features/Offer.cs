/*
 * Answers a feature's purchase questions from one reward and one price; while the reward is unset,
 * GetReward gives null, GetRewards and GetAllFeatureItems give empty lists, and SetupItems does
 * nothing.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

/// <summary>One reward for one price.</summary>
public sealed class Offer(LiveContext context) : Feature(context)
{
    public Reward? reward;
    public IPrice? price;

    public override void SetupItems(Item[] items) => reward?.SetupItems(items);

    public override IPrice? GetPrice() => price;

    public override Reward? GetReward() => reward;

    public override IReadOnlyList<Reward> GetRewards() => reward is null ? [] : [reward];

    public override List<ItemToQuantity> GetAllFeatureItems() => [.. reward?.items ?? []];

    public override Dictionary<string, object?> GetContextParameters() =>
        new(base.GetContextParameters()) { ["feature_id"] = id, ["feature_type"] = type };
}
