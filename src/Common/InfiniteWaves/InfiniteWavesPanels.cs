/*
 * Gives the infinite waves panels a type each, and three of them a data record; only the resume
 * record carries something of its own, a callback passed to its base.
 */
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.InfiniteWaves;

public interface IInfiniteWavesPanel : IUIPanel;

public sealed record UIInfiniteWavesPanelData : UIPanelData;

public interface IInfiniteWavesRulesPanel : IUIPanel;

public interface IInfiniteWavesLeaderboardsPanel : IUIPanel;

public sealed record UIInfiniteWavesLeaderboardPanelData : UIPanelData;

public interface IInfiniteWavesResumeBattlePanel : IUIPanel;

public sealed record InfiniteWavesResumeBattlePanelData(Action<bool> OnClose) : UIResumeBattlePanelData(OnClose);
