/*
 * Leads from the introduction to guilds, through an empty list and one with two guilds, to
 * founding and editing an own guild. Its chat then gets a second member, whose removal and
 * promotion popups close the tour. GuildTown plays the server, and the stops must keep their order
 * because each uses the guild state left by the one before.
 */
using BackendHttp;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>From the first look at guilds to one's own.</summary>
public sealed class GuildTour : Tour
{
    public override Stop[] Stops =>
    [
        new("together", "guildsTab", GrowUp),
        new("quests", "next"),
        new("raid", "next"),
        new("perks", "next"),
        new("nobody-yet", "next"),
        new("found", Before: FoundOthers, Presses: "reroll"),
        new("new-guild", "create"),
        new("too-short", "create"),
        new("named", "name", Seconds: 0),
        new("yard", "create", game => game.Player.Type("R0 R0"), Seconds: 2),
        new("edit", "edit"),
        new("emblem", "chooseEmblem"),
        new("chat", "done close chat", Seconds: 6),
        new("talk", Before: LetOthersTalk, Seconds: 6),
        new("remove", Before: game => Ask(game, (screens, own, member) => screens.OpenKickOutPopup(own, member))),
        new("talk-on", "cancel"),
        new("promote", Before: game => Ask(game, (screens, own, member) =>
            screens.OpenRoleChangeConfirmationPopup(own, member, GuildRoleEnum.CoLeader))),
    ];

    protected override int ChaptersWon => 20;

    protected override void Bind(Container services) => GuildTown.Bind(services);

    /// <summary>
    /// Unlocks guilds and gives the diamonds and the name that are in place when the player later
    /// founds a guild.
    /// </summary>
    static void GrowUp(TestGame game)
    {
        game.WithLevelOf(FeatureEnum.Guild).Get<IDiamondsService>().SetAmount(60);
        game.Get<IPlayerInfoService>().SetPlayerName("R0");
    }

    /// <summary>
    /// Runs only after "nobody-yet" has shown the list without guilds; "reroll" then fetches it
    /// again. One guild is open and the other closed, so both policies appear.
    /// </summary>
    static void FoundOthers(TestGame game)
    {
        var town = game.Get<GuildTown>();
        town.Found("R1 R1", "crimson/lion", GuildJoiningPolicy.OPEN, "R2", "R3");
        town.Found("R4 R4", "teal/owl", GuildJoiningPolicy.CLOSED, "R5");
    }

    /// <summary>
    /// Signs in a second player who joins first and writes afterwards, as the message goes to the
    /// guild's own chat. GuildTown.Ask carries out the requests, unlike this class's Ask, which
    /// opens popups.
    /// </summary>
    static void LetOthersTalk(TestGame game)
    {
        var (town, id) = (game.Get<GuildTown>(), game.Get<IGuildService>().GetUserGuildInfo().GetID());
        var other = town.SignIn("R6");
        GuildTown.Ask(() => other.GuildSendJoinRequestAsync(new() { GuildId = id }));
        GuildTown.Ask(() => other.GuildChatSendMessageAsync(new() { GuildId = id, Content = "R7 R8?" }));
    }

    /// <summary>
    /// Hands the popup call the player's guild and a member to act on, after making this world
    /// current. Only a failure already known on return is caught, since the task is not awaited.
    /// </summary>
    static void Ask(TestGame game, Func<IGuildPanelHandler, IPlayerGuildHandler, IGuildMember, Task> open)
    {
        game.World.MakeCurrent();
        var own = game.Get<IGuildService>().GetPlayerGuildHandler()!;
        // Takes the last member in the list. With one member that would be the player, so
        // LetOthersTalk has to run earlier.
        var opening = open(game.Get<IGuildPanelHandler>(), own, own.GetGuild().GetMembers()[^1]);
        Assert.False(opening.IsFaulted);
    }
}
