/*
 * Pairs each gear panel's marker interface with the record that opens it, from the overview to the
 * S-grade creation and enhancement results.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Gear;

public interface IGearPanel : IUIPanel;

public sealed record UIGearPanelData : UIPanelData;

public interface IGearDescriptionPanel : IUIPanel;

public sealed record GearDescriptionPanelData(IGearItemInfo GearItem, Action? OnCloseEndCallback = null) : UIPanelData;

public interface ISGearEnhancementsPanel : IUIPanel;

/// <summary>
/// The item may be null while the definition is required, so the panel must be able to work from
/// the definition alone.
/// </summary>
public sealed record SGearEnhancementsPanelData(ISGradeGearServiceItem? SGradeGearServiceItem,
    ISGradeGearDefinition SGradeGearDefinition) : UIPanelData;

public interface ISGearEnhancementRulesPanel : IUIPanel;

public sealed record SGearEnhancementRulesPanelData(Action? OnClosed, bool IsFirstTimeShow) : UIPanelData;

public interface ISGearCreationResultPanel : IUIPanel;

public sealed record SGearCreationResultPanelData(ISGradeGearServiceItem ItemToEnhance, bool IsSGearTokenConsumed,
    IRewardInfo EnhancementReward, Action? OnPanelClosed = null) : UIPanelData;

public interface ISGearEnhancementResultPanel : IUIPanel;

/// <summary>
/// ItemToConsume may be null. The record does not tie it to IsSGearTokenConsumed, so the caller
/// must keep the two consistent.
/// </summary>
public sealed record SGearEnhancementResultPanelData(ISGradeGearServiceItem ItemToEnhance, ISGradeGearServiceItem? ItemToConsume,
    bool IsSGearTokenConsumed, IRewardInfo EnhancementReward, Action? OnPanelClosed = null) : UIPanelData;
