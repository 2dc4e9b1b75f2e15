/*
 * Takes pictures of a player's way into a guild: the intro, the empty and the filled explorer,
 * founding, the chat and the popups a leader can open. Draw runs as one script on one game, each
 * step relying on the screen the last one left. Other players act straight on the GuildTown server
 * through Join and Say, while the player writes through Type. Show opens a popup by its handler
 * call, takes the picture and clears it away again.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Currencies;

namespace Brimvale.Screens.Tests.Guilds;

public sealed class GuildPictures
{
    [Fact]
    public void Draw()
    {
        using var game = new TestGame(bind: GuildTown.Bind).AtHome(20);
        game.WithLevelOf(FeatureEnum.Guild);
        game.World.Run(3);
        game.World.Snap("guild/tab");
        game.Player.PressWhenReady("guildsTab");
        game.World.Run(1.5f);
        game.World.Snap("guild/intro");
        // Four presses of next pass the intro. The picture after the second press, at i = 1, shows
        // the third page.
        for (var i = 0; i < 4; i++) { game.Player.PressWhenReady("next"); game.World.Run(1); if (i == 1) game.World.Snap("guild/intro3"); }
        game.World.Snap("guild/explorer-empty");
        game.Get<IDiamondsService>().SetAmount(120);
        var town = game.Get<GuildTown>();
        town.Found("The Late Risers", "crimson/lion", GuildJoiningPolicy.OPEN, "Bramble", "Odile", "Pocket");
        town.Found("WWWWWWWWWWWWWWWWWWWW", "teal/owl", GuildJoiningPolicy.JOIN_REQUEST_ONLY, "WWWWWWWWWWWWWWWWWWWW");
        // The guilds were founded on the server after the explorer had opened empty, so the list
        // has to be asked for again.
        game.Player.PressWhenReady("reroll");
        game.World.Run(1);
        game.World.Snap("guild/explorer");
        game.Player.PressWhenReady("create");
        game.World.Run(1);
        game.World.Snap("guild/create");
        game.World.FindAll<Brimvale.Engine.Interface.TextField>().First(f => f.Object.Name == "name").Value = "Dry Sailors";
        game.Player.PressWhenReady("create");
        game.World.Run(2);
        game.World.Snap("guild/hub");
        // Founding took 50 of the 120 diamonds.
        Assert.Equal(70, game.Get<IDiamondsService>().GetAmount());
        var id = game.Get<IGuildService>().GetUserGuildInfo().GetID();
        foreach (var name in new[] { "Bramblewood", "Marigold" }) Join(town, name, id);
        game.Player.PressWhenReady("chat");
        game.World.Run(6);
        Say(town, "Marigold", id, "Hello! Which one is my chair?");
        // A tag in another player's words shows in the picture whether the chat obeys it or prints
        // it.
        Say(town, "Marigold", id, "<size=200>Bring somebody who likes fire, and do turn the jar on your way.");
        game.World.Run(6);
        Type(game, "The one with three legs.");
        // Twenty characters, final space included, fifteen times over: 300 characters to wrap.
        Type(game, string.Concat(Enumerable.Repeat("길드에서 오늘 밤 보스를 잡습니다. ", 15)));
        game.World.Run(1);
        game.World.Snap("guild/chat");
        game.World.FindAll<Brimvale.Engine.Interface.RecycledList>().First(l => l.Object.Name == "list").Offset = 0;
        game.World.Run(0.5f);
        game.World.Snap("guild/chat-top");
        var screens = game.Get<IGuildPanelHandler>();
        var own = game.Get<IGuildService>().GetPlayerGuildHandler()!;
        var marigold = own.GetGuild().GetMembers().Last();
        Show(game, "kick", () => screens.OpenKickOutPopup(own, marigold));
        Show(game, "promote", () => screens.OpenRoleChangeConfirmationPopup(own, marigold, GuildRoleEnum.CoLeader));
        Show(game, "hand-over", () => screens.OpenRoleChangeConfirmationPopup(own, marigold, GuildRoleEnum.Leader));
        Show(game, "leave", () => screens.OpenLeavePopup(own));
        Show(game, "applications", () => screens.OpenGuildApplicationsPopup([], own));
        Show(game, "emblem", () => screens.OpenGuildLogoSelectionPopup((_, _) => { }, 3, 4));
        Show(game, "edit", () => screens.OpenEditPopup(own));
        Show(game, "joined", () => screens.OpenGuildJoinedConfirmPopup());
        game.Player.PressWhenReady("back");
        game.World.Run(2);
        game.Player.PressWhenReady("back");
        game.World.Run(2);
        game.World.Snap("guild/tab-member");
        game.ThrowOnErrors();
    }

    /// <summary>
    /// The task is not awaited, because the world has to run for the popup to open. Its Exception
    /// is therefore read after two seconds, or a failed opening would go unnoticed. Back is
    /// followed by cancel where that button can still be pressed, so that the next popup starts
    /// from a clear screen.
    /// </summary>
    static void Show(TestGame game, string name, Func<Task> open)
    {
        game.World.MakeCurrent();
        var opening = open();
        game.World.Run(2);
        if (opening.Exception != null) throw opening.Exception;
        game.World.Snap("guild/" + name);
        game.Player.Back();
        game.World.Run(1);
        if (game.Player.CanPress("cancel")) game.Player.Press("cancel");
        game.World.Run(1);
    }

    static void Type(TestGame game, string words)
    {
        game.Player.Press("words");
        game.World.Run(0.2f);
        game.Player.Type(words);
        game.World.Run(0.2f);
        game.Player.PressWhenReady("send");
        game.World.Run(1);
    }

    /// <summary>
    /// Marigold is later taken from the member list, so the guild must let the request in at once.
    /// </summary>
    static void Join(GuildTown town, string name, string id)
    {
        var client = town.SignIn(name);
        GuildTown.Ask(() => client.GuildSendJoinRequestAsync(new() { GuildId = id }));
    }

    static void Say(GuildTown town, string name, string id, string words)
    {
        var client = town.SignIn(name);
        GuildTown.Ask(() => client.GuildChatSendMessageAsync(new() { GuildId = id, Content = words }));
    }
}
