/*
 * Serves as the yellow star wallet: it checks amounts, passes changes to the repository, and makes
 * rewards, previews and costs. AddAmount and TryToRemove work out the new total and store it,
 * while claims go through the rewards service. Amounts of zero or less are refused with a warning,
 * except in SetAmount, where zero is valid and the repository rejects negatives.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsService(
    YellowStarsRepository repository, Lazy<IRewardsService> rewards, IAnalyticsService analytics, ILog log) : IYellowStarsService
{
    /// <summary>
    /// Holds the same handlers as the repository's event, but only SetAmount invokes it.
    /// </summary>
    Action<int>? _onAmountSet;

    /// <summary>Raised with each change, and after <see cref="SetAmount"/> once more with the new amount.</summary>
    public event Action<int>? OnAmountChanged
    {
        add
        {
            repository.OnAmountChanged += value;
            _onAmountSet += value;
        }
        remove
        {
            repository.OnAmountChanged -= value;
            _onAmountSet -= value;
        }
    }

    event Action? IWallet.OnChanged { add => repository.OnChanged += value; remove => repository.OnChanged -= value; }

    BigInteger IWallet.Balance => GetAmount();

    public int GetAmount() => repository.GetAmount();

    public void SetAmount(int amount)
    {
        var before = GetAmount();
        repository.SetAmount(amount);
        // Reads the amount back, so a negative one that the repository refused raises nothing.
        if (GetAmount() != before) _onAmountSet?.Invoke(amount);
    }

    public void AddAmount(int amount)
    {
        if (IsPositive(amount, "Cannot add negative or zero amount of yellow stars"))
            repository.SetAmount(Amounts.Sum(GetAmount(), amount));
    }

    public bool TryToRemove(int amount)
    {
        // Too few stars give false without a warning, since that is an ordinary outcome.
        if (!IsPositive(amount, "Cannot remove negative or zero amount of yellow stars") || GetAmount() < amount) return false;
        repository.SetAmount(GetAmount() - amount);
        return true;
    }

    /// <summary>
    /// Gives the first reward info of the claim, or null if the amount is refused; the animation
    /// service relies on that null.
    /// </summary>
    public IRewardInfo? ClaimYellowStarsReward(int starsAmount, EAnalyticsPlacementType placementType) =>
        IsPositive(starsAmount, "Cannot claim zero or negative amount of yellow stars")
            ? rewards.Value.CreateYellowStarsReward(starsAmount).Claim(placementType, EAnalyticsRewardSourceType.gameplay)[0]
            : null;

    public IRewardInfo? GetRewardPreview(int starsAmount) =>
        IsPositive(starsAmount, "Cannot get preview for zero or negative amount of yellow stars")
            ? rewards.Value.CreateYellowStarsReward(starsAmount).GetPreview()
            : null;

    /// <summary>
    /// The cost gets this service as its wallet.
    /// </summary>
    public Cost? CreateCost(int amount) => IsPositive(amount, "Cannot create cost with negative or zero amount of yellow stars")
        ? new YellowStarsCost(amount, this, analytics)
        : null;

    /// <summary>
    /// Clamps to the int range: 3,000,000,000 is added as 2,147,483,647.
    /// </summary>
    void IWallet.Add(BigInteger amount) => AddAmount(int.CreateSaturating(amount));

    void IWallet.Pay(BigInteger price) => TryToRemove((int)price);

    bool IsPositive(int amount, string warning)
    {
        if (amount <= 0) log.Warning(warning);
        return amount > 0;
    }
}
