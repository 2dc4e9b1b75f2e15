/*
 * Stores a count for each joker type and tells listeners when one changes. A type without an entry
 * counts as 0.
 */
using Brimvale.Common.Jokers;

namespace Brimvale.Features.Jokers;

public sealed class JokersData : BaseData
{
    public Dictionary<JokerType, long> Amounts = [];

    /// <summary>
    /// Takes the larger count of each type: 5 here and 3 there stays 5. Types that only this side
    /// has are left as they are.
    /// </summary>
    public override void MergeWith(BaseData data)
    {
        var other = Wallets.Merging.Same(this, data);
        foreach (var (type, count) in other.Amounts) Amounts[type] = Math.Max(count, Amounts.GetValueOrDefault(type));
    }
}

public sealed class JokersRepository(IDataHandler handler, JokersData data) : DataRepository<JokersData>(handler, data)
{
    /// <summary>With the change, not the new count; with 0 after a load or a merge, which may have brought any.</summary>
    public event Action<JokerType, long>? OnAmountChanged;

    public long GetAmount(JokerType type) => _data.Amounts.GetValueOrDefault(type);

    /// <summary>
    /// An equal amount raises no event and saves nothing. Listeners run before Save and can already
    /// read the new count.
    /// </summary>
    public void SetAmount(JokerType type, long amount)
    {
        var change = amount - GetAmount(type);
        if (change == 0) return;
        _data.Amounts[type] = amount;
        OnAmountChanged?.Invoke(type, change);
        Save();
    }

    protected override void OnDataFound()
    {
        foreach (var type in Enum.GetValues<JokerType>()) OnAmountChanged?.Invoke(type, 0);
    }
}
