using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.PlayerLevel;

public sealed record UIFeatureUnlockPanelData(List<IFeatureUnlockData>? Features, List<IRewardInfo>? RewardInfos = null,
    Action? OnClose = null) : UIPanelData
{
    public UIFeatureUnlockPanelData(List<IFeatureUnlockData>? features, Action onClose) : this(features, null, onClose) { }

    public List<IFeatureUnlockData> Features { get; } = Features ?? [];
    public List<IRewardInfo> RewardInfos { get; } = RewardInfos ?? [];
}

/// <summary>Hands each reward of an unlock to one visual only, the first that asks for its kind.</summary>
public sealed class FeatureUnlockVisualRewardInfos(IReadOnlyList<IRewardInfo>? rewardInfos)
{
    readonly List<IRewardInfo> _remaining = [.. rewardInfos ?? []];

    public bool TryConsume<T>([NotNullWhen(true)] out T? rewardInfo) where T : class, IRewardInfo
    {
        var index = _remaining.FindIndex(info => info is T);
        rewardInfo = index < 0 ? null : (T)_remaining[index];
        if (index >= 0) _remaining.RemoveAt(index);
        return rewardInfo != null;
    }
}

/// <summary>A component in a feature's visual that shows one of the rewards that came with the feature.</summary>
public interface IFeatureUnlockVisualRewardInfosReceiver
{
    void SetRewardInfos(FeatureUnlockVisualRewardInfos rewardInfos);
}
