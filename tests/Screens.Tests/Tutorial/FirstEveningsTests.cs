/*
 * Plays a new player's first battles with the lessons switched on and records what he is led to
 * press. A Pupil follows the pointers while an AutoPlayer handles the battles, and both work on
 * the one game that the fixture creates and disposes. The long test repeats a cycle of winning,
 * going home, following lessons and raising cards, then compares the whole record. The other two
 * look closely at the first battle's lesson and at the way back after a loss.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Lessons;
using Brimvale.UI.FightPanel.Features.PurpleStarsDailyPacks;

namespace Brimvale.Screens.Tests.Tutorial;

/// <summary>A new player who does what he is shown, from the first battle to his first piece of gear.</summary>
public sealed class FirstEveningsTests : IDisposable
{
    readonly TestGame _game = new TestGame().WithLessons().Loaded();
    readonly Pupil _pupil;
    /// <summary>
    /// One entry for each call of this class's Follow: the names pressed, then the player's level.
    /// An entry with no names means that nothing was pointed at.
    /// </summary>
    readonly List<string> _returns = [];
    int _pictures;

    public FirstEveningsTests() => _pupil = new Pupil(_game);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EachReturnTeachesItsOwnThing()
    {
        // A chapter adds two entries, one on coming home and one after the cards are raised. Level
        // adds a ninth when the speed lesson comes up on the way into a battle.
        for (var chapter = 1; chapter <= 4; chapter++)
        {
            WinAndGoHome();
            Follow();
            RaiseCardsAndComeBack();
            Follow();
            // The record ends with the fourth return, so no fifth battle is begun.
            if (chapter == 4) break;
            if (!_game.Player.Sees("play")) _game.Player.PressWhenReady("fightTab");
            _game.Player.PressWhenReady("play");
        }

        Assert.Equal(
        [
            "pack1 deckTab first upgrade confirm (level 1)",
            " (level 2)",
            "speed (level 2)",
            "pack2 (level 2)",
            "profile collect collect heroesTab levelUp (level 3)",
            "pack3 gift daily-gift-day (level 3)",
            "profile collect (level 4)",
            "season free (level 4)",
            "profile collect heroesTab heroGear piece equip (level 5)",
        ], _returns);
        Assert.Empty(_game.Log.Warnings);
    }

    [Fact]
    public void TheFirstBattleMarksTheBallsAndShowsWhereToPress()
    {
        _game.Player.PressWhenReady("skip");
        var markers = _game.World.Find<CollectBallsTutorialBehaviour>()!.Object.Children.Single(child => child.Name == "markers");
        var (showings, marked) = (0, 0);
        _game.World.FrameEnded.Add(() =>
        {
            // A showing is counted when the markers go from none to some between two frames, so
            // the old count must be compared before it is replaced. Markers that stay for 100
            // frames count once.
            if (marked == 0 && markers.Children.Count > 0) showings++;
            marked = markers.Children.Count;
        });

        _game.RunUntil(() => _game.Player.Sees("throw/finger"));
        Assert.Equal(_game.Player.Find("throw/left").Transform.Position, _game.Player.Find("throw/hand").Transform.Position);
        _game.World.Run(3.3f);
        _game.World.Snap("lesson-throw");
        _game.Player.Tap(_game.Player.Find("throw/finger").ScreenRect.Center);
        Assert.False(_game.Player.Sees("throw"));

        // The first waves may drop nothing.
        using var player = new AutoPlayer(_game);
        player.PlayUntil<ThrowBallsState>(wave: 5);
        // One showing in all, and no markers left by the last frame.
        Assert.Equal((1, 0), (showings, marked));
        Assert.False(_game.Player.Sees("throw"));
    }

    [Fact]
    public void AfterALostFirstBattleAHandShowsTheWayBackAndBlocksNothing()
    {
        Level().GotoLoseStateImmediate();
        GoHome();
        Assert.Equal("play", _pupil.AwaitPointer()!.Object.Name);

        _game.Player.Press("menu");
        _game.World.Run(0.5f);
        _game.Player.Press("dropDown/settings");
        _game.World.Run(1);
        // While the settings are open the pupil has nothing to press; once they are closed the
        // pointer leads to the play button again.
        Assert.Null(_pupil.Target);
        _game.Player.Back();

        Assert.Equal("play", _pupil.Follow(clicks: 1));
        _game.ArriveAt(ScenesNames.BATTLE);
    }

    /// <summary>
    /// Waits until a battle is running, gets the speed lesson out of the way if it is due, and
    /// plays on to the fight. The returned behaviour can then be sent straight to its win or lose
    /// state.
    /// </summary>
    LevelBehaviour Level()
    {
        _game.RunUntil(() =>
            _game.Scene == ScenesNames.BATTLE && _game.Get<ILevelBehaviour>() is LevelBehaviour { CurrentState: not null });
        var level = (LevelBehaviour)_game.Get<ILevelBehaviour>();
        if (_game.Get<ISpeedBoostService>().IsUnlocked() && !_game.Get<ITutorialService>().GetIsSpeedBoostTutorialCompleted())
        {
            // The lesson starts a little after the battle does. Following before it has taken hold
            // would find no pointer.
            _game.RunUntil(() => !_pupil.IsFree);
            Follow();
        }
        using var player = new AutoPlayer(_game);
        player.PlayUntil<FightState>();
        return level;
    }

    void WinAndGoHome()
    {
        var level = Level();
        level.GotoWinStateImmediate();
        GoHome();
    }

    void GoHome()
    {
        using var player = new AutoPlayer(_game);
        _game.RunUntil(() =>
        {
            player.MoveOn();
            return _game.Scene == ScenesNames.MAIN_MENU;
        });
    }

    /// <summary>
    /// The level is read after the pupil has finished, so it includes what the lessons themselves
    /// have changed. The look callback also checks that no rewards are in flight while the play
    /// button is visible, and takes a numbered picture.
    /// </summary>
    void Follow() => _returns.Add(_pupil.Follow(look: _ =>
    {
        Assert.False(_game.Player.Sees("play") && _game.Get<IRewardIconsService>().InRewardFlow(), "Rewards fly over the pointer.");
        _game.World.Run(0.6f);
        _game.World.Snap($"lesson-evening-{++_pictures:00}");
    }) + $" (level {_game.Get<IPlayerLevelService>().GetPlayerLevel() + 1})");

    void RaiseCardsAndComeBack()
    {
        while (!_game.Player.CanPress("deckTab"))
        {
            _game.Player.Back();
            _game.World.Run(1);
        }
        // Packs are opened through the pupil directly, so these presses stay out of the record.
        foreach (var pack in _game.World.FindAll<PurpleStarsDailyPack>().Where(pack => pack.Status == EDailyPacksStatus.Unclaimed))
        {
            _game.Player.Press(pack.GetUnclaimedButton().GetComponent<Box>()!);
            _pupil.Follow();
        }
        _game.Player.Press("deckTab");
        var stars = _game.Get<IBlueStarsService>();
        // Find gives null when no card can be raised with coins, and that ends the loop.
        while (_game.Get<ICardUpgradeService>().GetUnlockedItems().Find(card => card.CanLevelUp(useCoin: true)) is { } card)
        {
            card.TryLevelUp(null, EAnalyticsPlacementType.card_upgrade_upgrade);
            // The card is raised through its service item rather than its screen, so its blue
            // stars are added by hand. The level is read after the raise, which makes it the
            // reward of the level just reached.
            stars.SetAmount(stars.GetAmount() + card.GetBlueStarRewardAtLevel(card.Level));
        }
        _game.World.Run(2);
        _game.Player.PressWhenReady("fightTab");
    }
}
