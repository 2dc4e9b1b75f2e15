/*
 * Pairs the form panel's type with its texts and link, both required.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Popups;

public interface IFormPopupPanel : IUIPanel;

public sealed record FormPopupPanelData(IFormPreconfigured FormPreconfigured, string UrlLink) : UIPanelData;
