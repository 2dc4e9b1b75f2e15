using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;
using Brimvale.UI.Guilds;

namespace Brimvale.Screens.Tests.Tours;

public sealed class GuildCheatsTour : Tour
{
    public override Stop[] Stops =>
    [
        new("hall-cheats", "guildsTab hall debug", Allow),
        new("quest-cheats", Before: game => game.Get<IPanelService>().Open<UIDebugGuildQuestPanel>()),
    ];

    public override bool IsTranslated => false;

    protected override int ChaptersWon => 20;

    protected override void Bind(Container services) => GuildTown.Bind(services);

    static void Allow(TestGame game)
    {
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        GuildHallTour.Found(game);
    }
}
