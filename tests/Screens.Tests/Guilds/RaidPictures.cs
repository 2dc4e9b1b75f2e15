/*
 * Takes pictures of a guild raid from its lesson to the claimed rewards. Draw is one script over
 * one game: it founds a guild, fetches the raid, then moves through the stages by pressing
 * buttons, reporting fights through the service and moving the clock. Ask turns a call with two
 * callbacks into a step that waits for its answer, and Skip jumps over days. The stages depend on
 * each other, so the order must stay.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;

namespace Brimvale.Screens.Tests.Guilds;

public sealed class RaidPictures
{
    [Fact]
    public void Draw()
    {
        using var game = new TestGame(bind: GuildTown.Bind).AtHome(20);
        game.World.Run(3);
        Ask(game, (yes, no) => game.Get<IGuildService>().CreateGuild("Dry Sailors", "We try.", "teal", "owl", GuildJoiningPolicy.OPEN, 0, yes, no));
        var raid = game.Get<IGuildBossRaidService>();
        Ask(game, (yes, no) => raid.Fetch(yes, no, true));
        Open(game);
        game.World.Run(2);
        Snap(game, "lesson");
        for (var i = 0; i < 4; i++) { game.Player.PressWhenReady("next"); game.World.Run(1); }
        Snap(game, "preview");
        Skip(game, 1);
        game.World.Run(1);
        Snap(game, "running");
        game.Player.PressWhenReady("skills");
        game.World.Run(1);
        Snap(game, "skills");
        game.Player.PressWhenReady("close");
        game.World.Run(1);
        game.Player.PressWhenReady("fight");
        game.World.Run(2);
        Snap(game, "heroes");
        game.Player.PressWhenReady("close");
        game.World.Run(1);
        Ask(game, (yes, no) => raid.CompleteFight(1, 4000, "Hald", yes, no));
        game.World.Run(1);
        game.Player.PressWhenReady("guilds");
        game.World.Run(2);
        Snap(game, "guilds");
        game.Player.PressWhenReady("rewards");
        game.World.Run(0.1f);
        Snap(game, "changing");
        game.World.Run(2);
        Snap(game, "rewards");
        game.Player.PressWhenReady("shop");
        game.World.Run(2);
        Snap(game, "shop");
        game.Player.PressWhenReady("raid");
        game.World.Run(2);
        Snap(game, "wounded");
        // With the 4000 of the fight before, this makes 10000, and the level-up follows. Twelve
        // pictures 0.2 seconds apart cover 2.4 seconds of it.
        Ask(game, (yes, no) => raid.CompleteFight(1, 6000, "Yasuhiro", yes, no));
        for (var i = 0; i < 12; i++) { game.World.Run(0.2f); Snap(game, $"level-up-{i:00}"); }
        Skip(game, 6);
        game.World.Run(1);
        Snap(game, "finished");
                game.Player.PressWhenReady("claim");
        game.World.Run(3);
        Snap(game, "claimed"); for (var i = 0; i < 6; i++) { game.Player.Back(); game.World.Run(1); Snap(game, $"after-{i}"); }
        game.ThrowOnErrors();
    }

    /// <summary>
    /// Errors are thrown before the picture is taken, so a failure points to the steps just done.
    /// </summary>
    static void Snap(TestGame game, string name)
    {
        game.ThrowOnErrors();
        game.World.Snap("raid/" + name);
    }

    static void Skip(TestGame game, double days)
    {
        game.MoveClock((float)days);
        game.World.Run(2);
    }

    /// <summary>
    /// Starts the opening and leaves it to the caller to run the world before the first picture.
    /// </summary>
    static void Open(TestGame game)
    {
        var opening = game.Get<IGuildPanelHandler>().OpenGuildBossRaidPanel(game.Get<IGuildService>().GetPlayerGuildHandler()!);
        if (opening.Exception != null) throw opening.Exception;
    }

    /// <summary>
    /// The variable stays null until a callback answers, so RunUntil waits for either one, and the
    /// assertion then fails if it was the second.
    /// </summary>
    static void Ask(TestGame game, Action<Action, Action> call)
    {
        bool? done = null;
        call(() => done = true, () => done = false);
        game.RunUntil(() => done != null);
        Assert.True(done);
    }
}
