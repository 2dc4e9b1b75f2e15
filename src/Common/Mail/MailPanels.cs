using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Mail;

public interface IMailPanel : IUIPanel;

public sealed class UIMailPanelData(Action? onHideEnd) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
}

public interface ILetterPanel : IUIPanel;

public sealed class UILetterPanelData(ILetterServiceItem letterServiceItem) : UIPanelData
{
    public ILetterServiceItem LetterServiceItem { get; } = letterServiceItem;
}
