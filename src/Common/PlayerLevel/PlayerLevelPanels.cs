/*
 * Gives the level and power panels types to be opened by; of these, the level-up panel has its
 * data declared here.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.PlayerLevel;

public interface IUIPlayerLevelUpPanel : IUIPanel;

/// <summary>
/// Null is allowed for OnClose but must be passed explicitly.
/// </summary>
public sealed record UIPlayerLevelUpPanelData(int Level, Action? OnClose) : UIPanelData;

public interface IUIBlueStarsGainPanel : IUIPanel;

public interface IUIFeatureUnlockPanel : IUIPanel;

public interface IUIPlayerPowerPanel : IUIPanel;

public interface IUIPlayerPowerStatsPanel : IUIPanel;
