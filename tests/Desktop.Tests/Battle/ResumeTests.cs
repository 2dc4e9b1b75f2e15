/*
 * Closes a game at a chosen moment, opens another on the same folder, and compares what the player
 * has. Close disposes the player and the game, Start loads the saves and enters the battle, and
 * Restart does one after the other. Belongings describes the live battle as text, while
 * SavedBattle reads the stored document, which is done after Close. _game and _player are replaced
 * at each restart, so objects taken from the old game must not be used afterwards.
 */
using System.Text;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Units;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using Brimvale.Launcher.GameFlow.Signals;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>The window is closed in the middle of a chapter, and the game is started again on the same saves.</summary>
public sealed class ResumeTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    TestGame _game;
    AutoPlayer _player;

    public ResumeTests()
    {
        _game = new TestGame(dataFolder: _folder.Path).InChapter(2, heroLevel: 4);
        _player = new AutoPlayer(_game);
    }

    /// <summary>
    /// Looked up on each read, so that it follows _game through a restart.
    /// </summary>
    IMainChaptersBattleService Battle => _game.Get<IMainChaptersBattleService>();

    UnitBehaviour Hero => _game.Get<UnitsContainer>().PlayerUnits[0];

    [Theory]
    [InlineData(typeof(ThrowBallsState), 3, 2.5f)]
    [InlineData(typeof(SelectSkillState), 3, 1)]
    [InlineData(typeof(FightState), 3, 3)]
    [InlineData(typeof(FightState), 0, 3)]
    public void APhaseThatWasLeftHalfWayBeginsAgainWithAllThatThePlayerHadAtItsStart(Type phase, int wave, float secondsInto)
    {
        _player.PlayUntil(() => phase.IsInstanceOfType(_player.State) && Battle.GetWaveIndex() == wave);
        var before = Belongings();
        // Progress made in this time is meant to be lost: the expected belongings were noted at
        // the start of the phase.
        _game.World.Run(secondsInto);

        Restart();
        // Stops at the first of the three phases, so a battle that resumed in the wrong one is
        // caught by the type check.
        _player.PlayUntil(() => _player.State is ThrowBallsState or SelectSkillState or FightState);

        Assert.IsType(phase, _player.State, exactMatch: false);
        Assert.Equal(before, Belongings());
        // The "or" belongs to the pattern, so both states need the higher wave. Stopping at a
        // fight as well shows whether the next wave skipped its board.
        _player.PlayUntil(() => Battle.GetWaveIndex() > wave && _player.State is ThrowBallsState or FightState);
        Assert.IsType<ThrowBallsState>(_player.State);

        var balls = Battle.GetExperienceBalls();
        _player.PlayUntil<SelectSkillState>();
        Assert.True(Battle.GetExperienceBalls() > balls, "The next board paid nothing.");
    }

    // The whole document, so that nothing which a battle saves can be forgotten.
    [Theory]
    [InlineData(typeof(ThrowBallsState))]
    [InlineData(typeof(SelectSkillState))]
    public void AResumedBattleIsSavedAgainAsItWas(Type phase)
    {
        _player.PlayUntil<FightState>(wave: 8);
        // Values other than zero make a counter that is not saved or not restored visible in the
        // comparison.
        _game.Get<BallsSpawner>().TolvatRaceBalls = 2;
        Battle.SetTolvatRaceBalls(3);
        Battle.SetReviveUsedCount(1);
        Battle.SetAllSkillsForRVUsedCount(2);
        Battle.SetExpensiveRVUsedCount(1);
        _player.PlayUntil(() => phase.IsInstanceOfType(_player.State) && Battle.GetWaveIndex() == 9);
        _game.Get<IPurpleStarsWalletService>().Add(4, RefreshMode.Instant);
        // The document is read once the game is closed, so it includes whatever closing writes.
        Close();
        var before = SavedBattle();

        Start();
        _player.PlayUntil(() => phase.IsInstanceOfType(_player.State));
        Close();
        Assert.Equal(before, SavedBattle());
    }

    [Fact]
    public void BallsThatFlyIntoTheHandAsTheWindowIsClosedCountOnce()
    {
        _player.PlayUntil<CollectBallsState>(wave: 3);
        // Once no ball is dropping, the balls are on their way to the hand. The state check below
        // makes sure that the game closes before they are all collected.
        _player.PlayUntil(() => !_game.Get<BallsGameplayBehaviour>().AreBallsDropping);
        _game.World.Run(0.1f);
        Assert.IsType<CollectBallsState>(_player.State);
        var inHand = _game.Get<BallsSpawner>().RemainingBalls;

        Restart();
        _player.PlayUntil<ThrowBallsState>();

        Assert.Equal(inHand, _game.Get<BallsSpawner>().RemainingBalls);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void ClosingTheWindowIsNoRerollAndTakesNoneBack(int rerolls)
    {
        _player.PlayUntil<ThrowBallsState>(wave: 3);
        // A full purse keeps the price from standing in the way of the rerolls.
        _game.Get<PlayerSkills>().ExperienceBalls = 1000;
        _player.PlayUntil<SelectSkillState>();
        for (var i = 0; i < rerolls; i++) _game.Player.PressWhenReady("reroll");
        var before = Offer();

        Restart();
        _player.PlayUntil<SelectSkillState>();

        Assert.Equal(before, Offer());

        // The reroll price is part of the text, so a forgotten or an extra reroll shows even if
        // the cards happen to agree.
        string Offer()
        {
            _game.RunUntil(() => _game.Player.CanPress("reroll"));
            var cards = _game.World.Find<RevampSelectSkillPanel>()!.Items.Select(item => item.Skill.GetDefinitionId());
            var purse = _game.Get<PlayerSkills>();
            return $"{string.Join(' ', cards)}, {purse.ExperienceBalls} balls, reroll for {purse.GetRerollCost()}";
        }
    }

    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(9)]
    [InlineData(14)]
    public void AFightThatIsBegunAgainGoesAsItWentBefore(int wave)
    {
        // Start gives the new game the seed 2, while the constructor leaves the seed at its
        // default. The fight has to repeat itself hit by hit all the same.
        _player.PlayUntil<FightState>(wave);
        var before = HealthAfterEachHit();

        Restart();
        _player.PlayUntil<FightState>();

        Assert.Equal(before, HealthAfterEachHit());

        // Subscribes to the present game's events, so it is called once per game, right at the
        // start of the fight. It notes the target's health after each hit until one side is dead.
        List<string> HealthAfterEachHit()
        {
            List<string> hits = [];
            _game.Get<InGameEventsContainer>().OnAfterDamageInstanceResolved += hit => hits.Add($"{hit.Target.GetHealth()}");
            _player.PlayUntil(() => _game.Get<UnitsContainer>().AreAllUnitsDead(UnitType.Enemy) || Hero.GetAttackable().isDead);
            return hits;
        }
    }

    [Fact]
    public void AChapterThatIsClosedAgainAndAgainPaysItsStarsExactlyOnce()
    {
        foreach (var wave in (int[])[0, 1, 10, 14])
        {
            // Taken anew in each turn, as the restart replaces the game it belongs to.
            var stars = _game.Get<PurpleStarDropBehaviour>();
            // Closing at this point means that the wave's stars have dropped but the fight is not
            // over, so the fight is played again and could pay them twice.
            _player.PlayUntil(() => Battle.GetWaveIndex() == wave && _player.State is FightState && stars.StarsToDrop == 0);
            Restart();
        }

        _player.PlayUntil<CollectPurpleStarsState>(wave: 14);
        Restart();
        // The last fight is already won, so the resumed battle must go on to the win. Stopping at
        // a fight too would expose a repeat.
        _player.PlayUntil(() => _player.State is FightState or WinState);
        Assert.IsType<WinState>(_player.State);

        Close();
        // Loading the saves is enough to read the chapter's progress and the day's stars.
        _game = new TestGame(dataFolder: _folder.Path).SavesLoaded();
        Assert.False(_game.Get<IMainChapterService>().IsChapterLevelInProgress());
        Assert.Equal(5, _game.Get<IPurpleStarsDailyPacksService>().GetCollectedPurpleStarsToday());
    }

    [Fact]
    public void AFallenHeroIsStillFallenAndStillOfferedHisRevive()
    {
        _player.PlayUntil<FightState>(wave: 2);
        Hero.GetAttackable().Die(shouldApplyDeathEffects: false);
        _player.PlayUntil<ReviveState>();
        // The luck must be the same after the restart, so closing the window at the revive draws
        // no new one.
        var luck = Battle.GetResumePoint().Luck;

        Restart();
        _player.PlayUntil<ReviveState>();
        Assert.Equal(luck, Battle.GetResumePoint().Luck);
        _game.Player.PressWhenReady("video");
        _player.PlayUntil<FightState>();

        // The revive continues wave 2, is counted once, and brings the hero back with full health.
        Assert.Equal((2, 1), (Battle.GetWaveIndex(), Battle.GetReviveUsedCount()));
        Assert.Equal(Hero.GetMaxHealth(), Hero.GetCurrentHealth());
    }

    /// <summary>
    /// At wave 0 the warning leaves the purple stars out; at wave 3 it names them.
    /// </summary>
    [Theory]
    [InlineData(0, "This battle ends, and its balls and cards are lost.")]
    [InlineData(3, "This battle ends, and its balls, cards and purple stars are lost.")]
    public void GivingUpAsksAsLeavingDoesAndTellsTheGuildAsMuch(int wave, string warning)
    {
        _player.PlayUntil<FightState>(wave);
        _game.Player.Back();
        _game.Player.PressWhenReady("leave");
        Assert.Contains(warning, _game.Player.VisibleTexts);

        Close();
        // Start would enter the battle, but giving up is offered outside it, so the game is only
        // loaded here.
        _game = new TestGame(seed: 2, _folder.Path).Loaded();
        _player = new AutoPlayer(_game);
        // -1 can be no count of kills, so it shows that the signal never came.
        var enemies = -1;
        _game.Get<SignalBus>().Subscribe<BattleEndedSignal>(signal => enemies = signal.BattleStatisticsContainer.EnemiesKilled);
        _game.Player.PressWhenReady("giveUp");
        _game.World.Run(0.5f);
        Assert.Contains(warning, _game.Player.VisibleTexts);
        _game.Player.PressWhenReady("cancel");
        Assert.True(Battle.HasBattleToResume());

        // Read before giving up, while there is still a battle to resume.
        var killed = Battle.GetResumePoint().EnemiesKilled;
        _game.Player.PressWhenReady("giveUp");
        _game.Player.PressWhenReady("confirm");
        Assert.Equal((false, killed), (Battle.HasBattleToResume(), enemies));
        Assert.Equal(wave > 0, killed > 0);
    }

    public void Dispose()
    {
        Close();
        _folder.Dispose();
    }

    /// <summary>
    /// Everything goes into one text, so a failed comparison shows at a glance which part differs.
    /// </summary>
    string Belongings() => $"wave {Battle.GetWaveIndex()}, {Battle.GetExperienceBalls()} balls, "
        + $"{_game.Get<BallsGameplayBehaviour>().GetBallsSpawner().RemainingBalls} in the hand, "
        + $"{_game.Get<PurpleStarDropBehaviour>().StarsDropped} stars, {string.Join(' ', Battle.GetAcquiredSkillCardIds())}, "
        + $"{Hero.GetCurrentHealth()}/{Hero.GetMaxHealth()}, {Hero.GetStat(SA.Attack)}";

    /// <summary>
    /// The player works on the game, so it goes first.
    /// </summary>
    void Close()
    {
        _player.Dispose();
        _game.Dispose();
    }

    /// <summary>
    /// Single throws unless there is exactly one such file under the folder. The content is UTF-8
    /// text in Base64.
    /// </summary>
    string SavedBattle()
    {
        var file = Directory.GetFiles(_folder.Path, "ChapterLevelData.data", SearchOption.AllDirectories).Single();
        return Encoding.UTF8.GetString(Convert.FromBase64String(File.ReadAllText(file)));
    }

    void Restart()
    {
        Close();
        Start();
    }

    /// <summary>
    /// The previous game must be closed by now. Loading may already lead into the battle, and
    /// otherwise it is entered here. The wait makes sure that callers find a state.
    /// </summary>
    void Start()
    {
        _game = new TestGame(seed: 2, _folder.Path).Loaded();
        if (_game.Scene != ScenesNames.BATTLE) _game.Get<IGameFlowService>().GoToBattleSceneLoader();
        _player = new AutoPlayer(_game);
        _player.PlayUntil(() => _player.State != null);
    }
}
