/*
 * Empty interfaces that give each panel its own type.
 */
using Brimvale.Common.PanelService;

namespace Brimvale.Common.BattleRush;

public interface IBattleRushPanel : IUIPanel;

public interface IBattleRushRulesPanel : IUIPanel;
