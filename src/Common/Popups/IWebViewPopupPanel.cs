using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Popups;

public interface IWebViewPopupPanel : IUIPanel;

public sealed class WebViewPopupPanelData(StringWithTranslation popupTitle, string urlLink) : UIPanelData
{
    public StringWithTranslation PopupTitle { get; } = popupTitle;
    public string UrlLink { get; } = urlLink;
}
