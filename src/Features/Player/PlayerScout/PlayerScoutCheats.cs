/*
 * Offers two cheats that open the scout panel, for the player or for a typed id. The typed one
 * knows only the id and a made-up name; the other details are null.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Players;
using Brimvale.UI.Panels;

namespace Brimvale.Features.PlayerScout;

public sealed class PlayerScoutCheats(IUserInfoService users, ScenePanels panels) : ICheatPage
{
    public string Title => "Mail";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatButton("Scout myself", () => Scout(users.GetPlayerUserInfo())),
        new CheatText("Scout this player number", "", id => Scout(users.CreateUserInfo(id, "Somebody", null, null, null, null, null))),
    ];

    void Scout(IUserInfo user) => panels.Current?.Open<IUIPlayerScoutPanel>(new UIPlayerScoutPanelData(user));
}
