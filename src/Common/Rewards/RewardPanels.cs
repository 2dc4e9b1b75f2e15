using System.Numerics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Rewards;

public interface IRewardPanel : IPanelAboveLessons;

public sealed class UIRewardPanelData(List<IRewardInfo> rewardInfos, Action? onPanelClosed = null) : UIPanelData
{
    public UIRewardPanelData(IRewardInfo rewardInfo, Action? onPanelClosed = null, bool showSummaryContainer = false)
        : this([rewardInfo], onPanelClosed) => ShowSummaryContainer = showSummaryContainer;

    public List<IRewardInfo> RewardInfos { get; } = rewardInfos;
    public Action? OnPanelClosed { get; set; } = onPanelClosed;
    public bool PlayLevelUpSound { get; set; }
    public bool ShowSummaryContainer { get; set; }
}

public interface IRewardFlyPanel : IUIPanel;

public sealed class RewardFlyPanelData : UIPanelData
{
    public Action? OnClosed { get; set; }
}

/// <summary>A reward's icon and the place from which it flies to its counter.</summary>
public readonly record struct RewardIconData(IRewardInfo RewardInfo, Vector2 WorldPosition);
