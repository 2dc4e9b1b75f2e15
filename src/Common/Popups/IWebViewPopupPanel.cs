/*
 * Pairs the web panel's type with a translatable title and the link to show.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Popups;

public interface IWebViewPopupPanel : IUIPanel;

public sealed record WebViewPopupPanelData(StringWithTranslation PopupTitle, string UrlLink) : UIPanelData;
