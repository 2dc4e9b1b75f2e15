/*
 * Ties each of these battle panels to its data type through the generic UIPanel; the classes add
 * no members.
 */
using Brimvale.Core.PanelService;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.Pantheon;

public sealed class UIPantheonMainBattlePanel : UIPanel<UIPantheonMainBattlePanelData>;

public sealed class UIPantheonWinPanel : UIPanel<UIPantheonWinPanelData>;

public sealed class UIPantheonLosePanel : UIPanel<UIPantheonLosePanelData>;

public sealed class UIPantheonFriendlyWinPanel : UIPanel<UIPantheonFriendlyWinPanelData>;
