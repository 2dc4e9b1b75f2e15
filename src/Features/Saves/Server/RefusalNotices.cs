using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Injection;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Server;

/// <summary>Tells the player at home what the server would not take.</summary>
public sealed class RefusalNotices(BackendServer server, ILocalizationService texts, IPopupTextMessageService messages) : ITickable
{
    public void Tick()
    {
        if (!server.Refusals.TryTake(out var refusal)) return;
        messages.ShowMessage(refusal.Reason == null
            ? texts.GetTranslation(refusal.Text)
            : texts.GetTranslation(refusal.Text, texts.GetTranslation(refusal.Reason)));
    }
}
