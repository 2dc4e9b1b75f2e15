/*
 * Manages joker counts by type, and lets the player pay jokers for shards of a card. Each change
 * goes through SetAmount, which clamps it before the repository stores and announces it. Prices
 * come from CreateCost and pay by calling back into SubstractAmount. Analytics and rewards are
 * lazy, so they are resolved only when a cost or a transformation needs them.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Jokers;

public sealed class JokersService(JokersRepository repository, JokersConfig config, Lazy<IAnalyticsService> analytics,
    Lazy<IRewardsService> rewards) : IJokersService
{
    /// <summary>
    /// Subscribers attach straight to the repository, so they also get the zero changes it sends
    /// after a load.
    /// </summary>
    public event Action<JokerType, long>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    public long GetAmount(JokerType type) => repository.GetAmount(type);

    /// <summary>
    /// Needs a definition for the type, since the limit is read from it before anything is stored.
    /// </summary>
    public void SetAmount(JokerType type, long amount) => repository.SetAmount(type, Math.Clamp(amount, 0, GetJokerDefinition(type).Max));

    public void AddAmount(JokerType type, long amount) => SetAmount(type, Amounts.Sum(GetAmount(type), Amounts.NotNegative(amount)));

    /// <summary>
    /// First throws if the config has no entry for the type, and takes the earliest if there are
    /// two.
    /// </summary>
    public IJokerDefinition GetJokerDefinition(JokerType type) => config.Jokers.First(joker => joker.JokerType == type);

    /// <summary>
    /// Taking 8 from 5 gives -3, which SetAmount raises to 0.
    /// </summary>
    public void SubstractAmount(JokerType type, long amount) => SetAmount(type, GetAmount(type) - Amounts.NotNegative(amount));

    public Cost CreateCost(JokerType type, long amount) => new JokersCost(type, Amounts.Positive(amount), this, analytics.Value);

    /// <summary>
    /// Pays as many jokers as shards are given. A card without a joker definition fails at once,
    /// with no purchase tried.
    /// </summary>
    public void TransformJokersInto(
        ICardUpgradeServiceItem card, int amount, Action? onSuccess, Action? onFailure, EAnalyticsPlacementType placement)
    {
        if (card.GetJokerDefinition() is { } joker) CreateCost(joker.JokerType, amount).TryPurchase(OnPaid, placement);
        else onFailure?.Invoke();

        void OnPaid(PurchaseResult result)
        {
            var shards = rewards.Value.CreateSpecificCardUpgradeReward(card.DefinitionId, amount);
            // Claimed before onSuccess runs, so that the callback comes after the reward.
            if (result.HasSucceeded) shards.Claim(placement, EAnalyticsRewardSourceType.gameplay);
            (result.HasSucceeded ? onSuccess : onFailure)?.Invoke();
        }
    }
}

public sealed class JokersCost(JokerType type, long price, IJokersService wallet, IAnalyticsService analytics)
    : CurrencyCost(price, analytics)
{
    readonly long _amount = price;

    protected override string FailureMessage => "Not enough jokers!";

    public override BigInteger GetAvailableAmount() => wallet.GetAmount(type);
    public override string GetIconTag() => $"<icon={wallet.GetJokerDefinition(type).Icon}>";

    protected override void Pay() => wallet.SubstractAmount(type, _amount);
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetJokerCurrencyType(type);

    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += OnJokersChanged;
        else wallet.OnAmountChanged -= OnJokersChanged;
    }

    /// <summary>
    /// Ignores which type changed and leaves it to the check to read this cost's own count.
    /// </summary>
    void OnJokersChanged(JokerType changed, long change) => NotifyIfAffordableHasChanged();
}

public sealed class JokersInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IJokersService>().To<JokersService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<JokersData>();
        sub.Bind<JokersRepository>();
        sub.Bind<JokersConfig>().FromDefinition();
    });
}
