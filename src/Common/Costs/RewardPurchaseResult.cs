using Brimvale.Common.Rewards;

namespace Brimvale.Common.Costs;

/// <summary>How a purchase ended, with what it granted.</summary>
public sealed class RewardPurchaseResult(EPurchaseResult result, string message, List<IRewardInfo>? rewards)
    : PurchaseResult(result, message)
{
    public RewardPurchaseResult(PurchaseResult result, List<IRewardInfo>? rewards) : this(result.Result, result.Message, rewards) { }
    public RewardPurchaseResult(PurchaseResult result, IRewardInfo reward) : this(result, [reward]) { }

    public List<IRewardInfo> Rewards { get; } = rewards ?? [];

    /// <summary>The same, with each card pack for itself.</summary>
    public GrantedRewards Granted { get => field ?? new() { Others = Rewards }; init; }
}
