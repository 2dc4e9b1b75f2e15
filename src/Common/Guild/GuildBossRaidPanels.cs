/*
 * Gives the guild's boss raid panels an interface each to be told apart by, and records for the
 * data they open with. Two of the records hand over the player's guild handler, through which a
 * panel can reach live data.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Guild;

public interface IUIGuildBossRaidMainPanel : IUIPanel;

public sealed record UIGuildBossRaidMainPanelData(IPlayerGuildHandler PlayerGuildHandler) : UIPanelData;

public interface IUIGuildBossOnboardingPanel : IUIPanel;

public sealed record UIGuildBossRaidOnboardingData(IPlayerGuildHandler PlayerGuildHandler) : UIPanelData;

/// <summary>
/// Carries plain values instead of the raid's record, so they stay as they were when the server's
/// next answer brings a new one.
/// </summary>
public sealed record UIGuildBossRaidStatsPopupData(int BossIndex, int BossLevel, string BossIcon) : UIPanelData;

public interface IUIGuildBossRaidTutorialPanel : IUIPanel;

public sealed record GuildBossRaidTutorialPanelData : UIPanelData;

public interface IUIGuildBossRaidSelectHeroesPanel : IUIPanel;

public interface IUIGuildBossRaidGlobalLeaderboardScreen : IUIPanel;

public interface IUIGuildBossRaidLocalLeaderboardScreen : IUIPanel;
