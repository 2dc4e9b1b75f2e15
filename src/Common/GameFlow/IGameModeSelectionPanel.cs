/*
 * Pairs a mode selection panel with the two callbacks that carry the choice.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GameFlow;

public interface IGameModeSelectionPanel : IUIPanel;

public sealed record UIGameModeSelectionPanelData(Action OnDemoModeSelected, Action OnDefaultModeSelected) : UIPanelData;
