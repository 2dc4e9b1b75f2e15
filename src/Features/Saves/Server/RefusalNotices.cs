using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Injection;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Server;

/// <summary>Tells the player at home what the server would not take.</summary>
public sealed class RefusalNotices(
    BackendServer server, ILocalizationService texts, IPopupTextMessageService messages, GameClock clock) : ITickable
{
    /// <summary>The loading screen goes first.</summary>
    const int LoadingSeconds = 4;

    /// <summary>One notice would push out another that is still being read.</summary>
    const int ReadingSeconds = 10;

    double _next = clock.RealTime + LoadingSeconds;

    public void Tick()
    {
        if (clock.RealTime < _next || !server.Refusals.TryTake(out var refusal)) return;
        _next = clock.RealTime + ReadingSeconds;
        messages.ShowMessage(refusal.Reason == null
            ? texts.GetTranslation(refusal.Text)
            : texts.GetTranslation(refusal.Text, texts.GetTranslation(refusal.Reason)));
    }
}
