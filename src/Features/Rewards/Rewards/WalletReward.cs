using System.Numerics;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards;

/// <summary>An amount that goes into a wallet as it is.</summary>
public abstract class WalletReward<T>(T data, IWallet wallet) : CurrencyReward<T>(data) where T : RewardData, IAmountRewardInfo
{
    protected sealed override void OnClaim() => wallet.Add(rewardData.GetAmount());

    protected sealed override BigInteger GetBalance() => wallet.Balance;
}
