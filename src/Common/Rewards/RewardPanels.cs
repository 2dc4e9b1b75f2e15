/*
 * Declares the panels that present rewards and the data handed to them, which pairs what to show
 * with an optional callback.
 */
using System.Numerics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Rewards;

public interface IRewardPanel : IPanelAboveLessons;

/// <summary>
/// Keeps the caller's list itself, not a copy, so changing that list later changes this data too.
/// </summary>
public sealed record UIRewardPanelData(List<IRewardInfo> RewardInfos, Action? OnPanelClosed = null) : UIPanelData
{
    /// <summary>
    /// Wraps the one info in a new list; the list constructor leaves ShowSummaryContainer false
    /// unless it is set separately.
    /// </summary>
    public UIRewardPanelData(IRewardInfo rewardInfo, Action? onPanelClosed = null, bool showSummaryContainer = false)
        : this([rewardInfo], onPanelClosed) => ShowSummaryContainer = showSummaryContainer;

    public bool PlayLevelUpSound { get; set; }
    public bool ShowSummaryContainer { get; set; }
}

public interface IRewardFlyPanel : IUIPanel;

public sealed record RewardFlyPanelData : UIPanelData
{
    public Action? OnClosed { get; set; }
}

/// <summary>A reward's icon and the place from which it flies to its counter.</summary>
public readonly record struct RewardIconData(IRewardInfo RewardInfo, Vector2 WorldPosition);
