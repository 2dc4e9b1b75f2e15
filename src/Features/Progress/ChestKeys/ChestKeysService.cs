/*
 * Keeps three separate balances, of rare, epic and S keys, in one repository. Adding and
 * subtracting work out the new balance and pass it to the matching Set method, which stores it and
 * raises the event of that kind. The cost classes pay through the Subtract methods and listen to
 * the same events, so changes have to go through this service to reach them.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.ChestKeys;

public sealed class ChestKeysService(ChestKeysRepository repository, IAnalyticsService analytics) : IChestKeysService, IInitializable
{
    public event Action? OnRareKeysAmountChanged;
    public event Action? OnEpicKeysAmountChanged;
    public event Action? OnSKeysAmountChanged;

    /// <summary>
    /// Raises all three events once the repository has loaded, so that listeners which read a
    /// balance earlier can refresh.
    /// </summary>
    public void Initialize() => repository.WhenLoaded(() =>
    {
        OnRareKeysAmountChanged?.Invoke();
        OnEpicKeysAmountChanged?.Invoke();
        OnSKeysAmountChanged?.Invoke();
    });

    public uint GetRareKeysAmount() => repository.RareKeysAmount;
    public void AddRareKeysAmount(uint amount) => SetRareKeysAmount(Amounts.Sum(GetRareKeysAmount(), amount));
    /// <summary>
    /// Less throws before anything is stored or raised, so a failed subtraction leaves the balance
    /// alone.
    /// </summary>
    public void SubtractRareKeysAmount(uint amount) => SetRareKeysAmount(Less(GetRareKeysAmount(), amount));
    public Cost CreateRareKeysCost(uint amount) => new RareChestKeysCost(amount, this, analytics);

    /// <summary>
    /// Stores first and notifies second, so a handler that reads the balance sees the new one.
    /// Setting the same amount again still raises the event.
    /// </summary>
    public void SetRareKeysAmount(uint amount)
    {
        repository.RareKeysAmount = amount;
        OnRareKeysAmountChanged?.Invoke();
    }

    public uint GetEpicKeysAmount() => repository.EpicKeysAmount;
    public void AddEpicKeysAmount(uint amount) => SetEpicKeysAmount(Amounts.Sum(GetEpicKeysAmount(), amount));
    public void SubtractEpicKeysAmount(uint amount) => SetEpicKeysAmount(Less(GetEpicKeysAmount(), amount));
    public Cost CreateEpicKeysCost(uint amount) => new EpicChestKeysCost(amount, this, analytics);

    /// <summary>
    /// Raises the epic event alone, so costs in rare or S keys aren't told of a change that doesn't
    /// concern them.
    /// </summary>
    public void SetEpicKeysAmount(uint amount)
    {
        repository.EpicKeysAmount = amount;
        OnEpicKeysAmountChanged?.Invoke();
    }

    public uint GetSKeysAmount() => repository.SKeysAmount;
    public void AddSKeysAmount(uint amount) => SetSKeysAmount(Amounts.Sum(GetSKeysAmount(), amount));
    public void SubtractSKeysAmount(uint amount) => SetSKeysAmount(Less(GetSKeysAmount(), amount));
    public Cost CreateSKeysCost(uint amount) => new SChestKeysCost(amount, this, analytics);

    public void SetSKeysAmount(uint amount)
    {
        repository.SKeysAmount = amount;
        OnSKeysAmountChanged?.Invoke();
    }

    /// <summary>
    /// Unchecked uint arithmetic would wrap 2 - 3 round to 4294967295, so a shortage throws
    /// instead. Taking exactly what is held gives 0.
    /// </summary>
    static uint Less(uint held, uint amount) => held >= amount ? held - amount : throw new ArgumentOutOfRangeException(nameof(amount));
}
