/*
 * Plays whole games on two machines of one account, a desk and a laptop, and checks what is left
 * after their saves meet on a real server. A test makes progress on one machine, sends it with
 * Sync, and lets the other go on from it or go its own way meanwhile. The laptop comes from
 * Sibling, and is cut off by a null Server or by a line that is Gone. A machine that is to show
 * the other's progress has to Start or Sync after the other has synced, so the order of these
 * calls is what a test is about.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Whole games, with their real saves, against the real server.</summary>
public sealed class SharedAccountTests(ServerFixture server) : IClassFixture<ServerFixture>, IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so a test has a desk of its own,
    /// while the fixture's server is shared by the tests of the class.
    /// </summary>
    readonly Machine _desk = new Machine(server.Host).Start(chaptersWon: 1);

    public void Dispose() => _desk.Dispose();

    [Fact]
    public void WhatTwoMachinesWonApartIsOnBothAfterTheyHaveMet()
    {
        // The first Sync puts the account on the server before the laptop is made and cut off, so
        // that both have a common past from which they then part.
        _desk.Sync();
        using var laptop = _desk.Sibling();
        laptop.Server = null;
        laptop.Start(chaptersWon: 1).Get<IDiamondsService>().AddAmount(9000);
        _desk.PlayToBoard(wave: 1);
        _desk.EndBattle(isWon: true);
        _desk.Sync();
        // Read before the laptop has met the server, so the later comparison is with what the desk
        // won alone. The laptop's 9000 diamonds are checked apart, because Progress leaves
        // diamonds out.
        var won = Progress(_desk);

        // The laptop brings its offline save to the server first, and the desk starts last to
        // fetch the result. Were the desk started earlier, it could not have the 9000 diamonds
        // yet.
        laptop.Server = server.Host;
        laptop.Start().Sync();
        _desk.Start();

        Assert.All([_desk, laptop], machine =>
        {
            Assert.Equal(won, Progress(machine));
            Assert.Equal(9000, machine.Get<IDiamondsService>().GetAmount());
            Assert.False(machine.Chapters.IsChapterLevelInProgress());
            machine.Game.ThrowOnErrors();
        });
    }

    [Fact]
    public void ABattleBegunOnOneMachineGoesOnOnTheOther()
    {
        _desk.PlayToBoard(wave: 2);
        _desk.Sync();
        var (wave, cards) = (_desk.Battle.GetWaveIndex(), _desk.Battle.GetAcquiredSkillCardIds());
        using var laptop = _desk.Sibling();

        // Asking for wave 0 adds no waves of its own, so the laptop stands where the desk's battle
        // stood. A battle begun anew would show as wave 0 in place of 2.
        laptop.Start().PlayToBoard(wave: 0);

        Assert.Equal(wave, laptop.Battle.GetWaveIndex());
        Assert.Equal(cards, laptop.Battle.GetAcquiredSkillCardIds());
    }

    [Fact]
    public void ABattleBegunOnOneMachineIsOfferedToTheOtherThatComesHomeFromItsOwn()
    {
        _desk.Game.Player.PressWhenReady("play");
        _desk.Game.ArriveAt(ScenesNames.BATTLE);
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.Win(3);
        laptop.PlayToBoard(wave: 2);
        laptop.Sync();

        // The desk loses its own battle while the laptop's waits on the server. That loss must not
        // remove the other battle, which is offered once the desk is back in the main menu.
        _desk.EndBattle(isWon: false);
        _desk.Sync();
        _desk.Game.Player.PressWhenReady("continue");
        _desk.Game.ArriveAt(ScenesNames.MAIN_MENU);
        _desk.Game.RunUntil(() => _desk.Game.Player.CanPress("resume"));
        // The wave index counts from zero and the text from one, so the laptop's index 2 reads as
        // wave 3.
        Assert.Contains(_desk.Game.Player.VisibleTexts, text => text.Contains("at wave 3 of"));

        _desk.Game.Player.Press("resume");
        _desk.Game.ArriveAt(ScenesNames.BATTLE);
        Assert.Equal((laptop.Battle.GetChapterIndex(), 2), (_desk.Battle.GetChapterIndex(), _desk.Battle.GetWaveIndex()));
    }

    [Fact]
    public void ABattleThatArrivesFromTheOtherMachineWhileHomeIsOpenIsOfferedAtThePressOfPlay()
    {
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        // The line goes dead while the game is running, so the laptop plays and loses a battle
        // without hearing of the desk's.
        laptop.Line.State = ELine.Gone;
        laptop.PlayToBoard(wave: 1);
        laptop.EndBattle(isWon: false);
        using (var player = new AutoPlayer(laptop.Game)) player.GoHome();
        _desk.Win(4);
        _desk.PlayToBoard(wave: 1);
        _desk.Sync();

        // The laptop already stands in the main menu when the desk's battle arrives, so the offer
        // has to come at the press of play and not on the way home.
        laptop.Line.State = ELine.Sound;
        laptop.Sync();
        laptop.Game.Player.PressWhenReady("play");

        laptop.Game.Player.PressWhenReady("resume");
        laptop.PlayToBoard(wave: 0);
        // With four chapters won, the next one has index 4, and the desk left it at wave index 1.
        Assert.Equal((4, 1), (laptop.Battle.GetChapterIndex(), laptop.Battle.GetWaveIndex()));
    }

    [Fact]
    public void ABattleThatEndedOnOneMachineDoesNotReplaceTheOneThatRunsOnTheOther()
    {
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.Server = null;
        laptop.Start().PlayToBoard(wave: 1);
        laptop.Close();
        // The desk's battle gets further, to wave 3, but is over when it is synced. Having got
        // further must not let it push out the laptop's unfinished one at wave 1.
        _desk.PlayToBoard(wave: 3);
        _desk.EndBattle(isWon: false);
        _desk.Sync();

        laptop.Server = server.Host;
        laptop.Start().PlayToBoard(wave: 0);

        Assert.Equal(1, laptop.Battle.GetWaveIndex());
    }

    [Fact]
    public void ABattleThatWaitsOnOneMachineOutlastsWhatIsDoneAtHomeOnTheOther()
    {
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.PlayToBoard(wave: 2);
        laptop.Sync();
        laptop.Close();

        // A change of the selected chapter gives the desk something newer to send than the
        // laptop's waiting battle.
        _desk.Chapters.SetSelectedChapterLevel(1);
        _desk.Sync();
        laptop.Start().Game.Player.PressWhenReady("resume");
        laptop.Game.ArriveAt(ScenesNames.BATTLE);

        Assert.Equal((1, 2), (laptop.Battle.GetChapterIndex(), laptop.Battle.GetWaveIndex()));
        // The battle has chapter index 1, which is level 2 counted from one. The desk's later
        // choice of level 1 therefore does not hold on the machine that resumes.
        Assert.Equal(2, laptop.Chapters.GetSelectedChapterLevel());
    }

    [Fact]
    public void AMachineThatStandsAtHomeOverNightDoesNotUndoWhatWasChosenOnTheOther()
    {
        _desk.Game.Equip("Eiva");
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.Chapters.EquipHero("Yasuhiro");
        laptop.Sync();
        laptop.Close();

        // The new day makes the idle desk change its own save, which still names Eiva. Sending
        // that must not outweigh the later choice of Yasuhiro.
        _desk.Get<IDateTimeService>().AddDay();
        _desk.Game.World.Run(2);
        _desk.Sync();

        Assert.Equal("Yasuhiro", laptop.Start().Chapters.GetEquippedHeroId());
    }

    [Fact]
    public void AServerThatDiesInMidBattleGetsTheVictoryWhenItIsBack()
    {
        using var store = new TemporaryFolder();
        var settings = new GameServerSettings(store.Path, GameServerSettings.NewKey());
        var dying = GameServerHost.Start(settings);
        using var machine = new Machine(dying).Start(chaptersWon: 1);
        machine.PlayToBoard(wave: 1);

        // The test is not async, so the closing is waited for here. Only then is the next stretch
        // surely played without a server.
        Wait(dying.DisposeAsync());
        machine.PlayToBoard(wave: 2);
        machine.EndBattle(isWon: true);
        // The second host gets the same folder and key, and so finds the saves of the first. It
        // also takes over the port on which the first was listening.
        var back = machine.Server = GameServerHost.Start(settings with { Address = new(settings.Address.Address, dying.Address.Port) });
        machine.Sync();

        // A fresh sibling has played nothing itself, so its progress can match only if the victory
        // reached the server. It has to start before the second host is closed.
        using (var fresh = machine.Sibling().Start()) Assert.Equal(Progress(machine), Progress(fresh));
        machine.Game.ThrowOnErrors();
        Wait(back.DisposeAsync());

        static void Wait(ValueTask closing) => closing.AsTask().GetAwaiter().GetResult();
    }

    [Fact]
    public void WhatOneMachineWonIsSeenOnTheOtherThatStandsAtHome()
    {
        var own = _desk.Chapters.GetEquippedHeroId();
        _desk.Get<IHeroesService>().GetHeroServiceItem(own)!.SetLevel(9);
        // Equipping Eiva and then going back makes her known on the desk, while the attack is
        // still measured with the desk's own hero at level 9.
        _desk.Game.Equip("Eiva");
        _desk.Chapters.EquipHero(own);
        _desk.Sync();
        var withOwnHero = GetAttack(_desk);
        using var laptop = _desk.Sibling().Start();
        laptop.Game.Equip("Eiva");
        laptop.Win(4);
        laptop.Get<ITutorialService>().SetPantheonIntroCompleted(true);
        laptop.Sync();

        var isLeagueIntroduced = false;
        // The handler shows that news from the other machine raises the event on a running game,
        // and doesn't just change a stored value.
        _desk.Get<ITutorialService>().OnPantheonIntroCompleted += () => isLeagueIntroduced = true;
        // The desk writes a tutorial value and a chapter value of its own, since an open machine
        // learns of the other's changes by writing the same kind of data.
        _desk.Get<ITutorialService>().SetIsDailyGiftCompleted(true);
        _desk.Chapters.SetAttemptedChaptersToday(1);
        _desk.Sync();
        _desk.Game.World.Run(1);

        Assert.True(isLeagueIntroduced);
        Assert.Contains(_desk.Game.Player.VisibleTexts, text => text.StartsWith("Chapter 5"));
        Assert.Equal(GetAttack(laptop), GetAttack(_desk));
        // A desk that took over the hero's name but kept its old stats would still show the first
        // attack.
        Assert.NotEqual(withOwnHero, GetAttack(_desk));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverComesBackToAMachineThatWasLeftOpenGoesOnFromWhatWasDoneOnTheOther(bool isInAHurry)
    {
        _desk.Coins.AddAmount(1000);
        _desk.Sync();
        _desk.Game.World.Application.SetFocused(false);
        using var laptop = _desk.Sibling().Start();
        laptop.Coins.SubtractAmount(600);
        laptop.Get<IDiamondsService>().AddAmount(50);
        laptop.Sync();
        var (coins, diamonds) = (laptop.Coins.GetAmount(), laptop.Get<IDiamondsService>().GetAmount());
        laptop.Close();

        _desk.Game.World.Run(240);
        _desk.Game.World.Application.SetFocused(true);
        // In a hurry, play is pressed before the laptop's changes can have arrived, and the desk
        // must still end up in the main menu with the new state.
        if (isInAHurry) _desk.Game.Player.Press("play");
        _desk.Until(() => _desk.Coins.GetAmount() == coins, stepSeconds: 0.05f);
        _desk.Game.ArriveAt(ScenesNames.MAIN_MENU);
        // The 7 diamonds are added after the catch-up, so they must come on top of the laptop's
        // 50. A desk that went on from its old state would lose the 50 or bring back the 600 spent
        // coins.
        _desk.Get<IDiamondsService>().AddAmount(7);
        _desk.Sync();

        Assert.Equal((coins, diamonds + 7), (laptop.Start().Coins.GetAmount(), laptop.Get<IDiamondsService>().GetAmount()));
        Assert.All([_desk, laptop], machine => machine.Game.ThrowOnErrors());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABattleThatWasLeftOpenIsOfferedAgainUnlessItHasEndedOnTheOther(bool hasEnded)
    {
        _desk.Coins.AddAmount(1000);
        _desk.PlayToBoard(wave: 2);
        _desk.Sync();
        _desk.Game.World.Application.SetFocused(false);
        using var laptop = _desk.Sibling().Start();
        laptop.Coins.SubtractAmount(600);
        if (hasEnded)
        {
            // This takes up the desk's own battle on the laptop, so the victory ends the very
            // battle that the desk still has open.
            laptop.PlayToBoard(wave: 0);
            laptop.EndBattle(isWon: true);
        }
        laptop.Sync();
        var progress = Progress(laptop);
        laptop.Close();

        _desk.Game.World.MakeCurrent();
        _desk.Game.World.Run(240);
        _desk.Game.World.Application.SetFocused(true);
        _desk.Game.ArriveAt(ScenesNames.MAIN_MENU);
        _desk.Game.World.Run(3);
        // When the battle has ended, the desk shows the laptop's victory and no resume button.
        // Otherwise it shows the 600 coins spent and still offers the battle.
        Assert.Equal((progress, !hasEnded), (Progress(_desk), _desk.Game.Player.CanPress("resume")));
        if (hasEnded) return;

        _desk.Game.Player.Press("resume");
        _desk.Game.ArriveAt(ScenesNames.BATTLE);
        Assert.Equal(2, _desk.Battle.GetWaveIndex());
    }

    [Fact]
    public void AHeroWhoWasWonAndChosenOnOneMachineStaysChosenUntilHeArrivesOnTheOther()
    {
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.Game.Equip("Eiva");
        laptop.Win(2);
        laptop.Sync();

        // Writing a chapter value brings the laptop's choice of Eiva to the open desk, where she
        // is not owned yet. Yasuhiro stays equipped until the restart brings her too.
        _desk.Chapters.SetAttemptedChaptersToday(1);
        _desk.Sync();
        Assert.Equal("Yasuhiro", _desk.Chapters.GetEquippedHeroId());

        _desk.Start();
        Assert.Equal(laptop.Chapters.GetEquippedHeroId(), _desk.Chapters.GetEquippedHeroId());
    }

    /// <summary>
    /// Builds the stats anew from the current meta stats at each call, so a change of hero or level
    /// shows in the next result.
    /// </summary>
    static BigFloat GetAttack(Machine machine) =>
        machine.Get<IMainChapterMetaStatsProvider>().GetMetaStatsContainer().CreateRuntimeStatsContainer()[SA.Attack];

    /// <summary>
    /// Puts the top chapter, the coins and the hero levels into one string, so that one comparison
    /// covers them and a failure shows which part differs. The levels stand in the service's order
    /// without names.
    /// </summary>
    static string Progress(Machine machine) => $"{machine.Chapters.GetTopCompletedChapter()} chapters, {machine.Coins.GetAmount()} coins, "
        + string.Join(' ', machine.Get<IHeroesService>().GetHeroServiceItems().Select(hero => hero.GetLevel()));
}
