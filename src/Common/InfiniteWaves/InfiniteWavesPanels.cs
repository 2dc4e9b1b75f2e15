using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.InfiniteWaves;

public interface IInfiniteWavesPanel : IUIPanel;

public sealed record UIInfiniteWavesPanelData : UIPanelData;

public interface IInfiniteWavesRulesPanel : IUIPanel;

public interface IInfiniteWavesLeaderboardsPanel : IUIPanel;

public sealed record UIInfiniteWavesLeaderboardPanelData : UIPanelData;

public interface IInfiniteWavesResumeBattlePanel : IUIPanel;

/// <summary>The callback hears true when the player resumes, false when they give the run up.</summary>
public sealed record InfiniteWavesResumeBattlePanelData(Action<bool> OnClose) : UIPanelData;
