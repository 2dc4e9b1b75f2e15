using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;

namespace Brimvale.UI.Guilds;

/// <summary>Tells a player who is suddenly home that the guild has removed them.</summary>
public sealed class UIGuildFarewell : Component
{
    const float SecondsShown = 2;

    StringWithTranslation _message = "guild.removed";
    IGuildService _guilds;
    ISceneTransitionService _overlays;
    ILocalizationService _texts;
    IPopupTextMessageService _messages;

    void Construct(IGuildService guilds, ISceneTransitionService overlays, ILocalizationService texts, IPopupTextMessageService messages) =>
        (_guilds, _overlays, _texts, _messages) = (guilds, overlays, texts, messages);

    protected override void OnUpdate()
    {
        if (!_overlays.IsInView && _guilds.TakeNewsOfRemoval()) _messages.ShowMessage(_texts.GetTranslation(_message), SecondsShown);
    }
}
