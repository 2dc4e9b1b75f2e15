/*
 * Declares three popups, each as an interface that identifies the panel and a class that holds its
 * content. Constructor values land in properties without setters, so they cannot be replaced once
 * the data is handed over.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Popups;

public interface IFormPopupPanel : IUIPanel;

public sealed class FormPopupPanelData(IFormPreconfigured formPreconfigured, string urlLink) : UIPanelData
{
    public IFormPreconfigured FormPreconfigured { get; } = formPreconfigured;
    public string UrlLink { get; } = urlLink;
}

public interface IWebViewPopupPanel : IUIPanel;

public sealed class WebViewPopupPanelData(StringWithTranslation popupTitle, string urlLink) : UIPanelData
{
    public StringWithTranslation PopupTitle { get; } = popupTitle;
    public string UrlLink { get; } = urlLink;
}

public interface IUITopDialogPopupsPanel : IUIPanel;

public sealed class TopDialogPopupsPanelData(bool interactable, string rightImage, string text, string talkerNameRight) : UIPanelData
{
    public bool Interactable { get; } = interactable;
    public string RightImage { get; } = rightImage;
    public string Text { get; } = text;
    public string TalkerNameRight { get; } = talkerNameRight;
    /// <summary>
    /// The only member that can be set after construction; it is null until then, so check before
    /// invoking it.
    /// </summary>
    public Action? OnClose { get; set; }
}
