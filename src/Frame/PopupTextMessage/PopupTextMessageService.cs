using System.Text;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.PopupTextMessage;

/// <summary>
/// Notices float on a canvas of their own: as a panel, each would take the top place and the back key from the screen below.
/// </summary>
public sealed class PopupTextMessageService(IInstantiator instantiator, ContentCatalog catalog) : IPopupTextMessageService
{
    const float HideSeconds = 0.5f;

    /// <summary>What a reader needs. A Chinese character takes three bytes, and says about as much as three letters.</summary>
    const float SecondsPerByte = 0.04f;

    SceneObject? _canvas;
    UIPopupTextMessage? _activeMessage;

    public void ShowMessage(string message, float messageShowDuration = 1)
    {
        if (_canvas is not { IsDestroyed: false }) _canvas = instantiator.Instantiate(catalog.Template("popup-text-messages"));
        _activeMessage?.InterruptShowDelay();
        _activeMessage = instantiator.Instantiate<UIPopupTextMessage>(catalog.Template("popup-text-message"), _canvas);
        _activeMessage.ShowText(message, Math.Max(messageShowDuration, Encoding.UTF8.GetByteCount(message) * SecondsPerByte), HideSeconds);
    }
}
