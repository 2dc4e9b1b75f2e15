/*
 * Offers rare, epic and S keys as three separate balances with the same operations. Each KeyRing
 * reads and writes one repository property through two delegates, so the service stores no amounts
 * itself. Methods and events are passed on to the ring, which is also the wallet of the costs made
 * here; a payment therefore raises the same event as a direct change.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.ChestKeys;

public sealed class ChestKeysService(ChestKeysRepository repository, IAnalyticsService analytics) : IChestKeysService, IInitializable
{
    /// <summary>
    /// Both delegates go to the repository at each call, so a ring shows loaded or merged amounts
    /// without being told.
    /// </summary>
    readonly KeyRing _rare = new(() => repository.RareKeysAmount, amount => repository.RareKeysAmount = amount);
    readonly KeyRing _epic = new(() => repository.EpicKeysAmount, amount => repository.EpicKeysAmount = amount);
    readonly KeyRing _s = new(() => repository.SKeysAmount, amount => repository.SKeysAmount = amount);

    /// <summary>
    /// Subscribers are kept by the ring, so its changes reach them without the service in between.
    /// </summary>
    public event Action? OnRareKeysAmountChanged { add => _rare.OnChanged += value; remove => _rare.OnChanged -= value; }
    public event Action? OnEpicKeysAmountChanged { add => _epic.OnChanged += value; remove => _epic.OnChanged -= value; }
    public event Action? OnSKeysAmountChanged { add => _s.OnChanged += value; remove => _s.OnChanged -= value; }

    /// <summary>
    /// Announces all three once the data is loaded, so that listeners who subscribed earlier read
    /// the amounts again.
    /// </summary>
    public void Initialize() => repository.WhenLoaded(() => Array.ForEach([_rare, _epic, _s], ring => ring.Announce()));

    public uint GetRareKeysAmount() => _rare.Amount;
    public void SetRareKeysAmount(uint amount) => _rare.Amount = amount;
    public void AddRareKeysAmount(uint amount) => _rare.Add(amount);
    /// <summary>
    /// Throws if the amount exceeds the balance, which then stays as it was.
    /// </summary>
    public void SubtractRareKeysAmount(uint amount) => _rare.Subtract(amount);
    public Cost CreateRareKeysCost(uint amount) => new RareChestKeysCost(amount, _rare, analytics);

    public uint GetEpicKeysAmount() => _epic.Amount;
    public void SetEpicKeysAmount(uint amount) => _epic.Amount = amount;
    public void AddEpicKeysAmount(uint amount) => _epic.Add(amount);
    public void SubtractEpicKeysAmount(uint amount) => _epic.Subtract(amount);
    public Cost CreateEpicKeysCost(uint amount) => new EpicChestKeysCost(amount, _epic, analytics);

    public uint GetSKeysAmount() => _s.Amount;
    public void SetSKeysAmount(uint amount) => _s.Amount = amount;
    public void AddSKeysAmount(uint amount) => _s.Add(amount);
    public void SubtractSKeysAmount(uint amount) => _s.Subtract(amount);
    public Cost CreateSKeysCost(uint amount) => new SChestKeysCost(amount, _s, analytics);
}

public sealed class ChestKeysInstaller : Installer
{
    /// <summary>
    /// Only the service is bound outside; its data and repository stay in the sub-container.
    /// </summary>
    public override void InstallBindings() => Container.Bind<IChestKeysService>().To<ChestKeysService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<ChestKeysData>();
        sub.Bind<ChestKeysRepository>();
    });
}
