using Brimvale.Common.Jokers;

namespace Brimvale.Features.Jokers;

public sealed class JokersData : BaseData
{
    public Dictionary<JokerType, long> Amounts = [];

    public override void MergeWith(BaseData data)
    {
        var other = Wallets.Merging.Same(this, data);
        foreach (var (type, count) in other.Amounts) Amounts[type] = Math.Max(count, Amounts.GetValueOrDefault(type));
    }
}
