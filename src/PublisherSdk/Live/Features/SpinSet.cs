/*
 * Groups wheels under one feature that has no reward or transaction of its own; its price is that
 * of the selected wheel, or null while none is selected.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

/// <summary>Holds several wheels, and can't be bought itself.</summary>
public sealed class SpinSet(LiveContext context) : Feature(context), IFeatureSet<Spin>
{
    public IFeature? selectedFeature;

    public List<Spin> Features { get; set; } = [];

    public override void SetupItems(Item[] items) => Features.ForEach(spin => spin.SetupItems(items));

    public override IPrice? GetPrice() => selectedFeature?.GetPrice();

    public override Reward? GetReward() => null;

    public override IReadOnlyList<Reward> GetRewards() => [];

    /// <summary>
    /// A wheel without a drawn slice adds nothing, as its GetReward is null.
    /// </summary>
    public override List<ItemToQuantity> GetAllFeatureItems() => [.. Features.SelectMany(spin => spin.GetReward()?.items ?? [])];

    public override Transaction? ToTransaction() => null;
}
