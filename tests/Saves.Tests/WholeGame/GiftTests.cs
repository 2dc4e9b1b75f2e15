/*
 * Runs the whole game against a server hosted in the test process and checks that a gift is paid
 * exactly once, whether the line breaks, a second device claims it or the game restarts. The
 * constructor starts the server on a temporary folder and puts one machine on it, which the tests
 * drive by pressing buttons, stepping its world and calling Start again for a restart. Line.State
 * sets how the connection misbehaves. Checks that depend on the server poll with Until, because
 * answers arrive only while a world is stepped. Two tests look past the mailbox, at what the
 * server tells about a player's score, gear and face.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Customization;
using Brimvale.Common.Gear;
using Brimvale.Common.Mail;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The whole game's mailbox, profile and score on a real server.</summary>
public sealed class GiftTests : IAsyncDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly GameServerHost _host;
    readonly Machine _machine;

    public GiftTests()
    {
        _host = GameServerHost.Start(new GameServerSettings(_folder.Path, GameServerSettings.NewKey())
        {
            LiveFolder = ContentFolder.Locate().PathOf("live"),
        });
        // The machine connects to this host, so the constructor blocks until the server has
        // started.
        _host.Started.Wait();
        _machine = new Machine(_host);
    }

    long Diamonds => _machine.Get<IDiamondsService>().GetAmount();

    /// <summary>
    /// The order matters: the game goes first because it talks to the host, and the folder goes
    /// last because the host works in it.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        _machine.Dispose();
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    [Fact]
    public void TheWelcomeLetterPaysOnceAndAnOperatorsGiftComesAsTyped()
    {
        AwaitLetters(_machine.Start(chaptersWon: 3), 1);
        // The balance is read before the claim, so the test rests on the difference of 20 and not
        // on what a player with three chapters won happens to own.
        var before = Diamonds;
        Assert.StartsWith("Welcome to Brimvale", _machine.Get<IMailService>().GetLetters()[0].GetDescription());
        Press(_machine, "menu", "mail", "claimAll");
        _machine.Until(() => Diamonds == before + 20, stepSeconds: 0.02f);
        // The restart below reads what was saved, so the payment must have reached the files
        // first.
        _machine.WaitForFiles();

        // The command gets the server's own folder while the host is running. The text holds a
        // brace and a tag on purpose: it must come out on screen letter for letter, neither
        // formatted nor read as markup.
        GiftCommand.Run(new(_folder.Path, ""), "all", "Sorry { <b>", "1=50", null);
        AwaitLetters(_machine.Start(), 1);
        Press(_machine, "menu", "mail", "letter-row");
        Assert.Contains("Sorry { <b>", _machine.Game.Player.VisibleTexts);
        // The new letter is only opened, not claimed, so the balance is still the 20 of the
        // welcome letter, which also shows that the payment outlived the restart.
        Assert.Equal(before + 20, Diamonds);
    }

    [Fact]
    public void OfTwoDevicesOneIsPaid()
    {
        AwaitLetters(_machine.Start(chaptersWon: 3), 1);
        _machine.Sync();
        using var other = _machine.Sibling().Start();
        AwaitLetters(other, 1);
        Assert.Single(other.Await(other.Get<IMailService>().ClaimAllLettersRewardsAsync()));

        // Read after the other device has claimed: the press below must bring only the refusal,
        // take the letter away and leave this balance as it is.
        var before = Diamonds;
        Press(_machine, "menu", "mail", "letter-row", "claim");
        AwaitText("collected already");
        Assert.Equal((before, 0), (Diamonds, _machine.Get<IMailService>().GetLetters().Count));
    }

    [Fact]
    public void AGiftThatTheServerGaveJustBeforeTheGameEndedIsPaidOnceAfterTheRestart()
    {
        AwaitLetters(_machine.Start(chaptersWon: 3), 1);
        var before = Diamonds;
        // In this state the server carries out the claim but its answer doesn't arrive, so server
        // and game disagree about whether the letter was paid.
        _machine.Line.State = ELine.LosesClaimAnswers;
        Press(_machine, "menu", "mail", "claimAll");
        AwaitText("does not answer");
        _machine.Line.State = ELine.Sound;

        AwaitLetters(_machine.Start(), 1);
        // Nothing was paid before the restart and the letter is back, so the player can claim a
        // second time and gets the 20 then.
        Assert.Equal(before, Diamonds);
        Press(_machine, "menu", "mail", "letter-row", "claim");
        _machine.Until(() => Diamonds == before + 20, stepSeconds: 0.02f);
        _machine.WaitForFiles();

        // One more restart, run for two seconds, would show a second payment or a returning
        // letter.
        _machine.Start().Game.World.Run(2);
        Assert.Equal((before + 20, 0), (Diamonds, _machine.Get<IMailService>().GetLetters().Count));
    }

    [Fact]
    public void AStartWithAStoredSessionButNoServerGetsTheGiftAsSoonAsThereIsOne()
    {
        // The first start needs a working line to get a session; only the second one runs without
        // the server.
        _machine.Start(chaptersWon: 3).Line.State = ELine.Gone;
        var mail = _machine.Start().Get<IMailService>();
        Assert.Empty(mail.GetLetters());

        _machine.Line.State = ELine.Sound;
        _machine.Until(() => mail.GetLetters().Count == 1, stepSeconds: 0.5f);
    }

    [Theory]
    [InlineData(ELine.Gone)]
    [InlineData(ELine.EmptyAnswers)]
    public void WithoutTheServerClaimingAllPaysTheSavedLettersAndKeepsTheGift(ELine line)
    {
        AwaitLetters(_machine.Start(chaptersWon: 3), 1);
        var (mail, before) = (_machine.Get<IMailService>(), Diamonds);
        // This letter is made in the game itself, so its 7 diamonds can be paid without the
        // server. The welcome letter needs the server's word, hence before + 7 below, not before +
        // 27, with the welcome letter still unclaimed.
        mail.CreateLetter("rush", _machine.Get<ILetterTemplateProvider>().GetBattleRushEndTemplate(),
            _machine.Get<IDateTimeService>().ServerNow, [_machine.Get<IRewardsService>().CreateDiamondsReward(7)]);
        _machine.Line.State = line;
        Press(_machine, "menu", "mail", "claimAll");
        AwaitText("does not answer");
        Assert.Equal((before + 7, "standing-welcome"), (Diamonds, mail.GetUnclaimedLetters().Single().GetGUID()));
    }

    [Fact]
    public void AnotherPlayerFindsTheScoreAndScoutsItsOwner()
    {
        AwaitLetters(_machine.Start(chaptersWon: 3), 1);
        _machine.Get<IPlayerInfoService>().SetPlayerName("Nettlewick");
        _machine.Get<IBlueStarsService>().AddAmount(10);
        _machine.Get<IGearService>().Wear("hive+3");
        _machine.Sync();
        // The restart makes the first game send its name and score, and its user id is the key for
        // the lookups below.
        var id = _machine.Start().Get<BackendServer>().UserId;
        using var other = new Machine(_host).Start();

        // Both games must run: the first tells the server its name and score only some frames after its start.
        other.Until(() =>
        {
            // Two worlds live in one process, so each is made current before it is used. The other
            // one comes last, because Scores and Profile ask through it.
            _machine.Game.World.MakeCurrent();
            _machine.Game.World.Step(1);
            other.Game.World.MakeCurrent();
            return Scores().Count > 0 && Profile().Name == "Nettlewick";
        }, stepSeconds: 0);
        Assert.Equal(new BlueStarsLeaderboardRecordData(id, 10), Scores().Single());

        var scouts = other.Get<IPlayerScoutService>();
        scouts.FetchPlayerInfos(Profile());
        var seen = scouts.GetPlayerScoutData(id)!;
        other.Until(() => !seen.IsLoading, stepSeconds: 0);
        // The 3 is the chaptersWon given at the start, read back here by a stranger through the
        // server.
        Assert.Equal((true, 3, 1, 6), (seen.IsComplete, seen.GetMaxChapterLevel(), seen.GetHeroLevel(), seen.GetEquippedGearItems().Count));

        IReadOnlyList<BlueStarsLeaderboardRecordData> Scores()
        {
            // Turns the callback pair into a task that Await can wait for while the other game
            // runs; a failed query cancels it.
            var answer = new TaskCompletionSource<IReadOnlyList<BlueStarsLeaderboardRecordData>>();
            other.Get<IBlueStarsLeaderboardBackendService>().GetPlayersByScoreRange(0, 10, 100, answer.SetResult, answer.SetCanceled);
            return other.Await(answer.Task);
        }

        IUserInfo Profile()
        {
            var answer = other.Await(other.Get<BackendServer>().Client!.GetPlayerProfilesAsync(new() { UserIds = [id] }));
            return other.Get<IUserInfoService>().CreateRankedUserInfo(answer.PlayerProfiles![id])!.GetUserInfo();
        }
    }

    [Fact]
    public void ANewFaceIsSentAlsoFromAWardrobeThatIsNotOpenedInTheProfile()
    {
        // The game sends its profile at the start, which must not be taken for the new one.
        _machine.Start(chaptersWon: 3).Until(() => ShownFace() == "avatar-yasuhiro", stepSeconds: 0);
        _machine.Get<IPanelService>().Open<ICustomizationPanel>();
        Press(_machine, "avatar-miller", "wear", "back");
        _machine.Until(() => ShownFace() == "avatar-miller", stepSeconds: 0);

        // Asks the backend for the profile anew on each poll, so the test sees what the server
        // holds and not what the panel shows.
        string? ShownFace()
        {
            var answer = new TaskCompletionSource<string?>();
            _machine.Get<IUserInfoBackendService>().GetPlayerProfile(shown => answer.SetResult(shown?.GetAvatarId()), onFailure: null);
            return _machine.Await(answer.Task);
        }
    }

    static void AwaitLetters(Machine machine, int count) =>
        machine.Until(() => machine.Get<IMailService>().GetLetters().Count == count, stepSeconds: 0);

    /// <summary>
    /// Makes the machine's world current, then gives it half a second after each button, so that
    /// what one press opens is there for the next.
    /// </summary>
    static void Press(Machine machine, params string[] buttons)
    {
        machine.Game.World.MakeCurrent();
        foreach (var button in buttons)
        {
            machine.Game.Player.PressWhenReady(button);
            machine.Game.World.Run(0.5f);
        }
    }

    void AwaitText(string part) => _machine.Until(() => _machine.Game.Player.VisibleTexts.Exists(text => text.Contains(part)), 0.02f);
}
