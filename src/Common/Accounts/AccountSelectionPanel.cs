using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Accounts;

public interface IAccountSelectionPanel : IUIPanel;

public sealed class UIAccountsSelectionPanelData(long otherAccountChapter, long otherAccountDiamondAmount, Action onCurrentAccountSelected,
    Action onOtherAccountSelected, Action onCancel) : UIPanelData
{
    public long OtherAccountChapter { get; } = otherAccountChapter;
    public long OtherAccountDiamondAmount { get; } = otherAccountDiamondAmount;
    public Action OnCurrentAccountSelected { get; } = onCurrentAccountSelected;
    public Action OnOtherAccountSelected { get; } = onOtherAccountSelected;
    public Action OnCancel { get; } = onCancel;
}
