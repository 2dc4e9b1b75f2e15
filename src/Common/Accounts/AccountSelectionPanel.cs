/*
 * Carries to the account choice panel the other account's chapter and diamonds, with one callback
 * for each way out: current account, other account or cancel.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Accounts;

public interface IAccountSelectionPanel : IUIPanel;

public sealed record UIAccountsSelectionPanelData(long OtherAccountChapter, long OtherAccountDiamondAmount, Action OnCurrentAccountSelected,
    Action OnOtherAccountSelected, Action OnCancel) : UIPanelData;
