using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Popups;

public interface IFormPopupPanel : IUIPanel;

public sealed class FormPopupPanelData(IFormPreconfigured formPreconfigured, string urlLink) : UIPanelData
{
    public IFormPreconfigured FormPreconfigured { get; } = formPreconfigured;
    public string UrlLink { get; } = urlLink;
}
