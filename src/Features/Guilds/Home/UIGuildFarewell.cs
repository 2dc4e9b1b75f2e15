/*
 * Asks the guild service on each update for a waiting farewell and shows it as a passing message,
 * worded by whether the player was removed or not.
 */
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Tells a player who is suddenly home why they are no longer in their guild.</summary>
public sealed class UIGuildFarewell : Component
{
    const float SecondsShown = 4;

    StringWithTranslation _removed = "guild.removed", _gone = "guild.gone";
    IGuildService _guilds;
    ISceneTransitionService _overlays;
    ILocalizationService _texts;
    IPopupTextMessageService _messages;

    void Construct(IGuildService guilds, ISceneTransitionService overlays, ILocalizationService texts, IPopupTextMessageService messages) =>
        (_guilds, _overlays, _texts, _messages) = (guilds, overlays, texts, messages);

    protected override void OnUpdate()
    {
        // The order matters: while an overlay is in view the second test isn't reached, so the
        // farewell stays with the service until a later update can show it, instead of being taken
        // unseen.
        if (_overlays.IsInView || _guilds.TakeFarewell() is not { } farewell) return;
        _messages.ShowMessage(_texts.GetTranslation(farewell.WasRemoved ? _removed : _gone, Text.Escape(farewell.Guild)), SecondsShown);
    }
}
