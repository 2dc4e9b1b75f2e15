/*
 * Gives access to the designs of each gear slot, their definitions and prices in them. Adding and
 * subtracting both pass through SetDesignsAmount, so one place keeps the stored count from going
 * below zero. The repository saves the count and raises the change event, which the service only
 * passes on. A cost gets the service as its wallet and comes back through SubtractDesigns when
 * paid.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Designs;

public sealed class DesignsService(DesignsRepository repository, DesignDefinitionsProvider definitions, IAnalyticsService analytics)
    : IDesignsService, IRepositoryContainer
{
    public event Action<GearSlotType>? OnDesignsChanged
    {
        add => repository.OnDesignsChanged += value;
        remove => repository.OnDesignsChanged -= value;
    }

    public bool IsLoaded() => repository.IsLoaded();
    public IReadOnlyList<IDesignDefinition> GetDesignDefinitions() => definitions.GetDefinitions();
    public int GetDesignsAmount(GearSlotType slotType) => repository.GetDesignsAmount(slotType);
    /// <summary>
    /// A negative count is stored as zero.
    /// </summary>
    public void SetDesignsAmount(GearSlotType slotType, int count) => repository.SetDesignsAmount(slotType, Math.Max(count, 0));
    public void AddDesigns(GearSlotType slotType, int count) => SetDesignsAmount(slotType, Amounts.Sum(GetDesignsAmount(slotType), count));
    /// <summary>
    /// Taking 2 from 5 adds -2 and leaves 3. A sum below zero ends as zero instead of an exception,
    /// so callers who need the full amount must check the balance first.
    /// </summary>
    public void SubtractDesigns(GearSlotType slotType, int count) => AddDesigns(slotType, -count);
    public Cost CreateDesignsCost(int count, GearSlotType slotType) => new DesignsCost(count, slotType, this, analytics);
}

public sealed class DesignsCost(int price, GearSlotType slotType, IDesignsService wallet, IAnalyticsService analytics)
    : CurrencyCost(price, analytics)
{
    /// <summary>
    /// The payment needs the price as an int again, for SubtractDesigns.
    /// </summary>
    readonly int _amount = price;

    protected override string FailureMessage => "Not enough designs!";

    public override string GetIconTag() => $"<icon=gear-designs-{slotType.ToString().ToLowerInvariant()}>";

    public override BigInteger GetAvailableAmount() => wallet.GetDesignsAmount(slotType);

    protected override void Pay() => wallet.SubtractDesigns(slotType, _amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetDesignCurrencyType(slotType);

    /// <summary>
    /// Adds or removes the same handler, so each call with true needs one with false to let go of
    /// the wallet.
    /// </summary>
    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnDesignsChanged += OnAmountChanged;
        else wallet.OnDesignsChanged -= OnAmountChanged;
    }
}

public sealed class DesignsInstaller : Installer
{
    /// <summary>
    /// The data, repository and definitions are bound inside the sub-container, so other features
    /// reach designs through IDesignsService.
    /// </summary>
    public override void InstallBindings() => Container.Bind<IDesignsService>().To<DesignsService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<DesignsData>();
        sub.Bind<DesignsRepository>();
        sub.Bind<DesignDefinitionsProvider>().FromDefinition();
    });
}
