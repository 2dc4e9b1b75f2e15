using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Guild;

public interface IUIGuildBossRaidMainPanel : IUIPanel;

public sealed class UIGuildBossRaidMainPanelData(IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildBossOnboardingPanel : IUIPanel;

public sealed class UIGuildBossRaidOnboardingData(IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public sealed class UIGuildBossRaidStatsPopupData(int bossIndex, int bossLevel, string bossIcon) : UIPanelData
{
    public int BossIndex { get; } = bossIndex;
    public int BossLevel { get; } = bossLevel;
    public string BossIcon { get; } = bossIcon;
}

public interface IUIGuildBossRaidTutorialPanel : IUIPanel;

public sealed class GuildBossRaidTutorialPanelData : UIPanelData;

public interface IUIGuildBossRaidSelectHeroesPanel : IUIPanel;

public interface IUIGuildBossRaidGlobalLeaderboardScreen : IUIPanel;

public interface IUIGuildBossRaidLocalLeaderboardScreen : IUIPanel;
