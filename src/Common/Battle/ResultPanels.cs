using Brimvale.Common.Campaign;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Battle;

public interface IWinPanel : IUIPanel;

public sealed class WinPanelData(List<IRewardInfo> rewards, Func<List<IRewardInfo>> getDoubleRewards, Action onPanelClose,
    int tolvatRaceBalls, string? rewardPackDefinitionID) : UIPanelData
{
    /// <summary>Already claimed.</summary>
    public List<IRewardInfo> Rewards { get; } = rewards;

    /// <summary>Claims the rewards a second time.</summary>
    public Func<List<IRewardInfo>> GetDoubleRewards { get; } = getDoubleRewards;

    public Action OnPanelClose { get; } = onPanelClose;
    public int TolvatRaceBalls { get; } = tolvatRaceBalls;
    public string? RewardPackDefinitionID { get; } = rewardPackDefinitionID;
}

public interface ILosePanel : IUIPanel;

public sealed class LosePanelData(int wave, int wavesOnChapter, int tolvatRaceBalls, List<IRewardInfo> rewards,
    Func<List<IRewardInfo>> getDoubleRewards, Action onPanelClose) : UIPanelData
{
    /// <summary>The wave that was reached, counted from 1.</summary>
    public int Wave { get; } = wave;

    public int WavesOnChapter { get; } = wavesOnChapter;
    public int TolvatRaceBalls { get; } = tolvatRaceBalls;

    /// <summary>Already claimed.</summary>
    public List<IRewardInfo> Rewards { get; } = rewards;

    /// <summary>Claims the rewards a second time.</summary>
    public Func<List<IRewardInfo>> GetDoubleRewards { get; } = getDoubleRewards;

    public Action OnPanelClose { get; } = onPanelClose;
}

public interface IRevivePanel : IUIPanel;

public sealed class RevivePanelData(IMainChaptersBattleService mainChaptersBattleService, bool isReviveForDiamondsAvailableInGameMode,
    Action onRevive, Action onClose) : UIPanelData
{
    public IMainChaptersBattleService MainChaptersBattleService { get; } = mainChaptersBattleService;
    public bool IsReviveForDiamondsAvailableInGameMode { get; } = isReviveForDiamondsAvailableInGameMode;

    /// <summary>For when a revive has been paid.</summary>
    public Action OnRevive { get; } = onRevive;

    /// <summary>For when the panel has closed, with or without a revive.</summary>
    public Action OnClose { get; } = onClose;
}
