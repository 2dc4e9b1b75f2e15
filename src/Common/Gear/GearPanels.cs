using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Gear;

public interface IGearPanel : IUIPanel;

public sealed class UIGearPanelData : UIPanelData;

public interface IGearDescriptionPanel : IUIPanel;

public sealed class GearDescriptionPanelData(IGearItemInfo gearItem, Action? onCloseEndCallback = null) : UIPanelData
{
    public IGearItemInfo GearItem { get; } = gearItem;
    public Action? OnCloseEndCallback { get; } = onCloseEndCallback;
}

public interface ISGearEnhancementsPanel : IUIPanel;

public sealed class SGearEnhancementsPanelData(ISGradeGearServiceItem? sGradeGearServiceItem, ISGradeGearDefinition sGradeGearDefinition)
    : UIPanelData
{
    public ISGradeGearServiceItem? SGradeGearServiceItem { get; } = sGradeGearServiceItem;
    public ISGradeGearDefinition SGradeGearDefinition { get; } = sGradeGearDefinition;
}

public interface ISGearEnhancementRulesPanel : IUIPanel;

public sealed class SGearEnhancementRulesPanelData(Action? onClosed, bool isFirstTimeShow) : UIPanelData
{
    public Action? OnClosed { get; } = onClosed;
    public bool IsFirstTimeShow { get; } = isFirstTimeShow;
}

public interface ISGearCreationResultPanel : IUIPanel;

public sealed class SGearCreationResultPanelData(ISGradeGearServiceItem itemToEnhance, bool isSGearTokenConsumed,
    IRewardInfo enhancementReward, Action? onPanelClosed = null) : UIPanelData
{
    public ISGradeGearServiceItem ItemToEnhance { get; } = itemToEnhance;
    public bool IsSGearTokenConsumed { get; } = isSGearTokenConsumed;
    public IRewardInfo EnhancementReward { get; } = enhancementReward;
    public Action? OnPanelClosed { get; } = onPanelClosed;
}

public interface ISGearEnhancementResultPanel : IUIPanel;

public sealed class SGearEnhancementResultPanelData(ISGradeGearServiceItem itemToEnhance, ISGradeGearServiceItem? itemToConsume,
    bool isSGearTokenConsumed, IRewardInfo enhancementReward, Action? onPanelClosed = null) : UIPanelData
{
    public ISGradeGearServiceItem ItemToEnhance { get; } = itemToEnhance;
    public ISGradeGearServiceItem? ItemToConsume { get; } = itemToConsume;
    public bool IsSGearTokenConsumed { get; } = isSGearTokenConsumed;
    public IRewardInfo EnhancementReward { get; } = enhancementReward;
    public Action? OnPanelClosed { get; } = onPanelClosed;
}
