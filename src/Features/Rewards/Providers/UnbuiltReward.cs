namespace Brimvale.Features.Rewards.Providers;

/// <summary>Stands in for a kind whose feature is still to come. It is never available, so nothing that holds it is offered.</summary>
sealed class UnbuiltReward(ERewardType kind, long amount) : DefinedReward<RewardData>(new Record(amount, kind))
{
    public override bool IsAvailable() => false;

    public override long GetDiamondsValue() => 0;

    protected override void OnClaim() => throw new NotSupportedException($"There are no {kind} yet.");

    sealed class Record(long amount, ERewardType kind) : AmountRewardData<long>(amount, kind);
}
