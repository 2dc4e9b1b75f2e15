/*
 * Plays the guild screens against the GuildTown server: founding, joining, chatting, being
 * accepted or removed, changing the rules and searching. xUnit gives each test a new instance, and
 * so a game of its own. The player acts through Press and Name, other members through clients
 * signed in to the same town, and RunUntil waits for the player's side to learn of what they did.
 * Requests fail while IsCutOff is set, which is how the tests try a lost connection.
 */
using System.Numerics;
using BackendHttp;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Mail;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.UI.Guilds;

namespace Brimvale.Screens.Tests.Guilds;

/// <summary>The guild's screens over a real server.</summary>
public sealed class GuildScreensTests : IDisposable
{
    readonly TestGame _game;

    public GuildScreensTests()
    {
        _game = new TestGame(bind: GuildTown.Bind).AtHome(20).WithLevelOf(FeatureEnum.Guild);
        _game.World.Run(2);
    }

    GuildTown Town => _game.Get<GuildTown>();
    IGuildService Guilds => _game.Get<IGuildService>();

    [Fact]
    public void AFounderPaysOnceAndOnlyForAGuild()
    {
        // A guild costs 50, so the failed attempts must leave 60 and the successful one 10.
        _game.Get<IDiamondsService>().SetAmount(60);
        Press("guildsTab next next next next create");

        // Four characters, but only one without the spaces around it, which is too short.
        Name("  x ");
        Press("create");
        Assert.Contains("That name is too short.", _game.Player.VisibleTexts);
        Name("<b>Oak</b>");
        // A lost connection must not be reported as a name the clerk refuses, nor cost diamonds.
        // The name stays in the field, so the same button succeeds below.
        Town.IsCutOff = true;
        Press("create");
        Town.IsCutOff = false;
        Assert.DoesNotContain("The clerk won't write that down. Try another name.", _game.Player.VisibleTexts);
        Assert.Equal((false, 60), (Guilds.HasGuild(), _game.Get<IDiamondsService>().GetAmount()));

        Press("create");
        Assert.Equal(10, _game.Get<IDiamondsService>().GetAmount());
        Assert.True(_game.Player.Sees("hall"));
        Assert.Contains("<b>Oak</b>", _game.Player.VisibleTexts);
    }

    [Fact]
    public void ARefusedMessageComesBackAndWhoIsRemovedIsShownOut()
    {
        var id = Town.Found("Elm", "teal/owl", GuildJoiningPolicy.OPEN, "Odile");
        Press("guildsTab next next next next reroll autoJoin");
        _game.World.Run(1);
        Press("close chat words");
        Town.IsCutOff = true;
        _game.Player.Type("Hello?");
        Press("send");
        // The refused text is still on show and can be sent again without typing.
        Assert.Contains("Hello?", _game.Player.VisibleTexts);
        Town.IsCutOff = false;
        Press("send");
        // Once only: as a message in the chat, and no longer in the field as well.
        Assert.Equal(1, _game.Player.VisibleTexts.Count(words => words == "Hello?"));

        // No press follows: the client has to learn of the removal by itself and go home, where
        // play can be pressed.
        RemovePlayer(id);
        _game.RunUntil(() => _game.Player.CanPress("play"));
        Assert.Empty(_game.World.FindAll<UIGuildHUBScreen>());
        _game.World.Run(0.5f);
        Assert.Contains("The leaders of Elm have removed you from the guild.", _game.Player.VisibleTexts);
        _game.World.Snap("guild/removed");
    }

    [Theory]
    [InlineData("hall", "questsTab")]
    [InlineData("yard", "raid")]
    public void WhoIsRemovedIsShownOutAtTheNextDoor(string place, string door)
    {
        var id = Town.Found("Elm", "teal/owl", GuildJoiningPolicy.OPEN, "Odile");
        Press("guildsTab next next next next reroll autoJoin");
        _game.World.Run(1);
        Press("close");
        // For the yard nothing is pressed here, as the raid door is on the screen already shown.
        // In the hall the quests tab is the door.
        if (place == "hall") Press(place);
        _game.Get<IGuildBossRaidService>().SetTutorialShown(true);
        RemovePlayer(id);
        Press(door);
        _game.RunUntil(() => _game.Player.CanPress("play"));
        Assert.False(Guilds.HasGuild());
    }

    [Fact]
    public void BeingLetInAFullJarAndBeingRemovedShowWhereverThePlayerIsLooking()
    {
        var id = Town.Found("Elm", "teal/owl", GuildJoiningPolicy.JOIN_REQUEST_ONLY, "Odile");
        Press("guildsTab next next next next reroll Elm guild.hall.request");
        // Back leaves the guild's hall, so that the acceptance finds the player elsewhere.
        _game.Player.Back();
        var leader = Town.SignIn("Odile");
        var applicant = GuildTown.Ask(() => leader.GuildGetJoinRequestsAsync(new() { GuildId = id })).Requests!.Single().Profile!;
        GuildTown.Ask(() => leader.GuildAcceptJoinRequestAsync(new() { GuildId = id, UserId = applicant.UserId }));
        _game.RunUntil(() => _game.Player.VisibleTexts.Contains("Elm has kept you a chair."));

        Press("close effort");
        var turn = new DebugGuildEffortContributeReq { UserId = leader.Session!.UserId, GuildId = id };
        // The leader turns the jar until the server refuses another turn. That refusal ends the
        // loop, and the player's open jar can then be claimed.
        while (GuildTown.Ask(() => leader.DebugGuildEffortContributeAsync(turn)).Success) { }
        _game.RunUntil(() => _game.Player.CanPress("claim"));

        RemovePlayer(id);
        _game.RunUntil(() => _game.Player.VisibleTexts.Contains("The leaders of Elm have removed you from the guild."));
        _game.RunUntil(() => _game.Player.CanPress("play"));

        // Their share of the jar has come after them.
        var text = _game.Get<ILocalizationService>().GetTranslation("mail.share.text");
        // The letter comes by itself and is known by its translated text; Share returns null until
        // it is there.
        _game.RunUntil(() => Share() != null);
        Assert.Equal(
            AmountIn(_game.Get<IGuildEffortService>().GetConfig().GetRewards(_game.Get<Container>())), AmountIn(Share()!.GetRewards()!));

        ILetterServiceItem? Share() => _game.Get<IMailService>().GetUnclaimedLetters().Find(letter => letter.GetDescription() == text);

        static (ERewardType, BigInteger) AmountIn(IEnumerable<IReward> rewards) =>
            rewards.Single().GetPreview() is IAmountRewardInfo share ? (share.GetRewardType(), share.GetAmount()) : default;
    }

    [Fact]
    public void ALeaderChangesTheRulesAndAnswersAnApplicationInTheChat()
    {
        _game.Get<IDiamondsService>().SetAmount(50);
        Press("guildsTab next next next next create");
        Name("Oak");
        // One step of entry/next moves the policy to request only. Pocket asks after that change,
        // or there would be no application left waiting for an answer.
        Press("create edit entry/next save");
        _game.RunUntil(() => Guilds.GetPlayerGuildHandler()!.GetGuildDetails().GetJoiningSettings().GetJoiningPolicy()
            == GuildJoiningPolicy.JOIN_REQUEST_ONLY);

        var (pocket, id) = (Town.SignIn("Pocket"), Guilds.GetUserGuildInfo().GetID());
        GuildTown.Ask(() => pocket.GuildSendJoinRequestAsync(new() { GuildId = id }));
        Press("chat");
        _game.RunUntil(() => _game.Player.CanPress("yes"));
        Assert.True(_game.Player.Sees("guild/waiting"));
        _game.World.Snap("guild/application");
        Press("yes");
        _game.RunUntil(() => Guilds.GetPlayerGuildHandler()!.GetGuild().GetMembers().Count == 2);
        _game.World.Run(1);
        Assert.False(_game.Player.Sees("yes") || _game.Player.Sees("guild/waiting"));
    }

    [Fact]
    public void TheSearchStaysWhereItWasAndTellsWhomThePlayerHasAsked()
    {
        for (var number = 1; number <= 12; number++)
            Town.Found($"Elm{number}", "teal/owl", GuildJoiningPolicy.JOIN_REQUEST_ONLY, $"Odile{number}");
        Press("guildsTab next next next next reroll");
        _game.Player.Scroll("list", 9);
        _game.World.Run(1);
        var offset = _game.Player.Find<Engine.Interface.ScrollView>("list").Offset;
        Assert.True(offset > 100);

        // The name is kept so that the same guild is opened each time, and the mark that comes and
        // goes is its own.
        var guild = _game.Player.VisibleTexts.Last(text => text.StartsWith("Elm"));
        Press(guild);
        GoBack();
        Assert.Equal(offset, _game.Player.Find<Engine.Interface.ScrollView>("list").Offset);
        Assert.False(_game.Player.Sees("guild.list.asked"));

        Press($"{guild} guild.hall.request");
        GoBack();
        Assert.True(_game.Player.Sees("guild.list.asked"));
        _game.World.Snap("guild/asked");
        Press($"{guild} guild.hall.cancelRequest");
        GoBack();
        Assert.False(_game.Player.Sees("guild.list.asked"));

        void GoBack()
        {
            _game.Player.Back();
            _game.World.Run(1);
        }
    }

    [Theory]
    [InlineData("reroll")]
    [InlineData("Elm")]
    public void WhoIsLetInMeanwhileLearnsOfItAtTheNextPress(string button)
    {
        var id = Town.Found("Elm", "teal/owl", GuildJoiningPolicy.JOIN_REQUEST_ONLY, "Odile");
        Press("guildsTab next next next next reroll Elm guild.hall.request");
        _game.Player.Back();
        _game.World.Run(1);
        var leader = Town.SignIn("Odile");
        var applicant = GuildTown.Ask(() => leader.GuildGetJoinRequestsAsync(new() { GuildId = id })).Requests!.Single().Profile!;
        GuildTown.Ask(() => leader.GuildAcceptJoinRequestAsync(new() { GuildId = id, UserId = applicant.UserId }));

        Press(button);
        // The reroll way leaves something to close before the chat button can be reached; opening
        // Elm does not.
        if (button == "reroll") Press("close");
        _game.RunUntil(() => _game.Player.CanPress("chat"));
        Assert.Equal(id, Guilds.GetUserGuildInfo().GetID());
    }

    /// <summary>
    /// Errors the game has gathered fail the test here, so the tests themselves don't ask for them.
    /// </summary>
    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    /// <summary>
    /// Works while the player still has a guild led by Odile: the user id is read from the player's
    /// own guild data, and the kick is sent from Odile's client.
    /// </summary>
    void RemovePlayer(string guildId)
    {
        var user = Guilds.GetPlayerGuildHandler()!.GetPlayer()!.GetProfile().GetUserInfo().UserID;
        GuildTown.Ask(() => Town.SignIn("Odile").GuildKickPlayerAsync(new() { GuildId = guildId, UserId = user }));
    }

    /// <summary>
    /// Takes button names parted by spaces and runs a second after each, so "Elm
    /// guild.hall.request" opens Elm and then asks to join. A name containing a space cannot be
    /// pressed this way.
    /// </summary>
    void Press(string buttons)
    {
        foreach (var button in buttons.Split(' '))
        {
            _game.Player.PressWhenReady(button);
            _game.World.Run(1);
        }
    }

    /// <summary>
    /// Empties the field first, so that the new name replaces the old one, and then types it as a
    /// player would instead of setting the value.
    /// </summary>
    void Name(string name)
    {
        var field = _game.Player.Find<Engine.Interface.TextField>("name");
        field.Value = "";
        field.Focus();
        _game.Player.Type(name);
    }
}
