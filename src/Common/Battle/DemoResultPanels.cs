using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Battle;

/// <summary>The end of a won battle that gives no rewards.</summary>
public interface IDemoWinPanel : IUIPanel;

public sealed record DemoWinPanelData(Action? OnPanelClose) : UIPanelData;

/// <summary>The end of a lost battle that gives no rewards.</summary>
public interface IDemoLosePanel : IUIPanel;

/// <param name="Wave">The wave that was reached, counted from 1.</param>
public sealed record DemoLosePanelData(int Wave, int WavesOnChapter, Action? OnPanelClose) : UIPanelData;
