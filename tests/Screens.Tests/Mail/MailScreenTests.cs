/*
 * Walks through the mail panel, the player's name and profile, scouted players, the form
 * invitation, gift reminders, the taunt strip and the making of gift rewards. Tests put letters,
 * settings or clock times in place through the services, press their way with Press, and check
 * texts and service state. WaitForMidnight moves the game's clock, while World.Run lets the
 * screens react, so a change of day shows after the world has run. xUnit builds the class anew for
 * each test, and its constructor gives the home screen two seconds first.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Mail;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.Popups;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Gifts;
using Brimvale.Features.NotificationsLocal;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Screens.Tests.Tours;
using Zarnok.Push;

namespace Brimvale.Screens.Tests;

public sealed class MailScreenTests : IDisposable
{
    /// <summary>
    /// Scouting.Bind is handed over while the game is built, so the scouting test can get the
    /// backend and count its reads.
    /// </summary>
    readonly TestGame _game = new TestGame(bind: Scouting.Bind).AtHome(chaptersWon: 9);

    public MailScreenTests() => _game.World.Run(2);

    InterfaceDriver Player => _game.Player;
    IMailService Mail => _game.Get<IMailService>();
    IRewardsService Rewards => _game.Get<IRewardsService>();

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void ALetterLightsTheMenuCountsWhatHasNoRoomAndPaysOnce()
    {
        var diamonds = _game.Get<IDiamondsService>();
        var before = diamonds.GetAmount();
        Assert.False(Player.Sees("menuMark"));
        // Five rewards of 1 to 5 diamonds, 15 in all. The letter has room for two, hence the +3
        // below.
        Post([.. Enumerable.Range(1, 5).Select(amount => Rewards.CreateDiamondsReward(amount))]);
        Assert.True(Player.Sees("menuMark"));

        Press("menu mail");
        Assert.Contains("+3", Player.VisibleTexts);
        Press("letter-row claim");
        Assert.Equal(before + 15, diamonds.GetAmount());
        Assert.False(Player.CanPress("claim") || Mail.ShouldNotify());
    }

    [Fact]
    public void ClearingAsksOnlyWhileSomethingWouldBeLost()
    {
        Post([Rewards.CreateDiamondsReward(5)]);
        Press("menu mail clear cancel");
        Assert.Single(Mail.GetLetters());
        Press("clear confirm");
        // A letter without rewards has nothing to lose, so the next clear goes through without a
        // confirm.
        Post(null);
        Press("clear");
        Assert.True(Player.Sees("mail.none"));
        Assert.False(Player.CanPress("clear") || Player.CanPress("claimAll"));
    }

    [Fact]
    public void ANameIsRefusedWithItsReasonUntilItIsAGoodOne()
    {
        var info = _game.Get<IPlayerInfoService>();
        // The pattern needs a first character of at least 'a', so empty lines and lines opening
        // with a sign such as # are passed over.
        var rude = File.ReadLines(ContentFolder.Locate().PathOf("texts/bad-words.txt")).First(line => line is [>= 'a', ..]);
        Press("menu myProfile");
        // Too short, blank, blank through invisible letters, too long at 17, a listed word split
        // by a zero-width space, and the default name. Each must be refused with its own reason,
        // leave no name set and empty the field.
        foreach (var (name, reason) in new[]
        {
            ("Al", "at least"), ("     ", "at least"), ("\u3164\u3164\u3164", "at least"), (new('a', 17), "envelope"),
            (rude.Insert(1, "\u200B"), "deliver"), ("player", "Everybody is called"),
        })
        {
            Enter(name);
            Press("save");
            Assert.Contains(Player.VisibleTexts, text => text.Contains(reason));
            Assert.False(info.PlayerCustomNameIsSet());
            Assert.Equal("", Player.Find<TextField>("nameField").Value);
            // Lets the shown reason go. Three cases in a row expect the same words, and one left
            // standing would pass for the next.
            _game.World.Run(3);
        }

        // The spaces around the name must be trimmed, and the typed text must survive a visit to
        // the face choice that is left by Escape.
        Enter(" Nettlewick ");
        Press("changeFace Escape save");
        Assert.Equal("Nettlewick", info.GetPlayerName());
        Assert.False(Player.Sees("nameField"));

        void Enter(string name)
        {
            Player.Find<TextField>("nameField").Value = "";
            Press("nameField");
            Player.Type(name);
        }
    }

    [Fact]
    public void AScoutedPlayerIsReadOnceAndOneWhoCannotBeReadIsAskedForAgain()
    {
        var backend = _game.Get<Scouting.Backend>();
        foreach (var _ in Enumerable.Range(0, 2))
            Scout(Scouting.Leader, "Chapter 23", "Level 21", "Level 6", "Lv. 9", "Lv. 1", "+2", "Leader");
        Assert.Equal(1, backend.Reads);
        Assert.Equal(6, _game.Get<IPlayerScoutService>().GetPlayerScoutData(Scouting.Leader)!.GetEquippedGearItems().Count);

        // A failed read is not kept: both visits ask the backend, so the reads go from 1 to 3,
        // while the leader's two visits cost one.
        foreach (var _ in Enumerable.Range(0, 2)) Scout("404", "Chapter ?", "Level ?", "Travels alone");
        Assert.Equal(3, backend.Reads);

        void Scout(string id, params string[] expected)
        {
            Scouting.Open(_game, id);
            Press("copy");
            // Subset takes the larger set first: the expected texts must all be visible, and
            // others may be there too.
            Assert.Subset(Player.VisibleTexts.ToHashSet(), expected.ToHashSet());
            Assert.Equal(id, _game.World.Device.Clipboard);
            Press("close");
        }
    }

    [Theory]
    [InlineData("https://example.org/form", true)]
    [InlineData("file:///etc/passwd", false)]
    public void TheFormInvitesOnceAfterAWinAndOpensOnlyASafeAddress(string address, bool opens)
    {
        _game.Get<GameConfig>().FormPopupDataConfig = new()
        {
            UrlLink = address,
            FormPrefID = "spring",
            FormID = 7,
            BeginDateYear = 2026,
            BeginDateMonth = 3,
            BeginDateDay = 1,
            EndDateYear = 2026,
            EndDateMonth = 3,
            EndDateDay = 10,
        };
        List<string> opened = [];
        _game.World.Device.AddressOpened += opened.Add;
        Assert.False(IsDue());
        // The invitation waits for a won chapter; inside the form's period alone it is not due.
        _game.Get<SignalBus>().Fire<ChapterClearedSignal>();
        Assert.True(IsDue());

        _game.Get<SignalBus>().Fire(new RunOpenFormPopupSequenceSignal(() => { }));
        Press("answer");
        // The invitation is used up in both cases, also when the address is refused and nothing
        // opens.
        Assert.Equal((opens ? 1 : 0, false), (opened.Count, IsDue()));

        // The query is answered through its callback while Fire runs, so the value can be returned
        // straight after. Without an answer it stays false.
        bool IsDue()
        {
            var isDue = false;
            _game.Get<SignalBus>().Fire(new QueryOpenFormPopupSequenceSignal(answer => isDue = answer));
            return isDue;
        }
    }

    [Fact]
    public void AReminderThatFallsDueIsAStripThatGoesByItself()
    {
        _game.Get<INotificationPermission>().OpenSettings(null);
        _game.Get<ITutorialService>().SetIsDailyGiftCompleted(true);
        _game.Get<NotificationsLocalService>().SetReminders();
        // Lands 54 seconds before midnight, so the two seconds run next do not reach it and no
        // strip may show yet.
        WaitForMidnight(minutesBefore: 1);
        _game.World.Run(2);
        Assert.DoesNotContain("Today's gift is here", Player.VisibleTexts);

        WaitForMidnight();
        _game.World.Run(2);
        Assert.Contains("Today's gift is here", Player.VisibleTexts);
        _game.World.Snap("mail/reminder");
        _game.World.Run(6);
        Assert.DoesNotContain("Today's gift is here", Player.VisibleTexts);
    }

    [Fact]
    public void NobodyIsRemindedOfAGiftThatIsTaken()
    {
        var gifts = _game.Get<IDailyGiftService>();
        _game.Get<INotificationPermission>().OpenSettings(null);
        _game.Get<ITutorialService>().SetIsDailyGiftCompleted(true);
        _game.Get<NotificationsLocalService>().SetReminders();
        // The clock jumps but the world does not run yet, so the new day's gifts are claimed
        // before the reminder has a chance to appear.
        WaitForMidnight();
        while (gifts.HasRewardToCollect()) gifts.SetRewardStatus(gifts.GetFirstUnlockedRewardIndex(), DailyGiftStatus.Claimed);
        _game.World.Run(2);
        Assert.DoesNotContain("Today's gift is here", Player.VisibleTexts);
    }

    // As for a player who has travelled west over the date line.
    [Fact]
    public void AGiftThatCameADayEarlyIsNotAnnouncedAgain()
    {
        var gifts = _game.Get<IDailyGiftService>();
        _game.Get<INotificationPermission>().OpenSettings(null);
        _game.Get<ITutorialService>().SetIsDailyGiftCompleted(true);
        // The clock ends where it began, but the step forward has already brought the next day's
        // gift, which is claimed below.
        _game.MoveClock(1);
        _game.MoveClock(-1);
        while (gifts.HasRewardToCollect()) gifts.SetRewardStatus(gifts.GetFirstUnlockedRewardIndex(), DailyGiftStatus.Claimed);

        // The first midnight leads into the day whose gift was already taken, so neither gift nor
        // strip may come. The second brings both.
        foreach (var isDue in new[] { false, true })
        {
            WaitForMidnight();
            _game.World.Run(2);
            Assert.Equal((isDue, isDue), (gifts.HasRewardToCollect(), Player.VisibleTexts.Contains("Today's gift is here")));
        }
    }

    /// <summary>
    /// Moves the clock to 0.1 minutes past the next midnight, less minutesBefore. At 23:00 that is
    /// 60.1 minutes, six seconds into the new day; with minutesBefore at 1 it is 59.1, still the
    /// old day.
    /// </summary>
    void WaitForMidnight(int minutesBefore = 0)
    {
        var clock = _game.Get<IDateTimeService>();
        clock.AddMinutes((float)(clock.Today.AddDays(1) - clock.Now).TotalMinutes + 0.1f - minutesBefore);
    }

    [Fact]
    public void ATauntShowsUntilItsOpenerClosesIt()
    {
        var taunt = new TopDialogPopupsPanelData(false, "ply-guide-wry", "Wipe your feet.", "Mrs Tuppence");
        _game.Get<IPanelService>().Open<IUITopDialogPopupsPanel>(taunt);
        _game.World.Run(0.5f);
        _game.World.Snap("mail/taunt");
        Assert.Contains("Wipe your feet.", Player.VisibleTexts);
        // The opener sets no OnClose; the panel puts it there when it opens. After closing it must
        // be null again, so the opener holds no way to close it twice.
        taunt.OnClose!();
        _game.World.Run(0.5f);
        Assert.DoesNotContain("Wipe your feet.", Player.VisibleTexts);
        Assert.Null(taunt.OnClose);
    }

    /// <summary>
    /// The number is how many rewards the items must yield: all 16 plain ids, all 8 with a name or
    /// index after the underscore, and none of the malformed or unknown ones. Items become
    /// dictionary keys, so one may not stand twice in a row.
    /// </summary>
    [Theory]
    [InlineData("0 1 2 6 7 8 9 11 12 13 14 15 18 19 20 21", 16)]
    [InlineData("3_Nova 4_helmet 4_3 5_set-heron:extra 5_|set-heron 10_frame-mill 16_Pip 17_BOMB", 8)]
    [InlineData("Coins -1 22 3 3_nobody 4_Hat 4_9 4_Ring,Boots 5_: 5_none 10_none 16 17_3", 0)]
    public void AGiftsItemsBecomeRewardsThatCanBeGranted(string items, int rewards)
    {
        var made = _game.Get<IGiftRewards>().CreateRewards(new GiftContentInfo(null, items.Split(' ').ToDictionary(item => item, _ => 2)));
        Assert.Equal(rewards, made.Count);
        // Posted even when nothing was made, so a letter with an empty list must open and be
        // claimed without errors too.
        Post(made);
        Press("menu mail letter-row");
        _game.World.Snap($"mail/items-{rewards}");
        Press("claim");
    }

    /// <summary>
    /// A new Guid keeps letters apart when a test posts several. Null rewards make a letter with
    /// nothing to claim. The half second lets the menu mark follow.
    /// </summary>
    void Post(List<IReward>? rewards)
    {
        var kind = _game.Get<ILetterTemplateProvider>().GetBattleRushEndTemplate();
        Mail.CreateLetter(Guid.NewGuid().ToString(), kind, _game.Get<IDateTimeService>().ServerNow, rewards);
        _game.World.Run(0.5f);
    }

    /// <summary>
    /// Takes several names separated by spaces and passes them on as one stop, so a whole path fits
    /// in one call.
    /// </summary>
    void Press(string presses) => Tour.GoTo(new Stop("", presses, Seconds: 0), _game);
}
