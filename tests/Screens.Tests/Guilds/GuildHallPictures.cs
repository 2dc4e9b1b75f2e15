/*
 * Walks a single test game through the guild hall and the panels reached from it, and takes a
 * named picture at each stop. One TestGame, bound to GuildTown as its server, holds the state that
 * the steps build on, so their order matters. The tabs are pressed as a player would; the later
 * panels are opened through IGuildPanelHandler and left with Back. World.Run lets a change settle
 * before Snap, and ThrowOnErrors closes the run.
 */
using BackendHttp;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Screens.Tests.Guilds;

public sealed class GuildHallPictures
{
    [Fact]
    public void Draw()
    {
        using var game = new TestGame(bind: GuildTown.Bind).AtHome(20);
        game.WithLevelOf(FeatureEnum.Guild);
        // With the onboarding marked as seen, the press of guildsTab needs no clicks through its
        // pages first.
        game.Get<IGuildService>().SetOnboardingSeen(true);
        game.World.Run(3);
        var town = game.Get<GuildTown>();
        game.Get<IDiamondsService>().SetAmount(120);
        var id = town.Found("The Late Risers", "crimson/lion", GuildJoiningPolicy.OPEN, "Bramble", "Odile", "Pocket");
        town.Found("WWWWWWWWWWWWWWWWWWWW", "teal/owl", GuildJoiningPolicy.JOIN_REQUEST_ONLY, "WWWWWWWWWWWWWWWWWWWW");
        // The answer is not awaited: the Run below gives the guild time to exist before its hall
        // is pressed.
        game.Get<IGuildPanelHandler>().AskGuildCreation("Dry Sailors", "We ride at noon. Possibly.", "blue", "dragon", GuildJoiningPolicy.OPEN, 5, null, null);
        game.World.Run(2);
        game.Player.PressWhenReady("guildsTab");
        game.World.Run(2);
        game.Player.PressWhenReady("hall");
        game.World.Run(2);
        game.World.Snap("guild/hall");
        game.Player.PressWhenReady("questsTab");
        game.World.Run(2);
        game.World.Snap("guild/quests");
        game.Player.PressWhenReady("membersTab");
        game.World.Run(2);
        game.World.Snap("guild/members");
        game.Player.PressWhenReady("shopTab");
        game.World.Run(2);
        game.World.Snap("guild/shop");
        game.Player.PressWhenReady("hallTab");
        game.Player.PressWhenReady("info");
        game.World.Run(2);
        game.World.Snap("guild/perks");
        game.Player.Back();
        game.World.Run(1);
        // Opened directly with 1 and 2, so that no quest has to be claimed to see a level-up.
        game.Get<IGuildPanelHandler>().OpenGuildLevelUpPanel(new(1, 2, null));
        game.World.Run(3);
        game.World.Snap("guild/level-up");
        game.Player.Back();
        game.World.Run(1);
        var player = game.Get<IGuildService>().GetPlayerGuildHandler()!;
        game.Get<IGuildPanelHandler>().OpenGuildEffortPanel(player);
        game.World.Run(2);
        game.World.Snap("guild/jar");
        game.Player.Back();
        game.World.Run(1);
        game.Get<IGuildPanelHandler>().OpenGuildsLeaderboardPanel();
        game.World.Run(2);
        game.World.Snap("guild/ranking");
        game.Player.Back();
        game.World.Run(1);
        game.Get<IGuildPanelHandler>().OpenGuildLogoSelectionPopup((_, _) => { }, 3, 2);
        game.World.Run(2);
        game.World.Snap("guild/logo");
        game.Player.Back();
        game.World.Run(1);
        game.Get<IGuildPanelHandler>().OpenManagedGuildInfoPopup(player);
        game.World.Run(2);
        game.World.Snap("guild/card");
        game.ThrowOnErrors();
    }
}
