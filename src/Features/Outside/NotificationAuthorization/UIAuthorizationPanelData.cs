using Brimvale.Common.Localization;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.NotificationAuthorization;

public interface IAuthorizationNotifPanel;

public sealed record UIAuthorizationPanelData : UIPanelData
{
    /// <summary>Hears whether the player wants notices.</summary>
    public Action<bool>? OnClose;

    public required Action<string> OnAuthorize, OnUnauthorize;
    public required Action<bool> OnDontRemindMe;
    public bool DontRemindMe;
    public required StringWithTranslation TextBody;

    /// <summary>With one, the buttons come only when there has been time to read.</summary>
    public StringWithTranslation? SecondTextBody;

    public required string Source;
}
