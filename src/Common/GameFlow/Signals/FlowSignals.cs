using Brimvale.Common.Battle;
using Brimvale.Common.GameFlow;

namespace Brimvale.Launcher.GameFlow.Signals;

/// <summary>A battle mode's scene is ready: its level starts on this.</summary>
public sealed record BattleStartedSignal;

/// <summary>A battle is won, lost or given up, which is saved in this frame. The panels that show it are still to come.</summary>
public sealed record BattleDecidedSignal(IBattleStatisticsContainer BattleStatisticsContainer);

/// <summary>A battle mode was left; the next scene is already loaded.</summary>
public sealed record BattleEndedSignal(IBattleStatisticsContainer BattleStatisticsContainer);

public sealed record ChapterClearedSignal;
public sealed record ChapterLoseSignal;
public sealed record OpenMainMenuPanelSignal(EMainMenuPanels PanelToOpen);
public sealed record OpenGameModeSelectionPanelSignal(Action OnDemoModeSelected, Action OnDefaultModeSelected);
public sealed record DisposePanelServiceSignal;
