/*
 * Shows a web page in a popup. OnShowStart sets the title and starts Load without waiting for it;
 * a failure is logged and leaves the spinner turning.
 */
using Brimvale.Common.Popups;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.PatchNote;

/// <summary>A window around a page, with a spinner until that has come.</summary>
public sealed class WebViewPopupPanel : UIPanel<WebViewPopupPanelData>, IWebViewPopupPanel
{
    UIWindow _window;
    SceneObject _webViewParent, _spinner;
    IPageView _webView;
    IInstantiator _instantiator;

    void Construct(IPageView webView, IInstantiator instantiator) => (_webView, _instantiator) = (webView, instantiator);

    public override void OnShowStart()
    {
        _window.Title = _panelData.PopupTitle.Key;
        Load().LogFailure();
    }

    async Task Load()
    {
        await _webView.Show(_panelData.UrlLink, _webViewParent, _instantiator, Lifetime);
        // The panel may have gone while the page was loading, and its spinner must then be left
        // alone.
        if (!Lifetime.IsCancellationRequested) _spinner.SetActive(false);
    }
}
