namespace Brimvale.Common.Rewards;

/// <summary>What the player has been given, but not shown yet.</summary>
public sealed class GrantedRewards
{
    /// <summary>Each card pack, with the kinds through which it has risen.</summary>
    public List<(List<string> History, List<IRewardInfo> Content)> Packs { get; } = [];

    public List<IRewardInfo> Others { get; init; } = [];
    public bool IsEmpty => Packs.Count == 0 && Others.Count == 0;
    public List<IRewardInfo> All => [.. Packs.SelectMany(pack => pack.Content), .. Others];

    public void Add(IReward reward, List<IRewardInfo> granted)
    {
        if (granted.Count > 0 && reward.GetPackUpgradeHistory() is { Count: > 0 } history) Packs.Add((history, granted));
        else Others.AddRange(granted);
    }
}
