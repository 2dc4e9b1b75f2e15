/*
 * Opens the cheat panels of the guild hall and of the guild quests. It borrows the guild set up by
 * GuildHallTour and the bindings of GuildTown.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;

namespace Brimvale.Screens.Tests.Tours;

public sealed class GuildCheatsTour : Tour
{
    public override Stop[] Stops =>
    [
        new("hall-cheats", "guildsTab hall debug", Allow, Seconds: 2),
        new("quest-cheats", "close questsTab guild-hall-quests-panel/debug", Seconds: 2),
    ];

    /// <summary>Developers read English.</summary>
    public override bool IsTranslated => false;

    protected override int ChaptersWon => 20;

    protected override void Bind(Container services) => GuildTown.Bind(services);

    static void Allow(TestGame game)
    {
        // Founds the guild first, so that the hall can be entered; then the stored setting allows
        // cheats and the service turns on their buttons.
        GuildHallTour.Found(game);
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        game.Get<ICheatsService>().SetCheatButtonsEnabled(true);
    }
}
