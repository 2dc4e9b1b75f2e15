using Brimvale.Common.Campaign;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Battle;

public interface IWinPanel : IUIPanel;

/// <param name="Rewards">Already claimed.</param>
/// <param name="GetDoubleRewards">Claims the rewards a second time.</param>
public sealed record WinPanelData(List<IRewardInfo> Rewards, Func<List<IRewardInfo>> GetDoubleRewards, Action OnPanelClose,
    int TolvatRaceBalls, string? RewardPackDefinitionID) : UIPanelData;

public interface ILosePanel : IUIPanel;

/// <param name="Wave">The wave that was reached, counted from 1.</param>
/// <param name="Rewards">Already claimed.</param>
/// <param name="GetDoubleRewards">Claims the rewards a second time.</param>
public sealed record LosePanelData(int Wave, int WavesOnChapter, int TolvatRaceBalls, List<IRewardInfo> Rewards,
    Func<List<IRewardInfo>> GetDoubleRewards, Action OnPanelClose) : UIPanelData;

public interface IRevivePanel : IUIPanel;

/// <param name="OnRevive">For when a revive has been paid.</param>
/// <param name="OnClose">For when the panel has closed, with or without a revive.</param>
public sealed record RevivePanelData(IMainChaptersBattleService MainChaptersBattleService, bool IsReviveForDiamondsAvailableInGameMode,
    Action OnRevive, Action OnClose) : UIPanelData;
