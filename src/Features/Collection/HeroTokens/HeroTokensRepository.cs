/*
 * Stores the hero token balance and raises both events when it differs from the last announced
 * one, whether SetAmount or a load changed it.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.HeroTokens;

public sealed class HeroTokensRepository(IDataHandler handler, HeroTokensData data) : DataRepository<HeroTokensData>(handler, data)
{
    int _announced;

    public event Action<int>? OnAmountChanged;

    public event Action? OnChanged;

    public int GetAmount() => _data.Amount;

    public void SetAmount(int amount)
    {
        if (amount == _data.Amount) return;
        _data.Amount = amount;
        Save();
        Announce();
    }

    protected override void OnDataFound() => Announce();

    void Announce()
    {
        // Announced at 100 and loaded as 130, it reports 30; the first load reports the whole
        // balance, as _announced starts at 0.
        var change = _data.Amount - _announced;
        _announced = _data.Amount;
        if (change == 0) return;
        OnAmountChanged?.Invoke(change);
        OnChanged?.Invoke();
    }
}
