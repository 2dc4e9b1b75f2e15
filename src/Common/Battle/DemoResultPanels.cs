using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Battle;

/// <summary>The end of a won battle that gives no rewards.</summary>
public interface IDemoWinPanel : IUIPanel;

public sealed class DemoWinPanelData(Action? onPanelClose) : UIPanelData
{
    public Action? OnPanelClose { get; } = onPanelClose;
}

/// <summary>The end of a lost battle that gives no rewards.</summary>
public interface IDemoLosePanel : IUIPanel;

public sealed class DemoLosePanelData(int wave, int wavesOnChapter, Action? onPanelClose) : UIPanelData
{
    /// <summary>The wave that was reached, counted from 1.</summary>
    public int Wave { get; } = wave;

    public int WavesOnChapter { get; } = wavesOnChapter;
    public Action? OnPanelClose { get; } = onPanelClose;
}
